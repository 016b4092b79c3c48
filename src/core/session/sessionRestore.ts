/** Whether the start found a stored sign-in and applied it. */
export type RestoreOutcome = 'applied' | 'none';

let settle: (outcome: RestoreOutcome) => void;

/**
 * The one outcome of bringing back the stored sign-in. The first-screen choice, the account check and
 * every link wait for it.
 */
export const sessionRestored = new Promise<RestoreOutcome>((resolve) => {
  settle = resolve;
});

export const reportRestore = (outcome: RestoreOutcome): void => settle(outcome);
