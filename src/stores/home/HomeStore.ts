import { forgetOnLogout } from '@/app/session/accountData';
import { UserConfigurationModel } from '@/app/session/UserConfigurationModel';
import { BaseStore } from '@/app/stores/BaseStore';
import { provideStore } from '@/app/stores/stores';

/** The store of the signed-in home. */
export class HomeStore extends BaseStore {
  constructor() {
    super();
    forgetOnLogout(() => {
      this.resetValues();
      this.userConfig = UserConfigurationModel.response;
    });
  }

  resetValues(): void {
    this.resetAll();
  }
}

provideStore('homeStore', () => new HomeStore());
