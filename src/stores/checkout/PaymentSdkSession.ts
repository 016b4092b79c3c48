import { callAPIs } from '@/api/callAPIs';
import { getEmployerJuspayCustomerID } from '@/api/endpoints/payments';
import { STATUS } from '@/core/ApiResult';
import { AppConstants } from '@/core/AppConstants';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { LoginModel } from '@/core/session/LoginModel';
import { showToast } from '@/core/showToast';
import { captureException } from '@/platform/crashReports';
import { hostedCheckout } from '@/platform/hostedCheckout';
import { initiateRequest, type PaymentSdkRequest } from './paymentRequests';

async function loadCustomerId(): Promise<string | undefined> {
  const answer = await callAPIs(getEmployerJuspayCustomerID());
  return answer.status === STATUS.SUCCESS ? answer.data.juspay_customer_id : undefined;
}

/** Initialises the payment vendor's client for the employer, unless that has been done since the sign-in. */
export async function initiateHyperSDK(token: string | undefined, customerId = '', order_id = ''): Promise<void> {
  if (!token) return;
  const { userId } = LoginModel.data;
  const customer = customerId || (await loadCustomerId());
  if (!customer) return;
  try {
    const isInitialised = await hostedCheckout.isInitialised();
    if (isInitialised || userId !== LoginModel.data.userId) return;
    hostedCheckout.initiate(JSON.stringify(initiateRequest(customer)));
  } catch (error) {
    AppAnalytics.logEvent(AnalyticsEvents.HYPERSDK_NOT_INITIALISED, { order_id });
    captureException(error);
    showToast('Something went wrong, please try again later');
  }
}

/**
 * Hands a payment over to the vendor's client, if it is still wanted. Returns false if the client hasn't taken it, so
 * that no outcome will follow.
 */
export async function ProcessHyperSdk(
  request: PaymentSdkRequest,
  order_id: string,
  isWanted: () => boolean,
): Promise<boolean> {
  let isTaken = false;
  try {
    const isInitialised = await hostedCheckout.isInitialised();
    if (!isWanted()) return false;
    if (isInitialised) {
      const { payWithApp } = request.payload;
      if (payWithApp) AppAnalytics.logEvent(AnalyticsEvents.UPI_APP_PAYMENT, { app: payWithApp });
      hostedCheckout.process(JSON.stringify(request));
      isTaken = true;
      // Not a mistake: the vendor's client expects this call right after each `process`.
      hostedCheckout.onBackPressed();
    } else {
      AppAnalytics.logEvent(AnalyticsEvents.HYPERSDK_NOT_INITIALISED, { order_id });
    }
  } catch (error) {
    AppAnalytics.logEvent(AnalyticsEvents.ERROR_IN_PROCESSING_TRANSACTION, { order_id });
    captureException(error);
  }
  if (!isTaken) showToast(AppConstants.api_erro_message);
  return isTaken;
}
