/*
 * Checks when `pagingOf` loads further pages: once for each gesture, without a gesture while the
 * content is too short, and with a toast if loading fails. The tests call the returned handlers
 * directly, in place of a rendered list, and read the number of items after each step.
 */
import type { LayoutChangeEvent } from 'react-native';
import { STATUS } from '@/core/ApiResult';
import { AppConstants } from '@/core/AppConstants';
import { toast } from '@/core/showToast';
import { pagingOf } from './paging';

function longList() {
  const items: number[] = [];
  const list = {
    items,
    page: 10,
    hasMore: true,
    isLoadingMore: false,
    keyOf: (item: number) => item,
    // The items are pushed during the call, before any promise settles, so tests may read the new
    // length at once. `page` is read on each call: 0 simulates a page without items.
    loadMore: async () => void items.push(...Array.from({ length: list.page }, (_, index) => index)),
  };
  return list;
}

it('loads one page for each scroll gesture, and tries again with the next one if no items came', async () => {
  const list = longList();
  const { onEndReached, onTouchStart } = pagingOf(() => list);
  const lengthAfter = async (step: () => void | Promise<void>) => {
    await step();
    // A touch starts loading without returning the promise. This extra turn lets `onEndReached`
    // notice whether items came.
    await Promise.resolve();
    return list.items.length;
  };
  // Nothing has been touched yet, so no page is loaded, but the end is remembered and the first
  // touch loads for it.
  expect(await lengthAfter(onEndReached)).toBe(0);
  // The list reports each end only once, so `onEndReached` isn't called again here.
  expect(await lengthAfter(onTouchStart)).toBe(10);
  expect(await lengthAfter(onEndReached)).toBe(10);
  list.page = 0;
  expect(await lengthAfter(onTouchStart)).toBe(10);
  list.page = 10;
  expect(await lengthAfter(onTouchStart)).toBe(20);
});

it('loads further pages without scrolling until the list fills its space', () => {
  const list = longList();
  const { onLayout, onContentSizeChange } = pagingOf(() => list);
  const lengthAt = (height: number) => {
    onContentSizeChange(0, height);
    return list.items.length;
  };
  const lengthIn = (height: number) => {
    onLayout({ nativeEvent: { layout: { height } } } as LayoutChangeEvent);
    return list.items.length;
  };
  // Loading needs both heights: 800 alone does nothing, and content of 900 overflows it. In a
  // space of 2000, both 900 and 1800 are too short and load 10 items each, while 2700 fills it.
  expect(lengthIn(800)).toBe(0);
  expect(lengthAt(900)).toBe(0);
  expect(lengthIn(2000)).toBe(10);
  expect(lengthAt(1800)).toBe(20);
  expect(lengthAt(2700)).toBe(20);
  list.hasMore = false;
  expect(lengthAt(1000)).toBe(20);
});

it('shows a message if a further page can’t be loaded', async () => {
  const failure = {
    status: STATUS.ERROR,
    outcome: 'refused',
    kind: 'offline',
    data: null,
    error: 'Network Error',
  } as const;
  const list = { ...longList(), loadMore: async () => failure };
  const { onEndReached, onTouchStart } = pagingOf(() => list);
  // Without a gesture first, `onEndReached` would return before it calls `loadMore`, and there
  // would be no toast.
  onTouchStart();
  await onEndReached();
  expect(toast.text).toBe(AppConstants.NO_INTERNET);
});
