/*
 * Draws the form for the reasons behind a score: options to tick, a free text and a submit button.
 * It is fully controlled, so ticks, text and ticket choice live in the caller and come back as
 * props after each change. As soon as the text isn't empty, the question about a support ticket
 * appears with its radio buttons. While busy, all inputs are locked and the button shows a loader.
 */
import { StyleSheet, View } from 'react-native';
import type { SupportTicketOption } from '@/stores/feedback/npsAnswers';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { ButtonV2 } from '@/ui/widgets/ButtonV2';
import { CheckboxGroup } from '@/ui/widgets/CheckboxGroup';
import { RadioButtonGroupV2 } from '@/ui/widgets/RadioButtonGroupV2';
import { FeedbackInput } from './FeedbackInput';

interface Reason {
  label: string;
  selected: boolean;
}

/**
 * Generic, so that setOptions gives the caller its own option type back, with any fields beyond
 * label and selected.
 */
interface MultiSelectUIProps<Option extends Reason> {
  question?: string;
  options: Option[];
  setOptions: (options: Option[]) => void;
  /**
   * Compared with the empty string without trimming, so a single space already brings up the
   * ticket question.
   */
  openFeedback: string;
  setOpenFeedback: (text: string) => void;
  onPress: () => void;
  isBusy: boolean;
  /** "primary" is drawn below the first question, "secondary" is a page of its own. */
  formType?: 'primary' | 'secondary';
  supportTicketQuestion?: string;
  supportTicketOptions: SupportTicketOption[];
  /**
   * Receives a new array and not a changed one. The radio buttons' result is matched by position,
   * so they have to keep the order: with options A and B, a result of [false, true] selects B. The
   * other fields of each option are kept, and an option without a counterpart ends up with
   * selected undefined.
   */
  setSupportTicketOptions: (options: SupportTicketOption[]) => void;
}

/** Checkboxes and a free text. Once there is a text, it also offers to raise a support ticket. */
export function MultiSelectUI<Option extends Reason>({
  question,
  options,
  setOptions,
  openFeedback,
  setOpenFeedback,
  onPress,
  isBusy,
  formType = 'primary',
  supportTicketQuestion,
  supportTicketOptions,
  setSupportTicketOptions,
}: MultiSelectUIProps<Option>) {
  // Without options the whole form is left out, including the text field and the submit button.
  if (!options.length) return null;
  // Only the primary form gets the thick line on top, which sets it apart from the question above
  // it.
  const isPrimary = formType === 'primary';
  return (
    <View style={[styles.block, isPrimary && styles.ruled]}>
      {question && <AppTextView style={styles.question}>{question}</AppTextView>}
      <CheckboxGroup type="button" options={options} setOptions={setOptions} disabled={isBusy} />
      <FeedbackInput
        placeholder="Please Enter feedback here..."
        value={openFeedback}
        editable={!isBusy}
        style={styles.input}
        onChangeText={setOpenFeedback}
      />
      {openFeedback !== '' && (
        <>
          <AppTextView style={styles.question}>{supportTicketQuestion}</AppTextView>
          <RadioButtonGroupV2
            flow="horizontal"
            disabled={isBusy}
            options={supportTicketOptions.map(({ key, selected = false, ...rest }) => ({
              value: key,
              selected,
              ...rest,
            }))}
            setOptions={(chosen) =>
              setSupportTicketOptions(
                supportTicketOptions.map((option, place) => ({ ...option, selected: chosen[place]?.selected })),
              )
            }
          />
        </>
      )}
      <ButtonV2
        type="primary"
        title="Submit"
        width="100%"
        showLoader={isBusy}
        style={styles.submit}
        onPress={onPress}
      />
    </View>
  );
}

/**
 * The text field's style adds the border colour and the rounding. The width of the border comes
 * from FeedbackInput itself.
 */
const styles = StyleSheet.create({
  block: { marginTop: 16 },
  ruled: { borderTopWidth: 3, borderTopColor: Colors.paleBlue },
  question: { marginVertical: 12, fontSize: 16, lineHeight: 22, fontWeight: '500', color: Colors.greyText },
  input: { borderColor: Colors.borderGrey, borderRadius: 10 },
  submit: { marginTop: 12 },
});
