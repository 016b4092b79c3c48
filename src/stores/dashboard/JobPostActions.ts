import { callAPIs } from '@/api/callAPIs';
import { patiently } from '@/api/endpoint';
import { PAGE_LENGTH } from '@/api/endpoints/fullPages';
import {
  getJobStatus,
  hideJob,
  postActiveDeactiveJobs,
  refreshActivateActions,
  unHideJob,
} from '@/api/endpoints/jobPosts';
import { type ApiResult, STATUS } from '@/core/ApiResult';
import { AppConstants } from '@/core/AppConstants';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { storageKeys } from '@/core/session/keys';
import { LoginModel } from '@/core/session/LoginModel';
import { poll } from '@/core/session/timers';
import { whileSignedIn } from '@/core/session/whileSignedIn';
import { showToast } from '@/core/showToast';
import type { BaseStore } from '@/core/stores/BaseStore';
import { observeFields } from '@/core/stores/observeFields';
import { AppStrings } from '@/core/strings/AppStrings';
import { storage } from '@/platform/storage';
import { failureWords, toastFailure } from '@/ui/failures';
import type { AccountState } from './AccountState';
import type { HomeDialogs } from './HomeDialogs';
import type { HomeNotices } from './HomeNotices';
import type { JobPostBoost } from './JobPostBoost';
import type { JobPostList } from './JobPostList';
import { draftKind } from './JobPostListItem';
import {
  isUnderReview,
  JOB_STATUS_ACTIVE,
  JOB_STATUS_DE_ACTIVE,
  JOB_STATUS_REJECTED_WALLET,
  JOB_STATUS_UNDER_REVIEW,
} from './jobStatus';

/** Values of a job post's `on_activate_pressed_action`, which decides what a tap on "Activate" does. */
export const JOBPOST_ACTIVATE_ACTIONS = {
  TRY_ACTIVATE: 'try_activate',
  RECHARGE_REDIRECT: 'recharge_redirect',
  CORPORATE_PLAN_EXPIRED_POPUP: 'corporate_plan_expired_popup',
  FREE_LIVE_LIMIT_POPUP: 'free_live_limit_popup',
  LIVE_LIMIT_POPUP: 'live_limit_popup',
} as const;

const blockingActions = new Set<string>(Object.values(JOBPOST_ACTIVATE_ACTIONS));
blockingActions.delete(JOBPOST_ACTIVATE_ACTIONS.TRY_ACTIVATE);

export interface ActivateDeactivateRequest {
  is_published: boolean;
  plan?: number;
  /** This field and those below are sent only for an activation. */
  payment_method?: string;
  promo_code?: string;
  skip_checks?: boolean;
}

/** Title of the reason dialog if only a purchase helps. */
export const INSUFFICIENT_BALANCE = 'Insufficient Wallet Balance';
const LOW_BALANCE = 'Your wallet balance is low please Recharge for using all the services';

interface VisibilityChange {
  call: (id: number) => Promise<ApiResult>;
  outcome: string;
  succeeded: string;
  failed: string;
}

const hiding: VisibilityChange = {
  call: async (id) => {
    const result = await callAPIs(hideJob(id));
    // Otherwise the next payment would open the hidden job post.
    if (result.outcome !== 'refused' && (await storage.read(storageKeys.CHOOSE_PLAN_DRAFT)) === String(id))
      await storage.remove(storageKeys.CHOOSE_PLAN_DRAFT).catch(() => {});
    return result;
  },
  outcome: 'hidden',
  succeeded: AnalyticsEvents.HIDE_JOB_API_SUCCESS,
  failed: AnalyticsEvents.HIDE_JOB_API_FAILURE,
};
const unhiding: VisibilityChange = {
  call: (id) => callAPIs(unHideJob(id)),
  outcome: 'visible',
  succeeded: AnalyticsEvents.UNHIDE_JOB_API_SUCCESS,
  failed: AnalyticsEvents.UNHIDE_JOB_API_FAILURE,
};

async function stateIn(asked: ReturnType<typeof getJobStatus>) {
  const result = await callAPIs(asked);
  if (result.status === STATUS.ERROR || !result.data.job_post_state) return undefined;
  return { ...result.data, state: result.data.job_post_state.replace(/ /g, '_') };
}

interface HomeParts {
  frame: BaseStore;
  dialogs: HomeDialogs;
  notices: HomeNotices;
  account: AccountState;
  list: JobPostList;
  boost: JobPostBoost;
}

/** Activates, deactivates, hides and unhides job posts. */
export class JobPostActions {
  readonly JOBPOST_ACTIVATE_ACTIONS = JOBPOST_ACTIVATE_ACTIONS;

  showActiveJobPostMessagePopup = false;
  activeJobPostMessageTitle = '';
  /** True if the message is about an activation, false if it is about a deactivation. */
  hasActivated = false;
  /** The phone number that candidates will call. */
  activeJobPostMessageMessage = '';
  postActiveJobPostPopupMessages: string[] | null = [];
  show_feedback = false;
  readonly #home: HomeParts;

