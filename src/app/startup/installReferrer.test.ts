/*
 * Plays the phone's referrer events to check that an empty answer is skipped and the first real
 * one is stored.
 */
import { AppConstants } from '@/core/AppConstants';
import { EventTransfer } from '@/platform/eventTransfer';
import { captureInstallReferrer } from './installReferrer';

test('stores the first referrer that is not empty', () => {
  const told: ((event: { installReferrer?: string }) => void)[] = [];
  jest
    .spyOn(EventTransfer, 'addListener')
    .mockImplementation(((_: string, listener: never) => told.push(listener)) as never);
  const stop = jest.spyOn(EventTransfer, 'removeAllListeners');
  captureInstallReferrer();
  told[0]?.({ installReferrer: '' });
  expect([AppConstants.INSTALL_REFERRER, stop.mock.calls]).toEqual([null, []]);
  // `a=b=c` splits into three pieces, of which only the first two are used; `flag` has no `=`, so
  // its value is undefined.
  told[0]?.({ installReferrer: 'utm_source=partner&a=b=c&flag' });
  expect(AppConstants.INSTALL_REFERRER).toEqual({ utm_source: 'partner', a: 'b', flag: undefined });
  expect(stop).toHaveBeenCalledWith('InstallReferrerCaptured');
});
