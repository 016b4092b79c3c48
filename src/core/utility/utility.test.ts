/*
 * Runs the utilities that depend on storage, feature flags and the network against test doubles.
 * The tests share the global `AppConstants` and the storage, so several of them first set or clear
 * what they rely on. Where work continues in the background, a test waits for its effect before it
 * checks the result.
 */
import { fillDataPreHand, getPrefilledConfig } from '@/api/prefetch';
import * as crashReports from '@/platform/crashReports';
import { secureStorage } from '@/platform/secureStorage';
import { storage } from '@/platform/storage';
import { Settings } from '@/settings';
import { useMarketplace } from '@marketplace/testing';
import { waitFor } from '../../../jest/waitFor';
import { AppConstants } from '../AppConstants';
import { initialiseFlagSmith } from '../flags/FlagSmithSetup';
import { toast } from '../showToast';
import { getDeviceInfo } from './deviceInfo';
import { getSupportContactNumber } from './getSupportContactNumber';
import { setFaIdentifier } from './installId';
import { getLocalCacheItem } from './localCache';
import { openUrl } from './outsideApps';

const marketplace = useMarketplace();

test('keeps the installation id, and creates a new one if the stored id has a wrong length', async () => {
  const identify = jest.spyOn(crashReports, 'identifyInCrashReports');
  // One character short of the required 56, so this id must be replaced.
  await storage.set('faIdentifier', 'x'.repeat(55));
  await setFaIdentifier();
  const id = AppConstants.FA_IDENTIFIER;
  // The groups add up to 56 digits, with the restricted ones at positions 12, 16, 34 and 45.
  expect(id).toMatch(/^[\da-f]{12}[89ab][\da-f]{3}[89ab][\da-f]{17}[89ab][\da-f]{10}[89ab][\da-f]{10}$/);
  // With the global cleared, the same id can only come back from the storage.
  AppConstants.FA_IDENTIFIER = '';
  await setFaIdentifier();
  expect(AppConstants.FA_IDENTIFIER).toBe(id);
  expect(identify.mock.calls).toEqual([[id], [id]]);
});

test('starts a session, and passes on the stored sign-in', async () => {
  // Wraps the callback in a promise that resolves with the stored record.
  const restored = () => new Promise((resolve) => getDeviceInfo(resolve));
  AppConstants.FA_IDENTIFIER = 'install-1-';
  expect(await restored()).toBeNull();
  expect(AppConstants.SESSION_ID).toMatch(/^install-1-\d{13}$/);
  await secureStorage.set('login_data', '{"userId":1}');
  expect(await restored()).toBe('{"userId":1}');
});

test('shows a message if no app can open an address', async () => {
  jest.useFakeTimers();
  openUrl('upi://pay');
  // `openUrl` returns before it knows whether an app can open the address. This gives its callback
  // a turn to run.
  await Promise.resolve();
  expect(toast.text).toBe('Your phone does not support');
  jest.useRealTimers();
});

test('reads the support number from its flag, and caches it for the day', async () => {
  // Serves a new flag value, loads the flags again and asks for the number. Null stands for a
  // disabled flag.
  const flagNumber = async (value: object | null) => {
    const flag = { feature: { id: 1, name: 'support_contact_number' }, enabled: value !== null };
    const answer = { flags: [{ ...flag, feature_state_value: JSON.stringify(value) }], traits: [] };
    marketplace.fail('/api/flags/external/identities', { status: 200, body: answer });
    void initialiseFlagSmith();
    return getSupportContactNumber();
  };
  expect(await flagNumber({ mobile_app: '0800' })).toBe('0800');
  // The number cached by the previous call wins over the new flag value.
  expect(await flagNumber({ mobile_app: '0900' })).toBe('0800');
  // Empties the cache, so that the next calls depend on the flag again.
  localStorage.clear();
  expect(await flagNumber(null)).toBe(Settings.SUPPORT_PHONE_NUMBER);
  expect(await flagNumber({})).toBe(Settings.SUPPORT_PHONE_NUMBER);
  // The enabled flag without a number has led to the default being cached, so 0900 comes too late.
  // A disabled flag caches nothing.
  expect(await flagNumber({ mobile_app: '0900' })).toBe(Settings.SUPPORT_PHONE_NUMBER);
});

test('prefetches the lookup tables of the job-post form', async () => {
  // Lets one download fail, to show that the other tables are still stored.
  marketplace.fail('/webconfig/JobSectorSkillMap*');
  localStorage.clear();
  getPrefilledConfig();
  fillDataPreHand();
  expect(await storage.get('are_json_changed_1')).toBe('done');
  expect(await storage.get('lastConfigSyncTime')).toBe(new Date().toDateString());
  await waitFor(async () => {
    const keys = ['prefilled_config', 'job_Specific_question', 'jobTitleList', 'cityList'];
    // A missing key is parsed as an empty text, which is no object, so the wait goes on until all
    // four tables are there.
    for (const key of keys) expect(JSON.parse((await storage.get(key)) ?? '""')).toBeInstanceOf(Object);
  });
  expect(await storage.get('sector_skill')).toBeNull();
  // The table is in the storage under this key, but without a valid expiry, so the daily cache
  // treats it as missing.
  expect(await getLocalCacheItem('cityList')).toBeNull();
});
