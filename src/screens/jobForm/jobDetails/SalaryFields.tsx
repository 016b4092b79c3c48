/*
 * Asks for the lowest and highest monthly salary, and colours both borders and one icon by how the
 * stored values stand. Each keystroke reports an event, clears the shared error and writes the
 * cleaned text to the form store, from which the next render computes the verdicts again. The
 * error text is only read and cleared here, so a range that doesn't fit stays neutral unless
 * `salError` has been filled.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { useStore } from '@/core/stores/useStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { endOfRange, HIGHEST_SALARY, LOWEST_SALARY } from '@/core/utility/amounts';
import { FormController } from '@/stores/jobForm/FormController';
import { numberOnlyInput } from '@/stores/jobForm/inputCleaners';
import { FontAwesome5 } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';
import { FormStyles } from '@/ui/theme/FormStyles';
import { AppTextInput } from '@/ui/widgets/AppTextInput';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { ErrorText } from '@/ui/widgets/ErrorText';
import { Question } from '@/ui/widgets/Question';
import { FieldPlace } from '../fields/FormPage';

const events = FeatureAnalyticsEvents.job_post_form.job_detail;

type Verdict = 'right' | 'wrong' | 'open';
/**
 * An error outranks a right value: while `salError` is set, both inputs are red, even if one of
 * them is in range.
 */
const verdictOn = (isWrong: boolean, isRight: boolean): Verdict => (isWrong ? 'wrong' : isRight ? 'right' : 'open');

/** The range of the monthly salary. */
export const SalaryFields = observer(function SalaryFields() {
  const form = useStore(FormController);
  const { formInputJson: record, formInputError: errors } = form;
  // An empty text becomes 0. Text that is no number becomes NaN, which fails the comparisons
  // below, so it never shows as right.
  const [min, max] = [Number(record.min_salary), Number(record.max_salary)];
  const isWrong = errors.salError !== '';
  const isMinRight = min >= LOWEST_SALARY && min <= HIGHEST_SALARY && max <= HIGHEST_SALARY;
  // The check for an empty maximum is needed because two empty fields would pass as 0 >= 0. With
  // 15000 and 12000, the maximum stays neutral as long as there is no error.
  const isMaxRight = record.max_salary !== '' && max >= min;
  const all = verdictOn(isWrong, isMinRight && isMaxRight);

  // A function that returns elements, not a component: a component type created in here would
  // differ on each render, and React would remount the input, which loses the focus.
  const input = (field: 'min_salary' | 'max_salary', label: string, event: string, isRight: boolean) => (
    <View style={styles.input}>
      <AppTextInput
        label={label}
        placeholder="10,000"
        keyboardType="number-pad"
        returnKeyType="done"
        inputHeight={44}
        value={record[field]}
        customStyle={borders[verdictOn(isWrong, isRight)]}
        onChangeText={(text) => {
          form.report(event);
          errors.salError = '';
          // `endOfRange` gets the raw text, before it is reduced to a number; its flag is true for
          // the maximum.
          record[field] = numberOnlyInput(endOfRange(text, field === 'max_salary'));
        }}
      />
    </View>
  );

  return (
    <FieldPlace errors={['salError']}>
      <AppTextView style={FormStyles.jobTitle}>{AppStrings.i_will_pay_a_monthly_salary_of}</AppTextView>
      <Question title={AppStrings.i_will_pay_a_monthly_salary_of} style={styles.row}>
        {input('min_salary', 'Minimum salary', events.text_change_min_salary_on_jpf, isMinRight)}
        <AppTextView style={FormStyles.textTO}>to</AppTextView>
        {input('max_salary', 'Maximum salary', events.text_change_max_salary_on_jpf, isMaxRight)}
        <FontAwesome5
          name={isWrong ? 'times-circle' : 'check-circle'}
          size={16}
          color={iconColors[all]}
          style={styles.verdict}
        />
      </Question>
      {isWrong && <ErrorText errorText={errors.salError} />}
    </FieldPlace>
  );
});

const iconColors: Record<Verdict, string> = {
  right: Colors.txt_green,
  wrong: Colors.error_red,
  open: Colors.text_light_grey,
};

const borders = StyleSheet.create({
  right: { borderWidth: 1, borderColor: Colors.txt_green },
  wrong: { borderWidth: 1, borderColor: Colors.error_red },
  open: { borderWidth: 0.5, borderColor: Colors.text_black },
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  input: { flex: 1 },
  verdict: { marginLeft: 5 },
});
