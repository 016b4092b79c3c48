import { pagingOf } from './paging';

it('loads one page for each gesture, and counts an end that has brought none with the next one', async () => {
  const items: number[] = [];
  let page = 10;
  const list = {
    items,
    hasMore: true,
    keyOf: (item: number) => item,
    loadMore: async () => void items.push(...Array.from({ length: page }, (_, index) => index)),
  };
  const { onEndReached, onTouchStart } = pagingOf(() => list);
  const lengthAfter = async (step: () => void | Promise<void>) => {
    await step();
    await Promise.resolve();
    return items.length;
  };
  expect(await lengthAfter(onEndReached)).toBe(0);
  // A list doesn't report the same end again.
  expect(await lengthAfter(onTouchStart)).toBe(10);
  expect(await lengthAfter(onEndReached)).toBe(10);
  page = 0;
  expect(await lengthAfter(onTouchStart)).toBe(10);
  page = 10;
  expect(await lengthAfter(onTouchStart)).toBe(20);
});
