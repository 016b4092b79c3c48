import { forgetOnLogout } from '@/app/session/accountData';
import { UserConfigurationModel } from '@/app/session/UserConfigurationModel';
import { provideStore } from '@/app/stores/stores';
import { JobPostActions } from './JobPostActions';

/**
 * The store of the signed-in home, one for both dashboards. Each class below it does one job:
 * dialogs, notices, the account, the list, the actions on a job post.
 */
export class HomeStore extends JobPostActions {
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
