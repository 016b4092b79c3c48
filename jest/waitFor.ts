declare global {
  /** How long a test waits for something, in milliseconds. `jest.config.js` sets it. */
  var patience: number;
}

// The real one, whatever a test does to the timers.
const { setTimeout } = globalThis;
const PAUSE = 10;

/** Waits until the check no longer throws. On a busy machine, where each look takes longer, it waits longer as well. */
export async function waitFor<Result>(check: () => Result | Promise<Result>): Promise<Result> {
  for (let looks = patience / PAUSE; looks > 0; looks--) {
    try {
      return await check();
    } catch {
      await new Promise((resolve) => setTimeout(resolve, PAUSE));
    }
  }
  return check();
}
