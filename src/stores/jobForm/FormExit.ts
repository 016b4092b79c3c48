import { leadOn, type NextPage } from '@/core/navigation/leadOn';
import { RouteNames } from '@/core/navigation/RouteNames';
import { showToast } from '@/core/showToast';
import type { FormVariant } from './FormVariant';
import type { JobPostRecord } from './JobPostRecord';

/** Where the form leads to. */
export class FormExit {
  readonly #job: JobPostRecord;
  readonly #variant: FormVariant;
  /** Nobody is led on any more: the form has been closed before. */
  isClosed = false;

  constructor(job: JobPostRecord, variant: FormVariant) {
    this.#job = job;
    this.#variant = variant;
  }

  /** The newer form asks for more requirements first. `news` is told when another screen has come meanwhile. */
  checkForNavigation(next: NextPage, news: string): void {
    if (this.isClosed) return showToast(news);
    const { screenKey, newSkillsForm } = this.#variant;
    const navigateTo = { ...next, pageParams: next.className ? { ...next.pageParams, screenKey } : undefined };
    const pageParams = { showBack: false, jobId: this.#job.job_post_id, navigateTo, screenKey };
    const details = { className: RouteNames.AdditionalInfo, pageParams, isInstead: true };
    leadOn(screenKey, newSkillsForm ? details : navigateTo, news);
  }
}
