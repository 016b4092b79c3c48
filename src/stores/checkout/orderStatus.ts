import { callAPIs } from '@/api/callAPIs';
import type { Id } from '@/api/endpoint';
import { getOrderStatusById, getOrderStatusByIdV2, type PaymentOrderStatus } from '@/api/endpoints/payments';
import { type ApiResult, STATUS, success } from '@/core/ApiResult';
import { forgetOnLogout } from '@/core/session/accountData';
import { notePayment, type Payer } from './paymentReport';
import { CheckoutRedirectionToWebEnabled } from './webCheckout';

/** The outcome of a payment. It is pending until the order's status says otherwise, also after a failed request. */
export function outcomeOf(answer: ApiResult<PaymentOrderStatus>): 'pending' | 'successful' | 'failed' {
  const status = answer.status === STATUS.SUCCESS ? answer.data.status : undefined;
  if (status === 'success') return 'successful';
  return status === 'failure' || status === 'unauthorized' ? 'failed' : 'pending';
}

/** Ids of the orders that are known to be paid. */
const paid = new Set<string>();
forgetOnLogout(() => paid.clear());
export const hasPaid = (): boolean => paid.size > 0;
export const isPaid = (orderId: Id): boolean => paid.has(String(orderId));

/**
 * Loads the status of an order. When the order turns out to be paid, the payment is reported. Later calls for this
 * order send no request.
 */
export async function askForOrder(orderId: Id, payer: Payer): Promise<ApiResult<PaymentOrderStatus>> {
  if (isPaid(orderId)) return success({ status: 'success' });
  const ask = CheckoutRedirectionToWebEnabled() ? getOrderStatusByIdV2 : getOrderStatusById;
  const answer = await callAPIs(ask(orderId));
  if (outcomeOf(answer) !== 'successful' || isPaid(orderId)) return answer;
  paid.add(String(orderId));
  notePayment(payer);
  return answer;
}
