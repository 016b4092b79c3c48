import { navigation } from '@/core/navigation/navigation';
import { RouteNames } from '@/core/navigation/RouteNames';
import type { StackRoute } from '@/core/navigation/routeParams';
import type { FormVisit } from './FormVisit';
import type { JobPostRecord } from './JobPostRecord';

/** The page that follows the form. */
export interface NextPage {
  /** Null: back to the screen before the form. */
  className: StackRoute | null;
  pageParams?: object;
  /** The page becomes the only screen of the stack. */
  isReset?: boolean;
}

/** Where the form leads to. */
export class FormExit {
  readonly #job: JobPostRecord;
  readonly #visit: FormVisit;

  constructor(job: JobPostRecord, visit: FormVisit) {
    this.#job = job;
    this.#visit = visit;
  }

  /** The newer form asks for more requirements first. */
  checkForNavigation(navigateTo: NextPage): void {
    if (!this.#visit.newSkillsForm) return this.handleNavigation(navigateTo);
    navigation.replace(RouteNames.AdditionalInfo, { showBack: false, jobId: this.#job.job_post_id, navigateTo });
  }

  handleNavigation({ className, pageParams, isReset = true }: NextPage): void {
    if (!className) navigation.pop();
    else if (isReset) void navigation.navigateAndReset(className, pageParams);
    else navigation.navigate(className, pageParams);
  }
}
