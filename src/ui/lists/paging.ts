import { scrollGestures } from './scrollGestures';

/** What the widget needs of a `PagedList`, or of a store that has one. */
export interface Pages<Item> {
  readonly items: readonly Item[];
  readonly hasMore: boolean;
  /** A further page is on its way. Who doesn't tell shows that as long as there is one. */
  readonly isLoadingMore?: boolean;
  readonly keyOf: (item: Item) => string | number;
  loadMore(): Promise<unknown>;
}

/**
 * One page for each gesture, and none before the first: a list reports its end also when it is drawn. It reports
 * each end only once. One that has brought no page counts again with the next gesture.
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
    if (list.hasMore) await list.loadMore();
    if (getList().items.length === length) hasPassedEnd = true;
  };
  const onGesture = () => {
    hadItsPage = false;
    if (hasPassedEnd) void onEndReached();
  };
  return { onEndReached, ...scrollGestures(onGesture) };
}
