import { observableRef } from 'mobx';
import { callAPIs } from '@/api/callAPIs';
import type { Id } from '@/api/endpoint';
import {
  type AnalysedJob,
  getJobPostData,
  getPerformanceData,
  type JobPostList,
  type JobPostPerformanceResponse,
} from '@/api/endpoints/company';
import { STATUS } from '@/core/ApiResult';
import { Latest } from '@/core/session/Latest';
import { startTransaction } from '@/core/startTransaction';
import { ErrorFrame } from '@/core/stores/ErrorFrame';
import { observeFields } from '@/core/stores/observeFields';
import { formatDate, localMidnight } from '@/core/utility/dates';
import { errorTypes } from '@/ui/widgets/errorTypes';
import { DAY, dayMark, type MarkedDates, marksOfRange } from './markedDays';
import { generatePieData, type PieSlice, sortedPieData, withQualificationNames } from './pieData';

export { QUALIFICATION_MAPPING } from './pieData';

/** Queries for all live and all inactive job posts. */
const jobLists = ['offset=0&limit=1000&f=active', 'offset=0&limit=1000&f=not_active'];

type Counts = Partial<
  Pick<JobPostPerformanceResponse, 'calls_count' | 'views_count' | 'unlock_count' | 'interview_count' | 'hired_count'>
>;

export const distributions = [
  'age_count',
  'gender_count',
  'experience_count',
  'location_count',
  'qualification_count',
  'skill_count',
] as const;

/** The figures and charts of the page. Empty while they load. */
export type PerformanceData = Counts & { totalJobLive?: number } & {
  [Name in (typeof distributions)[number]]?: PieSlice[];
};

/** The range of dates until the employer chooses others: today and the seven days before. */
const presetDates = () => ({
  end_date: formatDate(localMidnight(), DAY),
  start_date: formatDate(localMidnight(-7), DAY),
});

interface PerformanceParam {
  /** Empty while the employer has picked only the first day of a new range. */
  end_date: string;
  start_date: string;
  /** Null for all job posts. */
  job_post_id: Id | null;
  job_post_name: string;
  markedDates: MarkedDates;
}

/** Figures on the performance of one or all job posts within a range of days. */
export class AnalyticsStore extends ErrorFrame {
  statusLoading = false;
  jobPostData: { totalJobLive?: number; jobs?: readonly AnalysedJob[] } = {};
  performanceData: PerformanceData = {};
  jobFilterPopup = false;
  dateFilterPopup = false;
  /** The preset range of dates at the time of the last load. */
  #preset = presetDates();
  performanceParam: PerformanceParam = {
    ...this.#preset,
    job_post_id: null,
    job_post_name: '',
    markedDates: {},
  };
  readonly generatePieData = generatePieData;
  /** The dates of the figures on the screen. Restored if the employer closes the calendar without applying. */
  #shownDays: Partial<PerformanceParam> = {};
  readonly #jobLoads = new Latest();
  readonly #figureLoads = new Latest();

  constructor() {
    super(null);
    observeFields(this, { jobPostData: observableRef, performanceData: observableRef });
  }

  /** Called by the page frame when the screen opens. Keeps the applied filters and closes open popups. */
  resetValues(): void {
    this.resetAll();
    this.jobFilterPopup = false;
    if (this.dateFilterPopup) this.closeDates();
  }

