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

/** The candidates on the screen, with what their list says besides, and how many each tab holds. */
export class CandidateResults {
  lastListResponse: CandidateListResponse | null = null;
  /** Observed as a whole: a change puts a new record into a new list, so that only its card is drawn anew. */
  candidatesData: readonly CandidateRecord[] | null = null;
  /** Of all pages, the ones before with whoever has left them. */
  totalResults: number | null = null;
  /** The first card asks for a rating. */
  showCandidateFeedbackPrompt = false;
  /** None as long as it isn't known. */
  tabCounts: (number | undefined)[] = [undefined, undefined, undefined];
  readonly #place: DatabasePlace;
  readonly #countLoads = new Latest();
  /** What unlocks have revealed. */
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

  /** How many the search has left out because they are unlocked already. */
  get hiddenProfilesCount(): number {
    return this.lastListResponse?.search_stats?.exclusion_count?.unlocked?.value ?? 0;
  }

  /** Whether several candidates can be chosen at once. */
  get canSelect(): boolean {
    return this.verificationStatus === 'paid' && this.exportAllowed && this.#place.isDatabaseTab;
  }

  /** So many have left the pages before this one since the search. */
  takeList(answer: CandidateListResponse, gone: number): void {
    const { data, count = data.length } = answer.candidates_data;
    this.lastListResponse = answer;
    this.candidatesData = data.map((one) => this.asKnownNow(one));
    this.totalResults = count + gone;
    this.tabCounts[this.#place.current_tab] = count;
    this.showCandidateFeedbackPrompt = answer.show_candidate_feedback_prompt ?? false;
    this.#place.cardVersion = answer.card_version;
  }

  /** A list, or a message, that was begun before an unlock doesn't tell of it. */
  asKnownNow(candidate: CandidateRecord): CandidateRecord {
    return candidate.is_unlocked ? candidate : { ...candidate, ...this.#revealed.get(candidate.id) };
  }

  findCandidate(id: Id): CandidateRecord | undefined {
    return this.candidatesData?.find((candidate) => candidate.id === id);
  }

  /** Does nothing for a candidate who isn't on the screen any more. */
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
    // Numbers that are on their way may have been counted before.
    else void this.fetchCandidateCounts();
  }

  /** A tab whose list has come meanwhile keeps the number that its search has found. */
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
