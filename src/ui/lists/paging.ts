import type { LayoutChangeEvent } from 'react-native';
import { type ApiResult, STATUS } from '@/core/ApiResult';
import { toastFailure } from '@/ui/failures';
import { scrollGestures } from './scrollGestures';

/** What the widget needs of a `PagedList`, or of a store that has one. */
export interface Pages<Item> {
  readonly items: readonly Item[];
  readonly hasMore: boolean;
  /** A further page is on its way. */
  readonly isLoadingMore: boolean;
  readonly keyOf: (item: Item) => string | number;
  /** A store that tells by itself when no page comes yields nothing. */
  loadMore(): Promise<ApiResult<unknown> | undefined | void>;
}

async function loadMore<Item>(list: Pages<Item>): Promise<void> {
  const result = await list.loadMore();
  if (result?.status === STATUS.ERROR) toastFailure(result);
}

/**
 * One page for each gesture, and none before the first: a list reports its end also when it is drawn. It reports
 * each end only once. One that has brought no page counts again with the next gesture.
 *
 * A list that is shorter than its place can't be scrolled: it loads on by itself, until a page brings nothing.
 */
export function pagingOf<Item>(getList: () => Pages<Item>) {
  let hadItsPage = true;
  let hasPassedEnd = false;
  const onEndReached = async () => {
    const list = getList();
    const { length } = list.items;
    hasPassedEnd = hadItsPage;
    if (hadItsPage) return;
    hadItsPage = true;
    if (list.hasMore) await loadMore(list);
    if (getList().items.length === length) hasPassedEnd = true;
  };
  const onGesture = () => {
    hadItsPage = false;
    if (hasPassedEnd) void onEndReached();
  };

  const heights = { place: 0, content: 0 };
  const fill = (changed: Partial<typeof heights>) => {
    Object.assign(heights, changed);
    const list = getList();
    if (heights.content > 0 && heights.content <= heights.place && list.hasMore) void loadMore(list);
  };
  return {
    onEndReached,
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => fill({ place: nativeEvent.layout.height }),
    onContentSizeChange: (_width: number, content: number) => fill({ content }),
    ...scrollGestures(onGesture),
  };
}
