/** Whether the app has found a stored sign-in at its start, and applied it. */
export type RestoreOutcome = 'applied' | 'none';

let settle: (outcome: RestoreOutcome) => void;

/**
 * Resolves once, when the start has restored the stored sign-in or found none. Whatever depends on the employer waits
 * for this, such as the choice of the first screen and all links.
 */
export const sessionRestored = new Promise<RestoreOutcome>((resolve) => {
  settle = resolve;
});

export const reportRestore = (outcome: RestoreOutcome): void => settle(outcome);
