/*
 * Turns a plan into the text that an order request carries. `paymentDetails` gathers the price,
 * the employer and the extras, `generateOrder` wraps them as JSON text together with the
 * signature, and `orderText` encodes the result. A request is sent along the way just for a plan
 * of the category `hired`, whose price and signature are loaded anew.
 */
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

export interface OrderExtras {
  coupon_code?: string;
  /** The discounts of the payment methods. */
  payment_mode_specific_offer?: PaymentModeOffers;
}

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
  /** Only for a hired plan: its current price. */
  amount?: number;
}

/**
 * An empty coupon and a count of 0 are left out altogether. Other fields that are undefined, such
 * as the offers, disappear when `generateOrder` turns the details into JSON.
 */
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

/** Loads the current price of a hired plan for its order. The price depends on the number of people to hire. */
async function priceOfHiredPlan({ offerId, count }: CheckoutPlan) {
  // A count of 0 is sent as null, like a missing one.
  const question = { source: 'app', version: 3, offer_id: offerId, hired_requirements: count || null };
  const answer = await callAPIs(getnewMacId(PayloadCodec.getEncryptedData(question)));
  // Undefined after a failure. Spreading it in `generateOrder` adds nothing, so the order then
  // keeps the plan's own `mac` and has no `amount` of its own.
  return answer.status === STATUS.SUCCESS ? { mac: answer.data.mac, amount: answer.data.plan_amount } : undefined;
}

/**
 * The spread has to stay last, so that the loaded `mac` replaces the plan's. For other categories
 * it spreads `false`, which adds nothing. The amount inside `payment_details` remains the one that
 * `details` came with.
 */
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

/** Encodes an order for the query of its request. */
export const orderText = (order: GenerateOrderModel): string => toBase64(JSON.stringify(order));
