/*
 * Tests the options that crash reporting starts with, what is removed from its reports, and how
 * the progress of a code update is logged. `startCrashReports` is mocked, so the tests read the
 * options that `initialiseSentry` passes to it and call the hooks among them directly. Settings,
 * version and flag values are replaced for a test and restored after it.
 */
import { AppConstants } from '@/core/AppConstants';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { initialiseFlagSmith } from '@/core/flags/FlagSmithSetup';
import { pause } from '@/core/utility/pause';
import { codeUpdates } from '@/platform/codeUpdates';
import { startCrashReports } from '@/platform/crashReports';
import { featureFlags } from '@/platform/featureFlags';
import { Settings } from '@/settings';
import { initCodePushFlow, initialiseSentry } from '.';

jest.mock('@/platform/crashReports', () => ({ startCrashReports: jest.fn() }));

const started = jest.mocked(startCrashReports);
const ownAddress = 'https://key@reports.example/3';

beforeEach(() => {
  // The tests read the first recorded call or expect none, so no call of an earlier test may
  // remain.
  started.mockClear();
  jest.replaceProperty(Settings, 'CRASH_REPORT_KEY', 'key');
  jest.replaceProperty(Settings, 'CRASH_REPORT_HOST', 'reports.example');
  jest.replaceProperty(AppConstants, 'APP_VERSION', '5.2.0');
});
afterEach(() => jest.restoreAllMocks());

// The first row has no flag value, so the address comes from the settings and the rate is 0.5. In
// the second, the label 12 is joined to version 5.2.0 as `5.2.0-12`. In the third, the flag's own
// address wins, and a rate of 0 counts as not set, which gives 0.5 again.
test.each([
  [null, '', { dsn: ownAddress, tracesSampleRate: 0.5, release: 'in.zentrovia.quenvar@5.2.0' }],
  ['{"sampleRate":0.2}', '12', { dsn: ownAddress, tracesSampleRate: 0.2, release: 'in.zentrovia.quenvar@5.2.0-12' }],
  ['{"sampleRate":0,"dsn":"https://a@b/1"}', '', { dsn: 'https://a@b/1', tracesSampleRate: 0.5 }],
])(
  'takes the options from the flag value %p and the release from the update label "%s"',
  async (value, label, options) => {
    jest.spyOn(featureFlags, 'getValue').mockReturnValue(value);
    jest.replaceProperty(AppConstants, 'CODEPUSH_LABEL', label);
    await initialiseSentry();
    expect(started).toHaveBeenCalledWith(expect.objectContaining(options));
  },
);

