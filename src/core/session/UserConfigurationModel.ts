import { observableRef } from 'mobx';
import { captureException } from '@/platform/crashReports';
import { EventTransfer } from '@/platform/eventTransfer';
import { secureStorage } from '@/platform/secureStorage';
import { json } from '../describe';
import { observeFields } from '../stores/observeFields';
import { inRupees } from '../utility/amounts';
import { forgetOnLogout } from './accountData';
import { storageKeys } from './keys';
import { type Amount, emptyUserConfig, type UserConfig, userConfig } from './UserConfig';

/** Holds the account configuration of the signed-in employer, with the plan, its limits and the wallet balance. */
class EmployerAccount {
  response = emptyUserConfig();
  /** Number of requests for the configuration so far. */
  #requests = 0;
  /** Number of the request whose answer is held; answers to earlier ones are outdated. */
  #answered = 0;

  constructor() {
    observeFields(this, { response: observableRef });
  }

  /** The wallet balance with "₹"; empty if it is unknown. */
  get balance(): string {
    const { wallet_balance } = this.response.employer_configuration ?? {};
    return wallet_balance === undefined ? '' : inRupees(wallet_balance);
  }

  /**
   * Call this before requesting the configuration, and pass the answer to the returned function. The answer is ignored
   * if a later request has been answered first.
   */
  beginRead(): (config: UserConfig) => void {
    const request = ++this.#requests;
    return (config) => {
      if (request < this.#answered) return;
      this.#answered = request;
      this.saveConfig(config);
    };
  }

  saveConfig(config: UserConfig): void {
    this.response = config;
    EventTransfer.setUserIdentifer(config.user_id);
    secureStorage.set(storageKeys.USER_DATA, JSON.stringify(config)).catch(() => {});
  }

  setBalance(wallet_balance: Amount | undefined): void {
    const { employer_configuration, ...rest } = this.response;
    const config = { ...rest, employer_configuration: { ...employer_configuration, wallet_balance } };
    if (config.user_id) this.saveConfig(config);
    else this.response = config;
  }

  /** Call this after a payment. The balance counts as unknown until a request sent after this call is answered. */
  forgetBalance(): void {
    this.#answered = this.#requests + 1;
    this.setBalance(undefined);
  }

  /** Restores the configuration that was stored at an earlier start, unless a newer one has been loaded already. */
  async restore(): Promise<UserConfig> {
    const known = this.response;
    if (known.user_id) return known;
    const text = await secureStorage.get(storageKeys.USER_DATA).catch(() => null);
    const saved = text ? json(userConfig)(text) : undefined;
    if (text && !saved) captureException('Json error in HomeNew--->The stored account is unreadable');
    // If the configuration has been loaded or the employer has signed out meanwhile, the stored one is outdated.
    if (saved && this.response === known) this.response = saved;
    return this.response;
  }
}

export const UserConfigurationModel = new EmployerAccount();

forgetOnLogout(() => {
  UserConfigurationModel.response = emptyUserConfig();
});
