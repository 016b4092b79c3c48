import { observableShallow } from 'mobx';
import type { Id } from '@/api/endpoint';
import type { CandidateRecord } from '@/api/endpoints/candidates';
import { observeFields } from '@/core/stores/observeFields';

type Facts = Partial<Pick<CandidateRecord, 'mobile_no' | 'candidate_resume' | 'is_unlocked' | 'candidate_status'>>;

const keyOf = (jobPostId: Id, candidateId: Id) => `${jobPostId}/${candidateId}`;

const isKnown = ([, value]: [string, unknown]) => value !== undefined;

/**
 * What has become known of a job post's candidates, for all of its lists: a list that was put together before doesn't
 * tell, and nobody is paid for twice.
 */
export class KnownCandidates {
  readonly facts = new Map<string, Facts>();
  readonly #markedAt = new Map<string, number>();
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

  /** Somebody is unlocked for a job post now, or may be. */
  noteUnlock(jobPostId: Id): void {
    this.#unlockedAt.set(String(jobPostId), performance.now());
  }

  hasUnlockSince(time: number, jobPostId: Id): boolean {
    return (this.#unlockedAt.get(String(jobPostId)) ?? 0) > time;
  }

  mark(jobPostId: Id, candidateId: Id, candidate_status: string): void {
    const key = keyOf(jobPostId, candidateId);
    this.#markedAt.set(key, performance.now());
    this.#learn(key, { candidate_status });
  }

  /** Takes over what a list says that was asked for at a time. */
  takeListed(jobPostId: Id, candidate: CandidateRecord, askedAt: number): void {
    const { id, mobile_no, is_unlocked, candidate_status } = candidate;
    const key = keyOf(jobPostId, id);
    if (is_unlocked && mobile_no) this.reveal(jobPostId, id, candidate);
    if ((this.#markedAt.get(key) ?? 0) < askedAt) this.#learn(key, { candidate_status });
  }

  /** The candidate of a list as he or she is known now. */
  update<Candidate extends CandidateRecord>(jobPostId: Id, candidate: Candidate): Candidate {
    const facts = this.facts.get(keyOf(jobPostId, candidate.id)) ?? {};
    const hasNews = Object.entries(facts).some(([name, value]) => candidate[name as keyof Facts] !== value);
    return hasNews ? { ...candidate, ...facts } : candidate;
  }
}
