import { observableRef } from 'mobx';
import { callAPIs } from '@/api/callAPIs';
import { type Applicant, postATSInterviewTiming } from '@/api/endpoints/businessTools';
import { STATUS } from '@/core/ApiResult';
import { storageKeys } from '@/core/session/keys';
import { later } from '@/core/session/timers';
import { whileSignedIn } from '@/core/session/whileSignedIn';
import { showToast } from '@/core/showToast';
import { observeFields } from '@/core/stores/observeFields';
import { AppStrings } from '@/core/strings/AppStrings';
import { storage } from '@/platform/storage';
import { toastFailure } from '@/ui/failures';
import type { ApplicantList } from './ApplicantList';
import { changeApplicant } from './changeApplicant';
import type { InterviewList } from './InterviewList';

/** The steps to an interview's time: a notice, unless the employer has turned it off, and then the time picker. */
export class InterviewTimes {
  showDateTime = false;
  showDateAndTimeModal = false;
  skipDateAndTimeModal = false;
  /** The interview that is being moved. If null, the time is for the applicant whose status sheet was opened last. */
  reScheduleItem: Applicant | null = null;
  readonly #list: ApplicantList;
  readonly #interviews: InterviewList;

  constructor(list: ApplicantList, interviews: InterviewList) {
    this.#list = list;
    this.#interviews = interviews;
    observeFields(this, { reScheduleItem: observableRef });
  }

  resetInterviewTimes(): void {
    this.showDateTime = false;
    this.showDateAndTimeModal = false;
    this.reScheduleItem = null;
    void storage.read(storageKeys.HIDE_RESCHEDULE_MODAL).then((kept) => {
      this.skipDateAndTimeModal = kept === 'true';
    });
  }

  handleReschedule(interview: Applicant): void {
    this.reScheduleItem = interview;
    this.showDateTime = true;
  }

  handleShowDateTime(isShown: boolean): void {
    this.showDateTime = isShown;
    if (!isShown) this.reScheduleItem = null;
  }

  handleShowDateAndTimeModal(isShown: boolean): void {
    this.showDateAndTimeModal = isShown;
  }

  handleModalContinue(): void {
    this.handleShowDateAndTimeModal(false);
    this.handleShowDateTime(true);
  }

  handleSkipDateAndTimeModal(isSkipped: boolean): void {
    this.skipDateAndTimeModal = isSkipped;
    if (isSkipped) storage.keep(storageKeys.HIDE_RESCHEDULE_MODAL, 'true');
  }

  /** Call this when an applicant has just been called for an interview. */
  askForTime(): void {
    this.reScheduleItem = null;
    if (this.skipDateAndTimeModal) this.handleShowDateTime(true);
    else this.handleShowDateAndTimeModal(true);
  }

  async handleDateTimeConfirm(time: Date): Promise<void> {
    const interview = this.reScheduleItem;
    const applicant = interview ?? this.#list.statusValue;
    if (!applicant) return this.handleShowDateTime(false);
    // The service may store the time without its seconds.
    const isThatTime = ({ interview_timing }: Applicant) =>
      Math.abs(Number(interview_timing) - time.getTime()) < 60_000;
    const result = await whileSignedIn(
      changeApplicant(applicant, callAPIs(postATSInterviewTiming(applicant, time)), isThatTime),
    );
    if (!result) return;
    this.handleShowDateTime(false);
    if (result.status === STATUS.ERROR) return toastFailure(result, { notKnown: AppStrings.not_known_if_done });
    this.handlePostReschedule(time, interview);
    showToast('Updated Successfully');
  }

  /** Shows a new time in the list of interviews. */
  handlePostReschedule(time?: Date, interview = this.reScheduleItem): void {
    if (interview && time) this.#interviews.moveInterview(interview, time);
    this.refreshInterviews();
    this.reScheduleItem = null;
  }

  /**
   * Loads the interviews again after a change to an applicant. The delay gives the service time to include the change.
   */
  refreshInterviews(): void {
    if (this.#list.statusValue) later(400, () => void this.#interviews.readInterviews());
  }
}
