import type { Id } from '@/api/endpoint';
import type { CandidateRecord } from '@/api/endpoints/candidates';

type Contact = Pick<CandidateRecord, 'mobile_no' | 'candidate_resume' | 'is_unlocked'>;

/** What unlocks have revealed. Lists that were put together before don't tell, and nobody pays for it twice. */
export class UnlockedContacts {
  readonly #contacts = new Map<string, Contact>();

  keep(jobPostId: Id, candidateId: Id, contact: Contact): void {
    this.#contacts.set(`${jobPostId}/${candidateId}`, contact);
  }

  /** The candidate as he or she is known now. */
  addTo<Candidate extends CandidateRecord>(jobPostId: Id, candidate: Candidate): Candidate {
    const contact = candidate.is_unlocked ? undefined : this.#contacts.get(`${jobPostId}/${candidate.id}`);
    return contact ? { ...candidate, ...contact } : candidate;
  }
}
