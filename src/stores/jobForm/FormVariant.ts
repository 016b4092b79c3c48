import { AppAnalytics } from '@/core/events/AppAnalytics';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { FLAGSMITH_FEATURES, isFeatureEnabled, markTraitForInFlagSmith } from '@/core/flags/FlagSmithSetup';
import { getToken } from '@/core/session/sessionFacts';
import { observeFields } from '@/core/stores/observeFields';
import { uuid } from '@/platform/uuid';
import type { JobPostRecord } from './JobPostRecord';
import { reportJobPostAnalytics } from './reportJobPostAnalytics';

const { EMPLOYER_DATA_COLLECT_QV, ROLE_CATEGORY_COLLECTION, CATEGORY_ROLE_COMBINED } = FLAGSMITH_FEATURES;

/** Who uses this form, and which experiments change its questions. */
export class FormVariant {
  /** Key of the form's screen, by which the pages after the form find the form's stores. */
  screenKey: string | undefined = undefined;
  /** Id that all analytics events of one form have in common. */
  jobPostSessionId = '';
  /** A new employer signs up with this job post. */
  fromCreateUserGlobal = false;
  isEditPage = false;
  /** The event to log when the job is posted. Each step sets it. */
  job_posted_event = '';
  showCustomerSupport = false;
  /**
   * Whether this is the newer form. It has a range of experience, a search for skills, and a page with optional
   * requirements after it.
   */
  newSkillsForm = false;
  /** Whether the form asks for department and role instead of the sector. */
  role_category_collection = false;
  /** Whether department and role are chosen from one list. */
  role_category_combined = false;

  readonly #job: JobPostRecord;

  constructor(job: JobPostRecord) {
    this.#job = job;
    observeFields(this);
  }

  generateJobPostSessionId(): void {
    this.jobPostSessionId = uuid();
  }

  /** Logs an analytics event of the form. */
  report(event: string, attributes: object = {}): void {
    const { fromCreateUserGlobal, jobPostSessionId } = this;
    reportJobPostAnalytics(fromCreateUserGlobal, event, { jobPostSessionId, ...attributes });
  }

  /** Reads the feature flags of the form. An edited job keeps the variant that it was posted with. */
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

  /** Reports the city of a new employer to the feature flags, which may depend on it, and reads them again. */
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
