/*
 * Mounts the overlays of the candidate database page, each one only while its flag in the shared
 * store is set. The filter and sort sheets also wait until their options are present, and the
 * feedback sheet needs both its data and its flag. No overlay is tracked here: the store opens
 * them, and they close once it clears the flag.
 */
import { observer } from 'mobx-react-lite';
import { useDatabase } from '../DatabaseContext';
import { CandidateMessagingSheet } from './CandidateMessagingSheet';
import { DatabaseATSFeedbackSheet } from './DatabaseATSFeedbackSheet';
import { DatabaseFilters } from './DatabaseFilters';
import { DatabaseSortOptionsSheet } from './DatabaseSortOptionsSheet';
import { UnlockLimitAlertPopup } from './UnlockLimitAlertPopup';

/** The sheets and popups of the page. Each starts with fresh state when it is opened. */
export const DatabaseSheets = observer(function DatabaseSheets() {
  const store = useDatabase();
  const { filterOptions, sortOptions, unlockLimitAlert } = store;
  // The key on the feedback sheet makes React build it anew when status_history_id changes, so
  // state from one status cannot carry over to the next.
  return (
    <>
      {unlockLimitAlert.showPopup && (
        <UnlockLimitAlertPopup
          unlockLimitAlertTime={unlockLimitAlert.unlockLimitAlertTime}
          onClose={store.closeUnlockLimitAlert}
        />
      )}
      {store.showFilters && filterOptions && <DatabaseFilters filterOptions={filterOptions} />}
      {store.showSortSheet && sortOptions && <DatabaseSortOptionsSheet sortOptions={sortOptions} />}
      {store.atsFeedbackData && store.showStatusQuestion && (
        <DatabaseATSFeedbackSheet
          key={store.status_history_id}
          atsFeedbackData={store.atsFeedbackData}
          name={store.questions[0]?.name}
          onSubmit={store.submitStatusFeedback}
          onClose={store.closeStatusQuestion}
          isSending={store.isSendingFeedback}
        />
      )}
      {store.showMessagePopup && <CandidateMessagingSheet />}
    </>
  );
});
