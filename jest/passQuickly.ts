/**
 * Lets repeating timers run fifty times as fast until the mocks are restored, while real requests
 * are answered. The result waits for a number of their milliseconds.
 */
export function passQuickly(): (ms: number) => Promise<void> {
  const repeat = globalThis.setInterval;
  jest
    .spyOn(globalThis, 'setInterval')
    .mockImplementation(((step: () => void, ms = 0) => repeat(step, ms / 50)) as typeof setInterval);
  return (ms) => new Promise((resolve) => setTimeout(resolve, ms / 50));
}
