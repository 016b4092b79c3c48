import type { Context } from 'hono';

/** One page of a list, as the query's `offset` and `limit` ask, with the query of the next one. */
export function pageOf<T>(c: Context, all: T[]) {
  const { offset = '0', limit = '10' } = c.req.query();
  const end = Number(offset) + Number(limit);
  return { result: all.slice(Number(offset), end), next: end < all.length ? `offset=${end}&limit=${limit}` : null };
}

export const nextIdOf = (records: { id: number }[]): number => Math.max(0, ...records.map(({ id }) => id)) + 1;
