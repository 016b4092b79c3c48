import { leadOn, type NextPage } from '@/core/navigation/leadOn';
import { RouteNames } from '@/core/navigation/RouteNames';
import { showToast } from '@/core/showToast';
import type { FormVisit } from './FormVisit';
import type { JobPostRecord } from './JobPostRecord';

/** Where the form leads to. */
export class FormExit {
  readonly #job: JobPostRecord;
  readonly #visit: FormVisit;
  /** Nobody is led on any more: the form has been closed before. */
  isClosed = false;

  constructor(job: JobPostRecord, visit: FormVisit) {
    this.#job = job;
    this.#visit = visit;
  }

  /** The newer form asks for more requirements first. `news` is told when another screen has come meanwhile. */
  checkForNavigation(next: NextPage, news: string): void {
    if (this.isClosed) return showToast(news);
    const { visitId: visit, newSkillsForm } = this.#visit;
    const navigateTo = { ...next, pageParams: next.className ? { ...next.pageParams, visit } : undefined };
    const pageParams = { showBack: false, jobId: this.#job.job_post_id, navigateTo, visit };
    const details = { className: RouteNames.AdditionalInfo, pageParams, isInstead: true };
    leadOn(visit, newSkillsForm ? details : navigateTo, news);
  }
}
