import { forgetOnLogout } from '@/core/session/accountData';
import { bindActions } from '@/core/stores/bindActions';
import { provideStore } from '@/core/stores/stores';
import { JobPostActions } from './JobPostActions';

/** What a visit to the home begins anew. The list, the configuration and all else outlive the screen. */
const visitFields = [
  'loadMore',
  'offset',
  'filter',
  'listed',
  'request',
  'isFilterDisplay',
  'isFilterApplied',
  'offerBannerList',
  'couponText',
  'couponCode',
  'couponIcon',
  'couponIconHeight',
  'couponIconWidth',
  'offerName',
  'offerExpiry',
  'isFestiveOffer',
  'showReasonDialog',
  'showBoostDialogue',
  'activeJobPostMessageTitle',
  'activeJobPostMessageMessage',
  'showCorporateExipryDialog',
  'documentBannerDetails',
  'moneyBackExperimentSegment',
  'refundBannerEnabled',
  'refundBannerTextConfig',
  'refundFeatureEnabled',
  'refundConfirmationRequired',
  'showRequestNotificationPermission',
  'showVideoDialog',
  'showUpdateDialog',
  'updateDialogResponse',
  'npsEvent',
  'showNPSv2',
] as const satisfies readonly (keyof HomeStore)[];

/**
 * The store of the signed-in home, one for both dashboards. It is built up class by class, each with
 * one job: HomeDialogs, HomeNotices, AccountState, Offers, JobPostList, JobPostActions.
 */
export class HomeStore extends JobPostActions {
  constructor() {
    super();
    bindActions(this);
  }

  /** The page frame calls it when a dashboard opens. */
  resetValues(): void {
    this.resetAll();
    const first = new HomeStore();
    for (const field of visitFields) Object.assign(this, { [field]: first[field] });
  }

  /** Back to the first values, in everything. */
  forgetAccount(): void {
    Object.assign(this, new HomeStore());
  }
}

provideStore('homeStore', () => {
  const store = new HomeStore();
  forgetOnLogout(() => store.forgetAccount());
  return store;
});
