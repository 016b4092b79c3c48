import type { Id } from '@/api/endpoint';
import type { CandidateRecord } from '@/api/endpoints/candidates';

type Contact = Pick<CandidateRecord, 'mobile_no' | 'candidate_resume' | 'is_unlocked'>;

/** Who is known to be unlocked. Lists that were put together before don't tell, and nobody is paid for twice. */
export class UnlockedContacts {
  readonly #contacts = new Map<string, Contact>();

  keep(jobPostId: Id, candidateId: Id, { mobile_no, candidate_resume }: Contact): void {
    this.#contacts.set(`${jobPostId}/${candidateId}`, { mobile_no, candidate_resume, is_unlocked: true });
  }

  /** The candidate of a list as he or she is known now. */
  update<Candidate extends CandidateRecord>(jobPostId: Id, candidate: Candidate): Candidate {
    if (candidate.is_unlocked) {
      if (candidate.mobile_no) this.keep(jobPostId, candidate.id, candidate);
      return candidate;
    }
    const contact = this.#contacts.get(`${jobPostId}/${candidate.id}`);
    return contact ? { ...candidate, ...contact } : candidate;
  }
}
