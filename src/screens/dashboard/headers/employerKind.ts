import type { HomeStore } from '@/stores/dashboard/HomeStore';

/** How the employer pays. */
export type AccountKind = 'WALLET' | 'CORPORATE_EXPIRED' | 'CORPORATE';

export type EmployerKind = 'DATABASE_FREE_TRIAL' | 'FREE_TRIAL' | AccountKind;

export function accountKind(homeStore: HomeStore): AccountKind {
  if (homeStore.userConfig.employer_type === 'wallet') return 'WALLET';
  return homeStore.isCorporatePlanExpried() ? 'CORPORATE_EXPIRED' : 'CORPORATE';
}

/**
 * Decides which header an employer gets. A trial takes precedence over the account. Only a trial of the candidate
 * database has a limit of unlocks.
 */
export function employerKind(homeStore: HomeStore): EmployerKind {
  const { employer_configuration, free_trial_configuration } = homeStore.userConfig;
  const trial = employer_configuration?.free_trial;
  if (trial && !trial.unlock_limit) return 'FREE_TRIAL';
  if (trial && free_trial_configuration?.is_free_trial_active) return 'DATABASE_FREE_TRIAL';
  return accountKind(homeStore);
}
