import { type Description, readAs } from '@/core/describe';
import type { HttpRequest } from '@/platform/interfaces';
import type { ServiceName } from '@/settings';
import { type Answer, type RawAnswer, request, type RequestHeader } from './serviceClients';

type Value = string | number | boolean;

/** Some services send ids as numbers, others as text. Ids from links are text. */
export type Id = string | number;

/** Compares ids as text, since some services send an id as a number and others send the same one as text. */
export const isSameId = (one: Id | undefined, other: Id | undefined): boolean => String(one) === String(other);

/** Whether an id can be used in a path. An id from a link may be missing, or lead to another path like "..". */
export const isUsableId = (id?: Id): id is Id => id !== undefined && !['', '.', '..'].includes(String(id));

/**
 * An endpoint is a function that returns `read(description, get(service, path, ...headers))`. `post` and `put` take the
 * body after the path. The description validates the answer and gives its type.
 *
 * Values get into a path only by the tag `path` or by `query`, which encode them. A part of a query that the caller has
 * built is joined to the path with "+" and stays as it is.
 */
export const path = (pieces: TemplateStringsArray, ...values: Value[]): string =>
  String.raw({ raw: pieces }, ...values.map(encodeURIComponent));

/** Builds a query string that begins with "?". Fields that are null or undefined are left out. */
export function query(record: Record<string, Value | null | undefined>): string {
  const pairs = Object.entries(record).flatMap(([key, value]) => (value == null ? [] : path`${key}=${value}`));
  return pairs.length ? `?${pairs.join('&')}` : '';
}

/** Long time limit (ms): an employer who is told of a failure too soon would send the same thing again. */
const LONG_TIMEOUT = 30_000;

/** Time limit (ms) of background requests. */
const QUIET_TIMEOUT = 10_000;

const getWith =
  (timeout?: number) =>
  (service: ServiceName, address: string, ...headers: RequestHeader[]): Promise<RawAnswer> =>
    request(service, 'GET', address, undefined, headers, { timeout });

const sendWith =
  (method: 'POST' | 'PUT', options?: Pick<HttpRequest, 'timeout' | 'priority'>) =>
  (service: ServiceName, address: string, body: unknown, ...headers: RequestHeader[]): Promise<RawAnswer> =>
    request(service, method, address, typeof body === 'string' ? body : JSON.stringify(body), headers, options);

export const get = getWith();
export const post = sendWith('POST');
export const put = sendWith('PUT');

/** For background requests such as events: a browser sends all other requests first. */
export const postAside = sendWith('POST', { priority: 'low' });

/**
 * Requests with a long time limit, for what creates, costs or changes something while the employer waits. If the answer
 * to one is lost, `patiently.get` is passed as `ask` to the endpoint that tells whether the request has arrived.
 */
export const patiently = {
  get: getWith(LONG_TIMEOUT),
  post: sendWith('POST', { timeout: LONG_TIMEOUT }),
  put: sendWith('PUT', { timeout: LONG_TIMEOUT }),
};

/**
 * Requests for data that the app loads in the background. The time limit is longer than that of `get`, because no page
 * offers "Retry" after a failure. It is shorter than that of `patiently`, because a tap may have to wait for the answer.
 */
export const quietly = {
  get: getWith(QUIET_TIMEOUT),
  post: sendWith('POST', { timeout: QUIET_TIMEOUT }),
};

/** Validates an answer by its description. Throws if the service has refused, or if the answer can't be used. */
export async function read<T>(description: Description<T>, sent: Promise<RawAnswer>): Promise<Answer<T>> {
  const { status, body } = await sent;
  return { status, data: readAs(description, body) };
}
