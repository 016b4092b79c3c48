/*
 * Checks that calls on a store whose promises never settle are rejected instead of waiting
 * forever.
 */
import { inOrder } from './inOrder';

it('an operation on a store that hangs fails after the time limit', async () => {
  jest.useFakeTimers();
  const hanging = () => new Promise<never>(() => {});
  const store = inOrder({ get: hanging, set: hanging, has: hanging, remove: hanging });
  const answers = Promise.allSettled([store.get('a'), store.remove('a')]);
  // The limit wraps the queued work, so `remove`'s time also runs while it waits behind `get`.
  await jest.advanceTimersByTimeAsync(5000);
  expect((await answers).map(({ status }) => status)).toEqual(['rejected', 'rejected']);
  jest.useRealTimers();
});
