import { shellHooks } from '@/api/shellHooks';
import { forgetOnLogout } from '../session/accountData';
import { UserConfigurationModel } from '../session/UserConfigurationModel';
import { BaseStore } from './BaseStore';
import { provideStore } from './stores';

/** The one root store, for screens (as `baseStore`) and for everything that is none. */
export const _rootStore = new BaseStore();

provideStore('baseStore', () => _rootStore);
shellHooks.refreshHirePlan = (configText) => _rootStore.handleHirePlan(configText);

forgetOnLogout(() => {
  _rootStore.resetAll();
  _rootStore.userConfig = UserConfigurationModel.response;
  _rootStore.showChatTooltip = false;
  _rootStore.restrictUserModalContent = null;
});
