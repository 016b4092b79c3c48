import { observer } from 'mobx-react-lite';
import type { ReactElement } from 'react';
import { type ListRenderItem, StyleSheet } from 'react-native';
import type { JobPostListItem } from '@/stores/dashboard/JobPostListItem';
import { PagedFlatList } from '@/ui/lists/PagedFlatList';
import { Colors } from '@/ui/theme/Colors';
import type { Dashboard } from './Dashboard';

interface JobListProps {
  dashboard: Dashboard;
  /** Shown above the cards. It scrolls with them. */
  header?: ReactElement | null;
  renderItem: ListRenderItem<JobPostListItem>;
}

/** Number of cards in the first render, which fill a phone's screen. */
const FIRST_CARDS = 4;

/** The list of the employer's job posts, which loads page by page. */
export const JobList = observer(function JobList({ dashboard, header, renderItem }: JobListProps) {
  const { homeStore } = dashboard;
  return (
    <PagedFlatList
      list={homeStore.pages}
      renderItem={renderItem}
      initialNumToRender={FIRST_CARDS}
      style={homeStore.data.length > 0 && styles.cards}
      contentContainerStyle={styles.content}
      ListHeaderComponent={header}
      isRefreshing={homeStore.isRefreshing}
      onRefresh={dashboard._handleOnRefresh}
    />
  );
});

const styles = StyleSheet.create({
  // An empty list stays white like the page, since the frame shows its message there.
  cards: { backgroundColor: Colors.view_light_grey },
  // Keeps the last card clear of the button that sticks out of the tab bar.
  content: { paddingBottom: 24 },
});
