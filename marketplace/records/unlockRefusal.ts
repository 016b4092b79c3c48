import type { Employer } from './employers';
import type { JobPost } from './jobPosts';

/** Price (₹) of an unlock, if the wallet pays. */
export const CHARGE_PER_UNLOCK = 5;
export const NOT_VERIFIED = 'not_verified';

/** The `verification_status` that explains why an employer can't unlock `count` more candidates, if there is one. */
export function unlockRefusal(employer: Employer, job: JobPost, count: number): string | undefined {
  if (job.state.startsWith('rejected')) return NOT_VERIFIED;
  if (employer.hires) return undefined;
  if (employer.kind === 'corporate_expired') return 'paid_deactivated';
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
