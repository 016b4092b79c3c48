import { observableRef } from 'mobx';
import { callAPIs } from '@/api/callAPIs';
import {
  createTopUpOrderConfig,
  getDBMonetizationStatus,
  getPlansV2,
  getTopUpConfig,
  type PlansV2Response,
  type Sku,
  type TopUpOrder,
} from '@/api/endpoints/plans';
import { GetUserInfo } from '@/api/GetUserInfo';
import { STATUS } from '@/core/ApiResult';
import { AppConstants, SOURCE_PREFIX } from '@/core/AppConstants';
import { codepushRestartConfig } from '@/core/codepushRestartConfig';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { FLAGSMITH_FEATURES, isFeatureEnabled } from '@/core/flags/FlagSmithSetup';
import { Latest } from '@/core/session/Latest';
import { LoginModel } from '@/core/session/LoginModel';
import { UserConfigurationModel } from '@/core/session/UserConfigurationModel';
import { showToast } from '@/core/showToast';
import { observeFields } from '@/core/stores/observeFields';
import { isNewPricingUI, isUpgradeRenewalEnabled } from '@/core/flags/pricingFlags';
import { proceedToCheckout } from '@/stores/checkout/proceedToCheckout';
import type { PricingParams } from './routeParams';
import { type TopUpOffer, topUpOffer } from './topUp';
import { CheckoutRedirectionToWebEnabled } from '@/stores/checkout/webCheckout';

const events = FeatureAnalyticsEvents.pricing;

const log = (event: string, attributes: object = {}) =>
  AppAnalytics.logEvent(event, { ...attributes, newPricingUIEnabled: isNewPricingUI() });

/** State of a pricing page. Two of them can be open: the RECHARGE tab, and a screen above the tabs. */
export class PricingPage {
  /** Reloaded on each visit. The old plans stay until then, so that text typed between them isn't lost. */
  plans: PlansV2Response | null = null;
  /** Why the last load failed, as a code of `ErrorState`: 1 no internet, 0 any other reason. */
  errorType: 0 | 1 | null = null;
  /** Whether this visit's load has ended. Until then `plans` may hold old prices and coupons. */
  hasLoadedThisVisit = false;
  /** Whether the employer is in the experiment that sells database access separately. */
  multiLabelSkus = false;
  topUp: TopUpOffer | null = null;
  readonly #loads = new Latest();
  readonly #orders = new Latest();

  constructor() {
    observeFields(this, { plans: observableRef, topUp: observableRef });
  }

  focus(): void {
    codepushRestartConfig.RECHARGE.onMount();
    log(events.land_on_pricing_v2);
    void this.loadPlans();
    if (isUpgradeRenewalEnabled()) void this.userInfoData();
  }

  /** Ends the visit and ignores pending answers: a late order must not open the checkout over another screen. */
  blur(): void {
    codepushRestartConfig.RECHARGE.onMount();
    for (const requests of [this.#loads, this.#orders]) requests.drop();
    this.hasLoadedThisVisit = false;
  }

  async loadPlans(): Promise<void> {
    const isWanted = this.#loads.begin();
    this.errorType = null;
    void this.#loadTopUp(isWanted);
    const result = await callAPIs(getPlansV2({ version: 1, source: 'app' }));
    const isLoaded = result.status === STATUS.SUCCESS;
    log(events.plans_v2_api_call, { status: isLoaded ? 'successful' : 'failed' });
    if (!isWanted()) return;
    if (!isLoaded) showToast('Something went wrong');
    if (isLoaded && result.data.plans_config) this.plans = result.data;
    else this.errorType = result.kind === 'offline' ? 1 : 0;
    this.hasLoadedThisVisit = true;

    const sale = await callAPIs(getDBMonetizationStatus(LoginModel.data.userId));
    if (!isWanted() || sale.status === STATUS.ERROR || !sale.data.is_db_monetization_experiment_enabled) return;
    this.multiLabelSkus = true;
    log(events.db_monetization_experiment_enabled);
  }

  /** Restores the employer's account from storage, or downloads it if none is stored. */
  async userInfoData(): Promise<void> {
    if (!(await UserConfigurationModel.restore()).user_id) await GetUserInfo.fetchUserInfo();
  }

  /** Loads the top-up for the current plan. The old offer stays until then, so that the page doesn't jump. */
  async #loadTopUp(isWanted: () => boolean): Promise<void> {
    if (!(await isFeatureEnabled(FLAGSMITH_FEATURES.TOP_UP))) return;
    const result = await callAPIs(getTopUpConfig());
    if (!isWanted()) return;
    // After a failure, the old offer can't stay: if the plan has ended, the employer would pay for nothing.
    this.topUp = result.status === STATUS.SUCCESS ? topUpOffer(result.data.data) : null;
    if (!this.topUp) this.cancelTopUp();
  }

  /** Opens the checkout for the plan that a link named, if it is on sale. `forget` removes the plan from the route. */
  buyLinkedPlan({ sku_id, payment_source }: PricingParams, forget: () => void): void {
    if (!sku_id || !this.hasLoadedThisVisit) return;
    for (const [category, { skus = [] }] of Object.entries(this.plans?.plans_config ?? {})) {
      const sku = skus.find(({ offer_id }) => offer_id === sku_id);
      if (!sku) continue;
      if (payment_source) AppConstants.PAYMENT_SOURCE = SOURCE_PREFIX + payment_source;
      forget();
      return this.buyPlan(sku, category);
    }
  }

  buyPlan({ offer_id, gst_percent, pg_data }: Sku, type?: string): void {
    const redirect_to_mweb_checkout = CheckoutRedirectionToWebEnabled();
    log(events.pricingCard.buy_cta_clicked, { type, offer_id, redirect_to_mweb_checkout });
    const handoff = {
      autoApplyCode: this.plans?.auto_apply_code ?? null,
      gstPercent: gst_percent,
      pgData: pg_data,
      paymentModeSpecificOffer: this.plans?.payment_mode_specific_offer ?? null,
    };
    proceedToCheckout(handoff, redirect_to_mweb_checkout);
  }

  /** Orders a top-up and opens its checkout. Rejects if the order fails or isn't wanted any more. */
  async buyTopUp(counts: Omit<TopUpOrder, 'source'>): Promise<void> {
    const isWanted = this.#orders.begin();
    const result = await callAPIs(createTopUpOrderConfig({ ...counts, source: 'app' }));
    if (!isWanted()) throw new Error('The employer has left the sheet or the page');
    if (result.status === STATUS.ERROR) {
      showToast('Something went wrong! Please try again');
      throw new Error('The top-up could not be ordered');
    }
    const { read, sent } = result.data;
    const { gst_percent, payment_category, plan_mac, ...details } = sent;
    proceedToCheckout({
      pgData: {
        payment_details: JSON.stringify(details),
        payment_category: read.payment_category,
        mac: read.mac,
        is_gst_enabled: Boolean(read.gst_percent),
      },
      gstPercent: read.gst_percent,
      autoApplyCode: null,
      paymentModeSpecificOffer: null,
    });
  }

  /** Cancels a top-up that is being ordered: the checkout doesn't open when the answer comes. */
  cancelTopUp(): void {
    this.#orders.drop();
  }
}
