import { observableRef } from 'mobx';
import { callAPIs } from '@/api/callAPIs';
import { type Applicant, getInterviewData } from '@/api/endpoints/businessTools';
import { STATUS } from '@/core/ApiResult';
import { Latest } from '@/core/session/Latest';
import { observeFields } from '@/core/stores/observeFields';
import { formatDate, localMidnight } from '@/core/utility/dates';

const dayOf = (date: Date) => formatDate(date, 'YYYY-MM-DD');

/** The interviews of today and tomorrow. */
export class InterviewList {
  interviewData: Applicant[] = [];
  readonly #reads = new Latest();

  constructor() {
    observeFields(this, { interviewData: observableRef });
  }

  /** Loads the interviews. If that fails, the list stays as it is. */
  async readInterviews(): Promise<void> {
    const isWanted = this.#reads.begin();
    const result = await callAPIs(getInterviewData());
    if (isWanted() && result.status === STATUS.SUCCESS) this.handleInterviewData(result.data.results ?? []);
  }

  handleInterviewData(interviews: Applicant[]): void {
    this.interviewData = interviews;
  }

  /** Changes an interview's time, and removes it from the list if that is neither today nor tomorrow. */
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
