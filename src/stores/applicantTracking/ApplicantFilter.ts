/*
 * Holds the choices of the filter sheet and hands them to the applicant list as two
 * comma-separated strings. The statuses are built in, while the job posts are loaded when their
 * tab is first shown. Selecting an item changes just this object; the list is told and reloaded
 * when the choices are applied.
 */
import { callAPIs } from '@/api/callAPIs';
import { getJobList } from '@/api/endpoints/businessTools';
import { type Id, path } from '@/api/endpoint';
import { STATUS } from '@/core/ApiResult';
import { whileSignedIn } from '@/core/session/whileSignedIn';
import { observeFields } from '@/core/stores/observeFields';
import { AppStrings } from '@/core/strings/AppStrings';
import type { ApplicantList } from './ApplicantList';
import { type ApplicantStatus, statusData } from './statusData';

type FilterTab = 'jobs' | 'status';

export interface FilterItem {
  title: string;
  /** The id of a job post or the code of a status. */
  value: Id;
  parent: FilterTab;
  isSelected: boolean;
}

/**
 * The order matters: `handleFilterSelection` addresses a status by its index here, so the index 2
 * is INTERVIEWED.
 */
const texts = [
  ['TALKED', 'talked'],
  ['CALLED FOR INTERVIEW', 'called_for_interview'],
  ['INTERVIEWED', 'interviewed'],
  ['HIRED', 'hired'],
  ['REJECTED', 'rejected'],
  ['HAVE NOT TALKED', 'have_not_talked'],
  ['UNLOCKED', 'unlocked'],
] as const satisfies [ApplicantStatus, keyof typeof AppStrings][];

/**
 * A function rather than a constant, so that each reset gets new items. Shared ones would keep
 * their `isSelected` from before.
 */
const firstFilter = (isLocalized: boolean): Record<FilterTab, { selected: boolean; items: FilterItem[] }> => ({
  jobs: { selected: false, items: [] },
  status: {
    selected: false,
    items: texts.map(([name, key]) => ({
      title: isLocalized ? AppStrings[key] : name,
      value: Number(statusData[name]),
      parent: 'status',
      isSelected: false,
    })),
  },
});

/**
 * Gives '1,3' if the items with the values 1 and 3 are selected, and an empty string, meaning no
 * restriction, if none is.
 */
const chosenIn = (items: FilterItem[]) =>
  items
    .filter(({ isSelected }) => isSelected)
    .map(({ value }) => path`${value}`)
    .join(',');

/** The filter of the list, by job posts and statuses. */
export class ApplicantFilter {
  showFilter = false;
  showSort = false;
  isFilterApplied = false;
  /** Whether loading the job posts has failed. */
  serverError = false;
  filter = firstFilter(true);
  readonly #list: ApplicantList;

  constructor(list: ApplicantList) {
    this.#list = list;
    observeFields(this);
  }

  resetFilter(): void {
    this.showFilter = false;
    this.showSort = false;
    this.isFilterApplied = false;
    this.serverError = false;
    this.filter = firstFilter(false);
  }

  handleFilterClick(isShown: boolean): void {
    this.showFilter = isShown;
  }

  /** Loads the job posts to choose from, and keeps the choice that was made before. */
  async getJobFilter(): Promise<void> {
    // Taken before the request. If the filter is reset meanwhile, the answer goes into the
    // discarded object and doesn't fill the new one.
    const { jobs } = this.filter;
    const result = await whileSignedIn(callAPIs(getJobList()));
    if (!result) return;
    this.serverError = result.status === STATUS.ERROR;
    // After an error the job posts loaded earlier stay available.
    if (result.status === STATUS.ERROR) return;
    // The choice is carried over by id, since positions may differ in the new answer. A job post
    // that is no longer in it loses its selection.
    const chosen = new Set(jobs.items.filter(({ isSelected }) => isSelected).map(({ value }) => value));
    jobs.items = (result.data.results ?? []).map(({ id, job_title = '' }) => ({
      title: job_title,
      value: id,
      parent: 'jobs',
      isSelected: chosen.has(id),
    }));
  }

  /** Selects or deselects the item with the index `key` in the tab `parent`. Without a parent, shows the tab `key`. */
  async handleFilterSelection(parent: FilterTab | null | undefined, key: number | FilterTab): Promise<void> {
    if (typeof key === 'number') {
      // Without a parent, or with an index beyond the items, nothing is changed.
      const item = parent && this.filter[parent].items[key];
      if (item) item.isSelected = !item.isSelected;
      return;
    }
    this.filter.jobs.selected = key === 'jobs';
    this.filter.status.selected = key === 'status';
    // Items that are there already are kept. After a failed or empty load, showing the tab tries
    // again.
    if (key === 'jobs' && !this.filter.jobs.items.length) await this.getJobFilter();
  }

  async handleApplyFilter(): Promise<void> {
    const list = this.#list;
    // Both strings must be set before `getList`, whose request contains them.
    list.jobs = chosenIn(this.filter.jobs.items);
    list.status = chosenIn(this.filter.status.items);
    this.isFilterApplied = Boolean(list.jobs || list.status);
    this.showFilter = false;
    await list.getList(false);
  }
}
