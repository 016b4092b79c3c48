import { AppConstants } from '@/core/AppConstants';
import { codepushRestartConfig } from '@/core/codepushRestartConfig';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { codeUpdates } from '@/platform/codeUpdates';
import { startCrashReports } from '@/platform/crashReports';
import { featureFlags } from '@/platform/featureFlags';
import { createRestartControl } from '@/platform/restartControl';
import { Settings } from '@/settings';
import { initCodePushFlow, initialiseSentry } from '.';

jest.mock('@/platform/crashReports', () => ({ startCrashReports: jest.fn() }));

const started = jest.mocked(startCrashReports);
const ownAddress = 'https://key@reports.example/3';

beforeEach(() => {
  started.mockClear();
  jest.replaceProperty(Settings, 'CRASH_REPORT_KEY', 'key');
  jest.replaceProperty(Settings, 'CRASH_REPORT_HOST', 'reports.example');
  jest.replaceProperty(AppConstants, 'APP_VERSION', '5.2.0');
});
afterEach(() => jest.restoreAllMocks());

test.each([
  [null, '', { dsn: ownAddress, tracesSampleRate: 0.5, release: 'in.zentrovia.quenvar@5.2.0' }],
  ['{"sampleRate":0.2}', '12', { dsn: ownAddress, tracesSampleRate: 0.2, release: 'in.zentrovia.quenvar@5.2.0-12' }],
  ['{"sampleRate":0,"dsn":"https://a@b/1"}', '', { dsn: 'https://a@b/1', tracesSampleRate: 0.5 }],
])('crash reporting with the flag value %p and the update "%s"', async (value, label, options) => {
  jest.spyOn(featureFlags, 'getValue').mockReturnValue(value);
  jest.replaceProperty(AppConstants, 'CODEPUSH_LABEL', label);
  await initialiseSentry();
  expect(started).toHaveBeenCalledWith(expect.objectContaining(options));
});

test('crash reporting stays off with broken options, and without an address', async () => {
  const log = jest.spyOn(console, 'error').mockImplementation(() => {});
  jest.spyOn(featureFlags, 'getValue').mockReturnValueOnce('{');
  await initialiseSentry();
  expect(log).toHaveBeenCalledTimes(1);
  jest.replaceProperty(Settings, 'CRASH_REPORT_HOST', '');
  await initialiseSentry();
  expect(started).not.toHaveBeenCalled();
});

test('screens hold restarts back once the flag says so, and updates are reported', async () => {
  const hold = jest.spyOn(codeUpdates, 'disallowRestart');
  const logged = jest.spyOn(AppAnalytics, 'logEvent').mockImplementation(() => {});
  jest.spyOn(featureFlags, 'isStarted', 'get').mockReturnValue(true);
  jest.spyOn(featureFlags, 'hasFeature').mockImplementation((name) => name === 'custom_codepush_sync');
  jest.spyOn(codeUpdates, 'sync').mockImplementation(async (_, onStatus) => {
    onStatus('downloading');
    onStatus('installed');
  });

  codepushRestartConfig.PAYMENT_PAGE.onMount();
  expect(hold).not.toHaveBeenCalled();
  await initCodePushFlow();
  codepushRestartConfig.PAYMENT_PAGE.onMount();
  expect(hold).toHaveBeenCalledTimes(1);
  expect(logged.mock.calls).toEqual([['codepush_downloading_package'], ['codepush_update_installed']]);
});

test('a restart that is held back happens once, when it is allowed again', () => {
  const restart = jest.fn();
  const control = createRestartControl(restart);
  control.disallowRestart();
  control.restartWhenAllowed();
  expect(restart).not.toHaveBeenCalled();
  control.allowRestart();
  control.allowRestart();
  expect(restart).toHaveBeenCalledTimes(1);
});
