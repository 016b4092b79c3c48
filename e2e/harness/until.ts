import assert from 'node:assert/strict';

/** Waits up to 10 seconds for a condition that can't be seen on the page. */
export async function until(isMet: () => boolean): Promise<void> {
  for (let tries = 0; !isMet(); tries++) {
    assert(tries < 100, 'The condition was not met within 10 seconds.');
    await new Promise((resolve) => setTimeout(resolve, 100));
  }
}
