/**
 * What belongs to an employer's account and lives in memory. Every holder of such data registers how
 * it gets back to its first values, timers included; logout runs them all, so that the next employer
 * on this phone meets nothing of the former one.
 */
const resets = new Set<() => void>();

export function forgetOnLogout(reset: () => void): void {
  resets.add(reset);
}

export function forgetAccountData(): void {
  for (const reset of resets) reset();
}
