import { AppConstants } from '@/core/AppConstants';
import { forgetOnLogout } from '@/core/session/accountData';
import { signInEffects } from '@/core/session/LoginModel';
import { captureException } from '@/platform/crashReports';
import { hostedCheckout } from '@/platform/hostedCheckout';

/** Starts the payment vendor's client, unless it runs already. A failure is only reported as a crash. */
export function startPaymentServices(): void {
  try {
    if (!hostedCheckout.isNull()) return;
    hostedCheckout.createHyperServices();
    hostedCheckout.preFetch(
      JSON.stringify({ service: AppConstants.JUSPAY_SERVICE, payload: { clientId: AppConstants.JUSTPAY_CLIENT_ID } }),
    );
  } catch (error) {
    captureException(error);
  }
}

signInEffects.initiatePayments = async (token) => {
  // A stored sign-in may be restored before the first screen, which also starts the client.
  startPaymentServices();
  const { initiateHyperSDK } = await import('./PaymentSdkSession');
  await initiateHyperSDK(token);
};

// Restarts the vendor's client at a logout. Otherwise it would save the next employer's cards under the former id.
forgetOnLogout(() => {
  hostedCheckout.terminate();
  startPaymentServices();
});
