import { observeFields } from '@/core/stores/observeFields';

/** Who fills in the form, and which of its variants. */
export class FormVisit {
  /** Goes along with every event of the form. */
  jobPostSessionId = '';
  /** A new employer signs up with this job post. */
  fromCreateUserGlobal = false;
  isEditPage = false;
  /** The event that reports a successful add; the steps set it. */
  job_posted_event = '';
  showCustomerSupport = false;
  /** The newer requirements: a range of experience, a search for skills, and a page of its own after the post. */
  newSkillsForm = false;
  /** Department and role are asked for, not the sector. */
  role_category_collection = false;
  /** One list for both. */
  role_category_combined = false;

  constructor() {
    observeFields(this);
  }

  generateJobPostSessionId(): void {
    throw new Error('Not built yet');
  }

  resetExperiments(): void {
    this.newSkillsForm = false;
    this.role_category_collection = false;
  }

  checkForExperiments(_isEdit: boolean): void {
    throw new Error('Not built yet');
  }

  async markCityTraitOnFlagSmithForSignedOut(_city: string): Promise<void> {
    throw new Error('Not built yet');
  }
}
