/*
 * Runs timers and polls on Jest's fake clock, once across a logout and once while the clock they
 * read jumps ahead.
 */
import { forgetAccountData } from './accountData';
import { countDown, every, later, poll } from './timers';

it('ends timers and polls at a logout', async () => {
  jest.useFakeTimers();
  const steps: string[] = [];
  later(10, () => steps.push('later'));
  every(10, () => steps.push('every'));
  const asking = poll({ interval: 10, times: 9, ask: () => Promise.resolve(steps.push('poll') > 99) });
  forgetAccountData();
  // The poll notices the logout only when its first 10 ms wait ends, so awaiting `asking` before
  // moving the clock would hang.
  await jest.advanceTimersByTimeAsync(100);
  expect([steps, await asking]).toEqual([[], 'unwanted']);
  jest.useRealTimers();
});

it('subtracts the time that was spent in another app from the countdown', () => {
  jest.useFakeTimers();
  const told: number[] = [];
  countDown(30, (left) => told.push(left));
  jest.advanceTimersByTime(2000);
  // In the other app, 20 s pass without any timer. Somebody also sets the phone's clock back.
  const passed = performance.now.bind(performance);
  jest.spyOn(performance, 'now').mockImplementation(() => passed() + 20_000);
  jest.setSystemTime(0);
  jest.advanceTimersByTime(60_000);
  // The third tick finds 2 + 20 + 1 = 23 s gone, so 28 is followed by 7.
  expect(told).toEqual([30, 29, 28, 7, 6, 5, 4, 3, 2, 1, 0]);
  jest.useRealTimers();
});
