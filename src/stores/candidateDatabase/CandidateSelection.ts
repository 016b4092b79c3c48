/*
 * Keeps the ids of ticked candidates apart from their records, and looks the records up in the
 * results when they are needed, so that a record changed by an unlock is seen in its latest state.
 * An id whose candidate isn't in the list on the screen still counts for `hasSelection`, but
 * yields no record. `CandidateSearch` clears the ids whenever it drops the list.
 */
import { computed } from 'mobx';
import type { Id } from '@/api/endpoint';
import type { CandidateRecord } from '@/api/endpoints/candidates';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { observeFields } from '@/core/stores/observeFields';
import type { CandidateResults } from './CandidateResults';
import type { DatabasePlace } from './DatabasePlace';

/** The candidates that are selected by their checkboxes, for actions on several at once. */
export class CandidateSelection {
  /** A map, because MobX observes its keys one by one: selecting a candidate then redraws only one checkbox. */
  readonly selectedIds = new Map<Id, true>();
  readonly #place: DatabasePlace;
  readonly #results: CandidateResults;

  constructor(place: DatabasePlace, results: CandidateResults) {
    this.#place = place;
    this.#results = results;
    observeFields(this, { selectedCandidates: computed, hasSelection: computed });
  }

  get hasSelection(): boolean {
    return this.selectedIds.size > 0;
  }

  get selectedCandidates(): CandidateRecord[] {
    // The records come in the order of the list, not of the taps. While a list is loading,
    // `candidatesData` is null and the result is empty.
    return (this.#results.candidatesData ?? []).filter(({ id }) => this.selectedIds.has(id));
  }

  onToggleCheckbox(id: Id): void {
    const { jobpost_id, cardVersion, filter_session_id } = this.#place;
    // Read before the map changes, because the event reports both states.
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
    else this.selectedIds.set(id, true);
  }

  selectAll(): void {
    for (const { id } of this.#results.candidatesData ?? []) this.selectedIds.set(id, true);
  }

  deselectCandidates(ids: readonly Id[]): void {
    for (const id of ids) this.selectedIds.delete(id);
  }

  clearSelection(): void {
    this.selectedIds.clear();
  }
}
