import { openNextPage, type NextPage } from '@/core/navigation/openNextPage';
import { RouteNames } from '@/core/navigation/RouteNames';
import { showToast } from '@/core/showToast';
import type { FormVariant } from './FormVariant';
import type { JobPostRecord } from './JobPostRecord';

/** Opens the page that follows the form. */
export class FormExit {
  readonly #job: JobPostRecord;
  readonly #variant: FormVariant;
  /** Whether the form was closed. Then no page follows. */
  isClosed = false;

  constructor(job: JobPostRecord, variant: FormVariant) {
    this.#job = job;
    this.#variant = variant;
  }

  /**
   * Opens the next page. In the newer form, the page with optional requirements comes first. If the form isn't in front
   * any more, `news` is shown as a toast.
   */
  checkForNavigation(next: NextPage, news: string): void {
    if (this.isClosed) return showToast(news);
    const { screenKey, newSkillsForm } = this.#variant;
    const navigateTo = { ...next, pageParams: next.className ? { ...next.pageParams, screenKey } : undefined };
    const pageParams = { showBack: false, jobId: this.#job.job_post_id, navigateTo, screenKey };
    const details = { className: RouteNames.AdditionalInfo, pageParams, isInstead: true };
    openNextPage(screenKey, newSkillsForm ? details : navigateTo, news);
  }
}
