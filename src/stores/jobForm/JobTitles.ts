import { observableRef } from 'mobx';
import { callAPIs } from '@/api/callAPIs';
import { getJobCategoryForCustomJobTitle, getJobTitlesV2 } from '@/api/endpoints/jobForm';
import { STATUS } from '@/core/ApiResult';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { Latest } from '@/core/session/Latest';
import { later } from '@/core/session/timers';
import { observeFields } from '@/core/stores/observeFields';
import type { FormVariant } from './FormVariant';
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
  jobCategoryList: JobCategory[] = [];
  roleCategoryList: RoleCategory[] = [];
  roleCategoryFlatList: RoleCategoryRow[] = [];

  readonly #form: Form;
  /** Drops late answers for an earlier title. */
  readonly #titles = new Latest();
  #stopSearch = () => {};

  constructor(form: Form) {
    this.#form = form;
    observeFields(this, {
      jobTitlesList: observableRef,
      defaultJobTitlesList: observableRef,
      jobCategoryList: observableRef,
      roleCategoryList: observableRef,
      roleCategoryFlatList: observableRef,
    });
  }

  get #record(): JobPost {
    return this.#form.job.formInputJson;
  }

  debouncedJobTitleSearch({ job_title }: { job_title: string }): void {
    const isWanted = this.#beginTitle();
    this.#stopSearch = later(SEARCH_DEBOUNCE, () => {
      if (isWanted()) void this.#search(job_title, isWanted);
    });
  }

  /** Stores a picked title and offers its departments. */
  async setJobTitleObject({ job_title, jobTitles }: { job_title: string; jobTitles: JobTitleObject[] }): Promise<void> {
    const isWanted = this.#beginTitle();
    if (!this.defaultJobTitlesList.length) await this.fetchDefaultTitleList();
    if (!isWanted()) return;
    const title = this.#titleNamed(job_title, jobTitles);
    this.#takeTitle(title);
    this.#offerDepartments(title?.jobCategories);
    this.#chooseForTitle();
  }

  /** Loads the departments for a typed title. */
  async fetchJobCategoryForCustomTitle({ job_title }: { job_title: string }): Promise<void> {
    const isWanted = this.#beginTitle();
    this.#clearDepartment();
    this.#record.jobtitle_constant_value = this.#titleNamed(job_title)?.value ?? '';
    const departments = await getJobCategoryForCustomTitle(job_title);
    if (!isWanted()) return;
    this.#offerDepartments(departments);
    this.#chooseForTitle();
  }

  /**
   * Loads the departments for the title of a loaded job or draft. If a draft has no role yet and there is only one
   * department, that department is selected, as in a new post.
   */
  async loadDepartments(): Promise<void> {
    const isWanted = this.#beginTitle();
    const departments = await getJobCategoryForCustomTitle(this.#record.job_title);
    if (!isWanted()) return;
    this.#offerDepartments(departments);
    if (this.#form.job.isEdit) return;
    if (this.#record.rolecategory_constant_value) this.#offerRoles();
    else this.#chooseSingleDepartment();
  }

  async fetchDefaultTitleList(): Promise<void> {
    this.defaultJobTitlesList = await getJobTitlesList('');
  }

  #offerRoles(): void {
    const { jobcategory_constant_value } = this.#record;
    this.roleCategoryList = getRoleCategoriesFromJobCategory(this.jobCategoryList, jobcategory_constant_value);
  }

  /** Offers the roles of the selected department, and selects the role if there is only one. */
  setRoleCategory(): void {
    const record = this.#record;
    this.#offerRoles();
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

  #beginTitle(): () => boolean {
    this.#stopSearch();
    this.jobTitlesLoading = false;
    return this.#titles.begin();
  }

  async #search(job_title: string, isWanted: () => boolean): Promise<void> {
    this.#record.jobtitle_constant_value = '';
    this.#clearDepartment();
    if (!job_title.trim()) return;
    this.jobTitlesLoading = true;
    const titles = await getJobTitlesList(job_title);
    if (!isWanted()) return;
    this.jobTitlesLoading = false;
    this.jobTitlesList = titles;
    this.#takeTitle(this.#titleNamed(job_title));
  }

  #titleNamed(name: string, titles = this.jobTitlesList): JobTitleObject | undefined {
    return getJobTitleObject(titles, name, getOthersJobCategory(this.defaultJobTitlesList));
  }

  /** Stores a suggested title. Any other typed title is stored only when the employer leaves the field. */
  #takeTitle(title: JobTitleObject | undefined): void {
    this.#record.job_title = title?.name ?? '';
    this.#record.jobtitle_constant_value = title?.value ?? '';
  }

  #clearDepartment(): void {
    if (this.#form.job.isEdit) return;
    Object.assign(this.#record, {
      industry: '',
      jobcategory_constant_value: '',
      jobcategory_display_value: '',
      rolecategory_constant_value: '',
      rolecategory_display_value: '',
    });
    this.jobCategoryList = [];
    this.roleCategoryList = [];
    this.roleCategoryFlatList = [];
  }

  /**
   * Offers the departments of a title. If it has none, offers all of them: the first default title has the full list.
   */
  #offerDepartments(departments: JobCategory[] = []): void {
    this.jobCategoryList = departments.length ? departments : (this.defaultJobTitlesList[0]?.jobCategories ?? []);
    if (this.#form.variant.role_category_combined) {
      this.roleCategoryFlatList = getRoleCategoryFlatListFromJobCategories(this.jobCategoryList);
    }
  }

  #chooseForTitle(): void {
    if (this.#form.job.isEdit) return;
    Object.assign(this.#record, { industry: '', jobcategory_constant_value: '', jobcategory_display_value: '' });
    this.#chooseSingleDepartment();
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
