/*
 * Calls `mayActivate` for an employer with a wallet and a job post with the status
 * `rejected_wallet`, varying only the balance and the rejection reason. The balance comes as a
 * string, a number or undefined, as the function converts it with `Number`.
 */
import type { JobPostListItem } from '@/stores/dashboard/JobPostListItem';
import { emptyUserConfig } from '@/core/session/UserConfig';
import { mayActivate } from './mayActivate';

it.each([
  ['a balance', '250.50', 'wallet_balance_low_check', true],
  ['an empty wallet', 0, 'wallet_balance_low_check', false],
  ['an unknown balance after a payment', undefined, 'wallet_balance_low_check', true],
  ['a balance, but another reason', 250, 'other', false],
])(
  'whether a job post that was rejected because of the wallet can be activated with %s',
  (_, wallet_balance, rejection_reason, isAllowed) => {
    const job = { id: 1, dashboard_verification_status: 'rejected_wallet', rejection_reason } as JobPostListItem;
    const config = { ...emptyUserConfig(), employer_configuration: { is_wallet_user: true, wallet_balance } };
    expect(mayActivate(job, config)).toBe(isAllowed);
  },
);
