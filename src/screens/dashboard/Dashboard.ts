import { AppConstants } from '@/core/AppConstants';
import { storageKeys } from '@/core/session/keys';
import { UserConfigurationModel } from '@/core/session/UserConfigurationModel';
import { getStore } from '@/core/stores/useStore';
import { getSupportContactNumber } from '@/core/utility/getSupportContactNumber';
import { afterFrame } from '@/platform/afterFrame';
import { captureException } from '@/platform/crashReports';
import { storage } from '@/platform/storage';
import { SupportChatStore } from '@/stores/help/SupportChatStore';
import { endArrived } from '@/stores/jobForm/postOnce';
import { sendDrafts } from '@/stores/jobForm/sendDrafts';
import { CardTaps } from './CardTaps';

/**
 * Time (ms) after the opening in which a focus doesn't reload the account. The screen gets its first focus while the
 * account is already loading.
 */
const JUST_OPENED = 3000;

/** Base of both dashboards. It loads the data of the home when the screen opens, gets the focus or is pulled down. */
export abstract class Dashboard extends CardTaps {
  private openedAt = -Infinity;
  /** The first load of the account. Resolves to whether it has succeeded. */
  private account = Promise.resolve(false);

  /** Call this when the screen is mounted, after the page frame has reset the store. */
  open(): void {
    const { homeStore } = this;
    this.isOpen = true;
    this.openedAt = performance.now();
    storage.keep(storageKeys.PACKAGELIST_ITEM, '');
    void homeStore.getPaymentOffers();
    void UserConfigurationModel.restore();
    this.account = homeStore.callUserInfoAPI();
    // Requested at once, services that hang would use up the connections to their host, and the next screen couldn't load.
    void this.account.then(() => {
      if (!this.isOpen) return;
      void homeStore.getProfileInfo();
      void getStore(SupportChatStore).getFreshworksConfig();
    });
    storage.keep(storageKeys.IS_PRE_LOGIN_PAGE_SHOW, 'true');
  }

  /**
   * Call this when the screen is seen for the first time. Logs that, and shows the dialogs and tooltips that are due.
   */
  onFirstSeen(): void {
    void this.homeStore.checkVideoDialog();
    void this.account.then(() => this.homeStore.callCheckUpdateAPI());
    void this.reportAppOpen();
  }

  private async reportAppOpen(): Promise<void> {
    if (await this.account) await this.homeStore.sendAppOpenCount();
  }

  /**
   * Call this when the screen is unmounted. Closes the refund form, which loses its text then, and the dialogs about the
   * tapped job post, because the next dashboard doesn't know which one that was.
   */
  close(): void {
    this.isOpen = false;
    this.homeStore.refundForm = null;
    this.homeStore.toggleHideUnhideSheet(false);
    this.homeStore.toggleHideAlert(false);
    this.homeStore.toggleActivateDeactivateAlert(false);
  }

  async onFocus(): Promise<void> {
    this.isInFront = true;
    // Purchases are attributed to the opened notification until the home gets the focus. The mount would be too early,
    // because the plans may still cover the home.
    storage.keep(storageKeys.NOTIF_REF, '');
    await this.catchUp();
  }

  /**
   * Reloads the account, and the list of job posts if it is out of date. Called at each focus, and when the app returns
   * to the foreground with the home in front.
   */
  async catchUp(): Promise<void> {
    if (performance.now() - this.openedAt > JUST_OPENED) {
      afterFrame(() => void this.reloadAccount());
    }
    this.openedAt = -Infinity;
    if (AppConstants.IS_JOB_ADDED_EDITED) {
      this.homeStore.resetValues();
      // Quiet, since a toast about a failed reload would replace the one that confirms the edit.
      void this.homeStore.getPaymentOffers(false, true);
    }
    await Promise.all([this.noticeLatePayments(), this.updateList()]);
  }

  private async reloadAccount(): Promise<void> {
    if (!this.isOpen) return;
    const hasPaid = await this.homeStore.reloadAccount();
    if (hasPaid && this.isOpen) await this.homeStore.getPaymentOffers(true, true);
  }

  /**
   * Lists the drafts that the job form has stored on the phone, and sends them to the service. Then updates the job posts
   * under review, or reloads the list if it is out of date.
   */
  private async updateList(): Promise<void> {
    await this.homeStore.listNewerDrafts();
    await endArrived().catch(captureException);
    await sendDrafts();
    const { jobPosts, isListOld, updateReviews } = this.homeStore;
    const isOutdated =
      AppConstants.REFETCH_JOBPOST_HOME || (!jobPosts.isLoading && (isListOld || (await updateReviews())));
    if (!this.isOpen || !isOutdated) return;
    // If the reload fails, the next focus repeats it.
    AppConstants.REFETCH_JOBPOST_HOME = true;
    await this.homeStore.getPaymentOffers(true, true);
  }

  _handleOnRefresh(): void {
    void this.homeStore.getPaymentOffers(true);
    void this.homeStore.callUserInfoAPI();
  }

  onErrorRetryPress(): void {
    void this.homeStore.getPaymentOffers();
    void this.homeStore.callUserInfoAPI();
  }

  protected async setSupportNumber(): Promise<void> {
    const number = await getSupportContactNumber();
    if (this.isOpen) this.supportNumber = number;
  }
}
