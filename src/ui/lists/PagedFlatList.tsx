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
  /** The list was pulled down. */
  onRefresh?: () => void;
}

/**
 * Draws a paged list. `renderItem` should stay the same function and draw a memoised row: then a change redraws
 * only the row that it is about.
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
