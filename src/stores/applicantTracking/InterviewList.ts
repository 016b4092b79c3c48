import { observableRef } from 'mobx';
import { callAPIs } from '@/api/callAPIs';
import { type Applicant, getInterviewData } from '@/api/endpoints/businessTools';
import { STATUS } from '@/core/ApiResult';
import { Latest } from '@/core/session/Latest';
import { observeFields } from '@/core/stores/observeFields';
import { formatDate, localMidnight } from '@/core/utility/dates';

const dayOf = (date: Date) => formatDate(date, 'YYYY-MM-DD');

/** Who comes to an interview today or tomorrow. */
export class InterviewList {
  interviewData: Applicant[] = [];
  readonly #reads = new Latest();

  constructor() {
    observeFields(this, { interviewData: observableRef });
  }

  /** The list stays as it is when it can't be read. */
  async readInterviews(): Promise<void> {
    const isWanted = this.#reads.begin();
    const result = await callAPIs(getInterviewData());
    if (isWanted() && result.status === STATUS.SUCCESS) this.handleInterviewData(result.data.results ?? []);
  }

  handleInterviewData(interviews: Applicant[]): void {
    this.interviewData = interviews;
  }

  /** Shows a new time, or nothing more of the interview when it is on another day. */
  moveInterview({ id }: Applicant, time: Date): void {
    this.#reads.drop();
    const isNear = [localMidnight(), localMidnight(1)].map(dayOf).includes(dayOf(time));
    this.interviewData = this.interviewData.flatMap((interview) => {
      if (interview.id !== id) return interview;
      return isNear ? { ...interview, interview_timing: time } : [];
    });
  }

  clearInterviews(): void {
    this.#reads.drop();
    this.interviewData = [];
  }
}
