import type { HomeStore } from '@/stores/dashboard/HomeStore';
import type { JobPostListItem } from '@/stores/dashboard/JobPostListItem';

type OnItem = (item: JobPostListItem) => void;

/** The handlers of a card's taps. They stay the same while the dashboard is open, so that they never cause a redraw. */
export interface CardActions {
  onViewCandidatePress: OnItem;
  onResponseClick: OnItem;
  onMissedCallCLick: OnItem;
  /** `isActive`: whether the job post is active, and so will be deactivated. */
  onActiveDeactivePress: (isActive: boolean, item: JobPostListItem) => void;
  onShowRechargePopup: OnItem;
  onEditClick: OnItem;
  /** Opens the sheet that hides or unhides the job post. */
  onHidePress: OnItem;
  onReasonClick: OnItem;
  onSuggestionClick: OnItem;
}

/** For `cards/JobItemNew` and `hiredPlan/HiredPlanJobItemNew`. */
export interface JobItemProps extends CardActions {
  item: JobPostListItem;
  homeStore: HomeStore;
}

/** For `cards/JobItemDraft`. */
export interface JobItemDraftProps {
  item: JobPostListItem;
  homeStore: HomeStore;
  cardType: 'continueJobPost' | 'chooseAPlan';
  ctaClick: OnItem;
}

/**
 * The observable state of a dashboard beside its store. It describes the job post that was tapped last, which the
 * dialogs are about.
 */
export interface DashboardState {
  _jobId: number | '';
  _jobTitle: string;
  /** Whether the job post was active when "Activate" or "Deactivate" was tapped. */
  _isActive: boolean;
  /** The job post, as it was listed at the tap. */
  _model: JobPostListItem | undefined;
  /** Number of matching candidates in the database. */
  _count: number | '';
  /** The only row of the sheet to hide or unhide the job post. */
  _hideUnHideArray: { title: string; isSelected: boolean }[];
  /** Null until it is loaded. */
  supportNumber: string | null;
  topUpEnabled: boolean;
  showTopUpOnRejectionModal: boolean;
  /** Activates or deactivates the job post after the confirmation. */
  _activateDeactiveJob: () => void;
}

/** For `dialogs/DashboardDialogs` and the dialogs in it. */
export interface DashboardDialogsProps {
  homeStore: HomeStore;
  dashboard: DashboardState;
  /**
   * Whether this is the dashboard of the hired plan. It has fewer dialogs, and a simpler one for the rejection reason.
   */
  isHiredPlan?: boolean;
}

/** For `dialogs/getRejectionMessage`. The result is a text or a component. */
export type GetRejectionMessage = (
  item: JobPostListItem | undefined,
  dashboard: Pick<DashboardState, 'supportNumber'>,
) => string | (() => React.ReactNode);
