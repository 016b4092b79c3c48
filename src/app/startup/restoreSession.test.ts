/*
 * Checks that starting a session reports its outcome, and that the stored record is applied even
 * if the phone gives no advertising id. `start` writes or removes the record, runs
 * `restoreSession` in fresh modules and leaves the outcome and that run's `LoginModel` in
 * `started` for the assertions.
 */
import { storageKeys } from '@/core/session/keys';
import type { LoginModel as Model } from '@/core/session/LoginModel';
import { EventTransfer } from '@/platform/eventTransfer';
import { secureStorage } from '@/platform/secureStorage';
import { hurryTimers } from '../../../jest/hurryTimers';

hurryTimers();

const record = JSON.stringify({ userId: 4211, token: { access_token: 'tok-4211' } });

/** Loads the modules anew for each case, since `sessionRestored` settles only once. */
async function start(stored: string | null) {
  if (stored === null) await secureStorage.remove(storageKeys.LOGIN_DATA);
  else await secureStorage.set(storageKeys.LOGIN_DATA, stored);
  return jest.isolateModulesAsync(async () => {
    // The fresh modules get the outer storage and phone objects; otherwise they could miss the
    // record written above and the spy set by a case.
    jest.doMock('@/platform/secureStorage', () => ({ secureStorage }));
    jest.doMock('@/platform/eventTransfer', () => ({ EventTransfer }));
    const { restoreSession } = await import('./restoreSession');
    const { sessionRestored } = await import('@/core/session/sessionRestore');
    const { LoginModel } = await import('@/core/session/LoginModel');
    void restoreSession(Promise.resolve());
    started = { outcome: await sessionRestored, LoginModel };
  });
}

let started: { outcome: string; LoginModel: typeof Model };

// The third record is cut off, so `setLoginData` throws and `applySignIn` reports `none`.
test.each([
  ['a stored record', record, 'applied', 4211],
  ['no record', null, 'none', 0],
  ['an unreadable record', '{"userId":42', 'none', 0],
])('restores the session from %s', async (_, stored, outcome, userId) => {
  await start(stored);
  expect(started.outcome).toBe(outcome);
  expect(started.LoginModel.data.userId).toBe(userId);
});

// The second promise never settles, so only the time limit lets `restoreSession` go on.
test.each([
  ['has no push service', () => Promise.reject(new Error('No push service'))],
  ['does not answer', () => new Promise<never>(() => {})],
])('signs the employer in on a phone that %s', async (_, answer) => {
  jest.spyOn(EventTransfer, 'getNotificationToken').mockImplementation(answer);
  await start(record);
  expect(started.LoginModel.data.userId).toBe(4211);
});
