import type { PgData } from '@/api/endpoints/plans';
import { type Described, flag, id, json, number, record, text } from '@/core/describe';

const paymentDetails = record(
  /** In rupees without GST. */
  { amount: number },
  { plan_name: text, offer_id: id, mac: text, refund_banner_enabled: flag },
);
/** The plan that is bought, with its price. */
export type PaymentDetails = Described<typeof paymentDetails>;

/** Undefined if the details can't be read. Then there is nothing to pay for. */
export const readPaymentDetails = (pgData: PgData | undefined): PaymentDetails | undefined =>
  json(paymentDetails)(pgData?.payment_details);
