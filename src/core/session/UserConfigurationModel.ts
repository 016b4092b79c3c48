import { EventTransfer } from '@/platform/eventTransfer';
import { secureStorage } from '@/platform/secureStorage';
import { json } from '../describe';
import { forgetOnLogout } from './accountData';
import { storageKeys } from './keys';
import { emptyUserConfig, type UserConfig, userConfig } from './UserConfig';

/** Holds the employer configuration that was read last. */
export const UserConfigurationModel = {
  response: emptyUserConfig(),

  saveConfig(config: UserConfig): void {
    this.response = config;
    EventTransfer.setUserIdentifer(config.user_id);
    secureStorage.set(storageKeys.USER_DATA, JSON.stringify(config)).catch(() => {});
  },

  /** What was saved last, by an earlier run of the app, too. */
  readSaved: (): Promise<UserConfig | undefined> =>
    secureStorage.get(storageKeys.USER_DATA).then(json(userConfig), () => undefined),
};

forgetOnLogout(() => {
  UserConfigurationModel.response = emptyUserConfig();
});
