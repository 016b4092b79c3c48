import { AppAnalytics } from '@/core/events/AppAnalytics';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { FLAGSMITH_FEATURES, isFeatureEnabled, markTraitForInFlagSmith } from '@/core/flags/FlagSmithSetup';
import { getToken } from '@/core/session/sessionFacts';
import { observeFields } from '@/core/stores/observeFields';
import { uuid } from '@/platform/uuid';
import type { JobPostRecord } from './JobPostRecord';
import { reportJobPostAnalytics } from './reportJobPostAnalytics';

const { EMPLOYER_DATA_COLLECT_QV, ROLE_CATEGORY_COLLECTION, CATEGORY_ROLE_COMBINED } = FLAGSMITH_FEATURES;

/** Who fills in the form, and which of its variants. */
export class FormVariant {
  /** Of the form's screen. The pages after it share its stores. */
  screenKey: string | undefined = undefined;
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

  readonly #job: JobPostRecord;

  constructor(job: JobPostRecord) {
    this.#job = job;
    observeFields(this);
  }

  generateJobPostSessionId(): void {
    this.jobPostSessionId = uuid();
  }

  /** Reports what an employer does on a step of the form. */
  report(event: string, attributes: object = {}): void {
    const { fromCreateUserGlobal, jobPostSessionId } = this;
    reportJobPostAnalytics(fromCreateUserGlobal, event, { jobPostSessionId, ...attributes });
  }

  /** An edited job keeps the variant that it was posted with. */
  async checkForExperiments(isEdit: boolean): Promise<void> {
    this.isEditPage = isEdit;
    await Promise.all([
      this.checkForEmployerDataCollectExperiment(isEdit),
      this.newDataCollectSectorV2Check(),
      this.checkForRoleCategoryCombinedExp(),
    ]);
  }

  async checkForEmployerDataCollectExperiment(isEdit: boolean): Promise<void> {
    if (isEdit) return;
    this.newSkillsForm = await isFeatureEnabled(EMPLOYER_DATA_COLLECT_QV);
    this.logNewSkillsForm();
  }

  async newDataCollectSectorV2Check(): Promise<void> {
    const isOn = await isFeatureEnabled(ROLE_CATEGORY_COLLECTION);
    if (isOn && !this.isEditPage) this.role_category_collection = true;
  }

  /** The variants can depend on the city: a new employer is known by nothing else. */
  async markCityTraitOnFlagSmithForSignedOut(city: string): Promise<void> {
    if (getToken()) return;
    await markTraitForInFlagSmith({ key: 'city', value: city });
    await this.checkForEmployerDataCollectExperiment(false);
  }

  logNewSkillsForm(): void {
    const { jobPostSessionId, newSkillsForm } = this;
    AppAnalytics.logEvent(FeatureAnalyticsEvents.job_post_form.form_controller.new_form_visible, {
      jobPostSessionId,
      city: this.#job.formInputJson.city,
      newSkillsForm,
    });
  }

  async checkForRoleCategoryCombinedExp(): Promise<void> {
    const isOn = await isFeatureEnabled(CATEGORY_ROLE_COMBINED);
    if (isOn && !this.isEditPage) this.role_category_combined = true;
  }
}
