/*
 * Renders the header with a real HomeStore and checks what it shows for different kinds of
 * employer. Each case of the table puts an account into the shared UserConfigurationModel and sets
 * flags on a new store. The visible texts are then joined in the order of the tree and compared as
 * one string, so a missing, extra or moved text fails the case.
 */
import { UserConfigurationModel } from '@/core/session/UserConfigurationModel';
import { NavigationContainer } from '@react-navigation/native';
import { render, screen } from '@testing-library/react-native';
import type { EmployerConfiguration } from '@/core/session/UserConfig';
import { _rootStore } from '@/core/stores/rootStore';
import { HomeStore } from '@/stores/dashboard/HomeStore';
import { AccountHeader } from './AccountHeader';

const trial = { responses_received: 3, responses_limit: 10, expiry: 'Mar 5, 2027' };
const jobs = { no_of_jobs_live: 4, no_of_jobs_live_limit: 20, total_unlocked: 2, unlock_limit: 500 };
const restricted = { title: 'Account on hold' };

// The restriction lives in the shared root store. Left in place, it would hide the wallet and
// renewal buttons in the cases that follow.
afterEach(() => _rootStore.setRestrictUserModalContent(null));

it('is empty until the account is loaded', () => {
  const homeStore = new HomeStore();
  // Switched on so that the empty result comes from the missing account and not from a hidden
  // header.
  homeStore.showHeader = true;
  render(<AccountHeader homeStore={homeStore} />, { wrapper: NavigationContainer });
  expect(screen.queryByText(/./)).toBeNull();
});

// The columns are the title, the employer type, the configuration, the flags and the expected
// texts. The trials with an unlock limit of 5 aren't marked as active, so these employers get the
// header of their account: the wallet loses its bonus notice, and the plan shows 2/5 and not
// 2/500.
it.each<[string, string, EmployerConfiguration, { isRenewal?: boolean; isRestricted?: boolean }, string]>([
  ['a wallet', 'wallet', { wallet_balance: 40 }, {}, 'Wallet Balance ₹40 RECHARGE ₹9 bonus'],
  ['a restricted wallet', 'wallet', { wallet_balance: 40 }, { isRestricted: true }, 'Wallet Balance ₹40 ₹9 bonus'],
  [
    'a wallet after a trial of the database',
    'wallet',
    { wallet_balance: 40, free_trial: { ...trial, unlock_limit: 5 } },
    {},
    'Wallet Balance ₹40 RECHARGE',
  ],
  [
    'a restricted free trial',
    'wallet',
    { free_trial: trial },
    { isRestricted: true },
    'FREE TRIAL 3/10 calls UPGRADE Note: Your free trial is expiring on Mar 5, 2027',
  ],
  [
    'a corporate plan',
    'corporate',
    { ...jobs, corporate_expiry: '31/12/2099', no_of_free_jobs_live: 2 },
    {},
    '31 Dec 2099 Expiry Date 4/20 Paid Job Count 2/500 Unlocked Candidates 2  Free jobs live',
  ],
  [
    'a plan for the database alone, after a trial',
    'corporate',
    {
      ...jobs,
      corporate_expiry: '31/12/2099',
      is_database_only_account: true,
      free_trial: { ...trial, unlock_limit: 5 },
    },
    {},
    '31 Dec 2099 Expiry Date 2/5 Unlocked Candidates',
  ],
  ['an expired plan', 'corporate_expired', {}, {}, 'Your Corporate Membership Has Expired Renew Now'],
  ['an expired plan that is renewed in the carousel', 'corporate_expired', {}, { isRenewal: true }, ''],
])('shows the account of an employer with %s', (_, employer_type, employer_configuration, state, texts) => {
  const homeStore = new HomeStore();
  UserConfigurationModel.response = { user_id: 1, employer_type, employer_configuration };
  homeStore.expiringWallet = '9 bonus';
  homeStore.showHeader = true;
  // An open tooltip would add its own text to the joined string.
  homeStore.showToolTip = false;
  homeStore.isUpgradeRenewalEnabled = state.isRenewal ?? false;
  if (state.isRestricted) _rootStore.setRestrictUserModalContent(restricted);
  render(<AccountHeader homeStore={homeStore} />, { wrapper: NavigationContainer });
  // Text with several JSX expressions has an array as its children. Flattening and joining turns
  // 2, a space and " Free jobs live" into "2  Free jobs live", which explains the two spaces in
  // the expected text.
  const shown = screen.queryAllByText(/./).map(({ props }) => [props.children].flat(9).join(''));
  expect(shown.join(' ')).toBe(texts);
});
