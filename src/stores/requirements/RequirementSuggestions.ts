import { observableRef } from 'mobx';
import { callAPIs } from '@/api/callAPIs';
import { callEditJob } from '@/api/callEditJob';
import { type Id, isUsableId } from '@/api/endpoint';
import type { IQTSuggestionConfig, JobRequirementConfig } from '@/api/endpoints/confirmationRecords';
import { getSuggestionConfig } from '@/api/endpoints/jobForm';
import { confirmDetail } from '@/api/endpoints/jobPosts';
import { type Failure, STATUS } from '@/core/ApiResult';
import { AppConstants } from '@/core/AppConstants';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { openNextPage } from '@/core/navigation/openNextPage';
import { RouteNames } from '@/core/navigation/RouteNames';
import { Latest } from '@/core/session/Latest';
import { whileSignedIn } from '@/core/session/whileSignedIn';
import { showToast } from '@/core/showToast';
import { observeFields } from '@/core/stores/observeFields';
import { AppStrings } from '@/core/strings/AppStrings';
import type { RadioOption } from '@/ui/widgets/RadioButtonGroup';
import { type ChosenRequirement, chosenRequirements, requirementTexts } from './requirementTexts';
import { SalaryChoice, type SalaryRange } from './SalaryChoice';

const events = FeatureAnalyticsEvents.suggestions;

/** A requirement with its current and its suggested value. */
export interface RequirementRow {
  requirement: ChosenRequirement;
  title: string;
  options: [current: RadioOption, suggested: RadioOption];
}

/** Codes of `ErrorState`: 0 the load failed, 1 no internet, 2 no suggestions. */
type ErrorType = 0 | 1 | 2;

const rangeOf = ({ min_salary, max_salary }: JobRequirementConfig['jobSalary'] = {}): SalaryRange | undefined =>
  min_salary === undefined || max_salary === undefined ? undefined : { min_salary, max_salary };

/** State of the page that suggests changes to a job post's requirements. */
export class RequirementSuggestions {
  isLoading = true;
  errorType: ErrorType = 0;
  isSending = false;
  /** Whether the employer is being asked to confirm a lower salary. */
  isSalaryWarningOpen = false;
  /** Null if no salary is suggested. */
  salary: SalaryChoice | null = null;
  rows: RequirementRow[] = [];
  /** The selected values. Requirements that aren't in here use the suggested value. */
  selections: Partial<Record<ChosenRequirement, Id>> = {};
  readonly #jobPostId: Id | undefined;
  readonly #screenKey: string | undefined;
  readonly #loads = new Latest();
  #existing: JobRequirementConfig = {};
  /** Captcha token of the loaded job post. The edit request has to send it back. */
  #captchaResponse: string | undefined = undefined;
  #isOpen = false;

  constructor(jobPostId: Id | undefined, screenKey?: string) {
    this.#jobPostId = jobPostId;
    this.#screenKey = screenKey;
    observeFields(this, { salary: observableRef, rows: observableRef });
  }

  get isFilled(): boolean {
    return this.salary !== null || this.rows.length > 0;
  }

