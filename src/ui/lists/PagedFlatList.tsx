import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { ActivityIndicator, type FlatListProps, StyleSheet } from 'react-native';
import { FlatList } from '@/platform/FlatList';
import { RefreshControl } from '@/platform/RefreshControl';
import { Colors } from '@/ui/theme/Colors';
import { column } from '@/ui/theme/column';
import { type Pages, pagingOf } from './paging';

interface PagedFlatListProps<Item> extends Omit<
  FlatListProps<Item>,
  'data' | 'keyExtractor' | 'onEndReached' | 'refreshControl' | 'onRefresh' | 'refreshing'
> {
  list: Pages<Item>;
  isRefreshing?: boolean;
  /** Called when the list is pulled down. */
  onRefresh?: () => void;
}

/**
 * Shows a `PagedList`, and loads further pages while scrolling. Pass the same `renderItem` on every render and let it
 * render a memoised row: then a change renders only the row that has changed.
 */
export const PagedFlatList = observer(function PagedFlatList<Item>({
  list,
  isRefreshing = false,
  onRefresh,
  ...props
}: PagedFlatListProps<Item>) {
  const [latest] = useState(() => ({ list }));
  latest.list = list;
  const [paging] = useState(() => pagingOf(() => latest.list));
  return (
    <FlatList
      initialNumToRender={10}
      bounces={false}
      overScrollMode="never"
      {...props}
      {...paging}
      contentContainerStyle={[column, props.contentContainerStyle]}
      data={list.items}
      keyExtractor={(item) => String(list.keyOf(item))}
      onEndReachedThreshold={0.1}
      ListFooterComponent={
        list.hasMore ? (
          <ActivityIndicator color={Colors.primary} animating={list.isLoadingMore} style={styles.next} />
        ) : (
          props.ListFooterComponent
        )
      }
      refreshControl={
        onRefresh && (
          <RefreshControl
            refreshing={isRefreshing}
            tintColor={Colors.primary}
            colors={[Colors.primary]}
            onRefresh={onRefresh}
          />
        )
      }
    />
  );
});

const styles = StyleSheet.create({
  next: { marginVertical: 12 },
});
