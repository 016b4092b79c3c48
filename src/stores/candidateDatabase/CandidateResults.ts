import { computed, observableRef } from 'mobx';
import { callAPIs } from '@/api/callAPIs';
import type { Id } from '@/api/endpoint';
import { getDatabasePageCandidatesCount } from '@/api/endpoints/candidateDatabase';
import type { CandidateListResponse, CandidateRecord } from '@/api/endpoints/candidates';
import { STATUS } from '@/core/ApiResult';
import { Latest } from '@/core/session/Latest';
import { observeFields } from '@/core/stores/observeFields';
import { tabIndexMappings } from './databasePageHelpers';
import type { DatabasePlace } from './DatabasePlace';

const tabLabels = ['Responses', 'Database', 'Unlocked'];

export const isUnlocked = ({ mobile_no, is_unlocked }: CandidateRecord): boolean => Boolean(mobile_no || is_unlocked);

/** The page of candidates on the screen, the other data of its answer, and the number of candidates in each tab. */
export class CandidateResults {
  lastListResponse: CandidateListResponse | null = null;
  /** A change replaces the array and the changed record, so that only the card of that candidate is redrawn. */
  candidatesData: readonly CandidateRecord[] | null = null;
  /**
   * Number of candidates on all pages. Those who have left the search since they were seen on an earlier page still
   * count, so that the number of pages stays the same.
   */
  totalResults: number | null = null;
  /** Whether the first card asks how relevant the candidate is. */
  showCandidateFeedbackPrompt = false;
  /** Number of candidates in each tab. Undefined until it is known. */
  tabCounts: (number | undefined)[] = [undefined, undefined, undefined];
  readonly #place: DatabasePlace;
  readonly #countLoads = new Latest();
  /** What an unlock has changed in a candidate's record. */
  readonly #revealed = new Map<Id, Partial<CandidateRecord>>();

  constructor(place: DatabasePlace) {
    this.#place = place;
    observeFields(this, { lastListResponse: observableRef, candidatesData: observableRef, tabsList: computed });
  }

  get tabsList() {
    return tabLabels.map((label, key) => ({
      label,
      key,
      selected: key === this.#place.current_tab,
      count: this.tabCounts[key],
    }));
  }

  get verificationStatus(): string | undefined {
    return this.lastListResponse?.verification_status;
  }

  get exportAllowed(): boolean {
    return this.lastListResponse ? (this.lastListResponse.export_allowed ?? false) : true;
  }

  get smsContent(): string {
    return this.lastListResponse?.sms_content ?? '';
  }

  /** Number of candidates whom the search hides because they are unlocked already. */
  get hiddenProfilesCount(): number {
    return this.lastListResponse?.search_stats?.exclusion_count?.unlocked?.value ?? 0;
  }

  /** Whether candidates have checkboxes, for actions on several at once. */
  get canSelect(): boolean {
    return this.verificationStatus === 'paid' && this.exportAllowed && this.#place.isDatabaseTab;
  }

  /**
   * Shows a page of the search. `removedBefore` is the number of candidates who were on earlier pages, but have left
   * the search since, because of an unlock or a new status.
   */
  takeList(answer: CandidateListResponse, removedBefore: number): void {
    const { data, count = answer.count ?? data.length } = answer.candidates_data;
    this.lastListResponse = answer;
    this.candidatesData = data.map((one) => this.latest(one));
    this.totalResults = count + removedBefore;
    this.tabCounts[this.#place.current_tab] = count;
    this.showCandidateFeedbackPrompt = answer.show_candidate_feedback_prompt ?? false;
    this.#place.cardVersion = answer.card_version;
  }

  /** Adds what an unlock has revealed to a record that was loaded before it. */
  latest(candidate: CandidateRecord): CandidateRecord {
    return candidate.is_unlocked ? candidate : { ...candidate, ...this.#revealed.get(candidate.id) };
  }

  findCandidate(id: Id): CandidateRecord | undefined {
    return this.candidatesData?.find((candidate) => candidate.id === id);
  }

  /** Does nothing if the candidate is no longer on the screen. */
  changeCandidate(id: Id, changes: Partial<CandidateRecord>): void {
    if (!this.findCandidate(id)) return;
    this.candidatesData = this.candidatesData!.map((one) => (one.id === id ? { ...one, ...changes } : one));
  }

  reveal(id: Id, changes: Partial<CandidateRecord>): void {
    this.#revealed.set(id, changes);
    this.changeCandidate(id, changes);
  }

  countUnlocked(added: number): void {
    const { unlocked } = tabIndexMappings;
    const count = this.tabCounts[unlocked];
    if (count !== undefined) this.tabCounts[unlocked] = count + added;
    // A running request may have counted before this unlock, so the counts are requested again.
    else void this.fetchCandidateCounts();
  }

  /** Loads the counts that are missing. If a tab's list arrives first, the count from the list is kept. */
  async fetchCandidateCounts(): Promise<void> {
    if (!this.tabCounts.includes(undefined)) return;
    const { jobpost_id } = this.#place;
    const isWanted = this.#countLoads.begin();
    const result = await callAPIs(getDatabasePageCandidatesCount({ job_post_id_list: [jobpost_id] }));
    const counts = result.status === STATUS.SUCCESS ? result.data[jobpost_id] : undefined;
    if (!counts || !isWanted()) return;
    const all = [counts.responses_count, counts.matched_count, counts.unlock_count];
    this.tabCounts = this.tabCounts.map((count, tab) => count ?? all[tab]);
  }
}