  constructor(home: HomeParts) {
    this.#home = home;
    observeFields(this);
  }

  /** `isActive`: whether the job post is active, and so will be deactivated. */
  async callActivateDeactivateJobsAPI(id: number, body: ActivateDeactivateRequest, isActive: boolean): Promise<void> {
    const { dialogs, list } = this.#home;
    dialogs.toggleActivateDeactivateAlert(false);
    const job = list.findJob(id);
    const isBlocked = () => !isActive && blockingActions.has(list.findJob(id)?.on_activate_pressed_action ?? '');
    if (isBlocked()) {
      // The reason may no longer apply, so it is reloaded first.
      dialogs.toggleActivateDeactivateLoading(true);
      await this.#refreshActivateActions([id]);
      dialogs.toggleActivateDeactivateLoading(false);
    }
    if (!isBlocked()) return this.handleActivateDeactivate(id, body, isActive);
    switch (list.findJob(id)?.on_activate_pressed_action) {
      case JOBPOST_ACTIVATE_ACTIONS.RECHARGE_REDIRECT:
        return dialogs.toggleReasonDialog(true, INSUFFICIENT_BALANCE, LOW_BALANCE);
      case JOBPOST_ACTIVATE_ACTIONS.CORPORATE_PLAN_EXPIRED_POPUP:
        return dialogs.showCorporateExpiry(job?.company_name);
      default:
        return showToast(AppConstants.LIVE_LIMIT_EXCEEDED);
    }
  }

  async handleActivateDeactivate(id: number, body: ActivateDeactivateRequest, isActive: boolean): Promise<void> {
    const { dialogs, notices, boost, list } = this.#home;
    const { phone_no: phone = '', dashboard_verification_status: before } = list.findJob(id) ?? {};
    dialogs.toggleActivateDeactivateLoading(true);
    if (isActive) notices._fromManual = true;
    else void boost.getBoostStatus(id, false);
    const request = { ...body, source: 'app' };
    const result = await whileSignedIn(callAPIs(postActiveDeactiveJobs(id, request)));
    if (!result) return;
    const { userId } = LoginModel.data;
    const hasChanged = result.outcome === 'unknown' ? await this.#hasChanged(id, isActive, before) : false;
    if (userId !== LoginModel.data.userId) return;
    dialogs.toggleActivateDeactivateLoading(false);
    if (result.status === STATUS.SUCCESS) return this.#announceChange(id, isActive, phone, result.data);
    if (hasChanged) return this.#announceChange(id, isActive, phone, {});
    if (result.kind !== 'offline') {
      AppAnalytics.logEvent(AnalyticsEvents.ACTIVATE_DEACTIVATE_API_FAILURE, { error: result.error });
    }
    if (hasChanged === undefined) toastFailure(result, { notKnown: AppStrings.not_known_if_done });
    else if (result.kind === 'offline') toastFailure(result);
    else showToast(failureWords(result.error));
  }

