import { callAPIs } from '@/api/callAPIs';
import type { Id } from '@/api/endpoint';
import { getOrderStatusById, getOrderStatusByIdV2, type PaymentOrderStatus } from '@/api/endpoints/payments';
import type { ApiResult, Failure } from '@/core/ApiResult';
import { CheckoutRedirectionToWebEnabled } from '@/stores/plans/webCheckout';

/** How an order stands at the marketplace. Only its own status tells that it was paid, or that its payment has failed. */
export const askForOrder = (orderId: Id): Promise<ApiResult<PaymentOrderStatus>> =>
  callAPIs((CheckoutRedirectionToWebEnabled() ? getOrderStatusByIdV2 : getOrderStatusById)(orderId));

export const hasFailed = ({ status }: PaymentOrderStatus): boolean => status === 'failure' || status === 'unauthorized';

/**
 * Whether nobody has answered the question, or only "not now". A refusal to tell is an answer: to ask again would
 * change nothing.
 */
export const isUnanswered = ({ kind }: Failure): boolean => kind !== 'refused';
