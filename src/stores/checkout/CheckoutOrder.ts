import { observableRef } from 'mobx';
import { callAPIs } from '@/api/callAPIs';
import { getOrderId, getOrderIdV2 } from '@/api/endpoints/payments';
import { STATUS } from '@/core/ApiResult';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { getToken } from '@/core/session/sessionFacts';
import { startTransaction } from '@/core/startTransaction';
import type { ErrorFrame } from '@/core/stores/ErrorFrame';
import { observeFields } from '@/core/stores/observeFields';
import { withGst } from '@/core/utility/amounts';
import { captureException } from '@/platform/crashReports';
import { errorTypeOf } from '@/ui/failures';
import { errorTypes } from '@/ui/widgets/errorTypes';
import type { CheckoutPlan } from './CheckoutPlan';
import { generateOrder, type OrderExtras, orderText, paymentDetails } from './orderRequest';
import type { OpenOrder } from './paymentRequests';
import { initiateHyperSDK } from './PaymentSdkSession';
import { startPaymentServices } from './paymentServices';

interface OrderOptions extends OrderExtras {
  isFromLink: boolean;
}

/** The plan of a checkout with its price, and the order that is created for it. */
export class CheckoutOrder {
  /** In rupees without GST. For a hired plan, creating the order updates it to the current price. */
  baseAmount: number;
  open: OpenOrder | null = null;
  isCreating = false;
  /** Resolves when the payment vendor's client has been initialised for this employer, or can't be. */
  vendorIsReady: Promise<void> = Promise.resolve();
  readonly #options: OrderOptions;
  readonly #frame: ErrorFrame;

  constructor(
    readonly plan: CheckoutPlan | undefined,
    options: OrderOptions,
    frame: ErrorFrame,
  ) {
    this.#options = options;
    this.#frame = frame;
    this.baseAmount = plan?.amount ?? 0;
    observeFields(this, { plan: false, vendorIsReady: false, open: observableRef });
  }

  get grandTotalAmount(): number {
    return withGst(this.baseAmount, this.plan?.gst_percent);
  }

  /** `isWanted` tells whether the checkout is still open. */
  async createCheckoutOrder(isWanted: () => boolean): Promise<void> {
    const { plan } = this;
    const { isFromLink, ...extras } = this.#options;
    // "Retry" also reloads the payment methods, and may be pressed while the order is still being created.
    if (this.isCreating) return;
    if (!plan?.offerId) return this.#frame.showError(errorTypes.SOMETHING_WENT_WRONG, false, false);
    const trace = startTransaction('payment-option');
    this.isCreating = true;
    try {
      const request = await generateOrder(plan, paymentDetails(plan, extras));
      if (!isWanted()) return;
      this.baseAmount = request.amount ?? plan.amount;
      const ask = isFromLink ? getOrderId : getOrderIdV2;
      const answer = await callAPIs(ask(orderText(request)));
      if (!isWanted()) return;
      if (answer.status === STATUS.ERROR) {
        // There is no "Retry" after a refusal, since the service would refuse the same order again.
        return this.#frame.showError(errorTypeOf(answer), false, answer.kind !== 'refused');
      }
      const { order_id, juspay_customer_id } = answer.data;
      this.open = { client_auth_token: '', ...answer.data };
      // Android may have ended the vendor's client together with an earlier screen of the app.
      startPaymentServices();
      this.vendorIsReady = initiateHyperSDK(getToken(), juspay_customer_id, order_id);
      AppAnalytics.logEvent(AnalyticsEvents.LAND_ON_PAYMENT_OPTIONS, { order_id });
    } catch (error) {
      captureException(error);
      if (isWanted()) this.#frame.showError(errorTypes.SOMETHING_WENT_WRONG, false, false);
    } finally {
      this.isCreating = false;
      trace?.finish();
    }
  }
}
