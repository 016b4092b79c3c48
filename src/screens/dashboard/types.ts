import type { HomeStore } from '@/stores/dashboard/HomeStore';
import type { JobPostListItem } from '@/stores/dashboard/JobPostListItem';

type OnItem = (item: JobPostListItem) => void;

/** What a card asks of its dashboard. These functions stay the same for as long as the dashboard is open. */
export interface CardActions {
  onViewCandidatePress: OnItem;
  onResponseClick: OnItem;
  onMissedCallCLick: OnItem;
  /** `isActive`: the job post is active now and is to be deactivated. */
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

/** What a dashboard knows beside its store, all of it observable. The dialogs speak of the job post that was tapped last. */
export interface DashboardState {
  _jobId: number | '';
  _jobTitle: string;
  /** The tap on "Activate" or "Deactivate": the job post was active. */
  _isActive: boolean;
  /** Its job post, as it was listed at the tap. */
  _model: JobPostListItem | undefined;
  /** Matching candidates in the database. */
  _count: number | '';
  /** The one row of the sheet that hides or unhides. */
  _hideUnHideArray: { title: string; isSelected: boolean }[];
  /** Null until it is known. */
  supportNumber: string | null;
  topUpEnabled: boolean;
  showTopUpOnRejectionModal: boolean;
  /** Sends the activation or deactivation that the employer has confirmed. */
  _activateDeactiveJob: () => void;
}

/** For `dialogs/DashboardDialogs`: every dialog and sheet over the list, each drawn while its field of the store holds. */
export interface DashboardDialogsProps {
  homeStore: HomeStore;
  dashboard: DashboardState;
  /** The dashboard of the hired plan has fewer dialogs, and a plain one for the rejection reason. */
  isHiredPlan?: boolean;
}

/** For `dialogs/getRejectionMessage`, which tells why a job post was rejected: a text, or what draws it. */
export type GetRejectionMessage = (
  item: JobPostListItem | undefined,
  dashboard: Pick<DashboardState, 'supportNumber'>,
) => string | (() => React.ReactNode);
