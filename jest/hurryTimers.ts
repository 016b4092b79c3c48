import * as waiting from '@/platform/inTime';

const PACE = 20;

/** Lets the app's delays pass twenty times as fast in this test file, while real requests are answered. */
export function hurryTimers(): void {
  const { setTimeout } = globalThis;
  globalThis.setTimeout = ((step: () => void, ms = 0) => setTimeout(step, ms / PACE)) as typeof setTimeout;
  // The time limit of a store is such a delay, too: it stays as long as it was, or a busy machine would miss it.
  const { inTime } = waiting;
  jest.spyOn(waiting, 'inTime').mockImplementation((work, limit) => inTime(work, limit ?? 4000 * PACE));
}
