import { AppConstants } from '@/core/AppConstants';
import { storageKeys } from '@/core/session/keys';
import { UserConfigurationModel } from '@/core/session/UserConfigurationModel';
import { getSupportContactNumber } from '@/core/utility/getSupportContactNumber';
import { storage } from '@/platform/storage';
import { keptDrafts } from '@/stores/jobForm/keptDrafts';
import { sendDrafts } from '@/stores/jobForm/sendDrafts';
import { CardTaps } from './CardTaps';

/** One visit to the signed-in home: what it loads when it opens, comes to the front, is pulled down or reaches its end. */
export abstract class Dashboard extends CardTaps {
  /** The first load of the account after the opening also reports that the app is in use. */
  private _isAppOpenCountSend = false;

  /** The frame has reset the store before. Nothing here waits for what it starts. */
  open(): void {
    const { homeStore } = this;
    this.isOpen = true;
    this._isAppOpenCountSend = true;
    void homeStore.getProfileInfo();
    storage.keep(storageKeys.PACKAGELIST_ITEM, '');
    void homeStore.callCheckUpdateAPI();
    void homeStore.getPaymentOffers();
    void UserConfigurationModel.restore();
    storage.keep(storageKeys.IS_PRE_LOGIN_PAGE_SHOW, 'true');
  }

  /** Once it is seen: reports the visit, and decides on what the home shows by itself. */
  greet(): void {
    void this.homeStore.checkVideoDialog();
  }

  /** The next visit doesn't know which job post was tapped in this one, so the dialogs that ask about it end here. */
  close(): void {
    this.isOpen = false;
    this.homeStore.toggleHideUnhideSheet(false);
    this.homeStore.toggleHideAlert(false);
    this.homeStore.toggleActivateDeactivateAlert(false);
  }

  async onFocus(): Promise<void> {
    // A purchase counts for a notification until the employer comes home. The home may open below the plans.
    storage.keep(storageKeys.NOTIF_REF, '');
    this.reloadAccount();
    if (AppConstants.IS_JOB_ADDED_EDITED) {
      this.homeStore.resetValues();
      void this.homeStore.getPaymentOffers();
      AppConstants.IS_JOB_ADDED_EDITED = false;
    }
    await this.showNewDrafts();
  }

  /** Whatever the job form has left on the phone is listed and sent now. */
  private async showNewDrafts(): Promise<void> {
    await this.showUnsentDrafts();
    await sendDrafts();
    const hasNewDraft = await storage.read(storageKeys.REFETCH_JOBPOST_HOME);
    if (!this.isOpen) return;
    if (hasNewDraft === 'true') {
      storage.keep(storageKeys.REFETCH_JOBPOST_HOME, '');
      await this.homeStore.callGetJobsAPI(false, true);
    }
    await this.showUnsentDrafts();
  }

  private async showUnsentDrafts(): Promise<void> {
    const drafts = await keptDrafts.all().catch(() => []);
    this.homeStore.unsentDrafts = drafts.filter(({ isSent }) => !isSent);
  }

  private reloadAccount(): void {
    void this.homeStore.callUserInfoAPI(this._isAppOpenCountSend);
    this._isAppOpenCountSend = false;
  }

  _handleOnRefresh(): void {
    this.reloadAccount();
    void this.homeStore.getPaymentOffers(true);
  }

  onErrorRetryPress(): void {
    void this.homeStore.callUserInfoAPI();
    void this.homeStore.getPaymentOffers();
  }

  protected async setSupportNumber(): Promise<void> {
    const number = await getSupportContactNumber();
    if (this.isOpen) this.supportNumber = number;
  }
}
