import type { Marketplace } from '../marketplace';
import { contactOf, detailsOf } from '../records/candidates';
import { CHARGE_PER_UNLOCK } from '../records/configuration';
import { type Employer, paysFromWallet } from '../records/employers';
import type { JobPost } from '../records/jobPosts';
import { people } from '../records/people';
import { charge } from '../records/transactions';

const UNLOCKS_PER_MINUTE = 30;
const MINUTE = 60_000;

/** Why the employer can't unlock that many candidates of a job post, as a verification status. */
function refusalOf(employer: Employer, job: JobPost, count: number): string | undefined {
  if (job.state.startsWith('rejected')) return 'not_verified';
  if (employer.kind === 'corporate_expired') return 'paid_deactivated';
  if (employer.kind === 'hired') return undefined;
  if (employer.kind === 'corporate') {
    return employer.unlocked + count > employer.unlockLimit ? 'corporate_match_limit_exceeded' : undefined;
  }
  if (employer.trial) {
    const { unlocks = 0, unlockLimit } = employer.trial;
    if (!unlockLimit) return 'not_paid';
    return unlocks + count > unlockLimit ? 'free_trial_limit_exceeded' : undefined;
  }
  return employer.walletBalance < count * CHARGE_PER_UNLOCK ? 'wallet_balance_low' : undefined;
}

/** Reveals candidates and charges for those that were locked. */
export function unlock({ state }: Marketplace, employer: Employer, job: JobPost, ids: number[], origin: string) {
  const asked = people.filter(({ id }) => ids.includes(id));
  const locked = asked.filter(({ id }) => !contactOf(state, job, id).unlockedAt);
  const recent = state.contacts.filter(
    ({ employerId, unlockedAt = 0 }) => employerId === employer.userId && unlockedAt > Date.now() - MINUTE,
  );
  if (recent.length + locked.length > UNLOCKS_PER_MINUTE) return { waitTime: MINUTE / 1000 };

  const refusal = refusalOf(employer, job, locked.length);
  if (locked.length > 0 && refusal) return { answer: { verification_status: refusal, candidate_details: [] } };

  const cost = paysFromWallet(employer) ? CHARGE_PER_UNLOCK : 0;
  for (const { id, name } of locked) {
    contactOf(state, job, id).unlockedAt = Date.now();
    employer.unlocked += 1;
    if (employer.trial) employer.trial.unlocks = (employer.trial.unlocks ?? 0) + 1;
    if (cost)
      charge(state, employer, cost, { type: 'Charged For DB Unlock', details: `${name}|Job:${job.form.job_title}` });
  }
  return {
    answer: {
      verification_status: 'paid',
      amount_deducted_per_candidate_open: cost,
      candidate_details: asked.map((person) => detailsOf(person, employer, origin)),
    },
  };
}