  /** Call this when the page comes to the front. Reloads it on another day, or if the last load has failed. */
  catchUp(): void {
    if (this.showErrorValue || this.#preset.end_date !== presetDates().end_date) void this.getDashBoardData();
  }

  /** Loads the job posts and the figures. */
  async getDashBoardData(): Promise<void> {
    const trace = startTransaction('analytics');
    this.clearError();
    this.#followCalendar();
    this.generateMarkedDate();
    this.getJobPostData();
    await this.#loadPerformance();
    trace?.finish();
  }

  /** Moves the preset dates to today. Dates that the employer has chosen stay. */
  #followCalendar(): void {
    const { start_date, end_date } = this.performanceParam;
    const isPreset = start_date === this.#preset.start_date && end_date === this.#preset.end_date;
    this.#preset = presetDates();
    if (isPreset) Object.assign(this.performanceParam, this.#preset, { markedDates: {} });
  }

  getJobPostData(): void {
    const isWanted = this.#jobLoads.begin();
    this.jobPostData = {};
    for (const list of jobLists) void this.getJobPostDataApi(list, isWanted);
  }

  async getJobPostDataApi(query: string, isWanted = () => true): Promise<void> {
    const result = await callAPIs(getJobPostData(query));
    if (!isWanted()) return;
    if (result.status === STATUS.SUCCESS) this.handleJobPostData(result.data);
    else this.showError(errorTypes.SOMETHING_WENT_WRONG);
  }

  /** Adds one of the `jobLists`. They arrive one by one, in any order. */
  handleJobPostData({ job_posts: { count, data } }: JobPostList): void {
    const { totalJobLive = 0, jobs = [] } = this.jobPostData;
    this.jobPostData = { totalJobLive: totalJobLive + count, jobs: [...jobs, ...data] };
    this.performanceData = { ...this.performanceData, totalJobLive: this.jobPostData.totalJobLive };
  }

  /** Loads the figures for the chosen filters. */
  async getPerformanceData(): Promise<void> {
    // After an error the job posts may be missing, too.
    if (this.showErrorValue) await this.getDashBoardData();
    else await this.#loadPerformance();
  }

  async #loadPerformance(): Promise<void> {
    const isWanted = this.#figureLoads.begin();
    this.statusLoading = true;
    this.performanceData = {};
    this.performanceParam.end_date ||= this.performanceParam.start_date;
    const { markedDates: _, ...asked } = this.performanceParam;
    const body = Object.fromEntries(Object.entries(asked).filter(([, value]) => value));
    const result = await callAPIs(getPerformanceData(body));
    if (!isWanted()) return;
    if (result.status === STATUS.SUCCESS) this.handlePerformanceData(result.data);
    else this.showError(errorTypes.SOMETHING_WENT_WRONG);
    this.statusLoading = false;
  }

  handlePerformanceData(answer: JobPostPerformanceResponse): void {
    const { calls_count, views_count, unlock_count, interview_count, hired_count } = answer;
    this.performanceData = {
      totalJobLive: this.jobPostData.totalJobLive,
      calls_count,
      views_count,
      unlock_count,
      interview_count,
      hired_count,
      age_count: sortedPieData(answer.age_count),
      gender_count: sortedPieData(answer.gender_count),
      experience_count: sortedPieData(answer.experience_count),
      location_count: sortedPieData(answer.location_count),
      qualification_count: sortedPieData(withQualificationNames(answer.qualification_count)),
      skill_count: sortedPieData(answer.skill_count),
    };
  }

  /** Marks the range in the calendar. */
  generateMarkedDate(): void {
    const { start_date, end_date, markedDates } = this.performanceParam;
    if (end_date) this.performanceParam.markedDates = { ...markedDates, ...marksOfRange(start_date, end_date) };
  }

  openDates(): void {
    const { start_date, end_date, markedDates } = this.performanceParam;
    this.#shownDays = { start_date, end_date, markedDates };
    this.dateFilterPopup = true;
  }

  /** Closes the calendar and discards the dates picked in it. */
  closeDates(): void {
    Object.assign(this.performanceParam, this.#shownDays);
    this.dateFilterPopup = false;
  }

  applyDates(): void {
    this.dateFilterPopup = false;
    void this.getPerformanceData();
  }

  /** The first tap starts a new range. The second one completes it, with an earlier or a later day. */
  handleDayPress({ dateString: day }: { dateString: string }): void {
    const param = this.performanceParam;
    if (param.end_date) {
      param.start_date = day;
      param.end_date = '';
      param.markedDates = { [day]: dayMark };
      return;
    }
    const [start, end] = [param.start_date, day].sort() as [string, string];
    param.start_date = start;
    param.end_date = end;
    this.generateMarkedDate();
  }

  /** Shows the figures of one job post, or of all if `job` is null. */
  handleJobFilter(job: AnalysedJob | null): void {
    this.jobFilterPopup = false;
    this.performanceParam.job_post_id = job?.id ?? null;
    this.performanceParam.job_post_name = job?.job_title ?? '';
    void this.getPerformanceData();
  }
}
