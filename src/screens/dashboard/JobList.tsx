import { observer } from 'mobx-react-lite';
import { type ReactElement, useState } from 'react';
import { ActivityIndicator, FlatList, type ListRenderItem, RefreshControl, StyleSheet } from 'react-native';
import type { HomeStore } from '@/stores/home/HomeStore';
import type { JobPostListItem } from '@/stores/home/JobPostListItem';
import { Colors } from '@/ui/theme/Colors';
import type { Dashboard } from './Dashboard';
import { scrollGestures } from './scrollGestures';

interface JobListProps {
  dashboard: Dashboard;
  /** Scrolls with the cards. */
  header?: ReactElement | null;
  renderItem: ListRenderItem<JobPostListItem>;
}

/** A draft and a job post may have the same id. */
const keyOf = ({ id, job_card }: JobPostListItem) => `${job_card?.type} ${id}`;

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
      style={styles.list}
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
  list: { backgroundColor: Colors.view_light_grey },
  next: { marginVertical: 12 },
});
