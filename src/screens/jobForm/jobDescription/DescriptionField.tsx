/*
 * Text field for the job description, which stores a cleaned form of what is typed. Each change is
 * cleaned, written to the job post, and then compared with the typed text, so that a note can tell
 * the employer about dropped letters.
 */
import { observer } from 'mobx-react-lite';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { useStore } from '@/core/stores/useStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { FormController } from '@/stores/jobForm/FormController';
import { textCleaner } from '@/stores/jobForm/inputCleaners';
import { FormInput } from '../fields/FormInput';
import { useDroppedLetters } from '../fields/useDroppedLetters';

export const DescriptionField = observer(function DescriptionField() {
  const { formInputJson: record, MAX_JOB_DESCRIPTION_CHAR_LIMIT } = useStore(FormController);
  const { note, compare } = useDroppedLetters(record.job_description);
  // The limit from the store only decides `valid`. It is separate from the 5000 given to the
  // input.
  return (
    <FormInput
      error="jobDescriptionError"
      event={FeatureAnalyticsEvents.job_post_form.job_description.text_change_job_role_desc_on_jpf}
      title={AppStrings.describe_the_job_role_for_the_staff}
      isMultiLine
      inputHeight={140}
      maxLenght={5000}
      value={record.job_description}
      valid={record.job_description.length <= MAX_JOB_DESCRIPTION_CHAR_LIMIT}
      note={note}
      onChangeText={(text) => {
        record.job_description = textCleaner(text);
        // Needs the typed text as well as the kept one: the cleaned text no longer shows that
        // letters of another script were dropped.
        compare(text, record.job_description);
      }}
    />
  );
});
