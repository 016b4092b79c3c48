import type { UserConfig } from '@/core/session/UserConfig';
import type { JobPostListItem } from '@/stores/dashboard/JobPostListItem';
import { JOB_STATUS_REJECTED_WALLET } from '@/stores/dashboard/jobStatus';

const LOW_BALANCE_REJECTION_REASONS = [
  'wallet_balance_low_check',
  'wallet_balance_low_check_panel',
  'paid_balance_low_check',
  'paid_balance_low_check_panel',
];

/** A job post that was rejected for the balance of a wallet needs a recharge first, unless it is free or money has come since. */
export function mayActivate(job: JobPostListItem, { employer_configuration }: UserConfig): boolean {
  if (job.dashboard_verification_status !== JOB_STATUS_REJECTED_WALLET || job.is_free_sector_job) return true;
  const { is_wallet_user = false, wallet_balance } = employer_configuration ?? {};
  // Right after a payment the new balance may not be known. Then the marketplace decides, and nobody pays again for it.
  const hasBalance = wallet_balance === undefined || Number(wallet_balance) > 0;
  return !is_wallet_user || (hasBalance && LOW_BALANCE_REJECTION_REASONS.includes(job.rejection_reason ?? ''));
}
