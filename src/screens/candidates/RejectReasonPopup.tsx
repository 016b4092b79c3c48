/*
 * Asks why a candidate was rejected and sends the ticked reasons for one status change. Ticks are
 * collected in local state, and submitting sends them all in one call. The sheet closes itself
 * only after the reasons are saved; a failed attempt leaves it open with the ticks intact. Both
 * events, for opening and for the header's close button, are logged here.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { Id } from '@/api/endpoint';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { AppStrings } from '@/core/strings/AppStrings';
import { ScrollView } from '@/platform/ScrollView';
import { CandidateRejectReasons } from '@/stores/candidates/CandidateStatus';
import { explainRejection } from '@/stores/candidates/explainRejection';
import { Colors } from '@/ui/theme/Colors';
import { useOnMount } from '@/ui/useOnMount';
import { AppButton } from '@/ui/widgets/AppButton';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { Choice } from '@/ui/widgets/Choice';
import { SheetHeader } from '@/ui/widgets/SheetHeader';
import { SheetWindow } from '@/ui/widgets/SheetWindow';

interface RejectReasonPopupProps {
  /** Id of the status change. */
  statusId: Id;
  /** The candidate's name. */
  name: string;
  /**
   * Called after a successful save as well as on dismissal, so the caller can't tell from it
   * whether reasons were sent.
   */
  onRequestClose: () => void;
}

export function RejectReasonPopup({ statusId, name, onRequestClose }: RejectReasonPopupProps) {
  // Holds the values of the reasons, not their labels, in the order they were ticked. While it is
  // empty, the submit button is disabled.
  const [chosen, setChosen] = useState<string[]>([]);
  // Locks the checkboxes and the submit button during the call, so the ticks on screen match what
  // was sent and a second tap can't send them twice.
  const [isSending, setIsSending] = useState(false);
  useOnMount(() => AppAnalytics.logEvent(AnalyticsEvents.LAND_ON_VC_REJECT_OPTIONS));

  // Builds a new array each time, because React would not redraw after a change to the old one.
  // With A and B ticked, toggling A leaves B, and toggling C gives A, B, C.
  const toggle = (value: string) =>
    setChosen(chosen.includes(value) ? chosen.filter((one) => one !== value) : [...chosen, value]);
  const submit = async () => {
    setIsSending(true);
    // Resolves to whether the save succeeded, so a refusal arrives as a false value and not as an
    // exception.
    const isSaved = await explainRejection(statusId, chosen);
    // Unlocks the form in both cases, which is what makes another attempt possible after a
    // failure.
    setIsSending(false);
    if (isSaved) onRequestClose();
  };

  return (
    <SheetWindow panelStyle={styles.panel} closesBeside={false} onClose={onRequestClose}>
      <SheetHeader
        title="Select Reason"
        onClose={() => {
          AppAnalytics.logEvent(AnalyticsEvents.CLICK_ON_CLOSE_VC_OPTIONS_POPUP);
          onRequestClose();
        }}
      />
      {name !== '' && <AppTextView style={styles.name}>{name}</AppTextView>}
      <ScrollView style={styles.reasons}>
        {CandidateRejectReasons.map(({ value, label }) => (
          <Choice
            key={value}
            role="checkbox"
            label={label}
            selected={chosen.includes(value)}
            disabled={isSending}
            style={styles.reason}
            onPress={() => toggle(value)}
          >
            <AppTextView style={[styles.label, chosen.includes(value) && styles.chosen]}>{label}</AppTextView>
          </Choice>
        ))}
      </ScrollView>
      <AppButton
        title={AppStrings.submit}
        marginTop={10}
        marginRight={0}
        isDisabled={!chosen.length || isSending}
        disableUI
        showLoader={isSending}
        onPress={() => void submit()}
      />
    </SheetWindow>
  );
}

/**
 * The list of reasons doesn't grow beyond its content, so a short list leaves no gap above the
 * button. A reason is at least 44 high to be easy to tap.
 */
const styles = StyleSheet.create({
  panel: { paddingHorizontal: 30, paddingVertical: 10 },
  name: { marginTop: 10, fontSize: 15, fontWeight: '600', color: Colors.text_dark },
  reasons: { flexGrow: 0, marginTop: 10 },
  reason: { justifyContent: 'center', minHeight: 44 },
  label: { fontSize: 17, fontWeight: '300' },
  chosen: { fontWeight: '600', color: Colors.primary },
});
