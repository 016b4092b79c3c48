import { type Description, readAs } from '@/core/describe';
import type { HttpRequest } from '@/platform/interfaces';
import type { ServiceName } from '@/settings';
import { type Answer, type RawAnswer, request, type RequestHeader } from './serviceClients';

type Value = string | number | boolean;

/** Ids come as numbers from the services, and as text from links. */
export type Id = string | number;

/** Ids are numbers in one service and texts in another. */
export const isSameId = (one: Id | undefined, other: Id | undefined): boolean => String(one) === String(other);

/** Whether an id can be a part of a path. A link may bring none, or one that leads to another path. */
export const isUsableId = (id?: Id): id is Id => id !== undefined && !['', '.', '..'].includes(String(id));

/**
 * How endpoints are written down: `get`, `post` and `put` take the service, the path, the body and
 * the headers beside the service's own; `read` says what the answer is like. Nobody can call an
 * endpoint whose answer isn't described.
 *
 * A value gets into a path through `path` or `query` alone, which encode it. A fragment that a
 * caller has built is joined to the path with "+" and goes as it is.
 */
export const path = (pieces: TemplateStringsArray, ...values: Value[]): string =>
  String.raw({ raw: pieces }, ...values.map(encodeURIComponent));

/** "?" and the pairs of a record in its order, without those that have no value. */
export function query(record: Record<string, Value | null | undefined>): string {
  const pairs = Object.entries(record).flatMap(([key, value]) => (value == null ? [] : path`${key}=${value}`));
  return pairs.length ? `?${pairs.join('&')}` : '';
}

/** On a bad line an answer takes long, and who has been told of a failure sends again. */
const PATIENCE = 30_000;

const asking =
  (timeout?: number) =>
  (service: ServiceName, address: string, ...headers: RequestHeader[]): Promise<RawAnswer> =>
    request(service, 'GET', address, undefined, headers, { timeout });

const sending =
  (method: 'POST' | 'PUT', manner?: Pick<HttpRequest, 'timeout' | 'priority'>) =>
  (service: ServiceName, address: string, body: unknown, ...headers: RequestHeader[]): Promise<RawAnswer> =>
    request(service, method, address, typeof body === 'string' ? body : JSON.stringify(body), headers, manner);

export const get = asking();
export const post = sending('POST');
export const put = sending('PUT');

/** For what nobody waits for: it takes no connection that an employer's request waits for. */
export const postAside = sending('POST', { priority: 'low' });

/**
 * For what creates, costs or changes something while somebody waits for it. Where its answer got lost, endpoints that
 * take an `ask` read with `patiently.get` what has come of it.
 */
export const patiently = {
  get: asking(PATIENCE),
  post: sending('POST', { timeout: PATIENCE }),
  put: sending('PUT', { timeout: PATIENCE }),
};

/** The answer as it is described. */
export async function read<T>(description: Description<T>, sent: Promise<RawAnswer>): Promise<Answer<T>> {
  const { status, body } = await sent;
  return { status, data: readAs(description, body) };
}
