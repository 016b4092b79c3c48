import { path } from '@/api/endpoint';
import type { PgData } from '@/api/endpoints/plans';
import { AppConstants } from '@/core/AppConstants';
import { PayloadCodec } from '@/core/PayloadCodec';
import { LoginModel } from '@/core/session/LoginModel';
import { Config } from '@/settings';
import { readPaymentDetails } from './pgData';

/**
 * Whether the employer pays on the web page of the payments host instead of in the app. An experiment decides this by
 * the last digit of the employer's id. Undefined while its configuration isn't loaded.
 */
export function CheckoutRedirectionToWebEnabled(): boolean | undefined {
  const digits = AppConstants.MWEB_CHECKOUT_REDIRECTION_EXPERIMENT_CONFIG?.test;
  return Array.isArray(digits) ? digits.includes((LoginModel.data.userId || 0) % 10) : undefined;
}

/** The link that the web page opens when the payment has ended. */
const RETURN_ADDRESS = 'zentrovia-recruiter://payment-status';

/** Creates the address of the web page for a plan. Undefined if the plan's details can't be read. */
export function constructMwebCheckoutUrl({ pgData }: { pgData?: PgData }): string | undefined {
  if (!pgData || !readPaymentDetails(pgData)) return undefined;
  const { payment_features, ...details } = JSON.parse(pgData.payment_details) as Record<string, unknown>;
  const payment_details = JSON.stringify({
    ...details,
    platform: 'app',
    payment_method: 'online_juspay',
    redirected_from_app: 'true',
    payment_source: AppConstants.PAYMENT_SOURCE,
    redirect_url: RETURN_ADDRESS,
  });
  const purchase = PayloadCodec.getEncryptedData({ ...pgData, payment_details });
  return Config.API_PAYMENT_URL + path`/pg/checkout/v2/?o=${purchase}`;
}
