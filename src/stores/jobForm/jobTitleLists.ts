import type { DepartmentItem, TitleItem } from '@/api/endpoints/jobForm';
import { holds } from '@/core/utility/holds';
import type { JobCategory, JobTitleObject, RoleCategory, RoleCategoryRow } from './jobTitleRecords';

export const getJobCategories = (items: DepartmentItem[] = []): JobCategory[] =>
  items.map(({ term, constant_term, role_categories = [] }) => ({
    name: term,
    value: constant_term,
    roleCategories: role_categories.map((role) => ({
      name: role.term,
      value: role.constant_term,
      industry: role.backward_mapping_old_sector ?? '',
    })),
  }));

export const getJobTitlesV2DTO = (items: TitleItem[] = []): JobTitleObject[] =>
  items.map(({ term, constant_term, job_categories, is_custom_jobtitle = false, append_others_jc = false }) => ({
    name: term,
    value: constant_term,
    jobCategories: getJobCategories(job_categories),
    isCustomTitle: is_custom_jobtitle,
    appendOthersJobCategory: append_others_jc,
  }));

const isOthers = ({ name, value }: JobCategory) => name === 'Others' && value === 'others';

/** Returns the department "Others", which fits any title. The first default title has it. */
export const getOthersJobCategory = ([first]: JobTitleObject[]): JobCategory | null =>
  first?.jobCategories.find(isOthers) ?? null;

/** Finds a title by its exact name, and adds the department "Others" if the service asks for it. */
export function getJobTitleObject(
  titles: JobTitleObject[],
  name: string,
  others: JobCategory | null,
): JobTitleObject | undefined {
  const title = titles.find((known) => known.name === name);
  if (!title?.appendOthersJobCategory || !others || title.jobCategories.some(isOthers)) return title;
  return { ...title, jobCategories: [...title.jobCategories, others] };
}

export const getRoleCategoriesFromJobCategory = (departments: JobCategory[], department: string): RoleCategory[] =>
  departments.find(({ value }) => value === department)?.roleCategories ?? [];

/** Rows for one list, with each department as the heading of its roles. */
export const getRoleCategoryFlatListFromJobCategories = (departments: JobCategory[]): RoleCategoryRow[] =>
  departments.flatMap(({ name, value, roleCategories }) =>
    [null, ...roleCategories].map((child) => ({ parent: { name, value }, child })),
  );

/** The roles whose names contain the text, with their departments as headings. */
export function getFilteredFlatList(rows: RoleCategoryRow[], text: string): RoleCategoryRow[] {
  const matches = rows.filter(({ child }) => child && holds(child.name, text));
  const departments = new Set(matches.map(({ parent }) => parent.value));
  return rows.filter((row) => (row.child ? matches.includes(row) : departments.has(row.parent.value)));
}
