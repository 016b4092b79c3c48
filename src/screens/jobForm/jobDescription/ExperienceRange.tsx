import { observer } from 'mobx-react-lite';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { useStore } from '@/core/stores/useStore';
import { getFilteredExperienceList, getMonthsAndYearText } from '@/stores/jobForm/experience';
import { FormController } from '@/stores/jobForm/FormController';
import { DropDownPair } from '../DropDownPair';
import { FieldPlace } from '../fields/FormPage';

const events = FeatureAnalyticsEvents.job_post_form.job_description;

/** In months: at least up to 10 years can be asked for, and at most up to 15. */
const BEYOND_MINIMUM = 132;
const BEYOND_MAXIMUM = 192;

/** The experience as the newer form asks for it. */
export const ExperienceRange = observer(function ExperienceRange() {
  const form = useStore(FormController);
  if (!form.newSkillsForm) return null;
  const { min_experience, max_experience } = form.formInputJson.work_experience ?? {};

  const afterChoice = (event: string) => {
    form.checkWorkExperience();
    void form.checkIfSkillsMandatory();
    form.report(event);
  };
  return (
    <FieldPlace errors={['experienceError']}>
      <DropDownPair
        isMandatory
        linkDropDowns
        firstDropDownTitle="Minimum Experience"
        secondDropDownTitle="Maximum Experience"
        firstDropDownPlaceHolder="Select Min"
        secondDropDownPlaceHolder="Select Max"
        firstDropDownData={getFilteredExperienceList(0, BEYOND_MINIMUM)}
        secondDropDownData={getFilteredExperienceList(min_experience ?? 0, BEYOND_MAXIMUM)}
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
