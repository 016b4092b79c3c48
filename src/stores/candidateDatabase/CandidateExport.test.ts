/*
 * Drives an export through the page store, from the tap to the finished download, against a
 * simulated marketplace and a mocked download module. Before each test a page is opened and its
 * candidates are selected, so each test starts from a full selection. One test follows the
 * successful path, a table covers the failures, and the last checks how the file name is built.
 */
import { AppConstants } from '@/core/AppConstants';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { toast } from '@/core/showToast';
import { downloads } from '@/platform/downloads';
import { useMarketplace } from '@marketplace/testing';
import { hurryTimers } from '../../../jest/hurryTimers';
import { waitFor } from '../../../jest/waitFor';
import { exportFileName } from './CandidateExport';
import type { DatabasePageStore } from './DatabasePageStore';
import { openDatabase, reported, UNLOCK } from './testPage';

hurryTimers();
const marketplace = useMarketplace();
const STATUS = '/api/employer/view-candidate/v3/export-status';
const start = jest.spyOn(downloads, 'start').mockResolvedValue();
/**
 * Refuses the permission. It is not cleared between tests, so its calls add up over the whole run.
 */
const ask = jest.spyOn(downloads, 'askForStorage').mockResolvedValue(false);

let store: DatabasePageStore;
beforeEach(async () => {
  jest.spyOn(AppAnalytics, 'logEvent').mockClear().mockReturnValue();
  start.mockClear();
  // From version 13 on, no permission is asked for. The table's case with version 9 overrides
  // this, and it is set again for the next test.
  AppConstants.ANDROID_VERSION = '13';
  store = await openDatabase();
  store.selectAll();
});

it('unlocks the selected candidates and downloads their file, even if a request for its state fails', async () => {
  marketplace.fail(STATUS, { drop: true });
  const run = store.onClickExport();
  // Checked without waiting, because the loader has to be on before the first request is answered:
  // it is what makes the second tap below do nothing.
  expect([store.showLoader, store.showBulkBar]).toEqual([true, true]);
  void store.onClickExport();
  // A second request for the state proves that polling went on after the first was dropped.
  await waitFor(() => expect(marketplace.requests.filter(({ path }) => path.startsWith(STATUS))).toHaveLength(2));
  marketplace.recover();
  for (const file of marketplace.state.exports.values()) file.readyAt = 0;
  // The page closes while the export is still running, yet the file must arrive.
  store.close();
  await run;
  expect(store.hasSelection).toBe(false);
  const now = new Date();
  const name = `zentrovia_candidate_export_${now.getDate()}-${now.getMonth() + 1}-${now.getFullYear()}.csv`;
  expect(start.mock.calls).toEqual([[expect.stringMatching(/candidates-1\.csv$/), name]]);
  expect([store.showLoader, toast.text]).toEqual([false, 'CSV has been downloaded into the downloads folder']);
  // A single export holding all ids shows that the second tap started none.
  expect([...marketplace.state.exports.values()]).toMatchObject([{ ids: store.candidatesData!.map(({ id }) => id) }]);
  expect(reported('database_page_exported_csv_status_call')).toEqual([
    expect.objectContaining({
      status: 'successful',
      is_file_available: true,
      file_path: expect.stringMatching(/^https?:\/\/.+\/hidden$/) as string,
    }),
  ]);
  expect(reported('database_page_csv_download')).toMatchObject([{ download_status: 'successful' }]);
});

it.each([
  ['the unlock is refused', () => marketplace.fail(UNLOCK, { status: 400 }), 'Could not unlock candidate(s)'],
  [
    'no file can be prepared',
    () => marketplace.fail('/api/employer/view-candidate/v3/export'),
    'Could not export candidates to CSV',
  ],
  [
    'the permission for the phone’s storage is refused',
    () => (AppConstants.ANDROID_VERSION = '9'),
    'Could not download file since necessary permissions have not been granted',
  ],
  ['the download fails', () => start.mockRejectedValueOnce(new Error('No room')), 'Could not download the export'],
])('shows a toast if %s, and keeps the selection', async (_, prepare, words) => {
  // The fault is set up only now, so opening the page and selecting are unaffected.
  prepare();
  const run = store.onClickExport();
  await waitFor(() => {
    // Repeated at each try, since the export may not exist yet at the first one.
    for (const file of marketplace.state.exports.values()) file.readyAt = 0;
    expect(toast.text).toBe(words);
  });
  await run;
  expect([store.showLoader, store.selectedIds.size]).toEqual([false, 10]);
});

it('takes the file’s extension from the address, without query or fragment', () => {
  // Months count from 0, so 2 is March and appears as 3 in the name.
  const date = new Date(2024, 2, 5);
  expect(exportFileName('https://a.b/export.csv?sign=x.y#z', date)).toBe('zentrovia_candidate_export_5-3-2024.csv');
  expect(() => exportFileName('https://a.b/export', date)).toThrow();
  // The percent sign is neither a letter nor a digit, so no extension matches.
  expect(() => exportFileName('https://a.b/export.c%2Fsv', date)).toThrow();
  // The one call comes from the version 9 case, which must have run before this.
  expect(ask).toHaveBeenCalledTimes(1);
});
