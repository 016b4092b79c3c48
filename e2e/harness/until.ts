import assert from 'node:assert/strict';

/** Waits for what no page shows. */
export async function until(isSo: () => boolean): Promise<void> {
  for (let tries = 0; !isSo(); tries++) {
    assert(tries < 100, 'It took too long.');
    await new Promise((resolve) => setTimeout(resolve, 100));
  }
}
