/*
 * Checks how the store keeps the city list between instances, filters it by the entered text, and
 * loads localities with or without showing them. Requests go to a simulated marketplace that
 * counts them and can be made to fail. Each test starts with a new store and an empty
 * `localStorage`.
 */
import { storage } from '@/platform/storage';
import { useMarketplace } from '@marketplace/testing';
import { CityLocalityStore } from './CityLocalityStore';

const marketplace = useMarketplace();
const localities = '/api/employer/jobposting/get-locations/';

let store: CityLocalityStore;

beforeEach(() => {
  localStorage.clear();
  store = new CityLocalityStore();
});

it('downloads the cities once a day', async () => {
  const downloads = () => marketplace.requests.filter(({ method }) => method === 'GET');
  await store.callGetCityList();
  const names = store.cityData.map(({ display_name }) => display_name);
  expect(names).toContain('Pune');
  expect(store.isLoading).toBe(false);

  store = new CityLocalityStore();
  await store.callGetCityList();
  // The second store starts without cities, so equal names after a single download prove that the
  // list was kept outside the store.
  expect(store.cityData.map(({ display_name }) => display_name)).toEqual(names);
  expect(downloads()).toHaveLength(1);

  // One millisecond in the past is enough to make the kept list expire.
  await storage.set('cityList-expiry', new Date(Date.now() - 1).toISOString());
  await store.callGetCityList();
  expect(downloads()).toHaveLength(2);
});

// Case and outer spaces don't matter, and the text may match inside a name. "[" and "*" must be
// taken literally, as neither is a valid regular expression.
it.each([
  ['PU', ['Pune']],
  ['pune ', ['Pune']],
  ['[', []],
  ['*', []],
  ['', ['Pune', 'Delhi (NCR)']],
  ['(n', ['Delhi (NCR)']],
])('finds for "%s" the cities with that text in their names', (text, found) => {
  store.originalCityList = ['Pune', 'Delhi (NCR)'].map((display_name, index) => ({
    index,
    display_name,
    constant_name: display_name.toLowerCase(),
  }));
  store.enteredText = text;
  expect(store.cityData.map(({ display_name }) => display_name)).toEqual(found);
});

it('loads localities in advance without showing them', async () => {
  await store.callGetLocalityList('pune', false);
  expect(store.localityData).toEqual([]);
  // With the service failing, "Kothrud" can only come from the load in advance.
  marketplace.fail(localities);
  await store.callGetLocalityList('pune');
  expect(store.localityData).toContain('Kothrud');
});

it.each([
  ['no connection', { drop: true }, 2],
  ['a broken service', { status: 500 }, 3],
])('shows an error for %s and allows a retry', async (_, failure, type) => {
  marketplace.fail(localities, failure);
  await store.callGetLocalityList('pune');
  expect(store).toMatchObject({ isLoading: false, showErrorValue: type, showTryAgain: true });
  marketplace.recover();
  await store.callGetLocalityList('pune');
  // A successful retry must also remove the earlier error.
  expect(store).toMatchObject({ showErrorValue: 0, showTryAgain: false });
});
