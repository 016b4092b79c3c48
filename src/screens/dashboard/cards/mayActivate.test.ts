import type { JobPostListItem } from '@/stores/dashboard/JobPostListItem';
import { emptyUserConfig } from '@/core/session/UserConfig';
import { mayActivate } from './mayActivate';

it.each([
  ['a balance', '250.50', 'wallet_balance_low_check', true],
  ['an empty wallet', 0, 'wallet_balance_low_check', false],
  ['a balance that is not known after a payment', undefined, 'wallet_balance_low_check', true],
  ['a balance that is not what was missing', 250, 'other', false],
])('a job post that was rejected for the wallet, with %s', (_, wallet_balance, rejection_reason, isAllowed) => {
  const job = { id: 1, dashboard_verification_status: 'rejected_wallet', rejection_reason } as JobPostListItem;
  const config = { ...emptyUserConfig(), employer_configuration: { is_wallet_user: true, wallet_balance } };
  expect(mayActivate(job, config)).toBe(isAllowed);
});
