/*
 * Connects the skill box to the job form's store, and renders nothing unless the store has
 * `newSkillsForm` set. The title, sector, skills and error come from the store's record. The box
 * changes the record's skill list in place, so the callback has nothing to copy back.
 */
import { observer } from 'mobx-react-lite';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { useStore } from '@/core/stores/useStore';
import { FormController } from '@/stores/jobForm/FormController';
import { FieldPlace } from '../fields/FormPage';
import { SkillSearchBox } from './SkillSearchBox';

const { selected_skills_v2_on_jpf } = FeatureAnalyticsEvents.job_post_form.job_description;

/** Skills in the newer form. The older form has `SkillRows`. */
export const SkillsField = observer(function SkillsField() {
  const form = useStore(FormController);
  const { newSkillsForm, formInputJson: record, formInputError: errors, isSkillsMandatory } = form;
  if (!newSkillsForm) return null;
  return (
    <FieldPlace errors={['skillsError']}>
      <SkillSearchBox
        labelText="Skills"
        jobTitle={record.job_title}
        sector={record.industry}
        selectedSkills={record.skills_v2}
        isMandatory={isSkillsMandatory}
        errorText={errors.skillsError}
        reportSkillSelectionChanged={() => {
          // Runs after a reported change of a skill or star: it reports the event and removes the
          // old error without waiting for another validation.
          form.report(selected_skills_v2_on_jpf);
          errors.skillsError = '';
        }}
      />
    </FieldPlace>
  );
});
