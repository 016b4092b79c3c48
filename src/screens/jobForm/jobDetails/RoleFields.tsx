/*
 * Asks for the department and the role of a job, either in two fields or in one combined field,
 * depending on flags in the form store. A tap on a field goes through `withDepartments`, which
 * commits the title, loads the departments if necessary, and opens the dialog when they are there.
 * A pick writes the constant and display values into the record, and a role also sets the sector.
 * The lists, the loading flag and the errors live in the store, while each field keeps only
 * whether its dialog is open.
 */
import { when } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { showToast } from '@/core/showToast';
import { useStore } from '@/core/stores/useStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { FormController } from '@/stores/jobForm/FormController';
import { getFilteredFlatList } from '@/stores/jobForm/jobTitleLists';
import type { JobCategory, RoleCategory, RoleCategoryRow } from '@/stores/jobForm/jobTitleRecords';
import { useProductText } from '@/ui/language/LanguageAndContentContext';
import { PickedField } from '../fields/PickedField';
import { SingleSelectDialogV2 } from '../pickers/SingleSelectDialogV2';
import { SingleSelectionDialog } from '../pickers/SingleSelectionDialog';
import type { TitleInput } from './TitleInput';

const events = FeatureAnalyticsEvents.job_post_form.job_detail;

const department = {
  title: 'Department',
  helpTitle: 'Department',
  helpDescription: 'A specific area or division within an organization responsible for particular functions or tasks.',
};
/**
 * Shared by `RoleField` and `CombinedField`, so that both variants of the form show the same title
 * and help.
 */
const role = {
  title: 'Job Role / Area of Work',
  helpTitle: 'Job Role / Area of Work',
  helpDescription: 'Defines the duties and area of the work associated with this job',
};

/** Returns the downloaded translation of a sentence or, if there is none, the app's own text. */
function useTextOr(): (sentence: string, own: string) => string {
  const productText = useProductText();
  return (sentence, own) => {
    // A sentence without a translation comes back unchanged. If `Select Department` returns as it
    // is, the caller gets its `own` text instead.
    const text = productText(sentence);
    return text === sentence ? own : text;
  };
}

/** Whether a tap on the field does something. A single option is chosen automatically. */
const canChoose = (form: FormController, count: number) => !form.isEdit && count !== 1;

/** Calls `open` once the departments of the title are there. If they failed to load, requests them again. */
function withDepartments(form: FormController, title: TitleInput, open: () => void): void {
  // The title is committed first, so the list and the loading flag are read after whatever that
  // changes.
  title.commit();
  // A tap during a load sends no second request but waits below for the one under way. After a
  // failure the list is empty and the flag is down, so the next tap tries again.
  if (!form.jobCategoryList.length && !form.departmentsLoading) void form.loadDepartments();
  // Runs its effect once: immediately if nothing is loading, otherwise when the load ends. This
  // relies on `loadDepartments` raising the flag before it returns. If the flag rose later, the
  // effect would find the list still empty and show the toast too early.
  when(
    () => !form.departmentsLoading,
    () => {
      // An empty list after the load counts as a failure. The toast is left out if the form has
      // closed in the meantime, as the employer is no longer waiting for the list.
      if (form.jobCategoryList.length) open();
      else if (!form.isClosed) showToast(AppStrings.something_went_wrong);
    },
  );
}

interface RoleFieldProps {
  title: TitleInput;
}

const DepartmentField = observer(function DepartmentField({ title }: RoleFieldProps) {
  const form = useStore(FormController);
  const textOr = useTextOr();
  const [isOpen, setIsOpen] = useState(false);
  const { formInputJson: record, formInputError: errors, jobCategoryList } = form;

  const pick = ({ name, value }: JobCategory) => {
    setIsOpen(false);
    form.report(events.selected_department_on_jpf, { department_constant: value, department_display: name });
    // The pick is reported even if it is the current department, but the role is left alone in
    // that case.
    if (value === record.jobcategory_constant_value) return;
    record.jobcategory_constant_value = value;
    record.jobcategory_display_value = name;
    // Has to follow the two assignments, so that the roles are set for the new department and not
    // for the former one.
    form.setRoleCategory();
    errors.jobCategoryError = '';
  };
  // The number of departments is checked twice, since it can change between tap and opening. With
  // an empty list the field can be tapped; if the load then brings a single department, the dialog
  // stays closed, because there is nothing to choose.
  return (
    <>
      <PickedField
        {...department}
        placeholder={textOr('Select Department', AppStrings.select_department)}
        value={record.jobcategory_display_value}
        error="jobCategoryError"
        errorText={errors.jobCategoryError}
        onPress={
          canChoose(form, jobCategoryList.length)
            ? () => withDepartments(form, title, () => setIsOpen(form.jobCategoryList.length > 1))
            : undefined
        }
      />
      {isOpen && (
        <SingleSelectionDialog data={jobCategoryList} onSelected={pick} onRequestClose={() => setIsOpen(false)} />
      )}
    </>
  );
});

