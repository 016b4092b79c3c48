import { observeFields } from '@/app/stores/observeFields';
import { HomeDialogs } from './HomeDialogs';

/** The dialog that asks to install a new version of the app. */
export interface UpdateDialogData {
  title?: string;
  msg?: string;
  image_url?: string;
  positive_button?: { title?: string; action_type?: { url?: string } };
  negative_button?: { title?: string; shouldShow?: boolean };
}

/** What the home shows by itself, mostly once: tooltips, the learning video, updates and questions for feedback. */
export class HomeNotices extends HomeDialogs {
  /** The recharge tooltip. */
  showToolTip = true;
  showVideoDialog = false;
  showUpdateDialog = false;
  updateDialogResponse: UpdateDialogData = {};
  /** Which feedback the server asks for, and whether it may ask now. */
  npsEvent: string | null = null;
  showNPSv2: boolean | null = false;
  /** The older survey. */
  showNpsFeedback = false;
  npsData: object = {};
  /** The employer has deactivated a job post in this run. */
  _fromManual: boolean | null = null;
  showFeedbackRating = false;
  showFeedbackConfirmationDialog = false;

  constructor() {
    super();
    observeFields(this);
  }

  async checkToolTip(): Promise<void> {}
  async checkChatTooltip(): Promise<void> {}
  async checkVideoDialog(): Promise<void> {}
  async callCheckUpdateAPI(): Promise<void> {}
  async handleNps(): Promise<void> {}

  setNpsValue(isShown: boolean): void {
    this.showNpsFeedback = isShown;
  }

  toggleShowFeedbackRating(_isShown: boolean, _force = false): void {}

  toggleShowFeedbackConfirmationAlert(isShown: boolean): void {
    this.showFeedbackConfirmationDialog = isShown;
  }

  async callPostRatingFeedbackAPI(_score: number): Promise<void> {}
}
