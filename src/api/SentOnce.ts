import { type ApiResult, type Failure, success } from '@/core/ApiResult';

/**
 * Something that would be there twice if it were sent again. When its answer gets lost, one looks whether it has
 * arrived, and looks once more before it is sent again.
 */
export class SentOnce<T> {
  /** Its answer got lost, and it wasn't found: it may arrive late. */
  #lost: Failure | undefined;

  /**
   * `look` tells whether it is there; undefined when that can't be found out. What is found there has no answer. A
   * failure is "refused" when nothing has arrived.
   */
  async send(
    request: () => Promise<ApiResult<T>>,
    look: () => Promise<boolean | undefined>,
  ): Promise<ApiResult<T | undefined>> {
    if (this.#lost) {
      const isThere = await look();
      if (isThere === undefined) return this.#lost;
      this.#lost = undefined;
      if (isThere) return success(undefined);
    }
    const result = await request();
    if (result.outcome !== 'unknown' || result.kind === 'signedOut') return result;
    const isThere = await look();
    if (isThere) return success(undefined);
    this.#lost = result;
    return isThere === undefined ? result : { ...result, outcome: 'refused' };
  }
}
