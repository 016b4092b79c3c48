/*
 * Asks one question with answers to tick, and reports the codes of the ticked ones. The ticks live
 * in this component, while sending and closing belong to the parent, which passes `isSending` back
 * while it works.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { StatusFeedbackQuestion } from '@/api/endpoints/candidates';
import { ScrollView } from '@/platform/ScrollView';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { BottomSheet } from '@/ui/widgets/BottomSheet';
import { ButtonV2 } from '@/ui/widgets/ButtonV2';
import { CheckboxGroup } from '@/ui/widgets/CheckboxGroup';
import type { ChoiceOption } from '@/ui/widgets/choiceRecords';
import { SheetHeader } from '@/ui/widgets/SheetHeader';

interface DatabaseATSFeedbackSheetProps {
  atsFeedbackData: StatusFeedbackQuestion;
  /** The candidate's name. */
  name?: string;
  /** `reasons` are the codes of the chosen answers. There may be none. */
  onSubmit: (reasons: string[]) => void;
  onClose: () => void;
  /**
   * Locks the answers and shows the loader on the button, so the ticks on the screen stay those
   * that were submitted.
   */
  isSending: boolean;
}

/** Asks for the reason of a new status. The service chooses the question and the answers. */
export function DatabaseATSFeedbackSheet({
  atsFeedbackData,
  name,
  onSubmit,
  onClose,
  isSending,
}: DatabaseATSFeedbackSheetProps) {
  const { question = '', responses = [] } = atsFeedbackData;
  // The function runs only on the first render. Other `atsFeedbackData` in a mounted sheet changes
  // the title but not the answers, so a new question needs a new mount or key. An answer without a
  // display name shows its code.
  const [options, setOptions] = useState<ChoiceOption[]>(() =>
    responses.map(({ constant_name: value, display_name: label = value }) => ({ value, label, selected: false })),
  );
  // If the first and third of three answers are ticked, this sends their two codes in that order.
  // With no ticks it sends an empty list.
  const submit = () => onSubmit(options.flatMap(({ value, selected }) => (selected ? String(value) : [])));
  return (
    <BottomSheet style={styles.sheet}>
      <SheetHeader title={question} onClose={onClose} />
      {Boolean(name) && <AppTextView style={styles.name}>{name}</AppTextView>}
      <ScrollView style={styles.answers}>
        <CheckboxGroup type="button" options={options} setOptions={setOptions} disabled={isSending} />
      </ScrollView>
      <ButtonV2 title="Submit" type="primary" width="100%" showLoader={isSending} onPress={submit} />
    </BottomSheet>
  );
}

/**
 * The answers take only the height they need and scroll if the sheet reaches its limit.
 */
const styles = StyleSheet.create({
  sheet: { gap: 12, maxHeight: '90%', paddingHorizontal: 20 },
  name: { fontSize: 15, fontWeight: '600', color: Colors.text_dark },
  answers: { flexGrow: 0 },
});
