/*
 * Picks the checks for the form's current step, runs them on the job record, and merges the
 * resulting messages into the job's `formInputError`. Two further methods work between step
 * changes: one judges the experience range early, the other asks whether skills are compulsory.
 * That answer arrives asynchronously and is kept in `isSkillsMandatory`, which the checks of step
 * 2 read, so it has to be settled before that step is validated.
 */
import { Latest } from '@/core/session/Latest';
import { observeFields } from '@/core/stores/observeFields';
import type { CityOptions } from './CityOptions';
import { isSkillsCompulsory } from './compulsorySkills';
import type { FormSteps } from './FormSteps';
import type { FormVariant } from './FormVariant';
import type { JobPostRecord } from './JobPostRecord';
import type { RequirementPresets } from './RequirementPresets';
import { broken, type Check } from './rules/checks';
import { companyChecks } from './rules/company';
import { jobDetailsChecks } from './rules/jobDetails';
import {
  experienceMessage,
  MAX_JOB_DESCRIPTION_CHAR_LIMIT,
  requirementChecks,
  skillsErrorText,
} from './rules/requirements';
import type { SectorQuestions } from './SectorQuestions';

interface Form {
  job: JobPostRecord;
  steps: FormSteps;
  variant: FormVariant;
  cityOptions: CityOptions;
  questions: SectorQuestions;
  presets: RequirementPresets;
}

/** Checks the answers of a step before the next one opens, and sets the error messages of its fields. */
export class Validation {
  readonly MAX_JOB_DESCRIPTION_CHAR_LIMIT = MAX_JOB_DESCRIPTION_CHAR_LIMIT;
  isSkillsMandatory = false;

  readonly #form: Form;
  readonly #skillChecks = new Latest();

  constructor(form: Form) {
    this.#form = form;
    observeFields(this, { MAX_JOB_DESCRIPTION_CHAR_LIMIT: false });
  }

  /**
   * Checks the current step. This only adds error messages: they are removed when the field changes or the step is
   * left.
   */
  validateData(): boolean {
    // The result depends on the messages of this run alone. Messages set earlier stay in
    // `formInputError`, and count only if a check, which receives them as `standing`, reports them
    // again.
    const messages = broken(this.#checks());
    Object.assign(this.#form.job.formInputError, messages);
    return Object.keys(messages).length === 0;
  }

  /** Checks the range of experience as soon as both ends are chosen. */
  checkWorkExperience(): void {
    const { formInputJson: record, formInputError } = this.#form.job;
    const { min_experience, max_experience } = record.work_experience ?? {};
    // Compares with null, since 0 months is a valid choice for a fresher.
    if (min_experience != null && max_experience != null) formInputError.experienceError = experienceMessage(record);
  }

  async checkIfSkillsMandatory(): Promise<void> {
    // The experience or sector may change while the answer is awaited. Each call begins a new
    // turn, and an outdated one stops before it writes anything.
    const isWanted = this.#skillChecks.begin();
    const isMandatory = await isSkillsCompulsory(this.#form.job.formInputJson);
    if (!isWanted()) return;
    this.isSkillsMandatory = isMandatory;
    const { formInputError } = this.#form.job;
    // Compares the text so that only the message about missing skills is cleared. Another message
    // in the same field stays.
    if (!isMandatory && formInputError.skillsError === skillsErrorText) formInputError.skillsError = '';
  }

  #checks(): Check[] {
    const { job, steps, variant, cityOptions, questions, presets } = this.#form;
    const { formInputJson: record, formInputError: standing } = job;
    const { newSkillsForm, role_category_collection, role_category_combined } = variant;
    const { showEmployerTimings, showEmployerTimingsTime } = cityOptions;
    switch (steps.currentPosition) {
      case 1:
        return jobDetailsChecks(record, standing, {
          isEdit: job.isEdit,
          role_category_collection,
          role_category_combined,
          hasBonus: job.hasBonus,
        });
      case 2:
        return requirementChecks(record, standing, {
          questions: questions.jobSpecificQuestion?.[record.industry] ?? [],
          showEmployerTimings,
          showEmployerTimingsTime,
          newSkillsForm,
          isSkillsMandatory: this.isSkillsMandatory,
          showExp: presets.showExp,
          showWFH: presets.showWFH,
          showCharges: presets.showCharges,
        });
      case 3:
        return companyChecks(record, standing, cityOptions);
      // Other positions have nothing to check.
      default:
        return [];
    }
  }
}
