import { forgetAccountData } from './accountData';
import { every, later, poll } from './timers';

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
