import type { Description } from '@/core/describe';

export const PAGE_LENGTH = 10;

/** `rows` must include the unreadable ones. If they were left out, a full page could look like the last one. */
export const isFullPage = (rows: unknown): boolean => Array.isArray(rows) && rows.length >= PAGE_LENGTH;

/**
 * Describes a page with its `next`, but drops that if the page isn't full: some services send it on the last page, too.
 */
export const fullPages =
  <Page extends { next?: unknown }>(rows: string, content: Description<Page>): Description<Page> =>
  (value) => {
    const page = content(value);
    return page && isFullPage((value as Record<string, unknown>)[rows]) ? page : page && { ...page, next: undefined };
  };
