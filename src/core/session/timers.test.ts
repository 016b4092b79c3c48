import { forgetAccountData } from './accountData';
import { countDown, every, later, poll } from './timers';

it('ends timers and polls with the employer’s session', async () => {
  jest.useFakeTimers();
  const steps: string[] = [];
  later(10, () => steps.push('later'));
  every(10, () => steps.push('every'));
  const asking = poll({ interval: 10, times: 9, ask: () => Promise.resolve(steps.push('poll') > 99) });
  forgetAccountData();
  await jest.advanceTimersByTimeAsync(100);
  expect([steps, await asking]).toEqual([[], 'unwanted']);
  jest.useRealTimers();
});

it('counts down to the same moment when the phone has been with another app meanwhile', () => {
  jest.useFakeTimers();
  const told: number[] = [];
  countDown(30, (left) => told.push(left));
  jest.advanceTimersByTime(2000);
  // Only the time goes on, and what the phone takes for it is set back.
  const passed = performance.now.bind(performance);
  jest.spyOn(performance, 'now').mockImplementation(() => passed() + 20_000);
  jest.setSystemTime(0);
  jest.advanceTimersByTime(60_000);
  expect(told).toEqual([30, 29, 28, 7, 6, 5, 4, 3, 2, 1, 0]);
  jest.useRealTimers();
});
