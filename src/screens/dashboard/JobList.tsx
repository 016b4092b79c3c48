import { observer } from 'mobx-react-lite';
import { type ReactElement, useState } from 'react';
import { ActivityIndicator, FlatList, type ListRenderItem, RefreshControl, StyleSheet } from 'react-native';
import type { HomeStore } from '@/stores/dashboard/HomeStore';
import { type JobPostListItem, keyOf } from '@/stores/dashboard/JobPostListItem';
import { Colors } from '@/ui/theme/Colors';
import type { Dashboard } from './Dashboard';
import { scrollGestures } from './scrollGestures';

interface JobListProps {
  dashboard: Dashboard;
  /** Scrolls with the cards. */
  header?: ReactElement | null;
  renderItem: ListRenderItem<JobPostListItem>;
}

/** The employer's job posts, page by page. */
export const JobList = observer(function JobList({ dashboard, header, renderItem }: JobListProps) {
  const { homeStore } = dashboard;
  const [gestures] = useState(() => scrollGestures(dashboard.onScrollGesture));
  return (
    <FlatList
      {...gestures}
      data={homeStore.data}
      keyExtractor={keyOf}
      renderItem={renderItem}
      initialNumToRender={10}
      bounces={false}
      overScrollMode="never"
      style={homeStore.data.length > 0 && styles.cards}
      contentContainerStyle={styles.content}
      ListHeaderComponent={header}
      ListFooterComponent={<NextPage homeStore={homeStore} />}
      onEndReached={dashboard.onReachedEnd}
      onEndReachedThreshold={0.1}
      refreshControl={
        <RefreshControl
          refreshing={homeStore.isRefreshing}
          tintColor={Colors.primary}
          colors={[Colors.primary]}
          onRefresh={dashboard._handleOnRefresh}
        />
      }
    />
  );
});

const NextPage = observer(function NextPage({ homeStore }: { homeStore: HomeStore }) {
  return homeStore.loadMore && <ActivityIndicator color={Colors.primary} style={styles.next} />;
});

const styles = StyleSheet.create({
  // An empty list is as white as the page, on which the frame says why.
  cards: { backgroundColor: Colors.view_light_grey },
  // Clear of the button that sticks out of the tab bar.
  content: { paddingBottom: 24 },
  next: { marginVertical: 12 },
});
