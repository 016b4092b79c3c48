declare global {
  /** How long a test waits for something, in milliseconds. `jest.config.js` sets it. */
  var patience: number;
}

// The real `setTimeout`, since tests may replace it.
const { setTimeout } = globalThis;
/** Pause (ms) between two checks. */
const PAUSE = 10;

/** Waits until the check no longer throws. It counts checks instead of time, so that a busy machine gets more time. */
export async function waitFor<Result>(check: () => Result | Promise<Result>): Promise<Result> {
  const { stack = '' } = new Error();
  for (let checks = patience / PAUSE; ; checks--) {
    try {
      return await check();
    } catch (error) {
      // The error itself doesn't know which step of the test has called this.
      if (!checks) throw Object.assign(error as Error, { stack: (error as Error).stack + stack.replace(/^.*/, '') });
      await new Promise((resolve) => setTimeout(resolve, PAUSE));
    }
  }
}
