/*
 * Checks the analytics store and its pie chart helpers against a simulated marketplace service
 * that records requests and can be told how to answer. The clock is pinned, so the preset range of
 * dates is known, and a fresh store is created for a signed-in employer before each test. Since
 * the store starts several loads without waiting for them, the tests poll its fields before they
 * look at results. Date ranges, retries and late answers are judged by the bodies of the recorded
 * requests as well as by the fields of the store.
 */
import { useMarketplace } from '@marketplace/testing';
import { signInAs } from '../../../jest/signInAs';
import { AnalyticsStore } from './AnalyticsStore';
import { generatePieData, sortedPieData } from './pieData';

const marketplace = useMarketplace();
const LISTS = '/api/emp-ms/jobpost/dashboard/list';
const PERFORMANCE = '/api/emp-ms/jobpost/analytics/jobpost-performance';

let store: AnalyticsStore;
beforeEach(() => {
  // The clock must be set before the store is created, because the store computes its preset dates
  // in a field initializer. `setTimeout` stays real, or `until` would wait forever.
  jest.useFakeTimers({ now: new Date('2026-03-12T09:00:00'), doNotFake: ['setTimeout', 'setImmediate', 'nextTick'] });
  signInAs(4211);
  store = new AnalyticsStore();
});
afterEach(() => jest.useRealTimers());

const asked = () => marketplace.requests.filter(({ path }) => path.startsWith(PERFORMANCE)).map(({ body }) => body);
/**
 * Polls every 5 ms without a limit of its own, so a condition that stays false ends in Jest's
 * timeout.
 */
const until = async (isTrue: () => unknown) => {
  while (!isTrue()) await new Promise((resolve) => setTimeout(resolve, 5));
};
/**
 * `getDashBoardData` doesn't wait for the two lists of job posts, and each is appended when it
 * arrives. All 25 posts are there only after both.
 */
const allListed = () => until(() => (store.jobPostData.jobs?.length ?? 0) >= 25);

// Shares are rounded and then kept within 1 to 99. For 1 and 199, the shares 0.5 and 99.5 round to
// 1 and 100, and the latter is cut to 99. For 1 and 7, 12.5 and 87.5 both round up, so the sum may
// be 101.
it.each([
  [[5], [99]],
  [
    [1, 199],
    [1, 99],
  ],
  [
    [1, 999],
    [1, 99],
  ],
  [
    [1, 7],
    [13, 88],
  ],
  [[0, 0], []],
  [[], []],
])('turns the values %p into %p percent', (values, amounts) => {
  const slices = generatePieData(values.map((value) => ({ name: `${value}`, value })));
  expect(slices.map(({ amount }) => amount)).toEqual(amounts);
});

it('sorts slices by size, with colours in the order of the response', () => {
  const entries = [10, 30, 30, 20, 5, 5].map((value, index) => ({ name: `${index}`, value }));
  // The values add up to 100, so they equal their percentages. Equal shares keep the order of the
  // response, and the sixth entry gets the first of the five colours again.
  expect(sortedPieData(entries).map(({ key, svg }) => [key, svg.fill])).toEqual([
    ['1', '#FFCE54'],
    ['2', '#AC92EC'],
    ['3', '#4FC1E9'],
    ['0', '#ED5565'],
    ['4', '#48CFAD'],
    ['5', '#ED5565'],
  ]);
});

it('loads both lists of job posts and the figures of the last 7 days', async () => {
  marketplace.fail(PERFORMANCE, {
    body: {
      calls_count: 12,
      gender_count: null,
      qualification_count: [
        { name: 'tenth', value: 1 },
        { name: 'phd', value: 3 },
      ],
    },
  });
  await store.getDashBoardData();
  await allListed();
  // The job post's id and name are left out of the body, as empty filters aren't sent.
  expect(asked()).toEqual([{ end_date: '2026-03-12', start_date: '2026-03-05' }]);
  expect(store).toMatchObject({ statusLoading: false, showErrorValue: null });
  // The total comes from the lists, not from this response. It must survive whichever of them
  // arrives first.
  expect(store.performanceData).toMatchObject({ totalJobLive: 25, calls_count: 12, gender_count: [] });
  expect(store.performanceData.qualification_count?.map(({ key }) => key)).toEqual(['phd', '10th Pass']);
});

it('loads the figures of one job post, and of all again', async () => {
  await store.getDashBoardData();
  await allListed();
  const job = store.jobPostData.jobs![0]!;
  store.handleJobFilter(job);
  // `handleJobFilter` sets `statusLoading` before it returns, so this can't end before the load
  // has begun.
  await until(() => !store.statusLoading);
  store.handleJobFilter(null);
  await until(() => !store.statusLoading);
  const range = { end_date: '2026-03-12', start_date: '2026-03-05' };
  expect(asked()).toEqual([range, { ...range, job_post_id: job.id, job_post_name: job.job_title }, range]);
});

