import { callAPIs } from '@/api/callAPIs';
import { postATSRejectFeedback, updateATSStatus } from '@/api/endpoints/businessTools';
import { STATUS } from '@/core/ApiResult';
import { whileSignedIn } from '@/core/session/whileSignedIn';
import { showToast } from '@/core/showToast';
import { observeFields } from '@/core/stores/observeFields';
import { AppStrings } from '@/core/strings/AppStrings';
import { toastFailure } from '@/ui/failures';
import type { ApplicantList } from './ApplicantList';
import { changeApplicant } from './changeApplicant';
import type { InterviewTimes } from './InterviewTimes';
import { type ApplicantStatus, statusData } from './statusData';

const rejectionReasons = () => [
  { id: 1, title: 'Found better candidates', value: '3', selected: false },
  { id: 2, title: 'Candidate did not appear for interview', value: '4', selected: false },
  { id: 3, title: 'Candidate not relevant', value: '5', selected: false },
  { id: 3, title: 'Candidate too far from job location', value: '6', selected: false },
];

const haveNotTalkedReasons = () => [
  { id: 1, title: 'Missed the call', value: '1', selected: false },
  { id: 1, title: 'Did not receive a call', value: '2', selected: false },
];

/** Sets the status of applicants, and the reasons why some were rejected or not talked to. */
export class StatusMarks {
  readonly statusData = statusData;
  showStatus = false;
  statusLoading = false;
  showRejectPopup = false;
  showHaveNotTalkedPopup = false;
  RejectionReason = rejectionReasons();
  haveNotTalkedReason = haveNotTalkedReasons();
  readonly #list: ApplicantList;
  readonly #times: InterviewTimes;

  constructor(list: ApplicantList, times: InterviewTimes) {
    this.#list = list;
    this.#times = times;
    observeFields(this, { statusData: false });
  }

  /** Index of the applicant whose status sheet is open. */
  get statusIndex(): number | null {
    const index = this.showStatus ? this.#list.DATA.findIndex((entry) => this.#list.isChosen(entry)) : -1;
    return index < 0 ? null : index;
  }

  resetStatusMarks(): void {
    this.showStatus = false;
    this.statusLoading = false;
    this.#closePopups();
  }

  /** Opens or closes the status sheet. `index`: the applicant for whom it opens. */
  handleShowStatus(isShown: boolean, index?: number): void {
    this.showStatus = isShown;
    if (isShown && index !== undefined) this.#list.statusValue = this.#list.DATA[index] ?? '';
  }

  /** Changes the status of the applicant whose sheet is open. The list shows it at once. */
  async handleStatusChange(current_status: ApplicantStatus): Promise<void> {
    const { statusValue: applicant, applicants } = this.#list;
    if (!applicant) return;
    applicants.change(applicant.id, { current_status });
    this.#list.statusValue = { ...applicant, current_status };
    this.statusLoading = true;
    const change = { current_status: statusData[current_status], ecs_id: applicant.ecs_id };
    const result = await whileSignedIn(
      changeApplicant(applicant, callAPIs(updateATSStatus(change)), (now) => now.current_status === current_status),
    );
    if (!result) return;
    this.statusLoading = false;
    const isDone = result.status === STATUS.SUCCESS;
    if (isDone) showToast('Updated Successfully');
    else toastFailure(result, { notKnown: AppStrings.not_known_if_done });
    // After a refusal the former status comes back, unless another one has been set meanwhile.
    const isShown = applicants.items.find(({ id }) => id === applicant.id)?.current_status === current_status;
    if (result.outcome === 'refused' && isShown) {
      applicants.change(applicant.id, { current_status: applicant.current_status });
    }
    const isCalled = current_status === 'CALLED FOR INTERVIEW';
    if (isDone && !isCalled) this.#times.refreshInterviews();
    // The sheet of another applicant may be open by now: the questions would be about the wrong one.
    if (!this.#list.isChosen(applicant)) return;
    this.handleShowStatus(false);
    // An answer without an error means that the service has made the change, whatever the HTTP status.
    const isTaken = result.error === null;
    this.handleshowRejectPopup(isTaken && current_status === 'REJECTED');
    this.handleshowHaveNotTalkedPopup(isTaken && current_status === 'HAVE NOT TALKED');
    if (isDone && isCalled) this.#times.askForTime();
  }

  handleshowRejectPopup(isShown: boolean): void {
    this.showRejectPopup = isShown;
    if (!isShown) this.RejectionReason = rejectionReasons();
  }

  handleshowHaveNotTalkedPopup(isShown: boolean): void {
    this.showHaveNotTalkedPopup = isShown;
    if (!isShown) this.haveNotTalkedReason = haveNotTalkedReasons();
  }

  #closePopups(): void {
    this.handleshowRejectPopup(false);
    this.handleshowHaveNotTalkedPopup(false);
  }

  /** Any number of reasons can be chosen. */
  handleRejectionReasonChange(_reason: unknown, index: number): void {
    const reason = this.RejectionReason[index];
    if (reason) reason.selected = !reason.selected;
  }

  /** One reason can be chosen. */
  handleHaveNotTalkedChange(_reason: unknown, index: number): void {
    this.haveNotTalkedReason.forEach((reason, place) => {
      reason.selected = place === index;
    });
  }

  /** Sends the chosen reasons. If that fails, they stay chosen. */
  async handleRejectFeedback(haveNotTalked = false): Promise<void> {
    const applicant = this.#list.statusValue;
    const reasons = haveNotTalked ? this.haveNotTalkedReason : this.RejectionReason;
    const chosen = reasons.flatMap(({ selected, value }) => (selected ? value : []));
    const response = haveNotTalked ? chosen[0] : chosen.join(',');
    const result = applicant ? await whileSignedIn(callAPIs(postATSRejectFeedback(applicant, response))) : undefined;
    // The questions may be about another applicant by now.
    if (applicant && !this.#list.isChosen(applicant)) return;
    if (result?.status === STATUS.ERROR) toastFailure(result, { notKnown: AppStrings.not_known_if_done });
    else this.#closePopups();
  }
}
