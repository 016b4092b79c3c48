/*
 * Lets the employer choose between the current salary range and an editable suggested one. The
 * amounts, the error and the chosen side are read from a shared SalaryChoice, so the components
 * are observers and keep no state of their own. Typing and checking go straight to that object,
 * while a change of side goes through the setSelection callback of the parent.
 */
import { observer } from 'mobx-react-lite';
import { Pressable, StyleSheet, TextInput, View } from 'react-native';
import { AppConstants } from '@/core/AppConstants';
import { RUPEE } from '@/core/utility/amounts';
import type { SalaryChoice } from '@/stores/requirements/SalaryChoice';
import { appFont } from '@/ui/theme/appFont';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { Choice } from '@/ui/widgets/Choice';
import { ErrorText } from '@/ui/widgets/ErrorText';
import { RadioCircle } from '@/ui/widgets/RadioCircle';
import { rowStyles } from './rowStyles';

/**
 * These two values are what setSelection receives, so the handler of the parent must know both.
 */
const { EXISTING_SALARY_SELECTION: EXISTING, SUGGESTED_SALARY_SELECTION: SUGGESTED } = AppConstants;

/**
 * Passed on whole from the group to both amount fields, which therefore work on the same
 * SalaryChoice.
 */
interface SalaryProps {
  salary: SalaryChoice;
  disabled: boolean;
  setSelection: (selection: string) => void;
}

/**
 * One end of the suggested range; bound names the property that is shown and typed into. Focusing
 * the field selects the suggested range, so the employer needn't press the radio button first. The
 * amounts are checked on blur, not by this field at each keystroke, because a half-typed amount
 * such as 1 on the way to 10000 would be judged too early.
 */
const AmountField = observer(function AmountField({
  salary,
  disabled,
  setSelection,
  bound,
  label,
}: SalaryProps & { bound: 'suggestedMinimum' | 'suggestedMaximum'; label: string }) {
  return (
    <TextInput
      accessibilityLabel={label}
      value={salary[bound]}
      editable={!disabled}
      keyboardType="number-pad"
      returnKeyType="done"
      style={[styles.field, salary.isSuggested ? styles.chosenField : undefined]}
      onChangeText={(text) => salary.type(bound, text)}
      onFocus={() => setSelection(SUGGESTED)}
      onBlur={() => salary.checkSalaryInputs()}
    />
  );
});

/** Radio buttons for the current salary range and for the suggested one, which can be edited. */
export const SalarySuggestionSelectionGroup = observer(function SalarySuggestionSelectionGroup(props: SalaryProps) {
  // The props stay in one object because both amount fields get them by spreading.
  const { salary, disabled, setSelection } = props;
  const { isSuggested, existing, error } = salary;
  // For 9000 and 12000 this is RUPEE followed by "9000 to 12000". The same string serves as
  // visible text and as the end of the accessibility label.
  const present = `${RUPEE} ${existing.min_salary} to ${existing.max_salary}`;
  // Exactly one side gets the larger, coloured style, as the pair is swapped with isSuggested.
  const [presentStyle, suggestedStyle] = isSuggested
    ? [rowStyles.label, rowStyles.selectedLabel]
    : [rowStyles.selectedLabel, rowStyles.label];
  // The suggested radio button wraps just its circle and the rupee sign, so that the text fields
  // stay separate controls. The word "to" between them is an extra touch target for the same
  // choice, and is kept out of accessibility and keyboard focus so that it isn't met as a second
  // control.
  return (
    <View accessibilityRole="radiogroup" style={styles.group}>
      <Choice
        role="radio"
        label={`Current Selection, ${present}`}
        selected={!isSuggested}
        disabled={disabled}
        style={styles.option}
        onPress={() => setSelection(EXISTING)}
      >
        <AppTextView style={styles.subheader}>Current Selection</AppTextView>
        <View style={styles.row}>
          <RadioCircle selected={!isSuggested} />
          <AppTextView style={presentStyle}>{present}</AppTextView>
        </View>
      </Choice>
      <View>
        <AppTextView style={styles.subheader}>Suggested</AppTextView>
        <View style={styles.row}>
          <Choice
            role="radio"
            label="Suggested"
            selected={isSuggested}
            disabled={disabled}
            style={styles.circle}
            onPress={() => setSelection(SUGGESTED)}
          >
            <RadioCircle selected={isSuggested} />
            <AppTextView style={suggestedStyle}>{RUPEE}</AppTextView>
          </Choice>
          <AmountField {...props} bound="suggestedMinimum" label="Minimum salary" />
          <Pressable accessible={false} tabIndex={-1} disabled={disabled} onPress={() => setSelection(SUGGESTED)}>
            <AppTextView style={[suggestedStyle, styles.to]}>to</AppTextView>
          </Pressable>
          <AmountField {...props} bound="suggestedMaximum" label="Maximum salary" />
        </View>
        {error !== '' && <ErrorText errorText={error} />}
      </View>
    </View>
  );
});

/**
 * The zero minWidth lets both fields shrink in a narrow row, and maxWidth stops them from
 * stretching on a wide one. chosenField comes after field in the style array, so its border, size
 * and colour win.
 */
const styles = StyleSheet.create({
  group: { gap: 12 },
  option: { minHeight: 44 },
  subheader: { marginBottom: 4, fontSize: 12, color: Colors.greyNew },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  circle: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  to: { paddingHorizontal: 8, paddingVertical: 10 },
  field: {
    flex: 1,
    minWidth: 0,
    maxWidth: 110,
    height: 44,
    marginLeft: 6,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderColor: Colors.borderGrey,
    borderRadius: 5,
    fontFamily: appFont,
    fontSize: 14,
    color: Colors.greyNew,
    backgroundColor: Colors.white,
  },
  chosenField: { borderColor: Colors.primaryNew, fontSize: 16, color: Colors.primaryNew },
});
