import { observableRef } from 'mobx';
import { callAPIs } from '@/api/callAPIs';
import {
  getCheckoutPaymentMethods,
  getSavedPaymentMethods,
  type PaymentsConfig,
  type SavedPaymentMethods,
} from '@/api/endpoints/payments';
import { STATUS } from '@/core/ApiResult';
import { Latest } from '@/core/session/Latest';
import { LoginModel } from '@/core/session/LoginModel';
import type { ErrorFrame } from '@/core/stores/ErrorFrame';
import { observeFields } from '@/core/stores/observeFields';
import { EventTransfer } from '@/platform/eventTransfer';
import type { InstalledUpiApp } from '@/platform/interfaces';
import { errorTypeOf } from '@/ui/failures';

/** The available payment methods: those of the payments service, the saved ones, and the UPI apps on the phone. */
export class PaymentMethods {
  paymentsConfig: PaymentsConfig | null = null;
  savedPaymentMethods: SavedPaymentMethods | null = null;
  upiList: readonly InstalledUpiApp[] = [];
  readonly #loads = new Latest();
  readonly #frame: ErrorFrame;

  constructor(frame: ErrorFrame) {
    this.#frame = frame;
    observeFields(this, {
      paymentsConfig: observableRef,
      savedPaymentMethods: observableRef,
      upiList: observableRef,
    });
  }

  /** The UPI apps to offer: popular ones first, then the other installed ones that aren't disabled. */
  get allUpisToRender(): InstalledUpiApp[] {
    const { popular_upi_apps = [], disabled_upi_apps = [] } = this.paymentsConfig ?? {};
    const popular = popular_upi_apps
      .map((name) => this.upiList.find(({ packageName }) => packageName === name))
      .filter((app) => app !== undefined);
    const others = this.upiList.filter((app) => !popular.includes(app) && !disabled_upi_apps.includes(app.packageName));
    return [...popular, ...others];
  }

  /** Reads the phone's UPI apps, and loads what is still missing from the services. */
  load(): void {
    const isWanted = this.#loads.begin();
    if (!this.savedPaymentMethods) void this.#loadSavedMethods(isWanted);
    if (!this.paymentsConfig) void this.#loadConfiguration(isWanted);
    EventTransfer.getList().then(
      (apps) => {
        this.upiList = [...apps];
      },
      () => {},
    );
  }

  /** Ignores the answers to requests that are still under way. */
  drop(): void {
    this.#loads.drop();
  }

  /** A failure isn't shown, since the employer can pay without saved methods. */
  async #loadSavedMethods(isWanted: () => boolean): Promise<void> {
    const answer = await callAPIs(getSavedPaymentMethods());
    if (isWanted() && answer.status === STATUS.SUCCESS) this.savedPaymentMethods = answer.data;
  }

  async #loadConfiguration(isWanted: () => boolean): Promise<void> {
    const answer = await callAPIs(getCheckoutPaymentMethods(LoginModel.data.userId));
    if (!isWanted()) return;
    if (answer.status === STATUS.SUCCESS) this.paymentsConfig = answer.data;
    else this.#frame.showError(errorTypeOf(answer));
  }
}
