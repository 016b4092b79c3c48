export interface Paging {
  offset?: string | number;
  limit?: string | number;
}

/** One page of a list, and the query parameters of the next page. `next` is null on the last page. */
export function pageOf<T>(all: T[], { offset = 0, limit = 10 }: Paging) {
  const end = Number(offset) + Number(limit);
  return { result: all.slice(Number(offset), end), next: end < all.length ? `offset=${end}&limit=${limit}` : null };
}
