/*
 * Asks for the least and the most experience with two linked lists, counted in months. A choice is
 * stored first, then the range and the skills are checked, and then the event is reported. The
 * list of maximums is rebuilt from the chosen minimum on each redraw.
 */
import { observer } from 'mobx-react-lite';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { useStore } from '@/core/stores/useStore';
import { getFilteredExperienceList, getMonthsAndYearText } from '@/stores/jobForm/experience';
import { FormController } from '@/stores/jobForm/FormController';
import { DropDownPair } from '../DropDownPair';
import { FieldPlace } from '../fields/FormPage';

const events = FeatureAnalyticsEvents.job_post_form.job_description;

/** Limits (months, exclusive) of the two lists: the minimum goes up to 10 years, the maximum up to 15. */
const MINIMUM_LIMIT = 132;
/**
 * Being exclusive, the limit lies one year above the highest choice: 180 months (15 years) are
 * below 192, while 16 years are not.
 */
const MAXIMUM_LIMIT = 192;

/** Experience in the newer form. The older form has `ExperienceRow`. */
export const ExperienceRange = observer(function ExperienceRange() {
  const form = useStore(FormController);
  if (!form.newSkillsForm) return null;
  // A job post may have no `work_experience` yet. The empty object then leaves both values
  // undefined, and the list of maximums starts at 0.
  const { min_experience, max_experience } = form.formInputJson.work_experience ?? {};

  // Call this only after the setter: the checks take no arguments and rely on the store having the
  // new value.
  const afterChoice = (event: string) => {
    form.checkWorkExperience();
    // Not awaited, so the event is reported without waiting for the result.
    void form.checkIfSkillsMandatory();
    form.report(event);
  };
  // Both lists share one error, as it concerns the range and not a single value. With a minimum of
  // 24 months, the second list is built from 24 up to the limit of 192.
  return (
    <FieldPlace errors={['experienceError']}>
      <DropDownPair
        isMandatory
        linkDropDowns
        firstDropDownTitle="Minimum Experience"
        secondDropDownTitle="Maximum Experience"
        firstDropDownPlaceHolder="Select Min"
        secondDropDownPlaceHolder="Select Max"
        firstDropDownData={getFilteredExperienceList(0, MINIMUM_LIMIT)}
        secondDropDownData={getFilteredExperienceList(min_experience ?? 0, MAXIMUM_LIMIT)}
        firstSelectedValue={getMonthsAndYearText(min_experience)}
        secondSelectedValue={getMonthsAndYearText(max_experience)}
        errorText={form.formInputError.experienceError}
        onFirstDropDownChange={(option) => {
          form.setMinExperience(option);
          afterChoice(events.selected_minimum_experience_drop_down_on_jpf);
        }}
        onSecondDropDownChange={(option) => {
          form.setMaxExperience(option);
          afterChoice(events.selected_maximum_experience_drop_down_on_jpf);
        }}
      />
    </FieldPlace>
  );
});
