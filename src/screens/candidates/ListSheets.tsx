/*
 * Draws the sheets and dialogs that can lie over a candidate list. Which of them are open is
 * decided by state in the taps object and the list's store, and closing one calls back there, so
 * this component has no state of its own. The conditions are independent of each other.
 */
import { observer } from 'mobx-react-lite';
import { AppStrings } from '@/core/strings/AppStrings';
import { NPSFeedbackPopup } from '@/screens/feedback/NPSFeedbackPopup';
import { AlertHelperBox } from '@/ui/widgets/AlertHelperBox';
import { MoreBottomSheet } from '@/ui/widgets/MoreBottomSheet';
import type { CandidateTaps } from './CandidateTaps';
import { RejectReasonPopup } from './RejectReasonPopup';
import { ViewStatusOptions } from './ViewStatusOptions';

export const ListSheets = observer(function ListSheets({ taps }: { taps: CandidateTaps }) {
  const { store, statusOf } = taps;
  // Only the first waiting rejection is asked about. The history id as key gives the next one a
  // fresh popup, so reasons ticked for one candidate don't carry over to another.
  const [rejection] = taps.rejections;
  // The payment flag changes only the button's text here; the single handler has to tell the cases
  // apart itself.
  const { show, msg, showPayment } = store.showUnlockCandidateError;
  return (
    <>
      {taps.isSortOpen && (
        <MoreBottomSheet
          data={store.search.getSortArray()}
          onApplyClick={taps.onSortClick}
          onRequestClose={taps.closeSort}
        />
      )}
      {taps.moreOf !== undefined && (
        <MoreBottomSheet
          data={['View Resume', AppStrings.sms].map((title) => ({ title, isSelected: false }))}
          onApplyClick={taps.onMoreClick}
          onRequestClose={taps.closeMore}
        />
      )}
      {show && (
        <AlertHelperBox
          title="Reason"
          message={msg}
          showSingleButton
          singleButtonText={showPayment ? AppStrings.recharge : 'Okay'}
          onCrossClick={taps.closeRefusal}
        />
      )}
      {statusOf && (
        <ViewStatusOptions
          store={store}
          candidate={statusOf}
          onRequestClose={taps.closeStatus}
          onReject={taps.explainRejection}
        />
      )}
      {store.rating.showNpsFeedback && (
        <NPSFeedbackPopup
          showClose
          npsData={store.rating.npsData}
          onRequestClose={() => store.rating.setNpsValue(false)}
        />
      )}
      {rejection && (
        <RejectReasonPopup
          key={rejection.historyId}
          statusId={rejection.historyId}
          name={rejection.name}
          onRequestClose={() => taps.closeRejection(rejection.historyId)}
        />
      )}
    </>
  );
});
