import type { Description } from '@/core/describe';

export const PAGE_LENGTH = 10;

/** What the service has sent counts: a row that can't be read doesn't make the last page of a full one. */
export const isFullPage = (rows: unknown): boolean => Array.isArray(rows) && rows.length >= PAGE_LENGTH;

/** Some pages name a next one though they are the last: a page that isn't full has none. */
export const fullPages =
  <Page extends { next?: unknown }>(rows: string, content: Description<Page>): Description<Page> =>
  (value) => {
    const page = content(value);
    return page && isFullPage((value as Record<string, unknown>)[rows]) ? page : page && { ...page, next: undefined };
  };
