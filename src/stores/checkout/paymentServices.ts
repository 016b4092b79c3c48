import { AppConstants } from '@/core/AppConstants';
import { forgetOnLogout } from '@/core/session/accountData';
import { signInEffects } from '@/core/session/LoginModel';
import { captureException } from '@/platform/crashReports';
import { hostedCheckout } from '@/platform/hostedCheckout';

/** Starts the payment vendor's client. A failure is reported as a crash, but otherwise ignored. */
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

// Restarts the vendor's client at a logout. Otherwise it would save the next employer's cards under the former id.
forgetOnLogout(() => {
  hostedCheckout.terminate();
  startPaymentServices();
});
