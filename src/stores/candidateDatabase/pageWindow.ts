const GROUP_SIZE = 5;

/**
 * The page numbers to show below a list: a group of five that contains `page`. A multiple of five comes first in its
 * group, so that the pages after it can be reached.
 */
export function pageWindow(page: number, lastPage: number): number[] {
  const place = page % GROUP_SIZE;
  const first = place === 0 ? page : page - place + 1;
  return Array.from({ length: GROUP_SIZE }, (_, index) => first + index).filter((number) => number <= lastPage);
}