  /** Finds out whether a request without an answer has changed the job post. Undefined if that can't be found out. */
  async #hasChanged(id: number, wasActive: boolean, before?: string): Promise<boolean | undefined> {
    const state = (await stateIn(getJobStatus(id, patiently.get)))?.state;
    if (state === undefined || before === undefined) return undefined;
    return state !== before && (wasActive || state !== JOB_STATUS_DE_ACTIVE);
  }

  #announceChange(
    id: number,
    wasActive: boolean,
    phone: string,
    answer: { show_feedback?: boolean; post_active_pop_up_messages?: string[] },
  ): void {
    const { account, frame, list } = this.#home;
    AppAnalytics.logEvent(AnalyticsEvents.ACTIVATE_DEACTIVATE_API_SUCCESS);
    if (frame.userConfig.employer_type !== 'corporate_expired') void account.reloadAccount();
    this.show_feedback = answer.show_feedback ?? false;
    this.postActiveJobPostPopupMessages = answer.post_active_pop_up_messages ?? null;
    this.activeJobPostMessageMessage = phone;
    if (wasActive) this.#announceDeactivation();
    else this.#announce(true);
    list.changeJob(id, { dashboard_verification_status: JOB_STATUS_UNDER_REVIEW });
    void this.refreshJobPostStatusv2(id);
  }

  #announce(hasActivated: boolean): void {
    this.hasActivated = hasActivated;
    this.activeJobPostMessageTitle = hasActivated
      ? AppConstants.SENT_FOR_ACTIVATION
      : AppConstants.SENT_FOR_DEACTIVATION;
    this.showActiveJobPostMessagePopup = true;
  }

  #announceDeactivation(): void {
    void this.#home.notices.handleNps();
    this.#announce(false);
  }

  toggleActiveJobPostMessagePopup(isShown: boolean): void {
    this.showActiveJobPostMessagePopup = isShown;
  }

  /** Polls the state of a job post under review for half a minute, even if the home was closed. */
  async refreshJobPostStatusv2(id: number): Promise<void> {
    const outcome = await poll({ interval: 5000, times: 6, ask: async () => Boolean(await this.#takeJobState(id)) });
    if (outcome === 'unwanted') return;
    await Promise.all([this.refreshActivateActionCurrentJobposts(), this.#home.account.reloadAccount()]);
  }

  /**
   * Updates the listed job posts whose review has ended. Returns whether the list has to be reloaded, too: after a
   * rejection because of an empty wallet, only the list tells whether to open the dialog about that.
   */
  async updateReviews(): Promise<boolean> {
    const { jobPosts } = this.#home.list;
    const posts = jobPosts.items.filter(
      (item) => !draftKind(item) && isUnderReview(item.dashboard_verification_status),
    );
    const states = await Promise.all(posts.map(({ id }) => this.#takeJobState(id, JOB_STATUS_REJECTED_WALLET)));
    if (!states.some(Boolean)) return false;
    // Only the list has the rest of a card, such as "Boost". A reload would lose the place in a list of several pages.
    if (states.includes(JOB_STATUS_REJECTED_WALLET) || jobPosts.items.length <= PAGE_LENGTH) return true;
    await this.refreshActivateActionCurrentJobposts();
    return false;
  }

  /**
   * Updates a job post whose review has ended, and returns its new state. `stateToReload` isn't applied, since the caller
   * reloads the list for it.
   */
  async #takeJobState(id: number, stateToReload?: string): Promise<string | undefined> {
    const now = await whileSignedIn(stateIn(getJobStatus(id)));
    if (!now || isUnderReview(now.state)) return undefined;
    const { state, rejection_reason = '', rejection_reason_text = '' } = now;
    if (state !== stateToReload) {
      const changes = { dashboard_verification_status: state, rejection_reason, rejection_reason_text };
      this.#home.list.changeJob(id, changes);
    }
    return state;
  }

  /**
   * Reloads what "Activate" does on each job post. One change can affect the others, since a plan limits the number of
   * live job posts.
   */
  refreshActivateActionCurrentJobposts(): Promise<void> {
    // Negative ids belong to drafts that are only on this phone.
    const ids = this.#home.list.data.map(({ id }) => id).filter((id) => id > 0);
    return this.#refreshActivateActions(ids);
  }

  async #refreshActivateActions(ids: number[]): Promise<void> {
    const { list } = this.#home;
    const result = await whileSignedIn(callAPIs(refreshActivateActions(ids)));
    if (result?.status !== STATUS.SUCCESS) return;
    for (const id of ids) {
      const action = result.data[id];
      if (action && action !== list.findJob(id)?.on_activate_pressed_action) list.setActivateAction(id, action);
    }
  }

  async callHideJobAPI(id: number): Promise<void> {
    const job = this.#home.list.findJob(id);
    this.#home.dialogs.toggleHideAlert(false);
    const isHidden = await this.#changeVisibility(id, hiding);
    if (isHidden && job?.dashboard_verification_status === JOB_STATUS_ACTIVE) this.#announceDeactivation();
  }

  async callUnHideJobAPI(id: number): Promise<void> {
    await this.#changeVisibility(id, unhiding);
  }

  /**
   * Hides or unhides a job post. Either way its card is removed, since a list shows only visible or only hidden job
   * posts.
   */
  async #changeVisibility(id: number, change: VisibilityChange): Promise<boolean> {
    const { dialogs, list } = this.#home;
    const title = list.findJob(id)?.job_title ?? '';
    dialogs.toggleActivateDeactivateLoading(true);
    const result = await whileSignedIn(change.call(id));
    if (!result) return false;
    dialogs.toggleActivateDeactivateLoading(false);
    if (result.status === STATUS.ERROR) {
      AppAnalytics.logEvent(change.failed, { error: result.error });
      toastFailure(result, { notKnown: AppStrings.not_known_if_done });
      return false;
    }
    AppAnalytics.logEvent(change.succeeded);
    showToast(`${title} job is now ${change.outcome}`);
    list.removeJobCard(id);
    list.showErrorOnEmpty();
    return true;
  }

  /** Hides a job post that needs a plan. */
  async callHideJobById(id: number, title: string): Promise<void> {
    const { dialogs, list } = this.#home;
    dialogs.toggleActivateDeactivateLoading(true);
    const result = await whileSignedIn(hiding.call(id));
    if (!result) return;
    dialogs.toggleActivateDeactivateLoading(false);
    if (result.status === STATUS.ERROR) return toastFailure(result, { notKnown: AppStrings.not_known_if_done });
    showToast(`${title} job is now ${hiding.outcome}`);
    list.removeJobCard(id, 'recharge_redirect');
    list.showErrorOnEmpty();
  }
}
