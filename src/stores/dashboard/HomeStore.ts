import { ErrorFrame } from '@/core/stores/ErrorFrame';
import { facadeOf } from '@/core/stores/facadeOf';
import { AccountState } from './AccountState';
import { HomeDialogs } from './HomeDialogs';
import { HomeNotices } from './HomeNotices';
import { HomeRating } from './HomeRating';
import { JobPostActions } from './JobPostActions';
import { JobPostBoost } from './JobPostBoost';
import { JobPostList } from './JobPostList';
import { Offers } from './Offers';

/**
 * The fields that `resetValues` resets, besides those of the page frame and the filter. The list of job posts is kept.
 */
const fieldsToReset = [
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

function createParts() {
  const frame = new ErrorFrame();
  const dialogs = new HomeDialogs(frame);
  const notices = new HomeNotices();
  const rating = new HomeRating(notices);
  const account = new AccountState(dialogs);
  const offers = new Offers();
  const list = new JobPostList(frame, dialogs, offers);
  const boost = new JobPostBoost();
  const actions = new JobPostActions({ frame, dialogs, notices, account, list, boost });
  return { frame, dialogs, notices, rating, account, offers, list, boost, actions };
}

/** The store of the home, which both dashboards use. */
export class HomeStore extends facadeOf<ReturnType<typeof createParts>>() {
  constructor() {
    super(createParts());
  }

  /** Called when a dashboard opens, and when it gets the focus after a job post was added or edited. */
  resetValues(): void {
    this.resetAll();
    this.resetList();
    const first = new HomeStore();
    for (const field of fieldsToReset) Object.assign(this, { [field]: first[field] });
  }
}
