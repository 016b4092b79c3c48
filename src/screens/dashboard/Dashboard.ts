import { AppConstants } from '@/core/AppConstants';
import { storageKeys } from '@/core/session/keys';
import { UserConfigurationModel } from '@/core/session/UserConfigurationModel';
import { getSupportContactNumber } from '@/core/utility/getSupportContactNumber';
import { afterFrame } from '@/platform/afterFrame';
import { captureException } from '@/platform/crashReports';
import { storage } from '@/platform/storage';
import { endAllArrived } from '@/stores/jobForm/postOnce';
import { sendDrafts } from '@/stores/jobForm/sendDrafts';
import { CardTaps } from './CardTaps';

/** The first focus comes with the opening, or ends the splash: what has been loaded since the opening is new enough. */
const JUST_OPENED = 3000;

/** One visit to the signed-in home: what it loads when it opens, comes to the front, is pulled down or reaches its end. */
export abstract class Dashboard extends CardTaps {
  private openedAt = -Infinity;
  /** The first load of the account; the result tells whether it has come. */
  private account = Promise.resolve(false);

  /** The frame has reset the store before. Nothing here waits for what it starts. */
  open(): void {
    const { homeStore } = this;
    this.isOpen = true;
    this.openedAt = performance.now();
    void homeStore.getProfileInfo();
    storage.keep(storageKeys.PACKAGELIST_ITEM, '');
    this.loadJobs();
    void UserConfigurationModel.restore();
    this.account = this.loadAccount();
    storage.keep(storageKeys.IS_PRE_LOGIN_PAGE_SHOW, 'true');
  }

  /** Once it is seen: reports the visit, and decides on what the home shows by itself. */
  greet(): void {
    void this.homeStore.checkVideoDialog();
    void this.homeStore.callCheckUpdateAPI();
    void this.reportAppOpen();
  }

  private async reportAppOpen(): Promise<void> {
    if (await this.account) await this.homeStore.sendAppOpenCount();
  }

  protected loadAccount(): Promise<boolean> {
    return this.homeStore.callUserInfoAPI();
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
    if (performance.now() - this.openedAt > JUST_OPENED) {
      afterFrame(() => {
        if (this.isOpen) void this.loadAccount();
      });
    }
    this.openedAt = -Infinity;
    if (AppConstants.IS_JOB_ADDED_EDITED) {
      this.homeStore.resetValues();
      this.loadJobs();
    }
    await this.showNewDrafts();
  }

  /** Whatever the job form has sent before is in this list. */
  private loadJobs(): void {
    AppConstants.IS_JOB_ADDED_EDITED = false;
    AppConstants.REFETCH_JOBPOST_HOME = false;
    void this.homeStore.getPaymentOffers();
  }

  /** Whatever the job form has left on the phone is listed and sent now. */
  private async showNewDrafts(): Promise<void> {
    await this.homeStore.listUnsentDrafts();
    await endAllArrived().catch(captureException);
    await sendDrafts();
    if (!this.isOpen || !AppConstants.REFETCH_JOBPOST_HOME) return;
    AppConstants.REFETCH_JOBPOST_HOME = false;
    await this.homeStore.callGetJobsAPI(false, true);
  }

  _handleOnRefresh(): void {
    void this.homeStore.callUserInfoAPI();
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
