import * as waiting from '@/platform/inTime';
import * as http from '@/platform/sendHttp';

const PACE = 20;

/** Lets the app's delays pass twenty times as fast in this test file, while real requests are answered. */
export function hurryTimers(): void {
  const { setTimeout } = globalThis;
  globalThis.setTimeout = ((step: () => void, ms = 0) => setTimeout(step, ms / PACE)) as typeof setTimeout;
  // The time limits of a store and of a request are such delays, too: they stay as long as they were, or a busy machine
  // would miss them.
  const { inTime } = waiting;
  jest.spyOn(waiting, 'inTime').mockImplementation((work, limit) => inTime(work, limit ?? 4000 * PACE));
  const { sendHttp } = http;
  jest
    .spyOn(http, 'sendHttp')
    .mockImplementation(({ timeout = 0, ...request }) => sendHttp({ ...request, timeout: timeout * PACE }));
}
