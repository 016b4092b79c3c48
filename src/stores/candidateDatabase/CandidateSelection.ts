import { computed } from 'mobx';
import type { Id } from '@/api/endpoint';
import type { CandidateRecord } from '@/api/endpoints/candidates';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { observeFields } from '@/core/stores/observeFields';
import type { CandidateResults } from './CandidateResults';
import type { DatabasePlace } from './DatabasePlace';

/** The candidates that are ticked for what is done with several at once. */
export class CandidateSelection {
  /** Each tick is observed by itself, so that it redraws only its own box. */
  readonly selectedIds = new Set<Id>();
  readonly #place: DatabasePlace;
  readonly #results: CandidateResults;

  constructor(place: DatabasePlace, results: CandidateResults) {
    this.#place = place;
    this.#results = results;
    observeFields(this, { selectedCandidates: computed });
  }

  get selectedCandidates(): CandidateRecord[] {
    return (this.#results.candidatesData ?? []).filter(({ id }) => this.selectedIds.has(id));
  }

  toggleCandidate(id: Id): void {
    const { jobpost_id, cardVersion, filter_session_id } = this.#place;
    const previous = this.selectedIds.has(id);
    AppAnalytics.logEvent(FeatureAnalyticsEvents.database_page.database_page_candidate_selection_toggled, {
      candidate_id: id,
      previous,
      new: !previous,
      jobpost_id,
      cardVersion,
      filter_session_id,
    });
    if (previous) this.selectedIds.delete(id);
    else this.selectedIds.add(id);
  }

  selectAll(): void {
    for (const { id } of this.#results.candidatesData ?? []) this.selectedIds.add(id);
  }

  deselectCandidates(ids: readonly Id[]): void {
    for (const id of ids) this.selectedIds.delete(id);
  }

  clearSelection(): void {
    this.selectedIds.clear();
  }
}
