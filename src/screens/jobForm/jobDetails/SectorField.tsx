/*
 * Shows the stored sector by its display name, or the raw stored value if the list has no entry
 * for it. A tap opens a dialog; a pick closes it, is reported, and goes into the form store, from
 * which the field is drawn again. While a job is edited, the field gets no tap handler, so the
 * sector can only be read.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { useStore } from '@/core/stores/useStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { FormController } from '@/stores/jobForm/FormController';
import { industryList } from '@/stores/jobForm/sectors';
import { PickedField } from '../fields/PickedField';
import { SingleSelectionDialog } from '../pickers/SingleSelectionDialog';

/** Asks for the sector if the form can't tell it from the title. Also shown when a posted job is edited. */
export const SectorField = observer(function SectorField() {
  const form = useStore(FormController);
  const [isOpen, setIsOpen] = useState(false);
  // Has to stay below the hooks, which React needs in the same order on each render.
  if (form.role_category_collection || !(form.isEdit || form.showIndustry)) return null;

  const { industry } = form.formInputJson;
  const pick = ({ name, value }: (typeof industryList)[number]) => {
    setIsOpen(false);
    form.report(FeatureAnalyticsEvents.job_post_form.job_detail.selected_job_category_on_jpf, {
      job_category_constant: value,
      job_category_display: name,
    });
    // Picking the same sector again is reported, but leaves the form as it is.
    if (value === industry) return;
    form.formInputJson.industry = value;
    form.formInputError.jobIndustryError = '';
    // Not awaited, so the field can show the new sector at once.
    void form.setIndustryRelatedData();
  };
  return (
    <>
      <PickedField
        title="Job Category"
        placeholder={AppStrings.telecaller}
        value={industryList.find(({ value }) => value === industry)?.name ?? industry}
        error="jobIndustryError"
        errorText={form.formInputError.jobIndustryError}
        onPress={form.isEdit ? undefined : () => setIsOpen(true)}
      />
      {isOpen && (
        <SingleSelectionDialog data={industryList} onSelected={pick} onRequestClose={() => setIsOpen(false)} />
      )}
    </>
  );
});
