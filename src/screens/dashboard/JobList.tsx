import { observer } from 'mobx-react-lite';
import type { ReactElement } from 'react';
import { type ListRenderItem, StyleSheet } from 'react-native';
import type { JobPostListItem } from '@/stores/dashboard/JobPostListItem';
import { PagedFlatList } from '@/ui/lists/PagedFlatList';
import { Colors } from '@/ui/theme/Colors';
import type { Dashboard } from './Dashboard';

interface JobListProps {
  dashboard: Dashboard;
  /** Scrolls with the cards. */
  header?: ReactElement | null;
  renderItem: ListRenderItem<JobPostListItem>;
}

/** As many cards as a phone shows. The others are drawn once these are seen. */
const SEEN_AT_FIRST = 4;

/** The employer's job posts, page by page. */
export const JobList = observer(function JobList({ dashboard, header, renderItem }: JobListProps) {
  const { homeStore } = dashboard;
  return (
    <PagedFlatList
      list={homeStore.pages}
      renderItem={renderItem}
      initialNumToRender={SEEN_AT_FIRST}
      style={homeStore.data.length > 0 && styles.cards}
      contentContainerStyle={styles.content}
      ListHeaderComponent={header}
      isRefreshing={homeStore.isRefreshing}
      onRefresh={dashboard._handleOnRefresh}
    />
  );
});

const styles = StyleSheet.create({
  // An empty list is as white as the page, on which the frame says why.
  cards: { backgroundColor: Colors.view_light_grey },
  // Clear of the button that sticks out of the tab bar.
  content: { paddingBottom: 24 },
});
