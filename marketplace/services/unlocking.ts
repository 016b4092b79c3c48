/*
 * Turns candidate ids into contact details in a fixed order: rate limit, refusal, then marking and
 * charging. Nobody is marked or charged until both checks pass. The result holds either `waitTime`
 * in seconds or an `answer`.
 */
import type { Marketplace } from '../marketplace';
import { contactOf, detailsOf } from '../records/candidates';
import { type Employer, paysFromWallet } from '../records/employers';
import type { JobPost } from '../records/jobPosts';
import { people } from '../records/people';
import { charge, unlockEntry } from '../records/transactions';
import { CHARGE_PER_UNLOCK, unlockRefusal } from '../records/unlockRefusal';

const UNLOCKS_PER_MINUTE = 30;
const MINUTE = 60_000;

/** Unlocks candidates for a job post, and charges for those that weren't unlocked yet. */
export function unlock({ state }: Marketplace, employer: Employer, job: JobPost, ids: number[], origin: string) {
  // Unknown ids drop out, and a repeated id counts once.
  const asked = people.filter(({ id }) => ids.includes(id));
  const locked = asked.filter(({ id }) => !contactOf(state, job, id).unlockedAt);
  const recent = state.contacts.filter(
    ({ employerId, unlockedAt = 0 }) => employerId === employer.userId && unlockedAt > Date.now() - MINUTE,
  );
  // The limit spans all the employer's job posts: after 28 recent unlocks, a request for 3 more is
  // turned away as a whole.
  if (recent.length + locked.length > UNLOCKS_PER_MINUTE) return { waitTime: MINUTE / 1000 };

  const refusal = unlockRefusal(employer, job, locked.length);
  // Candidates who are unlocked already can be opened again even when a new unlock would be
  // refused.
  if (locked.length > 0 && refusal) return { answer: { verification_status: refusal, candidate_details: [] } };

  const cost = paysFromWallet(employer) ? CHARGE_PER_UNLOCK : 0;
  for (const { id, name } of locked) {
    contactOf(state, job, id).unlockedAt = Date.now();
    // With a hired plan, unlocks don't count towards the limit of a corporate plan.
    if (!employer.hires) employer.unlocked += 1;
    if (employer.trial) employer.trial.unlocks = (employer.trial.unlocks ?? 0) + 1;
    if (cost) charge(state, employer, cost, unlockEntry(name, job));
  }
  return {
    answer: {
      verification_status: 'paid',
      amount_deducted_per_candidate_open: cost,
      candidate_details: asked.map((person) => detailsOf(person, employer, job, origin)),
    },
  };
}
