import { type ApiResult, STATUS } from '@/core/ApiResult';
import { getSelectedLanguageKey, getToken } from '@/core/session/sessionFacts';
import { callAPIs } from './callAPIs';
import type { Answer } from './serviceClients';

/** An endpoint that only reads. */
type Endpoint<Given extends unknown[], T> = (...given: Given) => Promise<Answer<T>>;

interface PrefetchedRequest {
  /** The access token, the language and the endpoint's arguments, as JSON. */
  key: string;
  /** Time (ms) of the request, by `performance.now()`. */
  sentAt: number;
  result: Promise<ApiResult<unknown>>;
}

/** The last prefetched request of each endpoint, until `ask` takes its result. */
const prefetched = new Map<unknown, PrefetchedRequest>();

/** Age (ms) from which a prefetched result is no longer used. */
const MAX_AGE = 10_000;

const keyOf = (given: unknown[]) => JSON.stringify([getToken(), getSelectedLanguageKey(), ...given]);

function findPrefetched(endpoint: unknown, given: unknown[]): PrefetchedRequest | undefined {
  const request = prefetched.get(endpoint);
  const isFresh = request?.key === keyOf(given) && performance.now() - request.sentAt < MAX_AGE;
  return isFresh ? request : undefined;
}

/** Prefetches the result that a page will soon request by `ask` with the same arguments. */
export function askAhead<Given extends unknown[], T>(
  endpoint: Endpoint<Given, T>,
  ...given: Given
): Promise<ApiResult<T>> {
  const known = findPrefetched(endpoint, given);
  if (known) return known.result as Promise<ApiResult<T>>;
  const result = callAPIs(endpoint(...given));
  const request = { key: keyOf(given), sentAt: performance.now(), result };
  prefetched.set(endpoint, request);
  // If the request has failed by the time the page needs its result, `ask` sends a new one.
  void result.then(({ status }) => {
    if (status === STATUS.ERROR && prefetched.get(endpoint) === request) prefetched.delete(endpoint);
  });
  return result;
}

/**
 * Yields the result that `askAhead` has prefetched, or else sends the request. A prefetched result is used only once.
 */
export function ask<Given extends unknown[], T>(endpoint: Endpoint<Given, T>, ...given: Given): Promise<ApiResult<T>> {
  const known = findPrefetched(endpoint, given);
  prefetched.delete(endpoint);
  return known ? (known.result as Promise<ApiResult<T>>) : callAPIs(endpoint(...given));
}
