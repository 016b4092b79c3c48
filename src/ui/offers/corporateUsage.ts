/*
 * Turns the employer's account data into finished texts, with a fallback for each missing value.
 */
import type { EmployerConfiguration } from '@/core/session/UserConfig';

/** The texts of `CorporateBalanceBar`. */
export interface CorporateUsage {
  planName: string;
  corporateExpiry: string;
  jobpostLiveData: string;
  responseData: string;
  databaseUnlockData: string;
}

/**
 * A missing limit counts as 0, so 3 used without a limit gives "3 / 0".
 */
const share = (used: number | undefined | string, limit = 0) => `${used} / ${limit}`;

/**
 * `??` keeps a count of 0 live jobs as "0", while `||` shows 0 responses or unlocks as dashes: 0
 * of 50 gives "-- / 50".
 */
export const corporateUsage = (account: EmployerConfiguration = {}): CorporateUsage => ({
  planName: account.last_purchased_plan_name ?? '',
  corporateExpiry: account.corporate_expiry ?? '',
  jobpostLiveData: share(account.no_of_jobs_live ?? 0, account.no_of_jobs_live_limit),
  responseData: share(account.total_response || '--', account.monthly_response_commit),
  databaseUnlockData: share(account.total_unlocked || '--', account.unlock_limit),
});
