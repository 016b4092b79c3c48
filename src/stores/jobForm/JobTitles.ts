import { observableRef } from 'mobx';
import { callAPIs } from '@/api/callAPIs';
import { getJobCategoryForCustomJobTitle, getJobTitlesV2 } from '@/api/endpoints/jobForm';
import { STATUS } from '@/core/ApiResult';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { Latest } from '@/core/session/Latest';
import { later } from '@/core/session/timers';
import { observeFields } from '@/core/stores/observeFields';
import type { FormVariant } from './FormVariant';
import { withSingleBlanks } from './inputCleaners';
import type { JobPost } from './jobPost';
import type { JobPostRecord } from './JobPostRecord';
import {
  getJobCategories,
  getJobTitleObject,
  getJobTitlesV2DTO,
  getOthersJobCategory,
  getRoleCategoriesFromJobCategory,
  getRoleCategoryFlatListFromJobCategories,
} from './jobTitleLists';
import type { JobCategory, JobTitleObject, RoleCategory, RoleCategoryRow } from './jobTitleRecords';
import type { RequirementPresets } from './RequirementPresets';

const { selected_department_on_jpf, selected_role_category_on_jpf } = FeatureAnalyticsEvents.job_post_form.job_detail;

/** In milliseconds. */
const SEARCH_DEBOUNCE = 500;

// The next two functions return an empty list if the request fails.
async function getJobTitlesList(job_title: string): Promise<JobTitleObject[]> {
  const result = await callAPIs(getJobTitlesV2({ job_title, limit: 6 }));
  return result.status === STATUS.SUCCESS ? getJobTitlesV2DTO(result.data.data) : [];
}

async function getJobCategoryForCustomTitle(job_title: string): Promise<JobCategory[]> {
  const result = await callAPIs(getJobCategoryForCustomJobTitle({ job_title }));
  return result.status === STATUS.SUCCESS ? getJobCategories(result.data.data) : [];
}

const noRole = {
  industry: '',
  jobcategory_constant_value: '',
  jobcategory_display_value: '',
  rolecategory_constant_value: '',
  rolecategory_display_value: '',
};

interface Form {
  job: JobPostRecord;
  variant: FormVariant;
  presets: RequirementPresets;
}

/** Job titles that are suggested for the typed text, with their departments and roles. */
export class JobTitles {
  jobTitlesList: JobTitleObject[] = [];
  jobTitlesLoading = false;
  /** The titles that the service suggests for an empty text. */
  defaultJobTitlesList: JobTitleObject[] = [];
  /** Whether the departments of the title are being loaded. */
  departmentsLoading = false;
  jobCategoryList: JobCategory[] = [];
  roleCategoryFlatList: RoleCategoryRow[] = [];

  readonly #form: Form;
  /** Drops late answers for an earlier title. */
  readonly #titles = new Latest();
  readonly #searches = new Latest();
  #stopSearch = () => {};

  constructor(form: Form) {
    this.#form = form;
    observeFields(this, {
      jobTitlesList: observableRef,
      defaultJobTitlesList: observableRef,
      jobCategoryList: observableRef,
      roleCategoryFlatList: observableRef,
    });
  }

