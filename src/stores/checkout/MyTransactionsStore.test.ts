/*
 * Tests the transaction history store and the texts of its rows against a simulated marketplace.
 * Each test starts with employer 4211 signed in and a new store. The marketplace answers from its
 * own state unless `fail` sets another answer for the path, which can be an error status, a
 * dropped connection or simply a chosen body.
 */
import { callGetUserConfigAPI } from '@/api/employerConfiguration';
import { LoginModel } from '@/core/session/LoginModel';
import { UserConfigurationModel } from '@/core/session/UserConfigurationModel';
import { getStore } from '@/core/stores/useStore';
import { HomeStore } from '@/stores/dashboard/HomeStore';
import { toast } from '@/core/showToast';
import { charge } from '@marketplace/records/transactions';
import { useMarketplace } from '@marketplace/testing';
import { signInAs } from '../../../jest/signInAs';
import { MyTransactionsStore } from './MyTransactionsStore';
import { transactionTexts } from './transactionTexts';

const marketplace = useMarketplace();
const PATH = '/api/employerapp/v3/wallet/transactions';

let store: MyTransactionsStore;
beforeEach(() => {
  signInAs(4211);
  store = new MyTransactionsStore();
  // The toast is shared by all tests, so a text left from an earlier one could satisfy an
  // expectation wrongly.
  toast.text = '';
});

const bonusesOn = (...dates: string[]) =>
  dates.map((transaction_date) => ({ transaction_date, transaction_type: 'Bonus' }));
/**
 * Counts transactions, not groups, since a day can hold several transactions and appear in more
 * than one group.
 */
const listed = () => store.groups.items.flatMap(({ dateArray }) => dateArray).length;

// Only neighbours are joined: the last entry is from the 20th again, but the 19th stands between,
// so it gets its own group.
it('groups consecutive transactions of the same day', () => {
  const groups = store.segregateListDateWise(
    bonusesOn('2026-12-20T14:05:00', '2026-12-20T09:00:00', '2026-12-19T09:00:00', '2026-12-20T08:00:00'),
  );
  expect(groups.map(({ date, dateArray }) => [date, dateArray.length])).toEqual([
    ['20 December 2026', 2],
    ['19 December 2026', 1],
    ['20 December 2026', 1],
  ]);
});

it('treats an empty page as the last one, even if it has a next page', async () => {
  await store.load();
  // The `next` value contains an offset and would normally count as another page. The empty `data`
  // overrides it, or scrolling would keep asking.
  marketplace.fail(PATH, { body: { balance: {}, data: [], next: '?offset=20&limit=10' } });
  await store.loadMore();
  expect([listed(), store.groups.hasMore]).toEqual([10, false]);
});

it('loads the history page by page, and shows only the results of the latest filter', async () => {
  await store.load();
  expect([store.availableAmt, listed(), store.groups.hasMore]).toEqual(['250', 10, true]);
  marketplace.fail(PATH, { status: 500 });
  await store.loadMore();
  // A failed later page leaves the ten loaded rows and the error code -1 untouched; only the toast
  // reports it.
  expect([listed(), store.showErrorValue, toast.text]).toEqual([10, -1, expect.any(String)]);
  marketplace.recover();
  // A new charge moves the last one of the first page to the second page.
  charge(
    marketplace.state,
    marketplace.state.employers.find(({ userId }) => userId === 4211)!,
    12,
    {
      type: 'Charged For Candidate Response',
      details: 'Called by Asha',
    },
  );
  // The second page now begins with the tenth row already listed, which the store drops. Without
  // that, the final count would be 23 instead of 22.
  await store.loadMore();
  await store.loadMore();
  expect([listed(), store.groups.hasMore]).toEqual([22, false]);
  // Deliberately not awaited, so two loads overlap. Waiting for both afterwards proves that the
  // answer for the charges can't replace or extend the credits, whichever comes last.
  const charges = store.onFilterApplied(2);
  await store.onFilterApplied(1);
  await charges;
  expect([listed(), store.isFilterApplied, store.filterData[1]?.isSelected]).toEqual([1, true, true]);
  const reads = marketplace.requests.filter(({ method }) => method === 'GET');
  expect(reads.at(-1)?.query).toMatchObject({ trx_type: 'credit' });
});

// The columns after the answer are the error code, whether a retry is offered, and the balance
// shown. An empty list is no failure, so it keeps its balance and offers no retry.
it.each([
  ['an empty wallet', { body: { balance: { wallet_amount: 0 }, data: [], next: '' } }, 1, false, '0'],
  ['a wallet without an amount', { body: { balance: {}, data: [], next: '' } }, 1, false, '0'],
  ['no connection', { drop: true }, 2, true, ''],
  ['an unreadable answer', { body: {} }, 3, true, ''],
])('shows why the list is empty: %s', async (_, answer, showErrorValue, showTryAgain, availableAmt) => {
  // Makes the account a wallet even if no user configuration is loaded, so a missing amount counts
  // as 0.
  LoginModel.data.is_wallet_user = true;
  // A balance other than the expected ones shows that "0" came from the answer and that a failure
  // hides the old amount.
  UserConfigurationModel.setBalance(900);
  marketplace.fail(PATH, answer);
  await store.load();
  expect(store).toMatchObject({ showErrorValue, showTryAgain, isLoading: false, availableAmt });
});

it('updates the balance in the whole app from the answer', async () => {
  // Loads the full configuration first, so the last check can show that a new balance leaves the
  // other user fields intact.
  await callGetUserConfigAPI();
  marketplace.fail(PATH, { body: { balance: { wallet_amount: '180.50' }, data: [], next: '' } });
  await store.load();
  expect(UserConfigurationModel.balance).toBe('₹180.50');
  expect(getStore(HomeStore).userConfig).toMatchObject({ user_id: 4211, employer_type: 'wallet' });
});

// Details are split at the job marker, giving "Cook" as the job title. The other rows cover
// details that are left out of the description, and a refund that shows no invoice despite having
// an address for one.
it.each([
  [
    { transaction_type: 'Charged For DB Unlock', transaction_details: 'Priya Patil | Job: Cook' },
    { label: 'Database unlock for', jobTitle: 'Cook', description: 'Priya Patil' },
  ],
  [
    { transaction_type: 'Charged For Candidate Response', transaction_details: 'Priya Patil' },
    { label: 'Candidate Call for', jobTitle: '', description: '' },
  ],
  [
    { transaction_type: 'Wallet Recharge', invoice_url: 'https://a/1', transaction_amount_display: '₹499' },
    { label: 'Wallet Recharge', description: '', invoice: 'https://a/1', isTaken: false },
  ],
  [
    { transaction_type: 'Refund', transaction_details: 'Starter', invoice_url: 'https://a/1' },
    { description: 'Starter', invoice: undefined },
  ],
])('creates the texts for %p', (entry, texts) => {
  expect(transactionTexts({ transaction_date: '', ...entry })).toMatchObject(texts);
});
