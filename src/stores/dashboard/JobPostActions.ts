import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { ApiCallWrappers } from '@/api/ApiCallWrappers';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { callAPIs, STATUS } from '@/api/callAPIs';
import { boostJobPost, getBoostStatus, getJobStatus, refreshActivateActions } from '@/api/endpoints/jobPosts';
import { AppConstants } from '@/core/AppConstants';
import { LoginModel } from '@/core/session/LoginModel';
import { whileSignedIn } from '@/core/session/whileSignedIn';
import { observeFields } from '@/core/stores/observeFields';
import { failureWords, isConnectionLost, toastFailure } from '@/ui/failures';
import { pause } from '@/core/utility/pause';
import { showToast } from '@/core/showToast';
import { JobPostList } from './JobPostList';
import { JOB_STATUS_ACTIVE, JOB_STATUS_UNDER_REVIEW } from './jobStatus';

/** What a tap on "Activate" does, by the job post's `on_activate_pressed_action`. */
export const JOBPOST_ACTIVATE_ACTIONS = {
  TRY_ACTIVATE: 'try_activate',
  RECHARGE_REDIRECT: 'recharge_redirect',
  CORPORATE_PLAN_EXPIRED_POPUP: 'corporate_plan_expired_popup',
  FREE_LIVE_LIMIT_POPUP: 'free_live_limit_popup',
  LIVE_LIMIT_POPUP: 'live_limit_popup',
} as const;

export interface ActivateDeactivateRequest {
  is_published: boolean;
  plan?: number;
  /** This and the rest only to activate. */
  payment_method?: string;
  promo_code?: string;
  skip_checks?: boolean;
}

interface ActivateDeactivateResponse {
  show_feedback?: boolean;
  post_active_pop_up_messages?: string[] | null;
}

interface JobStateResponse {
  /** Its words may be separated by blanks. */
  job_post_state?: string;
  rejection_reason?: string | null;
  rejection_reason_text?: string | null;
}

export interface BoostStatus {
  is_allowed: boolean;
  boosts_left?: number;
}

/** The title of the reason dialog when only a purchase helps. */
export const INSUFFICIENT_BALANCE = 'Insufficient Wallet Balance';
const LOW_BALANCE = 'Your wallet balance is low please Recharge for using all the services';
const STATE_INTERVAL = 5000;
const STATE_CALLS = 6;

interface VisibilityChange {
  call: typeof ApiCallWrappers.callHideJobAPI;
  outcome: string;
  succeeded: string;
  failed: string;
}

const hiding: VisibilityChange = {
  call: ApiCallWrappers.callHideJobAPI,
  outcome: 'hidden',
  succeeded: AnalyticsEvents.HIDE_JOB_API_SUCCESS,
  failed: AnalyticsEvents.HIDE_JOB_API_FAILURE,
};
const unhiding: VisibilityChange = {
  call: ApiCallWrappers.callUnHideJobAPI,
  outcome: 'visible',
  succeeded: AnalyticsEvents.UNHIDE_JOB_API_SUCCESS,
  failed: AnalyticsEvents.UNHIDE_JOB_API_FAILURE,
};

/** What an employer does with a job post: activate, deactivate, hide, unhide, boost. All go by its id. */
export class JobPostActions extends JobPostList {
  readonly JOBPOST_ACTIVATE_ACTIONS = JOBPOST_ACTIVATE_ACTIONS;

  showActiveJobPostMessagePopup = false;
  activeJobPostMessageTitle = '';
  /** The number on which candidates will call. */
  activeJobPostMessageMessage = '';
  postActiveJobPostPopupMessages: string[] | null = [];
  show_feedback = false;

  showBoostDialogue = false;
  /** A boost, or the question whether one is left, is under way. */
  statusLoading = false;
  boostData: BoostStatus | null = null;
  boostJobId: number | null = null;

  constructor() {
    super();
    observeFields(this);
  }

