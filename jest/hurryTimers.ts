/** Lets the app's delays pass twenty times as fast in this test file, while real requests are answered. */
export function hurryTimers(): void {
  const { setTimeout } = globalThis;
  globalThis.setTimeout = ((step: () => void, ms = 0) => setTimeout(step, ms / 20)) as typeof setTimeout;
}