it('shows the figures of the latest filter, even if an older response arrives later', async () => {
  marketplace.fail(PERFORMANCE, { body: { calls_count: 1 }, delay: 200 });
  const older = store.getPerformanceData();
  // The first request must have reached the service before the next answer is set up, or it might
  // get that one.
  await until(() => asked().length === 1);
  marketplace.fail(PERFORMANCE, { body: { calls_count: 2 } });
  await store.getPerformanceData();
  // Without this wait, the test would end before the late answer had a chance to overwrite the
  // newer figures.
  await older;
  expect(store.performanceData.calls_count).toBe(2);
});

it.each([
  ['moves the preset dates', [], ['2026-03-06', '2026-03-13']],
  ['moves chosen dates that equal the preset', ['2026-03-12', '2026-03-05'], ['2026-03-06', '2026-03-13']],
  ['keeps other dates', ['2026-03-02', '2026-03-12'], ['2026-03-02', '2026-03-12']],
])('reloads only on another day, until that succeeds, and %s', async (_, taps, [start_date, end_date]) => {
  const comeBack = async () => {
    // If nothing needs loading, `statusLoading` is already false and the wait below ends at once.
    store.catchUp();
    await until(() => !store.statusLoading);
  };
  await store.getDashBoardData();
  for (const dateString of taps) store.handleDayPress({ dateString });
  await comeBack();
  expect(asked()).toHaveLength(1);
  jest.setSystemTime(new Date('2026-03-13T00:10:00'));
  // The failed load already moves the preset to the new day. The next visit therefore reloads
  // because of the error, not the date, and the one after it does nothing.
  marketplace.fail(PERFORMANCE);
  await comeBack();
  marketplace.recover();
  for (let visit = 0; visit < 2; visit++) await comeBack();
  expect(asked().slice(1)).toEqual([
    { start_date, end_date },
    { start_date, end_date },
  ]);
  const marked = Object.keys(store.performanceParam.markedDates).sort();
  expect([marked[0], marked.at(-1)]).toEqual([start_date, end_date]);
});

it.each([
  [LISTS, undefined],
  [PERFORMANCE, undefined],
  [PERFORMANCE, { body: {} }],
])('offers a retry if %s fails with %j, which reloads everything', async (path, failure) => {
  marketplace.fail(path, failure);
  await store.getDashBoardData();
  // A list may fail after `getDashBoardData` has returned, so the error has to be awaited.
  await until(() => store.showErrorValue);
  expect(store).toMatchObject({ showErrorValue: 3, showTryAgain: true, statusLoading: false });
  marketplace.recover();
  // While an error is shown, this loads the job posts too, not just the figures.
  await store.getPerformanceData();
  await allListed();
  expect(store).toMatchObject({ showErrorValue: null, performanceData: { totalJobLive: 25 } });
});

it('selects a range with two taps in either order, and starts a new one with the third', async () => {
  const tap = (dateString: string) => store.handleDayPress({ dateString });
  const flags = () =>
    Object.entries(store.performanceParam.markedDates)
      .sort()
      .map(([day, { startingDay, endingDay }]) => [day.slice(8), startingDay, endingDay]);

  // An unfinished range is discarded by closing the calendar, and by opening the screen again through a link.
  for (const leave of [() => store.closeDates(), () => store.resetValues()]) {
    store.openDates();
    tap('2026-03-01');
    leave();
    const performanceParam = { start_date: '2026-03-05', end_date: '2026-03-12' };
    expect(store).toMatchObject({ dateFilterPopup: false, performanceParam });
  }
  tap('2026-03-02');
  tap('2026-02-28');
  expect(store.performanceParam).toMatchObject({ start_date: '2026-02-28', end_date: '2026-03-02' });
  expect(flags()).toEqual([
    ['28', true, undefined],
    ['01', undefined, undefined],
    ['02', undefined, true],
  ]);
  tap('2026-03-04');
  expect(flags()).toEqual([['04', undefined, undefined]]);
  // With one day picked, the end is still empty. Loading fills it with the start, which also
  // completes the range.
  await store.getPerformanceData();
  expect(asked()).toEqual([{ end_date: '2026-03-04', start_date: '2026-03-04' }]);
  tap('2026-03-05');
  tap('2026-03-05');
  // A range of one day is marked as a start but not as an end.
  expect(flags()).toEqual([['05', true, undefined]]);
});
