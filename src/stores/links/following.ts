import { failureOf } from '@/api/failureOf';
import { flagsSettled } from '@/core/flags/FlagSmithSetup';
import { sessionRestored } from '@/core/session/sessionRestore';
import { logoutEnded } from '@/core/session/StorageKeys';
import { captureException } from '@/platform/crashReports';
import { toastFailure } from '@/ui/failures';

/**
 * Links and notifications are followed one at a time, and only once it is known who is signed in: a
 * request without the employer's token would end the session. The screen that one opens finds the feature
 * flags there. The newest wins: one that it overtakes opens nothing any more.
 */
let latest: Promise<void> = Promise.resolve();
let settled: Promise<unknown> = sessionRestored;

export function follow(way: (isLatest: () => boolean) => Promise<void> | void): Promise<void> {
  const isLatest = () => latest === own;
  const own: Promise<void> = settled
    .then(logoutEnded)
    .then(flagsSettled)
    .then(() => (isLatest() ? way(isLatest) : undefined))
    .catch((error: unknown) => {
      captureException(error);
      toastFailure(failureOf(error));
    });
  latest = own;
  return own;
}

/** Whatever is followed next waits for the end of this work: of a sign-in, say. */
export function holdLinks<T>(work: Promise<T>): Promise<T> {
  settled = work.catch(() => {});
  return work;
}

let report: () => void;

/** Done when the link that has started the app is on its way, or there is none. The phone tells it late when it is busy. */
export const openingLinkTaken = new Promise<void>((resolve) => {
  report = resolve;
});

export const reportOpeningLink = (): void => report();

/** Done when no link is on its way any more. A splash stays until then. */
export async function linksFollowed(): Promise<void> {
  for (let followed; followed !== latest;) {
    followed = latest;
    await followed;
  }
}
