import type { LayoutChangeEvent } from 'react-native';
import { type ApiResult, STATUS } from '@/core/ApiResult';
import { toastFailure } from '@/ui/failures';
import { scrollGestures } from './scrollGestures';

/** The part of a `PagedList` that the list widget uses. */
export interface Pages<Item> {
  readonly items: readonly Item[];
  readonly hasMore: boolean;
  /** Whether a further page is loading. */
  readonly isLoadingMore: boolean;
  readonly keyOf: (item: Item) => string | number;
  /**
   * Loads the next page. If it yields a failure, a toast is shown; stores that show their own message yield nothing.
   */
  loadMore(): Promise<ApiResult<unknown> | undefined | void>;
}

async function loadMore<Item>(list: Pages<Item>): Promise<void> {
  const result = await list.loadMore();
  if (result?.status === STATUS.ERROR) toastFailure(result);
}

/**
 * Returns the list properties that load further pages, at most one for each scroll gesture. `FlatList` also reports its
 * end on the first render, when no page is wanted. It reports each end only once, so if no items were added then, the
 * next gesture tries again.
 *
 * A list that is too short to be scrolled loads pages by itself until it fills its space.
 */
export function pagingOf<Item>(getList: () => Pages<Item>) {
  /** Whether the current gesture has already loaded its page. True before the first gesture. */
  let isPageUsed = true;
  /** Whether the list has reported an end for which nothing was loaded. */
  let hasPassedEnd = false;
  const onEndReached = async () => {
    const list = getList();
    const { length } = list.items;
    hasPassedEnd = isPageUsed;
    if (isPageUsed) return;
    isPageUsed = true;
    if (list.hasMore) await loadMore(list);
    if (getList().items.length === length) hasPassedEnd = true;
  };
  const onGesture = () => {
    isPageUsed = false;
    if (hasPassedEnd) void onEndReached();
  };

  const heights = { list: 0, content: 0 };
  const fill = (changed: Partial<typeof heights>) => {
    Object.assign(heights, changed);
    const list = getList();
    if (heights.content > 0 && heights.content <= heights.list && list.hasMore) void loadMore(list);
  };
  return {
    onEndReached,
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => fill({ list: nativeEvent.layout.height }),
    onContentSizeChange: (_width: number, content: number) => fill({ content }),
    ...scrollGestures(onGesture),
  };
}
