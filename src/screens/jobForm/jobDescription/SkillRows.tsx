/*
 * Draws up to two rows of chips, one for skills and one for requirements, and leaves out a row
 * that has no options. Picks in either row end in one function, which updates the form, clears
 * errors and reports the event of that row.
 */
import { observer } from 'mobx-react-lite';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { useStore } from '@/core/stores/useStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { FormController } from '@/stores/jobForm/FormController';
import { FormChips } from '../fields/FormChips';

const events = FeatureAnalyticsEvents.job_post_form.job_description;

/** Skills and requirements in the older form. The newer form has `SkillsField`. */
export const SkillRows = observer(function SkillRows() {
  const form = useStore(FormController);
  if (form.newSkillsForm) return null;
  const { skillsData, requirementsData } = form;
  // Passes both lists whichever row was tapped, so that `getSkills` sees the picks of the two rows
  // together.
  const take = (event: string) => {
    form.getSkills(skillsData, requirementsData);
    form.formInputError.skillsError = '';
    // The rows of `SectorQuestionRows` show this error, so a pick here clears it there as well.
    form.formInputError.jobSpecificQuestionError = '';
    form.report(event);
  };
  return (
    <>
      {skillsData.length > 0 && (
        <FormChips
          isMultiple
          title={AppStrings.have_skills_for_the_staff}
          data={skillsData}
          error="skillsError"
          onPick={() => take(events.selected_must_have_skills_on_jpf)}
        />
      )}
      {requirementsData.length > 0 && (
        <FormChips
          isMultiple
          title={AppStrings.must_have_req}
          data={requirementsData}
          onPick={() => take(events.selected_requirements_on_jpf)}
        />
      )}
    </>
  );
});