const RoleField = observer(function RoleField({ title }: RoleFieldProps) {
  const form = useStore(FormController);
  const textOr = useTextOr();
  const [isOpen, setIsOpen] = useState(false);
  const { formInputJson: record, formInputError: errors, roleCategoryList } = form;

  const pick = ({ name, value, industry }: RoleCategory) => {
    setIsOpen(false);
    form.report(events.selected_role_category_on_jpf, { role_category_constant: value, role_category_display: name });
    // The role brings its `industry` along, which is how the sector gets its value in a form that
    // doesn't ask for it.
    Object.assign(record, { rolecategory_constant_value: value, rolecategory_display_value: name, industry });
    errors.roleCategoryError = '';
    // Comes after the record has the new `industry`, on which the related data depends.
    void form.setIndustryRelatedData();
  };
  const open = () => {
    // Reads the list from the store, not the one from the last drawing, since it may have been
    // filled after the tap. The departments are there by now, so an empty list of roles means that
    // a department has to be chosen first.
    if (!form.roleCategoryList.length) showToast(AppStrings.select_department);
    // No roles or a single one keep the dialog closed; from two on it opens.
    setIsOpen(form.roleCategoryList.length > 1);
  };
  return (
    <>
      <PickedField
        {...role}
        placeholder={textOr('Select Job Role', AppStrings.select_job_role)}
        value={record.rolecategory_display_value}
        error="roleCategoryError"
        errorText={errors.roleCategoryError}
        onPress={canChoose(form, roleCategoryList.length) ? () => withDepartments(form, title, open) : undefined}
      />
      {isOpen && (
        <SingleSelectionDialog data={roleCategoryList} onSelected={pick} onRequestClose={() => setIsOpen(false)} />
      )}
    </>
  );
});

/** One field for department and role. */
const CombinedField = observer(function CombinedField({ title }: RoleFieldProps) {
  const form = useStore(FormController);
  const textOr = useTextOr();
  const [isOpen, setIsOpen] = useState(false);
  const { formInputJson: record, formInputError: errors, roleCategoryFlatList } = form;

  const pick = ({ parent, child }: RoleCategoryRow) => {
    setIsOpen(false);
    // A row without a child is only the heading of a department. Tapping it closes the dialog and
    // leaves the answers as they were.
    if (!child) return;
    form.report(events.selected_job_category_and_role_category_on_jpf, {
      department_constant: parent.value,
      department_display: parent.name,
      role_category_constant: child.value,
      role_category_display: child.name,
    });
    // Department, role and sector come from the same row and are set together, so they can't
    // contradict each other. That is why this field has no need for `setRoleCategory`.
    Object.assign(record, {
      jobcategory_constant_value: parent.value,
      jobcategory_display_value: parent.name,
      rolecategory_constant_value: child.value,
      rolecategory_display_value: child.name,
      industry: child.industry,
    });
    errors.jobAndRoleCategoryError = '';
    void form.setIndustryRelatedData();
  };
  // The two rows are a department and its only role, which are chosen automatically.
  const isOnlySingleElementWithChildPresent = roleCategoryFlatList.length === 2;
  // An empty list has 0 rows, not 2, so the field can still be tapped, and the tap loads the
  // departments. A department with two roles makes 3 rows, which is enough for the dialog to open.
  return (
    <>
      <PickedField
        {...role}
        placeholder={textOr('Select Job Role', AppStrings.select_job_role)}
        value={record.rolecategory_display_value}
        error="jobAndRoleCategoryError"
        errorText={errors.jobAndRoleCategoryError}
        onPress={
          form.isEdit || isOnlySingleElementWithChildPresent
            ? undefined
            : () => withDepartments(form, title, () => setIsOpen(form.roleCategoryFlatList.length > 2))
        }
      />
      {isOpen && (
        <SingleSelectDialogV2
          data={roleCategoryFlatList}
          filterCallback={getFilteredFlatList}
          onSelected={pick}
          onRequestClose={() => setIsOpen(false)}
        />
      )}
    </>
  );
});

/**
 * Department and role, which some variants of the form ask for instead of the sector. The fields appear as soon as
 * there is a title: if they waited for their options, they would push down the fields below later.
 */
export const RoleFields = observer(function RoleFields({ title }: RoleFieldProps) {
  const { role_category_collection, role_category_combined } = useStore(FormController);
  if (!role_category_collection || !title.jobTitle) return null;
  // Each variant is a component of its own, so its hooks and dialog state exist only while it is
  // shown.
  if (role_category_combined) return <CombinedField title={title} />;
  return (
    <>
      <DepartmentField title={title} />
      <RoleField title={title} />
    </>
  );
});
