import { observableRef } from 'mobx';
import { callAPIs } from '@/api/callAPIs';
import { lastEditOf } from '@/api/callEditJob';
import {
  type DatabaseFilterOption,
  getDatabasePagePreselectionData,
  type PreselectionResponse,
} from '@/api/endpoints/candidateDatabase';
import type { Position } from '@/api/endpoints/candidateRecord';
import { STATUS } from '@/core/ApiResult';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { Latest } from '@/core/session/Latest';
import { observeFields } from '@/core/stores/observeFields';
import { showToast } from '@/core/showToast';
import { errorTypeOf } from '@/ui/failures';
import type { DatabasePlace } from './DatabasePlace';
import { supplementaryFilterConfigs } from './databasePageHelpers';
import {
  choicesOf,
  chooseOne,
  chosenIn,
  type FilterOptions,
  type Filters,
  markPreselected,
  withChoices,
  withoutDisabled,
} from './filterOptions';

const { database_page } = FeatureAnalyticsEvents;

const RELEVANCE = 'relevance';
const ACTIVE = 'active';

/** What the search starts with: the data of the job post, and the filters and sort orders that fit it. */
export class JobPreselection {
  jobTitle: string | undefined = undefined;
  job_city: string | undefined = undefined;
  job_location: string | undefined = undefined;
  job_qualification: string | undefined = undefined;
  job_experience: string | undefined = undefined;
  jpSector: string | undefined = undefined;
  jpGeoLocation: Position | undefined = undefined;
  jpSkills: readonly (string | number)[] = [];

  /** The initial value of each filter, and some data of the job post. */
  preselection: Filters = {};
  /** `preselection` without the values of disabled options. */
  cleanPreselection: Filters = {};
  /** Whether the newer search service is used for the job post. The older one can't sort by relevance. */
  shouldUseV3 = false;
  filterOptions: FilterOptions | null = null;
  sortOptions: DatabaseFilterOption | null = null;
  /** A value of `errorTypes` if the last load has failed, else 0. */
  preselectionError = 0;

  readonly #place: DatabasePlace;
  readonly #knownEdit: ReturnType<typeof lastEditOf>;
  readonly #loads = new Latest();

  constructor(place: DatabasePlace) {
    this.#place = place;
    this.#knownEdit = lastEditOf(place.jobpost_id);
    observeFields(this, {
      jpGeoLocation: observableRef,
      jpSkills: observableRef,
      preselection: observableRef,
      cleanPreselection: observableRef,
      filterOptions: observableRef,
      sortOptions: observableRef,
    });
  }

  /** Whether the job post has been edited since the page loaded its data. */
  get isOutdated(): boolean {
    return lastEditOf(this.#place.jobpost_id) !== this.#knownEdit;
  }

  get sort(): ReturnType<typeof chosenIn> {
    return chosenIn(this.sortOptions);
  }

  /** Returns whether the preselection was loaded. */
  async fetchPreselection(): Promise<boolean> {
    const { jobpost_id, filter_session_id } = this.#place;
    const event = { jobpost_id, filter_session_id };
    const isWanted = this.#loads.begin();
    this.preselectionError = 0;
    const result = await callAPIs(getDatabasePagePreselectionData(jobpost_id));
    if (!isWanted()) return false;
    if (result.status === STATUS.ERROR) {
      this.preselectionError = errorTypeOf(result);
      showToast('Candidate data could not be loaded');
      AppAnalytics.logEvent(database_page.database_page_preselection_data_fetch, { status: 'failed', ...event });
      return false;
    }
    this.#take(result.data);
    AppAnalytics.logEvent(database_page.database_page_preselection_data_fetch, {
      status: 'successful',
      response: { ...result.data, preselection: this.preselection, sortOptions: this.sortOptions },
      ...event,
    });
    return true;
  }

  dropPreselection(): void {
    this.#loads.drop();
  }

  #take({ preselection, options, optionsOrder, sortOptions, shouldUseV3 = false }: PreselectionResponse): void {
    const { job_title, location, skills = [], ...values } = preselection;
    this.jobTitle = job_title;
    this.job_location = location;
    this.job_city = values.city;
    this.job_qualification = values.qualification?.[0];
    this.job_experience = values.experience?.[0];
    this.jpSector = values.industry;
    this.jpGeoLocation = values.geo_location;
    this.jpSkills = skills.map(({ value }) => value);

    const { exclude_unlocked, sub_tabs, sort_v2, ...filters }: Filters = { ...values, skills: this.jpSkills };
    this.shouldUseV3 = shouldUseV3;
    this.preselection = shouldUseV3 ? filters : { ...filters, sort: ACTIVE };
    this.cleanPreselection = withoutDisabled(this.preselection, options);
    this.filterOptions = Object.fromEntries(
      optionsOrder.flatMap((key) => {
        const option = options[key] && (supplementaryFilterConfigs[key] ?? options[key]);
        return option && key !== 'exclude_unlocked' ? [[key, option]] : [];
      }),
    );
    this.sortOptions = sortOptions ?? null;
    if (sortOptions && !shouldUseV3) {
      const choices = choicesOf(sortOptions).filter(({ value }) => value !== RELEVANCE);
      this.sortOptions = withChoices(sortOptions, choices);
    }
    this.processPreselectionsForFilters();
    this.processPreselectionForSort();
  }

  /** Resets the filters to the initial values of the current tab. Only the Database tab has preselected ones. */
  processPreselectionsForFilters(): void {
    const { current_tab, isDatabaseTab } = this.#place;
    if (!this.filterOptions) return;
    this.filterOptions = markPreselected(this.filterOptions, isDatabaseTab ? this.preselection : {}, current_tab);
  }

  processPreselectionForSort(): void {
    if (this.sortOptions) this.sortOptions = chooseOne(this.sortOptions, this.preselection.sort);
  }
}
