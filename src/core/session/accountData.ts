// A logout clears everything that the app holds in memory for an employer, so that the next one on this phone doesn't
// see it. Each module with such data, or with timers that use it, registers a function for that here.

const resets = new Set<() => void>();
const renewals = new Set<() => void>();

export function forgetOnLogout(reset: () => void): void {
  resets.add(reset);
}

/**
 * Registers a function that creates new objects. These may copy data of other modules, so the function runs after all
 * resets.
 */
export function renewOnLogout(renew: () => void): void {
  renewals.add(renew);
}

export function forgetAccountData(): void {
  for (const step of [...resets, ...renewals]) step();
}