  /** `isActive`: the job post is active and is to be deactivated. */
  async callActivateDeactivateJobsAPI(id: number, body: ActivateDeactivateRequest, isActive: boolean): Promise<void> {
    this.toggleActivateDeactivateAlert(false);
    const job = this.findJob(id);
    switch (isActive ? undefined : job?.on_activate_pressed_action) {
      case JOBPOST_ACTIVATE_ACTIONS.RECHARGE_REDIRECT:
        return this.toggleReasonDialog(true, INSUFFICIENT_BALANCE, LOW_BALANCE);
      case JOBPOST_ACTIVATE_ACTIONS.CORPORATE_PLAN_EXPIRED_POPUP:
        this.showCorporateExipryDialog = true;
        this.company_name = job?.company_name;
        return;
      case JOBPOST_ACTIVATE_ACTIONS.FREE_LIVE_LIMIT_POPUP:
      case JOBPOST_ACTIVATE_ACTIONS.LIVE_LIMIT_POPUP:
        return showToast(AppConstants.LIVE_LIMIT_EXCEEDED);
      default:
        return this.handleActivateDeactivate(id, body, isActive);
    }
  }

  async handleActivateDeactivate(id: number, body: ActivateDeactivateRequest, isActive: boolean): Promise<void> {
    const phone = this.findJob(id)?.phone_no ?? '';
    this.toggleActivateDeactivateLoading(true);
    if (isActive) this._fromManual = true;
    else void this.getBoostStatus(id, false);
    const request = { ...body, source: 'app' };
    const result = await whileSignedIn(
      ApiCallWrappers.callActivateDeactivateJobAPI<ActivateDeactivateResponse>(id, request),
    );
    if (!result) return;
    this.toggleActivateDeactivateLoading(false);
    if (result.status === STATUS.ERROR) {
      if (isConnectionLost(result.error)) return toastFailure(result.error);
      AppAnalytics.logEvent(AnalyticsEvents.ACTIVATE_DEACTIVATE_API_FAILURE, { error: result.error });
      return showToast(failureWords(result.error));
    }
    AppAnalytics.logEvent(AnalyticsEvents.ACTIVATE_DEACTIVATE_API_SUCCESS);
    if (this.userConfig.employer_type !== 'corporate_expired') void this.callUserInfoAPI();
    this.show_feedback = result.data.show_feedback ?? false;
    this.postActiveJobPostPopupMessages = result.data.post_active_pop_up_messages ?? null;
    this.activeJobPostMessageMessage = phone;
    if (isActive) this.announceDeactivation();
    else this.announce(AppConstants.SENT_FOR_ACTIVATION);
    const job = this.findJob(id);
    if (job) job.dashboard_verification_status = JOB_STATUS_UNDER_REVIEW;
    void this.refreshJobPostStatusv2(id);
  }

  private announce(title: string): void {
    this.activeJobPostMessageTitle = title;
    this.showActiveJobPostMessagePopup = true;
  }

  private announceDeactivation(): void {
    void this.handleNps();
    this.announce(AppConstants.SENT_FOR_DEACTIVATION);
  }

  toggleActiveJobPostMessagePopup(isShown: boolean): void {
    this.showActiveJobPostMessagePopup = isShown;
  }

  /** Follows the review of a job post for half a minute, also when the home has been left. */
  async refreshJobPostStatusv2(id: number): Promise<void> {
    const { userId } = LoginModel.data;
    let nextCall = pause(STATE_INTERVAL);
    for (let call = 0, isOver = false; call < STATE_CALLS && !isOver; call++) {
      await nextCall;
      // Its answer comes before the next call is due.
      nextCall = pause(STATE_INTERVAL);
      if (userId !== LoginModel.data.userId) return;
      isOver = await this.takeJobState(id);
    }
    if (userId !== LoginModel.data.userId) return;
    await Promise.all([this.refreshActivateActionCurrentJobposts(), this.callUserInfoAPI()]);
  }

