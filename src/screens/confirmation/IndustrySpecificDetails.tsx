/*
 * Draws the industry questions from data: groups hold questions, and a question is either a set of
 * options or a text field. Picks and typed text go straight to the shared store, which holds the
 * answers, so the components keep no state of their own. The store gets the question object
 * itself, not an id or a position. One button submits all groups together, and errors come back on
 * the group they belong to.
 */
import { observer } from 'mobx-react-lite';
import { Keyboard, StyleSheet, View } from 'react-native';
import type { IndustryOption, IndustryQuestion, IndustryQuestionGroup } from '@/api/endpoints/confirmationRecords';
import { useStore } from '@/core/stores/useStore';
import { ConfirmDetailStore } from '@/stores/confirmation/ConfirmDetailStore';
import { MaterialCommunityIcons } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';
import { AppButton } from '@/ui/widgets/AppButton';
import { AppTextInput } from '@/ui/widgets/AppTextInput';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { Choice } from '@/ui/widgets/Choice';
import { ErrorText } from '@/ui/widgets/ErrorText';
import { ShadowCard } from '@/ui/widgets/ShadowCard';
import { useShowSkip } from './ConfirmationFrame';

/**
 * The first icon of each pair is for an unselected option, the second for a selected one. The keys
 * are the question types that have options, and they also serve as the accessibility role.
 */
const marks = {
  radio: ['radiobox-blank', 'radiobox-marked'],
  checkbox: ['checkbox-blank-outline', 'checkbox-marked'],
} as const;

/**
 * Reads the selected flag inside its own observer, so that a pick can redraw the options concerned
 * without the rest of the card.
 */
const Option = observer(function Option({
  role,
  option,
  onPress,
}: {
  role: keyof typeof marks;
  option: IndustryOption;
  onPress: () => void;
}) {
  const { display = '', selected = false } = option;
  return (
    <Choice role={role} label={display} selected={selected} style={styles.option} onPress={onPress}>
      <AppTextView style={styles.optionText}>{display}</AppTextView>
      <MaterialCommunityIcons name={marks[role][selected ? 1 : 0]} size={20} color={Colors.primary} />
    </Choice>
  );
});

/**
 * Chooses the input by the question's type: radio and checkbox show options, and any other type,
 * even an unknown one, falls through to a text field.
 */
const Answer = observer(function Answer({
  question,
  about,
  isFirst,
}: {
  question: IndustryQuestion;
  /** The group's label, for screen readers: the field itself may have no placeholder. */
  about: string;
  /**
   * Puts the word "to" before every text field but the first of its group. Two number fields thus
   * read as a range, such as 9 to 18.
   */
  isFirst: boolean;
}) {
  const store = useStore(ConfirmDetailStore);
  // The empty default for value keeps the field controlled before anything has been typed.
  const { type, options = [], value = '', placeholder = '', input_type } = question;
  if (type === 'radio' || type === 'checkbox') {
    return (
      <View
        accessibilityRole={type === 'radio' ? 'radiogroup' : undefined}
        accessibilityLabel={about}
        style={[styles.row, styles.options]}
      >
        {options.map((option, position) => (
          <Option key={position} role={type} option={option} onPress={() => store.pickAnswer(question, option)} />
        ))}
      </View>
    );
  }
  // The screen reader label joins the group's label and the placeholder: "Working hours" and
  // "From" give "Working hours From". Without a placeholder, trim removes the space left at the
  // end.
  return (
    <>
      {!isFirst && <AppTextView style={styles.to}>to</AppTextView>}
      <View style={styles.field}>
        <AppTextInput
          label={`${about} ${placeholder}`.trim()}
          value={value}
          placeholder={placeholder}
          keyboardType={input_type === 'number' ? 'number-pad' : 'default'}
          inputHeight={44}
          onChangeText={(text) => store.typeAnswer(question, text)}
        />
      </View>
    </>
  );
});

/**
 * Shows one label for all its questions, and one error below them. The error thus concerns the
 * group as a whole, for instance both ends of a range.
 */
const Group = observer(function Group({ group }: { group: IndustryQuestionGroup }) {
  const { label = '', description, inputs, errorMessage } = group;
  return (
    <View style={styles.group}>
      <AppTextView style={styles.label}>
        {`${label} `}
        {!!description && <AppTextView style={styles.description}>({description})</AppTextView>}
      </AppTextView>
      <View style={styles.row}>
        {inputs.map((question, position) => (
          <Answer key={position} question={question} about={label} isFirst={position === 0} />
        ))}
      </View>
      {!!errorMessage && <ErrorText errorText={errorMessage} />}
    </View>
  );
});

/** Form for the questions that candidates of the job's industry often ask. */
export const IndustrySpecificDetails = observer(function IndustrySpecificDetails() {
  const store = useStore(ConfirmDetailStore);
  const showSkip = useShowSkip();
  const { industrySpecificDetailsLoader: isSaving, industrySpecificDetailsDisable: isSaved } = store;
  // Covers both details that haven't arrived and an empty list, so no card with a lone button
  // appears.
  if (!store.industrySpecificDetails?.length) return null;
  // Puts the keyboard away first, so that it doesn't cover the errors or the button's progress.
  // The promise isn't awaited; the outcome shows through the store's fields.
  const save = () => {
    Keyboard.dismiss();
    void store.handleIndustrySpecificSubmit(showSkip);
  };
  // The button is blocked during a save and also once the store marks the details as saved, but
  // the loader shows only during the save.
  return (
    <ShadowCard style={styles.card}>
      {store.industrySpecificDetails.map((group, position) => (
        <Group key={position} group={group} />
      ))}
      <AppButton
        title="Update"
        width={90}
        height={30}
        marginTop={4}
        marginRight={0}
        isDisabled={isSaving || isSaved}
        disableUI={isSaving || isSaved}
        showLoader={isSaving}
        onPress={save}
      />
    </ShadowCard>
  );
});

/**
 * Text fields ask for a width of at least 100 and grow into the free space. Two of them share a
 * row if it has room for both and the "to"; otherwise the row wraps.
 */
const styles = StyleSheet.create({
  card: { gap: 14, padding: 16, borderRadius: 6, backgroundColor: Colors.white },
  group: { gap: 2 },
  label: { fontSize: 14, fontWeight: '600', lineHeight: 20, color: Colors.text_dark },
  description: { fontSize: 12, fontWeight: '400' },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 12 },
  options: { flexShrink: 1 },
  option: { flexDirection: 'row', alignItems: 'center', maxWidth: '100%', minHeight: 44, marginRight: 8 },
  optionText: { marginRight: 6, fontSize: 14, color: Colors.text_dark },
  to: { marginTop: 8, color: Colors.text_dark },
  field: { flexGrow: 1, flexBasis: 100, minWidth: 100 },
});
