import { callAPIs } from '@/api/callAPIs';
import type { Id } from '@/api/endpoint';
import { getnewMacId } from '@/api/endpoints/payments';
import type { PaymentModeOffers } from '@/api/endpoints/plans';
import { STATUS } from '@/core/ApiResult';
import { AppConstants } from '@/core/AppConstants';
import { PayloadCodec } from '@/core/PayloadCodec';
import { LoginModel } from '@/core/session/LoginModel';
import { toBase64 } from '@/core/utility/base64';
import type { CheckoutPlan } from './CheckoutPlan';

/** What an order may name beside its plan. */
export interface OrderExtras {
  coupon_code?: string;
  /** What the ways to pay take off. */
  payment_mode_specific_offer?: PaymentModeOffers;
}

/** What is bought, by whom, and how the employer came to it. */
export interface PaymentDetailsModel extends OrderExtras {
  amount: number;
  user_id?: number;
  offer_id?: Id;
  payment_method: 'online_juspay';
  payment_source: string;
  redirect_url: string;
  payment_referrer: string;
  hired_requirements?: number;
}

export interface GenerateOrderModel {
  payment_category: string;
  /** The JSON text of a `PaymentDetailsModel`. */
  payment_details: string;
  client_auth_token_required: true;
  mac: string;
  is_gst_enabled: boolean;
  /** Only for a hired plan: the price that the plans service has just told. */
  amount?: number;
}

/** Both are written anew for each order, so that nothing of an earlier one gets into it. */
export const paymentDetails = (
  plan: CheckoutPlan,
  { coupon_code, payment_mode_specific_offer }: OrderExtras,
): PaymentDetailsModel => ({
  amount: plan.amount,
  user_id: LoginModel.data.user_id,
  offer_id: plan.offerId,
  payment_method: 'online_juspay',
  payment_source: AppConstants.PAYMENT_SOURCE,
  redirect_url: AppConstants.PAYMENT_REDIRECTION_URL,
  payment_referrer: AppConstants.PAYMENT_REFERRER,
  ...(coupon_code ? { coupon_code } : {}),
  ...(plan.count ? { hired_requirements: plan.count } : {}),
  payment_mode_specific_offer,
});

/** A hired plan's price depends on the number of people, and its order needs the newest. */
async function priceOfHiredPlan({ offerId, count }: CheckoutPlan) {
  const question = { source: 'app', version: 3, offer_id: offerId, hired_requirements: count || null };
  const answer = await callAPIs(getnewMacId(PayloadCodec.getEncryptedData(question)));
  return answer.status === STATUS.SUCCESS ? { mac: answer.data.mac, amount: answer.data.plan_amount } : undefined;
}

export async function generateOrder(plan: CheckoutPlan, details: PaymentDetailsModel): Promise<GenerateOrderModel> {
  return {
    payment_category: plan.payment_category ?? '',
    payment_details: JSON.stringify(details),
    client_auth_token_required: true,
    mac: plan.mac ?? '',
    is_gst_enabled: plan.is_gst_enabled,
    ...(plan.payment_category === 'hired' && (await priceOfHiredPlan(plan))),
  };
}

/** The order as it goes into the query of its request. */
export const orderText = (order: GenerateOrderModel): string => toBase64(JSON.stringify(order));
