import type { PgData } from '@/api/endpoints/plans';
import { type Described, flag, id, json, number, record, text } from '@/core/describe';

const paymentDetails = record(
  /** Rupees without GST. */
  { amount: number },
  { plan_name: text, offer_id: id, mac: text, refund_banner_enabled: flag },
);
/** What is bought, and for how much. */
export type PaymentDetails = Described<typeof paymentDetails>;

/** Nothing when the details can't be read: then there is nothing to pay for. */
export const readPaymentDetails = (pgData: PgData | undefined): PaymentDetails | undefined =>
  json(paymentDetails)(pgData?.payment_details);