test('reports contain no personal data: no screenshots, queries, file names, hashes or labels', async () => {
  jest.spyOn(featureFlags, 'getValue').mockReturnValue(null);
  await initialiseSentry();
  const { attachScreenshot, beforeSend, beforeSendTransaction, beforeBreadcrumb } = started.mock.calls[0]![0];
  expect(attachScreenshot).toBe(false);

  const file = 'https://files.example/exports/candidates-7.csv';
  const asked = `https://services.example/export-status/?file_path=${encodeURIComponent(file)}`;
  const own = { sdkProcessingMetadata: {} as Record<string, unknown> };
  // The metadata now leads back to itself, and `JSON.stringify` throws on such a cycle. The hook
  // must therefore take it out before it copies the event, and put it back afterwards.
  own.sdkProcessingMetadata.itself = own;
  // A script's address has to survive the cleaning, or stack traces would no longer tell which
  // file failed.
  const script = { filename: 'https://app.example/js/entry-1f.js', lineno: 3 };
  const event = {
    ...own,
    message: `Download of ${file} failed; GET /pg/api/verify-vpa/?vpa=asha@bank: 504`,
    exception: { values: [{ value: `No answer from "${asked}"`, stacktrace: { frames: [script] } }] },
    extra: { params: '{"user_hash":"s3cret","id":1}' },
  };
  // Host and path stay, while a file name becomes `hidden` and a query disappears with its
  // question mark. In the message the colon before 504 goes too, since it directly follows the
  // query. The hash is replaced even inside a string that itself holds JSON.
  const cleaned = {
    ...own,
    message: 'Download of https://files.example/exports/hidden failed; GET /pg/api/verify-vpa/ 504',
    exception: {
      values: [{ value: 'No answer from "https://services.example/export-status/"', stacktrace: { frames: [script] } }],
    },
    extra: { params: '{"user_hash":"hidden","id":1}' },
  };
  expect(beforeSend!({ ...event, type: undefined }, {})).toEqual(cleaned);

  // A span can hold the query a second time in a field of its own, which must end up empty.
  const span = { description: `GET ${asked}`, data: { 'http.query': '?vpa=asha@bank', 'http.url': file } };
  expect(beforeSendTransaction!({ type: 'transaction', spans: [span as never] }, {})).toMatchObject({
    spans: [
      {
        description: 'GET https://services.example/export-status/',
        data: { 'http.query': '', 'http.url': 'https://files.example/exports/hidden' },
      },
    ],
  });

  // The console arguments contain the cyclic object, so this hook would throw if it didn't blank
  // them before copying.
  const logged = { category: 'console', message: file, data: { logger: 'console', arguments: [own] } };
  expect(beforeBreadcrumb!(logged)).toEqual({
    category: 'console',
    message: 'https://files.example/exports/hidden',
    data: { logger: 'console' },
  });
  // Only the label is cut from the selector; `type` remains, so the tapped element can still be
  // recognised.
  const tap = { category: 'ui.click', message: 'div.row > div.box[aria-label="Select Asha Sharma"][type="button"]' };
  expect(beforeBreadcrumb!(tap)).toEqual({ ...tap, message: 'div.row > div.box[type="button"]' });
});

test('crash reporting stays off with invalid options or without an address', async () => {
  const log = jest.spyOn(console, 'error').mockImplementation(() => {});
  // A lone brace isn't valid JSON, so parsing throws and the error is logged. The value is
  // returned once only; the next call reaches the real `getValue`.
  jest.spyOn(featureFlags, 'getValue').mockReturnValueOnce('{');
  await initialiseSentry();
  expect(log).toHaveBeenCalledTimes(1);
  // Without a host no default address is built, so the second attempt returns before starting
  // anything.
  jest.replaceProperty(Settings, 'CRASH_REPORT_HOST', '');
  await initialiseSentry();
  expect(started).not.toHaveBeenCalled();
});

test('reports the progress of a code update, and passes on the flag that lets screens delay the restart', async () => {
  const logged = jest.spyOn(AppAnalytics, 'logEvent').mockImplementation(() => {});
  jest.spyOn(featureFlags, 'isStarted', 'get').mockReturnValue(true);
  // Until the started request ends after its pause of 50, `hasFeature` answers false. `isStarted`
  // is already true, so the flow makes no request of its own, and `waitsForScreens` can be true
  // only if reading a flag waits for the request under way.
  let areLoaded = false;
  jest.spyOn(featureFlags, 'hasFeature').mockImplementation((name) => areLoaded && name === 'custom_codepush_sync');
  jest.spyOn(featureFlags, 'start').mockImplementation(async () => {
    await pause(50);
    areLoaded = true;
  });
  const sync = jest.spyOn(codeUpdates, 'sync').mockImplementation(async (_, onStatus) => {
    onStatus('downloading');
    onStatus('installed');
  });
  // A sign-in has just requested other flags.
  void initialiseFlagSmith();
  await initCodePushFlow();
  expect(sync.mock.calls[0]![0]).toEqual({ asksFirst: false, waitsForScreens: true });
  expect(logged.mock.calls).toEqual([['codepush_downloading_package'], ['codepush_update_installed']]);
});
