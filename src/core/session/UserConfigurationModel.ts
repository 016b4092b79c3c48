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

/** The one record of what the employer has and owes. Whatever shows some of it reads it here. */
class EmployerAccount {
  response = emptyUserConfig();
  #begunReads = 0;
  #heldRead = 0;

  constructor() {
    observeFields(this, { response: observableRef });
  }

  /** The balance in words, as the service has sent it; empty while it isn't known. */
  get balance(): string {
    const { wallet_balance } = this.response.employer_configuration ?? {};
    return wallet_balance === undefined ? '' : inRupees(wallet_balance);
  }

  /**
   * Begins to read the account. The result takes the answer, unless what is held was asked for later: answers can
   * overtake each other.
   */
  beginRead(): (config: UserConfig) => void {
    const read = ++this.#begunReads;
    return (config) => {
      if (read < this.#heldRead) return;
      this.#heldRead = read;
      this.saveConfig(config);
    };
  }

  saveConfig(config: UserConfig): void {
    this.response = config;
    EventTransfer.setUserIdentifer(config.user_id);
    secureStorage.set(storageKeys.USER_DATA, JSON.stringify(config)).catch(() => {});
  }

  /** Takes over a balance that came without the rest of the account. */
  setBalance(wallet_balance: Amount | undefined): void {
    const { employer_configuration, ...rest } = this.response;
    const config = { ...rest, employer_configuration: { ...employer_configuration, wallet_balance } };
    if (config.user_id) this.saveConfig(config);
    else this.response = config;
  }

  /** After a payment neither the balance that is held nor one that is on its way is true any more. */
  forgetBalance(): void {
    this.#heldRead = this.#begunReads + 1;
    this.setBalance(undefined);
  }

  /** Until this run of the app has read the account, the one that an earlier run has saved stands in. */
  async restore(): Promise<UserConfig> {
    const known = this.response;
    if (known.user_id) return known;
    const text = await secureStorage.get(storageKeys.USER_DATA).catch(() => null);
    const saved = text ? json(userConfig)(text) : undefined;
    if (text && !saved) captureException('Json error in HomeNew--->The stored account is unreadable');
    // The account may have been read meanwhile, or its employer may have left.
    if (saved && this.response === known) this.response = saved;
    return this.response;
  }
}

export const UserConfigurationModel = new EmployerAccount();

forgetOnLogout(() => {
  UserConfigurationModel.response = emptyUserConfig();
});