  /** Whether the review is over. */
  private async takeJobState(id: number): Promise<boolean> {
    const result = await whileSignedIn(ApiCallWrappers.callGetApi(getJobStatus<JobStateResponse>(id)));
    const state = result?.data?.job_post_state?.replace(/ /g, '_');
    if (!state || state === JOB_STATUS_UNDER_REVIEW) return false;
    const job = this.findJob(id);
    if (job) {
      job.dashboard_verification_status = state;
      job.rejection_reason = result?.data?.rejection_reason ?? '';
      job.rejection_reason_text = result?.data?.rejection_reason_text ?? '';
    }
    return true;
  }

  /** One change can decide what the others may do: a plan limits how many job posts are live. */
  async refreshActivateActionCurrentJobposts(): Promise<void> {
    const request = refreshActivateActions(this.data.map(({ id }) => id));
    const result = await whileSignedIn(ApiCallWrappers.callGetApi(request));
    if (result?.status !== STATUS.SUCCESS) return;
    for (const job of this.data) {
      job.on_activate_pressed_action = result.data[job.id] ?? job.on_activate_pressed_action;
    }
  }

  async callHideJobAPI(id: number): Promise<void> {
    const job = this.findJob(id);
    this.toggleHideAlert(false);
    const isHidden = await this.changeVisibility(id, hiding);
    if (isHidden && job?.dashboard_verification_status === JOB_STATUS_ACTIVE) this.announceDeactivation();
  }

  async callUnHideJobAPI(id: number): Promise<void> {
    await this.changeVisibility(id, unhiding);
  }

  /** The card leaves the list in both cases: a list shows either the visible or the hidden job posts. */
  private async changeVisibility(id: number, change: VisibilityChange): Promise<boolean> {
    const title = this.findJob(id)?.job_title ?? '';
    this.toggleActivateDeactivateLoading(true);
    const result = await whileSignedIn(change.call(id));
    if (!result) return false;
    this.toggleActivateDeactivateLoading(false);
    if (result.status === STATUS.ERROR) {
      AppAnalytics.logEvent(change.failed, { error: result.error });
      toastFailure(result.error);
      return false;
    }
    AppAnalytics.logEvent(change.succeeded);
    showToast(`${title} job is now ${change.outcome}`);
    this.removeJobCard(id);
    this.showErrorOnEmpty();
    return true;
  }

  /** For a job post whose card the caller removes by itself. */
  async callHideJobById(id: number, title: string): Promise<void> {
    const result = await whileSignedIn(hiding.call(id));
    if (result?.status === STATUS.SUCCESS) showToast(`${title} job is now ${hiding.outcome}`);
    else if (result) toastFailure(result.error);
  }

  /** Asks whether a boost is left, and shows the answer unless it is only wanted for later. */
  async getBoostStatus(id: number, show = true): Promise<void> {
    this.boostJobId = id;
    this.statusLoading = true;
    this.showBoostDialogue = show;
    this.boostData = null;
    const result = await whileSignedIn(callAPIs(getBoostStatus<BoostStatus>()));
    if (!result || this.boostJobId !== id) return;
    this.statusLoading = false;
    if (result.status === STATUS.SUCCESS) {
      this.boostData = result.data;
    } else {
      this.showBoostDialogue = false;
      if (show) showToast(AppConstants.SOMETHING_WENT_WRONG);
    }
  }

  async handleBoost(): Promise<void> {
    const id = this.boostJobId;
    if (id === null) return;
    this.statusLoading = true;
    const result = await whileSignedIn(callAPIs(boostJobPost(id, { source: 'manual_boost', channel: 'app' })));
    if (!result) return;
    showToast(result.status === STATUS.SUCCESS ? 'Boosted successfully' : AppConstants.SOMETHING_WENT_WRONG);
    // The sheet may have been closed and opened for another job post.
    if (this.boostJobId !== id) return;
    this.showBoostDialogue = false;
    this.statusLoading = false;
    this.boostData = null;
    this.boostJobId = null;
  }
}
