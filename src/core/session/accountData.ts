/**
 * What belongs to an employer's account and lives in memory. Every holder of such data registers how
 * it gets back to its first values, timers included; logout runs them all, so that the next employer
 * on this phone meets nothing of the former one.
 */
const resets = new Set<() => void>();
const renewals = new Set<() => void>();

export function forgetOnLogout(reset: () => void): void {
  resets.add(reset);
}

/** For what is made anew and may begin with what others hold: it comes when they have forgotten the employer. */
export function renewOnLogout(renew: () => void): void {
  renewals.add(renew);
}

export function forgetAccountData(): void {
  for (const step of [...resets, ...renewals]) step();
}