  /** False if a link opened the page without a valid job post id. */
  get canLoad(): boolean {
    return isUsableId(this.#jobPostId);
  }

  get isAnySuggestionChosen(): boolean {
    return (
      Boolean(this.salary?.isSuggested) ||
      this.rows.some(({ requirement, options }) => {
        return this.selectionIn(requirement) === options[1].key;
      })
    );
  }

  get canUpdate(): boolean {
    return this.isAnySuggestionChosen && !this.salary?.error;
  }

  log(event: string, attributes: object = {}): void {
    AppAnalytics.logEvent(event, { job_post_id: this.#jobPostId, ...attributes });
  }

  open(): () => void {
    this.#isOpen = true;
    void this.load();
    return () => {
      this.#isOpen = false;
      this.#loads.drop();
    };
  }

  async load(): Promise<void> {
    const id = this.#jobPostId;
    if (!isUsableId(id)) {
      this.isLoading = false;
      return;
    }
    const isWanted = this.#loads.begin();
    this.isLoading = true;
    const confirmed = await callAPIs(confirmDetail({ jobpost_id: id }));
    if (!isWanted()) return;
    if (confirmed.status === STATUS.ERROR) return this.#fail(confirmed);
    this.#captchaResponse = confirmed.data.proxy_captcha_response;
    const result = await callAPIs(getSuggestionConfig(id));
    const isAnswered = result.status === STATUS.SUCCESS;
    this.log(events.suggestions_api_call, { status: isAnswered ? 'successful' : 'failed' });
    if (!isWanted()) return;
    if (!isAnswered) return this.#fail(result);
    if (this.#take(result.data)) {
      this.isLoading = false;
      if (this.isFilled) this.log(events.suggestions_page_shown);
      else this.errorType = 2;
    } else {
      this.log(events.suggestions_api_call, { status: 'failed' });
      this.#fail();
    }
  }

  #fail(failure?: Failure): void {
    this.isLoading = false;
    // A timeout usually means a slow connection, so it is shown as "no internet".
    this.errorType = failure?.kind === 'offline' || failure?.kind === 'late' ? 1 : 0;
    showToast('Suggestions could not be loaded');
  }

  /** Fills the page. Returns false if the current requirements are missing, which the page shows for comparison. */
  #take({ existing_config: existing, suggestion_config: suggested = {} }: IQTSuggestionConfig): boolean {
    const offered = chosenRequirements.filter((requirement) => suggested[requirement] !== undefined);
    if (!offered.length && !suggested.jobSalary) return true;
    if (!existing) return false;
    if (suggested.jobSalary) {
      const [current, suggestedRange] = [rangeOf(existing.jobSalary), rangeOf(suggested.jobSalary)];
      if (!current || !suggestedRange) return false;
      this.salary = new SalaryChoice(current, suggestedRange);
    }
    this.#existing = existing;
    this.rows = offered.map((requirement) => {
      const { title, labels } = requirementTexts[requirement];
      const option = (subheader: string, key: Id = ''): RadioOption => ({ key, text: labels[key] ?? '', subheader });
      return {
        requirement,
        title,
        options: [option('Current selection', existing[requirement]), option('Suggested', suggested[requirement])],
      };
    });
    return true;
  }

  /** The selected value of a requirement. Initially it is the suggested one. */
  selectionIn(requirement: ChosenRequirement): Id | undefined {
    const row = this.rows.find((one) => one.requirement === requirement);
    return this.selections[requirement] ?? row?.options[1].key;
  }

  select(requirement: ChosenRequirement, new_selection: Id): void {
    const previous_selection = this.selections[requirement];
    if (previous_selection !== undefined) {
      this.log(requirementTexts[requirement].event, { previous_selection, new_selection });
    }
    this.selections[requirement] = new_selection;
  }

  selectSalary(new_selection: string): void {
    // In a browser, the salary fields can get the focus, which selects them, even while they are read-only.
    if (!this.salary || this.isSending) return;
    const previous_selection = this.salary.selection;
    this.log(events.suggestions_page_salary_options_toggled, { previous_selection, new_selection });
    this.salary.selection = new_selection;
  }

  update(): void {
    if (this.isSending) return;
    this.log(events.suggestions_page_update_cta_clicked);
    if (this.salary?.checkSalaryInputs() === false) return;
    if (this.salary?.isLower) this.isSalaryWarningOpen = true;
    else void this.#send();
  }

  keepSalary(): void {
    if (this.isSending) return;
    this.log(events.suggestions_page_salary_warning_sheet_cancel_cta_clicked);
    this.isSalaryWarningOpen = false;
  }

  lowerSalary(): void {
    if (this.isSending) return;
    this.log(events.suggestions_page_salary_warning_sheet_continue_cta_clicked);
    void this.#send();
  }

  /** The values of all requirements. Those without a suggestion keep their current value. */
  get #changes(): object {
    const { min_salary, max_salary } = this.salary?.chosen ?? this.#existing.jobSalary ?? {};
    const valueOf = (requirement: ChosenRequirement) => this.selectionIn(requirement) || this.#existing[requirement];
    return {
      min_salary,
      max_salary,
      experience: valueOf('jobExperience'),
      qualification: valueOf('jobQualification'),
      english_score: valueOf('jobEnglish'),
      gender: valueOf('jobGender'),
      max_distance_allowed_in_km: valueOf('jobLocationFilter'),
    };
  }

  async #send(): Promise<void> {
    this.isSending = true;
    const changes = this.#changes;
    const body = { added_from: 'suggestions', ...changes };
    const result = await whileSignedIn(callEditJob(this.#jobPostId ?? '', body, changes, this.#captchaResponse));
    if (!result) return;
    const isSaved = result.status === STATUS.SUCCESS;
    const payload = JSON.stringify(body);
    this.log(events.update_suggestions_api_call, { status: isSaved ? 'successful' : 'failed', payload });
    this.isSending = false;
    this.isSalaryWarningOpen = false;
    // Makes the home reload its job posts, also if the employer has returned to it already, or the answer is lost.
    if (result.outcome !== 'refused') AppConstants.IS_JOB_ADDED_EDITED = true;
    if (!isSaved) {
      return showToast(
        result.outcome === 'unknown' ? AppStrings.not_known_if_done : 'Suggestions could not be updated',
      );
    }
    if (this.#isOpen) openNextPage(this.#screenKey, { className: RouteNames.HomeNew }, 'Updated Successfully');
  }
}
