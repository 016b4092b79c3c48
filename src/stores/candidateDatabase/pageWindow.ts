const MOST = 5;

/** The page numbers that a pager offers: those of one group of five. The last page of a group begins the next one. */
export function pageWindow(page: number, lastPage: number): number[] {
  const place = page % MOST;
  const first = place === 0 ? page : page - place + 1;
  return Array.from({ length: MOST }, (_, index) => first + index).filter((number) => number <= lastPage);
}
