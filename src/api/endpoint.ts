import { type Description, readAs } from '@/core/describe';
import type { ServiceName } from '@/settings';
import { type Answer, request, type RequestHeader } from './serviceClients';

type Value = string | number | boolean;

/** Ids come as numbers from the services, and as text from links. */
export type Id = string | number;

/** Whether an id can be a part of a path. A link may bring none, or one that leads to another path. */
export const isUsableId = (id?: Id): id is Id => id !== undefined && !['', '.', '..'].includes(String(id));

/**
 * How endpoints are written down: `get`, `post` and `put` take the service, the path, the body and
 * the headers beside the service's own; `read` says what the answer is like.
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

export const get = (service: ServiceName, address: string, ...headers: RequestHeader[]): Promise<Answer> =>
  request(service, 'GET', address, undefined, headers);

const sending =
  (method: 'POST' | 'PUT') =>
  (service: ServiceName, address: string, body: unknown, ...headers: RequestHeader[]): Promise<Answer> =>
    request(service, method, address, body, headers);

export const post = sending('POST');
export const put = sending('PUT');

/** For what would be there twice if it were sent again: it waits ten times as long for its answer. */
export const postPatiently = (service: ServiceName, address: string, body: unknown, ...headers: RequestHeader[]) =>
  request(service, 'POST', address, body, headers, 30_000);

/** The answer as it is described. Without a description nobody can rely on what an answer holds. */
export async function read<T>(description: Description<T>, sent: Promise<Answer>): Promise<Answer<T>> {
  const { status, data } = await sent;
  return { status, data: readAs(description, data) };
}
