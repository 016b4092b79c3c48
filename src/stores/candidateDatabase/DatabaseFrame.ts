import { computed } from 'mobx';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { FLAGSMITH_FEATURES, isFeatureEnabled } from '@/core/flags/FlagSmithSetup';
import { navigation } from '@/core/navigation/navigation';
import { RouteNames } from '@/core/navigation/RouteNames';
import { observeFields } from '@/core/stores/observeFields';
import type { CandidateExport } from './CandidateExport';
import type { CandidateResults } from './CandidateResults';
import type { CandidateSearch } from './CandidateSearch';
import type { CandidateSelection } from './CandidateSelection';
import type { DatabasePlace } from './DatabasePlace';
import type { JobPreselection } from './JobPreselection';

const { database_page } = FeatureAnalyticsEvents;

interface PageParts {
  place: DatabasePlace;
  job: JobPreselection;
  results: CandidateResults;
  selection: CandidateSelection;
  search: CandidateSearch;
  exporting: CandidateExport;
}

/** Opens the page for a job post and one of its tabs, and knows which parts of the page are shown. */
export class DatabaseFrame {
  /** Whether the page shows only a placeholder, because the job post's filters aren't loaded yet. */
  isLoading = true;
  showJobDetails = false;
  isCandidateCardIterationEnabled = false;
  readonly #page: PageParts;

  constructor(page: PageParts) {
    this.#page = page;
    observeFields(this, { showBulkBar: computed });
  }

  get showBulkBar(): boolean {
    const { results, selection, exporting } = this.#page;
    return results.canSelect && (selection.hasSelection || exporting.showLoader);
  }

  async open(): Promise<void> {
    const { place, results } = this.#page;
    const { jobpost_id, current_tab: tab, filter_session_id } = place;
    if (!jobpost_id) return navigation.navigateAndReset(RouteNames.HomeNew);
    AppAnalytics.logEvent(database_page.land_on_database_page, { jobpost_id, tab, filter_session_id });
    void isFeatureEnabled(FLAGSMITH_FEATURES.CANDIDATE_CARD_ITERATION).then(
      // Larger cards would move the buttons that the employer is about to tap.
      (isEnabled) => (this.isCandidateCardIterationEnabled = isEnabled && !results.candidatesData),
      () => {},
    );
    await this.loadJob();
  }

  /** Opens the tab that a link names, also while the page is still loading. If it is open already, reloads its list. */
  openTab(tab: number | undefined): void {
    const { place, search } = this.#page;
    if (tab === undefined) return;
    if (this.isLoading) place.current_tab = tab;
    else void search.onChangeTab(tab);
  }

  async loadJob(): Promise<void> {
    const { job, results, search } = this.#page;
    void results.fetchCandidateCounts();
    if (!(await job.fetchPreselection())) return;
    this.isLoading = false;
    await search.searchFirst();
  }

  /** Ignores the answers to running loads. A running export continues. */
  close(): void {
    this.#page.job.dropPreselection();
    this.#page.search.dropSearch();
  }

  setShowJobDetails(shouldExpand: boolean): void {
    const { jobpost_id, current_tab, filter_session_id } = this.#page.place;
    AppAnalytics.logEvent(database_page.database_page_expand_job_details, {
      shouldExpand,
      jobpost_id,
      current_tab,
      filter_session_id,
    });
    this.showJobDetails = shouldExpand;
  }
}
