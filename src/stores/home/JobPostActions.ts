import { observeFields } from '@/app/stores/observeFields';
import { JobPostList } from './JobPostList';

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

export interface BoostStatus {
  is_allowed: boolean;
  boosts_left: number;
}

/** What an employer does with a job post: activate, deactivate, hide, unhide, boost. All go by its id. */
export class JobPostActions extends JobPostList {
  readonly JOBPOST_ACTIVATE_ACTIONS = JOBPOST_ACTIVATE_ACTIONS;

  showActiveJobPostMessagePopup = false;
  activeJobPostMessageTitle = '';
  /** The number on which candidates will call. */
  activeJobPostMessageMessage = '';
  postActiveJobPostPopupMessages: string[] | null = [];
  show_feedback = false;
  showHideJobPostMessagePopUp = false;

  showBoostDialogue = false;
  statusLoading = false;
  boostData: BoostStatus | null = null;
  boostJobId: number | null = null;

  constructor() {
    super();
    observeFields(this);
  }

  /** `isActive`: the job post is active and is to be deactivated. */
  async callActivateDeactivateJobsAPI(
    _id: number,
    _body: ActivateDeactivateRequest,
    _isActive: boolean,
  ): Promise<void> {}

  async handleActivateDeactivate(_id: number, _body: ActivateDeactivateRequest, _isActive: boolean): Promise<void> {}
  refreshJobPostStatusv2(_id: number): void {}
  async refreshActivateActionCurrentJobposts(): Promise<void> {}
  async callHideJobAPI(_id: number): Promise<void> {}
  async callUnHideJobAPI(_id: number): Promise<void> {}
  /** For a job post whose card the caller removes by itself. */
  async callHideJobById(_id: number, _title: string): Promise<void> {}
  async getBoostStatus(_id: number, _show = true): Promise<void> {}
  async handleBoost(): Promise<void> {}

  toggleActiveJobPostMessagePopup(isShown: boolean): void {
    this.showActiveJobPostMessagePopup = isShown;
  }
}
