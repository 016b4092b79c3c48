/*
 * Shows a yes/no question and, after a "Yes", a field for the number. The answer is kept twice in
 * the form store: `whatsappSelected` drives the radio buttons, while `whatsapp_no` in the record
 * holds either a number or the marker for "No". `choose` sets both together, and typing changes
 * only the number.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { useStore } from '@/core/stores/useStore';
import { isPhoneNumber, phoneDigits } from '@/core/utility/phoneNumber';
import { FormController } from '@/stores/jobForm/FormController';
import { Colors } from '@/ui/theme/Colors';
import { FormStyles } from '@/ui/theme/FormStyles';
import { AppTextInput } from '@/ui/widgets/AppTextInput';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { Choice } from '@/ui/widgets/Choice';
import { ErrorText } from '@/ui/widgets/ErrorText';
import { Question } from '@/ui/widgets/Question';
import { RadioCircle } from '@/ui/widgets/RadioCircle';
import { FieldPlace } from '../fields/FormPage';

const events = FeatureAnalyticsEvents.job_post_form.company_details;

/**
 * Used as the visible text and as the title of the group of radio buttons, so the two stay the
 * same.
 */
const QUESTION = 'Do you want your Job updates on Whatsapp?';

/** Value of `whatsapp_no` for the answer "No". */
export const NOT_SELECTED = 'NOT_SELECTED';

/** Asks whether the employer wants updates on the job by WhatsApp. Shown only in some cities. */
export const WhatsappQuestion = observer(function WhatsappQuestion() {
  const form = useStore(FormController);
  // `record` and `errors` are the store's own objects; the handlers below write to them directly.
  const { showWhatsappOption, whatsappSelected: answer, formInputJson: record, formInputError: errors } = form;
  // Where the question isn't offered, nothing is written either, so `whatsapp_no` keeps its value.
  if (!showWhatsappOption) return null;

  const choose = (chosen: boolean) => {
    form.report(events.selected_whatsapp_option_on_jpf);
    errors.whatsappOptionError = '';
    const { whatsapp_no, phone_no } = record;
    // Remembers the number before it is overwritten. The check for the marker keeps a second tap
    // on "No" from storing the marker as a number. A number equal to the contact number is
    // remembered as null, so that a later "Yes" uses the contact number as it is then.
    if (whatsapp_no !== NOT_SELECTED) form.otherWhatsappNumber = whatsapp_no === phone_no ? null : whatsapp_no;
    // With contact number 9876543210 and 9123456789 typed, "No" stores the marker and the next
    // "Yes" restores 9123456789. Without a remembered number, `||` falls back to the contact
    // number.
    record.whatsapp_no = chosen ? form.otherWhatsappNumber || phone_no : NOT_SELECTED;
    // Kept apart from the number, so that the field stays open while its text is deleted.
    form.whatsappSelected = chosen;
  };
  // Compares strictly with `answer`, so neither button is selected as long as the answer is null.
  const choice = (label: string, value: boolean) => (
    <Choice role="radio" label={label} selected={answer === value} style={styles.choice} onPress={() => choose(value)}>
      <AppTextView style={styles.label}>{label}</AppTextView>
      <RadioCircle selected={answer === value} />
    </Choice>
  );
  // Each error has its own `FieldPlace`, so the page can scroll either to the question or to the
  // number field.
  return (
    <>
      <FieldPlace errors={['whatsappOptionError']}>
        <AppTextView style={FormStyles.jobTitle}>{QUESTION}</AppTextView>
        <Question title={QUESTION} hasOneAnswer style={styles.row}>
          {choice('Yes', true)}
          {choice('No', false)}
        </Question>
        {errors.whatsappOptionError !== '' && <ErrorText errorText={errors.whatsappOptionError} />}
      </FieldPlace>
      {answer && (
        <FieldPlace errors={['whatsappError']}>
          <AppTextInput
            title="Whatsapp Number"
            placeholder="98xxxxxxxx"
            keyboardType="number-pad"
            borderStyle="BORDER"
            inputHeight={44}
            value={record.whatsapp_no ?? ''}
            valid={isPhoneNumber(record.whatsapp_no ?? '')}
            errorText={errors.whatsappError}
            onChangeText={(text) => {
              form.report(events.text_change_whatsapp_on_jpf);
              errors.whatsappError = '';
              // Doesn't touch `otherWhatsappNumber`; the typed number is remembered at the next
              // tap on an answer.
              record.whatsapp_no = phoneDigits(text, record.whatsapp_no ?? '');
            }}
          />
        </FieldPlace>
      )}
    </>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  choice: { flexDirection: 'row', alignItems: 'center', minHeight: 44, marginRight: 30 },
  label: { marginRight: 10, fontSize: 14, color: Colors.greyText },
});
