import { callAPIs } from '@/api/callAPIs';
import type { Id } from '@/api/endpoint';
import { getJobById } from '@/api/endpoints/jobPosts';
import { GetUserInfo } from '@/api/GetUserInfo';
import { STATUS } from '@/core/ApiResult';
import { navigation } from '@/core/navigation/navigation';
import { RouteNames } from '@/core/navigation/RouteNames';
import { Latest } from '@/core/session/Latest';
import { observeFields } from '@/core/stores/observeFields';
import { ScreenBaseStore } from '@/core/stores/ScreenBaseStore';
import { errorTypeOf } from '@/ui/failures';
import type { ViewCandidatesParams } from './routeParams';

/** Positions of the tabs on the screen. */
export const RESPONSES = 0;
export const DATABASE = 1;
export const UNLOCKED = 2;

interface Job {
  id: Id;
  title: string;
}

/** The job post whose candidates a screen shows. Links and notifications give only its id, so it is loaded first. */
export class ShownJob extends ScreenBaseStore {
  job: Job | undefined = undefined;
  /** Position of the open tab. */
  tab: number;
  readonly #id: Id;
  readonly #params: ViewCandidatesParams;
  readonly #loads = new Latest();

  constructor(params: ViewCandidatesParams) {
    super();
    this.#params = params;
    const { item, id = '', jobTitle = '', page } = params;
    this.#id = id;
    if (item && id) this.job = { id, title: jobTitle };
    this.tab = item ? RESPONSES : DATABASE;
    this.openTab(page);
    observeFields(this);
  }

  /** Ignores a position that has no tab, since a link can name any. */
  openTab(page: number | undefined): void {
    this.tab = [RESPONSES, DATABASE, UNLOCKED].find((tab) => tab === page) ?? this.tab;
  }

  get title(): string | undefined {
    return this.job?.title ?? this.#params.jobTitle;
  }

  /** Position of the tab that was requested when the screen was opened, if any. */
  get page(): number | undefined {
    return this.#params.page;
  }

  /** The first filter of the candidate lists. */
  get initialFilter(): unknown {
    return this.#params.params;
  }

  async open(): Promise<void> {
    // The employer's configuration holds the price of an unlock. If a link has started the app, it isn't loaded yet.
    if (!GetUserInfo.userInfo.user_id) void GetUserInfo.fetchUserInfo();
    if (this.job) return;
    if (this.#id) await this.load();
    else await navigation.navigateAndReset(RouteNames.HomeNew);
  }

  async load(): Promise<void> {
    const isWanted = this.#loads.begin();
    this.showErrorValue = 0;
    this.isLoading = true;
    const result = await callAPIs(getJobById(this.#id));
    if (!isWanted()) return;
    this.isLoading = false;
    if (result.status === STATUS.SUCCESS) {
      const { id, job_title = '' } = result.data.read;
      this.job = { id, title: job_title };
      return;
    }
    this.showTryAgain = true;
    this.showErrorValue = errorTypeOf(result);
  }

  /** Ignores the answer to a running load. */
  close(): void {
    this.#loads.drop();
  }
}
