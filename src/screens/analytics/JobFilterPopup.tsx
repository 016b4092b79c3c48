/*
 * Lists the job posts in a sheet, after an entry that stands for all of them, and marks the chosen
 * one. A press hands the job, or null for all, to store.handleJobFilter. The component keeps no
 * choice of its own: the mark follows performanceParam.job_post_id in the store.
 */
import { observer } from 'mobx-react-lite';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { useStore } from '@/core/stores/useStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { FlatList } from '@/platform/FlatList';
import { AnalyticsStore } from '@/stores/analytics/AnalyticsStore';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { SheetHeader } from '@/ui/widgets/SheetHeader';
import { SheetWindow } from '@/ui/widgets/SheetWindow';
import { Touchable } from '@/ui/widgets/Touchable';

/** Sheet for choosing the job post whose figures are shown, or all. */
export const JobFilterPopup = observer(function JobFilterPopup({ onRequestClose }: { onRequestClose?: () => void }) {
  const store = useStore(AnalyticsStore);
  const { jobPostData, performanceParam, statusLoading } = store;
  // Read in the observer's own render, so that a new choice in the store renders the sheet again
  // and gives renderItem the new value.
  const chosen = performanceParam.job_post_id;
  return (
    <SheetWindow panelStyle={styles.sheet} onClose={onRequestClose}>
      <SheetHeader title="Select JobPost" onClose={onRequestClose} />
      <FlatList
        data={[null, ...(jobPostData.jobs ?? [])]}
        extraData={chosen}
        keyExtractor={(job) => String(job?.id ?? 'all')}
        renderItem={({ item: job }) => {
          // Null means "all jobs" on both sides. The first entry has no job, so its id becomes
          // null and matches when no job post is chosen. The comparison is strict: 3001 doesn't
          // match the string "3001".
          const isChosen = (job?.id ?? null) === chosen;
          // A job without a verification status gets no tag. One that has a status gets the tag
          // unless its label is exactly "Live", so a status with no label is tagged too.
          const label = job?.verification_status?.label;
          return (
            <Touchable selected={isChosen} style={styles.row} onPress={() => store.handleJobFilter(job)}>
              <AppTextView style={[styles.title, isChosen && styles.chosen]}>
                {job ? job.job_title : 'All Jobs'}
                {job?.verification_status && label !== 'Live' && (
                  <AppTextView style={styles.tag}> Not Active</AppTextView>
                )}
              </AppTextView>
            </Touchable>
          );
        }}
      />
      {statusLoading && <ActivityIndicator accessibilityLabel={AppStrings.loading} color={Colors.primary} />}
    </SheetWindow>
  );
});

const styles = StyleSheet.create({
  sheet: { height: 300, paddingHorizontal: 20, paddingVertical: 10 },
  row: { justifyContent: 'center', minHeight: 44, paddingVertical: 8 },
  title: { fontSize: 16 },
  chosen: { fontWeight: '600', color: Colors.primary },
  tag: { fontSize: 12, color: Colors.purple },
});
