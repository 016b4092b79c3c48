/*
 * Lists the statuses that fit the store's type, marks the current one and saves the one picked. A
 * pick goes through `choose`, which waits for the store and then either closes the sheet or leaves
 * it for another try. The parent owns the sheet's visibility and hears of a rejection separately,
 * after the request to close.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { Id } from '@/api/endpoint';
import { AppConstants } from '@/core/AppConstants';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import type { ListedCandidate } from '@/stores/candidates/CandidateListStore';
import { CandidateStatus, statusOf, statusOptions } from '@/stores/candidates/CandidateStatus';
import type { ViewCandidatesBaseStore } from '@/stores/candidates/ViewCandidatesBaseStore';
import { useOnMount } from '@/ui/useOnMount';
import { PickList } from '@/ui/widgets/PickList';
import { Progress } from '@/ui/widgets/Progress';
import { SheetHeader } from '@/ui/widgets/SheetHeader';
import { SheetWindow } from '@/ui/widgets/SheetWindow';

interface ViewStatusOptionsProps {
  store: ViewCandidatesBaseStore;
  candidate: ListedCandidate;
  onRequestClose: () => void;
  /** Called after a rejection, with the id of that change and the candidate's name. */
  onReject: (historyId: Id | undefined, name?: string) => void;
}

/** The sheet in which the employer chooses a candidate's status. */
export function ViewStatusOptions({ store, candidate, onRequestClose, onReject }: ViewStatusOptionsProps) {
  // True while the change is being saved. The progress display then replaces the sheet, so no
  // second status can be picked meanwhile.
  const [isWaiting, setIsWaiting] = useState(false);
  useOnMount(() => AppAnalytics.logEvent(AnalyticsEvents.LAND_ON_VC_STATUS_OPTIONS));
  const options = statusOptions(store.type);
  const current = statusOf(candidate, store.type);

  const choose = async (position: number) => {
    // The pick list is built from `options` in the same order, so a position in one is valid in
    // the other. A position outside the list is ignored.
    const status = options[position];
    if (!status) return;
    setIsWaiting(true);
    const change = await store.changeCandidateStatus(candidate.id, status);
    setIsWaiting(false);
    // Without a result the sheet comes back with its options, and neither callback runs.
    if (!change) return;
    onRequestClose();
    // `onRequestClose` has already been called here, so the parent can show something in place of
    // this sheet. The name comes from the `candidate` prop, the id from the store's answer.
    if (status === 'rejected') onReject(change.historyId, candidate.full_name);
  };

  if (isWaiting) return <Progress isIntrusive loadingMsg={AppConstants.PLEASE_WAIT} />;
  return (
    <SheetWindow panelStyle={styles.panel} closesBeside={false} onClose={onRequestClose}>
      <SheetHeader
        title="Update Status"
        onClose={() => {
          AppAnalytics.logEvent(AnalyticsEvents.CLICK_ON_CLOSE_VC_OPTIONS_POPUP);
          onRequestClose();
        }}
      />
      <PickList
        data={options.map((key) => ({ title: CandidateStatus[key], isSelected: key === current }))}
        onPick={(position) => void choose(position)}
      />
    </SheetWindow>
  );
}

const styles = StyleSheet.create({
  panel: { paddingHorizontal: 30, paddingVertical: 10 },
});
