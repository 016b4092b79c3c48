import { AppConstants } from '@/core/AppConstants';
import { forgetOnLogout } from '@/core/session/accountData';
import { signInEffects } from '@/core/session/LoginModel';
import { captureException } from '@/platform/crashReports';
import { hostedCheckout } from '@/platform/hostedCheckout';

/** Makes the payment vendor's checkout ready for whoever signs in. A failure is reported and ends nothing else. */
export function startPaymentServices(): void {
  try {
    hostedCheckout.createHyperServices();
    hostedCheckout.preFetch(
      JSON.stringify({ service: AppConstants.JUSPAY_SERVICE, payload: { clientId: AppConstants.JUSTPAY_CLIENT_ID } }),
    );
  } catch (error) {
    captureException(error);
  }
}

signInEffects.initiatePayments = async (token) => {
  const { initiateHyperSDK } = await import('./PaymentSdkSession');
  await initiateHyperSDK(token);
};

/** The vendor would save the next employer's cards under the former one's id. */
forgetOnLogout(() => {
  hostedCheckout.terminate();
  startPaymentServices();
});
