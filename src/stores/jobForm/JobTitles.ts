import { observeFields } from '@/core/stores/observeFields';
import type { JobCategory, JobTitleObject, RoleCategory, RoleCategoryRow } from './jobTitleRecords';
import type { JobPostRecord } from './JobPostRecord';

/** Titles that match what is typed, with their departments and roles. */
export class JobTitles {
  jobTitlesList: JobTitleObject[] = [];
  jobTitlesLoading = false;
  /** For an empty search. */
  defaultJobTitlesList: JobTitleObject[] = [];
  /** The department that fits any title. */
  othersJobCategory: JobCategory | null = null;
  jobCategoryList: JobCategory[] = [];
  roleCategoryList: RoleCategory[] = [];
  roleCategoryFlatList: RoleCategoryRow[] = [];

  constructor(_job: JobPostRecord) {
    observeFields(this);
  }

  /** Searches half a second after the last call. */
  debouncedJobTitleSearch(_typed: { job_title: string }): void {
    throw new Error('Not built yet');
  }

  /** Takes a title that was picked. */
  async setJobTitleObject(_picked: { job_title: string; jobTitles: JobTitleObject[] }): Promise<void> {
    throw new Error('Not built yet');
  }

  /** Takes a title that was typed. */
  async fetchJobCategoryForCustomTitle(_typed: { job_title: string }): Promise<void> {
    throw new Error('Not built yet');
  }

  async fetchDefaultTitleList(): Promise<void> {
    throw new Error('Not built yet');
  }

  setJobCategory(_title: { jobCategories?: JobCategory[] }): void {
    throw new Error('Not built yet');
  }

  /** The roles of the chosen department. */
  setRoleCategory(): void {
    throw new Error('Not built yet');
  }

  setJobRoleCombinedList(_title: { jobCategories?: JobCategory[] }): void {
    throw new Error('Not built yet');
  }
}
