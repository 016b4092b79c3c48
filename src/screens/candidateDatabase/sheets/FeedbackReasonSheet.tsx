/*
 * Collects a free-text reason for a rating and sends it through the store. The caller owns the
 * text and the open state, while the store tells whether a rating is being sent. Submitting waits
 * for the store's answer before the sheet closes.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, TextInput } from 'react-native';
import type { CandidateRecord } from '@/api/endpoints/candidates';
import { useOnMount } from '@/ui/useOnMount';
import { appFont } from '@/ui/theme/appFont';
import { Colors } from '@/ui/theme/Colors';
import { BottomSheet } from '@/ui/widgets/BottomSheet';
import { ButtonV2 } from '@/ui/widgets/ButtonV2';
import { SheetHeader } from '@/ui/widgets/SheetHeader';
import { useDatabase } from '../DatabaseContext';

const TITLE = 'Tell us what you liked about this candidate';

interface FeedbackReasonSheetProps {
  candidate: CandidateRecord;
  /** The typed text. It is kept outside the sheet, so that it is still there when the sheet is opened again. */
  reason: string;
  setReason: (reason: string) => void;
  onClose: () => void;
}

/** Asks why a candidate is relevant or not. The sheet stays open until the reason is saved. */
export const FeedbackReasonSheet = observer(function FeedbackReasonSheet({
  candidate,
  reason,
  setReason,
  onClose,
}: FeedbackReasonSheetProps) {
  const store = useDatabase();
  useOnMount(() => store.logFeedback('view_candidate_form_shown', candidate));
  // The lookup is by candidate id, so sending a rating for another candidate does not lock this
  // sheet. While it is true, the text cannot be edited and the button shows its loader.
  const isSending = store.rating.has(candidate.id);
  // Runs for the close button in the header. A successful submit calls onClose directly, so it
  // does not log this event.
  const close = () => {
    onClose();
    store.logFeedback('view_candidate_form_closed', candidate);
  };
  // A falsy result leaves the sheet open with the text in place, so the employer can submit again.
  const submit = async () => {
    if (await store.explainRating(candidate, reason)) onClose();
  };
  return (
    <BottomSheet style={styles.sheet}>
      <SheetHeader title={TITLE} onClose={close} />
      <TextInput
        accessibilityLabel={TITLE}
        multiline
        numberOfLines={6}
        value={reason}
        editable={!isSending}
        style={styles.input}
        onChangeText={setReason}
      />
      <ButtonV2
        title="Submit"
        type="primary"
        width="100%"
        height={48}
        disabled={reason === ''}
        showLoader={isSending}
        onPress={() => void submit()}
      />
    </BottomSheet>
  );
});

const styles = StyleSheet.create({
  sheet: { gap: 12, paddingHorizontal: 20 },
  input: {
    height: 120,
    padding: 10,
    borderWidth: 1,
    borderColor: Colors.borderLightGrey,
    borderRadius: 6,
    fontFamily: appFont,
    fontSize: 14,
    textAlignVertical: 'top',
    color: Colors.text_black,
  },
});
