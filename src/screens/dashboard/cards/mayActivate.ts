import type { UserConfig } from '@/core/session/UserConfig';
import type { JobPostListItem } from '@/stores/dashboard/JobPostListItem';
import { JOB_STATUS_REJECTED_WALLET } from '@/stores/dashboard/jobStatus';

const LOW_BALANCE_REJECTION_REASONS = [
  'wallet_balance_low_check',
  'wallet_balance_low_check_panel',
  'paid_balance_low_check',
  'paid_balance_low_check_panel',
];

/**
 * Whether a job post can be activated. After a rejection because of a low balance, the wallet has to be recharged
 * first, unless the job post is free.
 */
export function mayActivate(job: JobPostListItem, { employer_configuration }: UserConfig): boolean {
  if (job.dashboard_verification_status !== JOB_STATUS_REJECTED_WALLET || job.is_free_sector_job) return true;
  const { is_wallet_user = false, wallet_balance } = employer_configuration ?? {};
  // Right after a payment the balance may be unknown. The marketplace decides then: asking for another payment would be
  // wrong.
  const hasBalance = wallet_balance === undefined || Number(wallet_balance) > 0;
  return !is_wallet_user || (hasBalance && LOW_BALANCE_REJECTION_REASONS.includes(job.rejection_reason ?? ''));
}
