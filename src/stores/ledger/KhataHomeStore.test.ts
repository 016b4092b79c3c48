/*
 * Drives a KhataHomeStore against the simulated marketplace, and checks both what the store shows
 * and which queries it has sent. Every test starts signed in and with a new store, so filters,
 * pages and totals don't carry over. Within a test the calls build on each other, and queries are
 * picked by their place in the request log.
 */
import { AppConstants } from '@/core/AppConstants';
import { toast } from '@/core/showToast';
import { useMarketplace } from '@marketplace/testing';
import { signInAs } from '../../../jest/signInAs';
import { KhataHomeStore } from './KhataHomeStore';

const marketplace = useMarketplace();

let store: KhataHomeStore;
beforeEach(() => {
  signInAs(4211);
  store = new KhataHomeStore();
  toast.text = '';
});

const queries = () => marketplace.requests.map(({ query }) => query);
/**
 * Sets the flags directly, and clears those that aren't named.
 */
const select = (...chosen: number[]) =>
  store.filterArray.forEach((balance, index) => (balance.isSelected = chosen.includes(index)));

it('lists the customers page by page with the totals of the ledger', async () => {
  await store.callGetTransactionsAPI();
  const totals = { totalCustomers: 23, total_amount_got: 5150, total_amount_gave: 4500 };
  expect(store).toMatchObject({ ...totals, loadMore: true, isLoading: false });
  expect([store.offset, store.getKhatas]).toEqual(['offset=10&limit=10', store.array]);
  while (store.loadMore) await store.callGetTransactionsAPI(true);
  expect(store.array).toHaveLength(23);
  expect(store).toMatchObject(totals);

  // A search reads the first page again, so 10 rows replace the 23.
  const search = store.callGetTransactionsAPI(false, true);
  expect(store.isLoading).toBe(false);
  await search;
  expect(store.array).toHaveLength(10);
});

it('shows who owes, who is owed and who is even', async () => {
  select(2);
  await store.getFilter();
  expect(queries()[0]).toEqual({ offset: '0', limit: '10', khata_balance: '-1' });
  expect([store.array.length, store.isFilterApplied]).toEqual([8, true]);
  // With two choices the last one wins: index 1 gives khata_balance=1, which index 3 then
  // overwrites with khata_balance=0.
  select(1, 3);
  await store.getFilter();
  expect(queries()[1]).toMatchObject({ khata_balance: '0' });
  // The first choice has an empty query, so khata_balance is missing from the request. The filter
  // still counts as applied, since that depends on `reset` alone.
  select(0);
  await store.getFilter();
  expect(queries()[2]).toEqual({ offset: '0', limit: '10' });
  expect(store.isFilterApplied).toBe(true);
  select(3);
  await store.getFilter(true);
  expect([queries()[3], store.isFilterApplied]).toEqual([queries()[2], false]);
  expect(store.filterArray.map(({ isSelected }) => isSelected)).toEqual([true, false, false, false]);
});

it('shows the entries of one customer, and nothing of the one before', async () => {
  await store.callGetACustomerTransactionsAPI(1);
  await store.callGetACustomerTransactionsAPI(1, true);
  expect([store.customerTransArray.length, store.loadMoreCustomerTransaction]).toEqual([14, false]);
  expect(store).toMatchObject({ total_amount_employer_got: 950, total_amount_employer_gave: 0 });

  // Not awaited, so that the customer changes while this request is under way. Its answer must not
  // reach the list of customer 2.
  const late = store.callGetACustomerTransactionsAPI(1);
  await store.callGetACustomerTransactionsAPI(2);
  await late;
  expect(store.customerTransArray).toMatchObject([{ customer_id: 2 }]);
  expect(queries().at(-1)).toEqual({ customer: '2', offset: '0', limit: '10' });

  // List and totals are emptied before the request for another customer, so a failed one leaves
  // nothing of customer 2.
  marketplace.fail('*/khata/transaction', { drop: true });
  await store.callGetACustomerTransactionsAPI(3);
  expect(store).toMatchObject({ customerTransArray: [], total_amount_employer_gave: 0, isLoading: false });
  expect(toast.text).toBe(AppConstants.NO_INTERNET);
});
