import { failureOf } from '@/api/failureOf';
import { flagsSettled } from '@/core/flags/FlagSmithSetup';
import { firstScreenDrawn } from '@/core/navigation/navigation';
import { sessionRestored } from '@/core/session/sessionRestore';
import { logoutEnded } from '@/core/session/StorageKeys';
import { captureException } from '@/platform/crashReports';
import { toastFailure } from '@/ui/failures';

let latest: Promise<void> = Promise.resolve();
let settled: Promise<unknown> = sessionRestored;

/**
 * Runs `way`, which opens the target of a link or a notification. Before that, it waits until the first screen is drawn,
 * the feature flags are loaded and the session is restored, since a request without the employer's token would end the
 * session. If another link comes meanwhile, only the newer one is followed.
 */
export function follow(way: (isLatest: () => boolean) => Promise<void> | void): Promise<void> {
  const isLatest = () => latest === own;
  const own: Promise<void> = settled
    .then(logoutEnded)
    .then(flagsSettled)
    .then(firstScreenDrawn)
    .then(() => (isLatest() ? way(isLatest) : undefined))
    .catch((error: unknown) => {
      captureException(error);
      toastFailure(failureOf(error));
    });
  latest = own;
  return own;
}

/** Makes the next links wait for the end of this work, such as a sign-in. */
export function holdLinks<T>(work: Promise<T>): Promise<T> {
  settled = work.catch(() => {});
  return work;
}

let report: () => void;

/**
 * Resolves when the link that has started the app is being followed, or when it is clear that there is none. A busy
 * phone reports that link late.
 */
export const openingLinkTaken = new Promise<void>((resolve) => {
  report = resolve;
});

export const reportOpeningLink = (): void => report();

/** Resolves when no link is being followed any more. The splash screen stays until then. */
export async function linksFollowed(): Promise<void> {
  for (let followed; followed !== latest;) {
    followed = latest;
    await followed;
  }
}
