import type { ApiResult } from '@/core/ApiResult';
import { SentOnce } from './SentOnce';

/**
 * Changes what a service lists, each change once: when the answer to one gets lost, the list tells whether it has been
 * made, also before the same one is sent again.
 */
export class ChangedOnce {
  #last: { change: string; before: string | undefined; sending: SentOnce<unknown> } | undefined;

  /** `look` reads the list; what it yields differs once the change is made. */
  async send(change: object, request: () => Promise<ApiResult>, look: () => Promise<ApiResult>): Promise<ApiResult> {
    const read = async () => {
      const { outcome, data } = await look();
      return outcome === 'done' ? JSON.stringify(data) : undefined;
    };
    const text = JSON.stringify(change);
    if (this.#last?.change !== text) this.#last = { change: text, before: await read(), sending: new SentOnce() };
    const { before, sending } = this.#last;
    const result = await sending.send(request, async () => {
      const now = before && (await read());
      return now ? now !== before : undefined;
    });
    // Where the list wasn't readable before, nobody can tell later either.
    if (result.outcome !== 'unknown' || !before) this.#last = undefined;
    return result;
  }
}
