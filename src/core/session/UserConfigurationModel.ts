import { EventTransfer } from '@/platform/eventTransfer';
import { secureStorage } from '@/platform/secureStorage';
import { forgetOnLogout } from './accountData';
import { storageKeys } from './keys';
import { emptyUserConfig, type UserConfig } from './UserConfig';

/** Holds the employer configuration that was read last. */
export const UserConfigurationModel = {
  response: emptyUserConfig(),

  saveConfig(config: UserConfig): void {
    this.response = config;
    EventTransfer.setUserIdentifer(config.user_id);
    secureStorage.set(storageKeys.USER_DATA, JSON.stringify(config)).catch(() => {});
  },
};

forgetOnLogout(() => {
  UserConfigurationModel.response = emptyUserConfig();
});