  get #record(): JobPost {
    return this.#form.job.formInputJson;
  }

  /** The roles of the selected department. */
  get roleCategoryList(): RoleCategory[] {
    return getRoleCategoriesFromJobCategory(this.jobCategoryList, this.#record.jobcategory_constant_value);
  }

  /** Suggests titles for a text. The job post changes only when a title is picked or the field is left. */
  debouncedJobTitleSearch({ job_title }: { job_title: string }): void {
    this.#endSearch();
    const isWanted = this.#searches.begin();
    this.#stopSearch = later(SEARCH_DEBOUNCE, () => void this.#search(job_title, isWanted));
  }

  /** Stores a picked title and offers its departments. */
  async setJobTitleObject({ job_title, jobTitles }: { job_title: string; jobTitles: JobTitleObject[] }): Promise<void> {
    this.#takeTitle(job_title);
    const isWanted = this.#beginTitle();
    if (!this.defaultJobTitlesList.length) await this.fetchDefaultTitleList();
    if (isWanted()) this.#offerDepartments(this.#titleNamed(job_title, jobTitles)?.jobCategories);
  }

  /** Stores a typed title and loads its departments. */
  async fetchJobCategoryForCustomTitle({ job_title }: { job_title: string }): Promise<void> {
    this.#takeTitle(job_title);
    await this.loadDepartments();
  }

  /** Loads the departments for the title of the job post, which keeps its department and role. */
  async loadDepartments(): Promise<void> {
    const isWanted = this.#beginTitle();
    const departments = await getJobCategoryForCustomTitle(this.#record.job_title);
    if (isWanted()) this.#offerDepartments(departments);
  }

  async fetchDefaultTitleList(): Promise<void> {
    this.defaultJobTitlesList = await getJobTitlesList('');
  }

  /** Call this after a change of the department. Clears the role, or selects it if the department has only one. */
  setRoleCategory(): void {
    const record = this.#record;
    if (this.#form.job.isEdit) return;
    Object.assign(record, { rolecategory_constant_value: '', rolecategory_display_value: '' });
    const [role, ...others] = this.roleCategoryList;
    if (!role || others.length || !this.#form.variant.role_category_collection) return;
    const { name, value, industry } = role;
    Object.assign(record, { rolecategory_constant_value: value, rolecategory_display_value: name, industry });
    Object.assign(this.#form.job.formInputError, { roleCategoryError: '', jobAndRoleCategoryError: '' });
    void this.#form.presets.setIndustryRelatedData();
    this.#form.variant.report(selected_role_category_on_jpf, {
      role_category_constant: value,
      role_category_display: name,
      old_sector_constant: industry,
    });
  }

  #endSearch(): void {
    this.#stopSearch();
    this.#searches.drop();
    this.jobTitlesLoading = false;
  }

  async #search(job_title: string, isWanted: () => boolean): Promise<void> {
    if (!job_title.trim()) return;
    this.jobTitlesLoading = true;
    const titles = await getJobTitlesList(withSingleBlanks(job_title));
    if (!isWanted()) return;
    this.jobTitlesLoading = false;
    this.jobTitlesList = titles;
  }

  #titleNamed(name: string, titles = this.jobTitlesList): JobTitleObject | undefined {
    return getJobTitleObject(titles, name, getOthersJobCategory(this.defaultJobTitlesList));
  }

  /** Stores a title. Only another one than before clears department and role. */
  #takeTitle(job_title: string): void {
    this.#endSearch();
    const record = this.#record;
    if (job_title !== record.job_title) Object.assign(record, noRole);
    record.job_title = job_title;
    record.jobtitle_constant_value = this.#titleNamed(job_title)?.value ?? '';
  }

  #beginTitle(): () => boolean {
    this.departmentsLoading = true;
    this.jobCategoryList = [];
    this.roleCategoryFlatList = [];
    return this.#titles.begin();
  }

  /**
   * Offers the departments of a title. If it has none, offers all of them: the first default title has the full list.
   * If there is only one, it is selected, unless the job post has a role already.
   */
  #offerDepartments(departments: JobCategory[] = []): void {
    this.jobCategoryList = departments.length ? departments : (this.defaultJobTitlesList[0]?.jobCategories ?? []);
    if (this.#form.variant.role_category_combined) {
      this.roleCategoryFlatList = getRoleCategoryFlatListFromJobCategories(this.jobCategoryList);
    }
    if (!this.#record.rolecategory_constant_value && !this.#form.job.isEdit) this.#chooseSingleDepartment();
    this.departmentsLoading = false;
  }

  #chooseSingleDepartment(): void {
    if (!this.#form.variant.role_category_collection) return;
    const [department, ...others] = this.jobCategoryList;
    if (department && !others.length) {
      const { name, value } = department;
      Object.assign(this.#record, { jobcategory_constant_value: value, jobcategory_display_value: name });
      this.#form.job.formInputError.jobCategoryError = '';
      this.#form.variant.report(selected_department_on_jpf, { department_constant: value, department_display: name });
    }
    this.setRoleCategory();
  }
}
