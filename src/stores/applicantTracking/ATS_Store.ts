import { ErrorFrame } from '@/core/stores/ErrorFrame';
import { facadeOf } from '@/core/stores/facadeOf';
import { ApplicantFilter } from './ApplicantFilter';
import { ApplicantList } from './ApplicantList';
import { InterviewList } from './InterviewList';
import { InterviewTimes } from './InterviewTimes';
import { StatusMarks } from './StatusMarks';

function createParts() {
  const frame = new ErrorFrame(null);
  const interviews = new InterviewList();
  const list = new ApplicantList(frame, interviews);
  const times = new InterviewTimes(list, interviews);
  return { frame, interviews, list, times, marks: new StatusMarks(list, times), choices: new ApplicantFilter(list) };
}

/** The applicants to all job posts of an employer, on their way from the first contact to the job. */
export class ATS_Store extends facadeOf<ReturnType<typeof createParts>>() {
  constructor() {
    super(createParts());
  }

  /** The page frame calls it when a screen opens. */
  resetValues(): void {
    this.init();
  }

  init(): void {
    this.loadingMessage = '';
    this.clearError();
    this.interviews.clearInterviews();
    this.list.clearApplicants();
    this.times.resetInterviewTimes();
    this.marks.resetStatusMarks();
    this.choices.resetFilter();
  }
}
