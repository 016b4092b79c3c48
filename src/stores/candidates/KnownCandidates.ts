import { observableShallow } from 'mobx';
import type { Id } from '@/api/endpoint';
import type { CandidateRecord } from '@/api/endpoints/candidates';
import { observeFields } from '@/core/stores/observeFields';

type Facts = Partial<Pick<CandidateRecord, 'mobile_no' | 'candidate_resume' | 'is_unlocked' | 'candidate_status'>>;

const keyOf = (jobPostId: Id, candidateId: Id) => `${jobPostId}/${candidateId}`;

const isKnown = ([, value]: [string, unknown]) => value !== undefined;

/**
 * What has become known about candidates since their lists were loaded: phone numbers, resumes and statuses. All tabs
 * of a job post share it, so an unlock in one tab shows in the others, and no candidate is paid for twice.
 */
export class KnownCandidates {
  readonly facts = new Map<string, Facts>();
  /** When each candidate's status was last set (ms, `performance.now()`). */
  readonly #statusSetAt = new Map<string, number>();
  /** For each job post, when one of its candidates was last unlocked (ms, `performance.now()`). */
  readonly #unlockedAt = new Map<string, number>();

  constructor() {
    observeFields(this, { facts: observableShallow });
  }

  #learn(key: string, news: Facts): void {
    const known = Object.entries(news).filter(isKnown);
    if (known.length) this.facts.set(key, { ...this.facts.get(key), ...Object.fromEntries(known) });
  }

  reveal(jobPostId: Id, candidateId: Id, { mobile_no, candidate_resume }: Facts): void {
    this.#learn(keyOf(jobPostId, candidateId), { mobile_no, candidate_resume, is_unlocked: true });
  }

  /** Call this after an unlock, also after one without an answer: lists of unlocked candidates are outdated then. */
  noteUnlock(jobPostId: Id): void {
    this.#unlockedAt.set(String(jobPostId), performance.now());
  }

  hasUnlockSince(time: number, jobPostId: Id): boolean {
    return (this.#unlockedAt.get(String(jobPostId)) ?? 0) > time;
  }

  setStatus(jobPostId: Id, candidateId: Id, candidate_status: string): void {
    const key = keyOf(jobPostId, candidateId);
    this.#statusSetAt.set(key, performance.now());
    this.#learn(key, { candidate_status });
  }

  /** Stores what a loaded list says. A status that was set after `askedAt`, when the list was requested, is newer. */
  learnFromList(jobPostId: Id, candidate: CandidateRecord, askedAt: number): void {
    const { id, mobile_no, is_unlocked, candidate_status } = candidate;
    const key = keyOf(jobPostId, id);
    if (is_unlocked && mobile_no) this.reveal(jobPostId, id, candidate);
    if ((this.#statusSetAt.get(key) ?? 0) < askedAt) this.#learn(key, { candidate_status });
  }

  /** Returns a listed candidate with everything that has become known since. */
  latest<Candidate extends CandidateRecord>(jobPostId: Id, candidate: Candidate): Candidate {
    const facts = this.facts.get(keyOf(jobPostId, candidate.id)) ?? {};
    const hasNews = Object.entries(facts).some(([name, value]) => candidate[name as keyof Facts] !== value);
    return hasNews ? { ...candidate, ...facts } : candidate;
  }
}
