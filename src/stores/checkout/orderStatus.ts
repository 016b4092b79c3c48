import { callAPIs } from '@/api/callAPIs';
import type { Id } from '@/api/endpoint';
import { getOrderStatusById, getOrderStatusByIdV2, type PaymentOrderStatus } from '@/api/endpoints/payments';
import type { ApiResult } from '@/core/ApiResult';
import { CheckoutRedirectionToWebEnabled } from './webCheckout';

/** How an order stands at the marketplace. Only its own status tells that it was paid, or that its payment has failed. */
export function askForOrder(orderId: Id): Promise<ApiResult<PaymentOrderStatus>> {
  return callAPIs((CheckoutRedirectionToWebEnabled() ? getOrderStatusByIdV2 : getOrderStatusById)(orderId));
}

export const hasFailed = ({ status }: PaymentOrderStatus): boolean => status === 'failure' || status === 'unauthorized';
