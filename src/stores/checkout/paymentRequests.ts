import type { PaymentModeOffers } from '@/api/endpoints/plans';
import { AppConstants } from '@/core/AppConstants';
import { uuid } from '@/platform/uuid';

/** A request to the payment vendor's client, which takes it as JSON text. */
export interface PaymentSdkRequest<Payload extends object = ProcessPayload> {
  requestId: string;
  service: string;
  payload: Payload;
}

export interface ProcessPayload {
  /** "cardTxn", "upiTxn", "walletTxn" or "nbTxn" */
  action: string;
  orderId: string;
  /** The app that a UPI payment opens. */
  payWithApp?: string;
  [field: string]: unknown;
}

export const sdkRequest = <Payload extends object>(payload: Payload): PaymentSdkRequest<Payload> => ({
  requestId: uuid(),
  service: AppConstants.JUSPAY_SERVICE,
  payload,
});

export const initiateRequest = (customerId: string) =>
  sdkRequest({
    action: 'initiate',
    merchantId: AppConstants.JUSTPAY_MERCHANT_ID,
    clientId: AppConstants.JUSTPAY_CLIENT_ID,
    customerId,
    environment: AppConstants.PAYMENT_ENVIRONMENT,
  });

/** An order that can be paid. */
export interface OpenOrder {
  order_id: string;
  /** Authorises the vendor's client to take the payment. */
  client_auth_token: string;
  /** The employer's id at the payment vendor. */
  juspay_customer_id?: string;
  /** The discounts of the payment methods. */
  payment_mode_specific_offer?: PaymentModeOffers;
}

/** The chosen payment method with its data. `kind` is one of `PAYMENT_TYPES`. */
export type PaymentChoice =
  | { kind: 'CARD_OPTION'; cardToken: string; cvvNumber: string; tokenize?: boolean }
  | { kind: 'WALLET' | 'NET_BANKING'; paymentMethod: string }
  | { kind: 'UPI_VPA'; custVpa: string }
  /** Without `packageName`, the vendor's client lets the employer choose a UPI app. */
  | { kind: 'UPI_INTENT'; packageName?: string };

function fieldsOf(choice: PaymentChoice, clientAuthToken: string) {
  switch (choice.kind) {
    case 'CARD_OPTION':
      return {
        action: 'cardTxn',
        cardToken: choice.cardToken,
        showLoader: true,
        cardSecurityCode: choice.cvvNumber,
        ...(choice.tokenize && { tokenize: true }),
      };
    case 'WALLET':
      return { action: 'walletTxn', paymentMethod: choice.paymentMethod, showLoader: true, clientAuthToken };
    case 'NET_BANKING':
      return { action: 'nbTxn', paymentMethod: choice.paymentMethod };
    case 'UPI_VPA':
      return { action: 'upiTxn', upiSdkPresent: true, custVpa: choice.custVpa };
    case 'UPI_INTENT':
      return {
        action: 'upiTxn',
        payWithApp: choice.packageName,
        upiSdkPresent: true,
        clientAuthToken,
        showLoader: true,
      };
  }
}

export const getPaymentPayload = (order: OpenOrder, choice: PaymentChoice): PaymentSdkRequest =>
  sdkRequest({
    orderId: order.order_id,
    endUrls: AppConstants.JUSPAY_ENDURLS,
    ...fieldsOf(choice, order.client_auth_token),
  });
