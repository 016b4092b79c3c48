import * as http from '@/platform/sendHttp';
import * as waiting from '@/platform/withTimeLimit';

const PACE = 20;

/** Makes the app's delays twenty times shorter in this test file. Requests still take their real time. */
export function hurryTimers(): void {
  const { setTimeout } = globalThis;
  globalThis.setTimeout = ((step: () => void, ms = 0) => setTimeout(step, ms / PACE)) as typeof setTimeout;
  // Time limits must not get shorter, or requests would fail on a busy machine.
  const { withTimeLimit } = waiting;
  jest.spyOn(waiting, 'withTimeLimit').mockImplementation((work, limit) => withTimeLimit(work, limit ?? 4000 * PACE));
  const { sendHttp } = http;
  jest
    .spyOn(http, 'sendHttp')
    .mockImplementation(({ timeout = 0, ...request }) => sendHttp({ ...request, timeout: timeout * PACE }));
}
