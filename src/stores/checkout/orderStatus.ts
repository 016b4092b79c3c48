import { callAPIs } from '@/api/callAPIs';
import type { Id } from '@/api/endpoint';
import { getOrderStatusById, getOrderStatusByIdV2, type PaymentOrderStatus } from '@/api/endpoints/payments';
import { type ApiResult, STATUS, success } from '@/core/ApiResult';
import { forgetOnLogout } from '@/core/session/accountData';
import { notePayment, type Payer } from './paymentReport';
import { CheckoutRedirectionToWebEnabled } from './webCheckout';

/** Only an order's own status tells that it was paid, or that its payment has failed. */
export function outcomeOf(answer: ApiResult<PaymentOrderStatus>): 'pending' | 'successful' | 'failed' {
  const status = answer.status === STATUS.SUCCESS ? answer.data.status : undefined;
  if (status === 'success') return 'successful';
  return status === 'failure' || status === 'unauthorized' ? 'failed' : 'pending';
}

/** The orders that are known to be paid, whoever has asked for them. */
const paid = new Set<string>();
forgetOnLogout(() => paid.clear());
export const isPaid = (orderId: Id): boolean => paid.has(String(orderId));

/** How an order stands at the marketplace. A payment is reported once, and then not asked for any more. */
export async function askForOrder(orderId: Id, payer: Payer): Promise<ApiResult<PaymentOrderStatus>> {
  if (isPaid(orderId)) return success({ status: 'success' });
  const ask = CheckoutRedirectionToWebEnabled() ? getOrderStatusByIdV2 : getOrderStatusById;
  const answer = await callAPIs(ask(orderId));
  if (outcomeOf(answer) !== 'successful' || isPaid(orderId)) return answer;
  paid.add(String(orderId));
  notePayment(payer);
  return answer;
}
