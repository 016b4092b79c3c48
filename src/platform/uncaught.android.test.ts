/*
 * Plays a fatal crash through `onUncaught`: the former global handler must wait until the report's
 * promise settles, and `stop` must put that handler back.
 */
import { onUncaught } from './uncaught.android';

test('the phone closes a crashed app once the crash is reported', async () => {
  const closeApp = jest.fn();
  const former = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler(closeApp);
  let endReport = () => {};
  const report = jest.fn(() => new Promise<void>((resolve) => (endReport = resolve)));
  const stop = onUncaught(report);
  const crash = new Error('Crashed');

  ErrorUtils.getGlobalHandler()(crash, true);
  expect(report).toHaveBeenCalledWith(crash);
  expect(closeApp).not.toHaveBeenCalled();
  endReport();
  // Lets the pending promise callbacks run before the check.
  await new Promise(setImmediate);
  expect(closeApp).toHaveBeenCalledWith(crash, true);

  stop();
  expect(ErrorUtils.getGlobalHandler()).toBe(closeApp);
  ErrorUtils.setGlobalHandler(former);
});
