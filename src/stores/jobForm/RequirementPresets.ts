import { observableRef } from 'mobx';
import { callAPIs } from '@/api/callAPIs';
import { getIdealSectorConfig, type JobRequirementConfig } from '@/api/endpoints/jobForm';
import { STATUS } from '@/core/ApiResult';
import { AppConstants } from '@/core/AppConstants';
import { type Described, flag, id, mapOf, record, text } from '@/core/describe';
import { Latest } from '@/core/session/Latest';
import { showToast } from '@/core/showToast';
import { observeFields } from '@/core/stores/observeFields';
import type { CityOptions } from './CityOptions';
import type { JobPost } from './jobPost';
import type { JobPostRecord } from './JobPostRecord';
import type { SectorQuestions } from './SectorQuestions';
import type { SkillChips } from './SkillChips';

/** These sectors may take a deposit from the candidate. */
const chargingSectors = [
  'delivery',
  'security_guard',
  'housekeeping',
  'field_sales',
  'driver',
  'beautician',
  'cook',
  'hospitality',
];

const preset = record(
  {},
  {
    /** Asks whether 20 calls a day are fine. */
    callTapOff: flag,
    details: record(
      {},
      { jobQualification: text, jobEnglish: text, jobExperience: text, jobGender: text, minSalary: id, maxSalary: id },
    ),
  },
);
type Preset = Described<typeof preset>;

/** By sector, and there by title or for all others. */
export const presetTable = mapOf(mapOf(preset));

const answersOf = ({ jobQualification, jobEnglish, jobGender, jobExperience }: JobRequirementConfig) => ({
  qualification: jobQualification,
  english_score: jobEnglish,
  gender: jobGender,
  experience: jobExperience,
});

type PresetField = keyof ReturnType<typeof answersOf> | 'min_salary' | 'max_salary' | 'max_distance_allowed_in_km';
type ProposedField = PresetField | 'job_description' | 'should_tap_off_job';

interface Form {
  job: JobPostRecord;
  cityOptions: CityOptions;
  skillChips: SkillChips;
  questions: SectorQuestions;
}

/** Which questions a title and its sector bring, and the answers that are filled in beforehand. */
export class RequirementPresets {
  showQualifications = true;
  showEnglishExp = true;
  showGender = true;
  showExp = true;
  /** "Are you okay with receiving 20 calls/day?" */
  showTapOff = false;
  /** The job category is asked for: a typed title doesn't tell it. */
  showIndustry = false;
  titlePresets: Described<typeof presetTable> = {};
  ideal_config: JobRequirementConfig = {};
  /** What was filled in for the employer. As long as it stands unchanged, it may be replaced. */
  filledIn: Partial<Pick<JobPost, ProposedField>> = {};
  /** The title and the sector that the answers were given for. */
  answersFor = '';
  /** For which city, sector and title the ideal requirements are being asked, are known, and were missed last. */
  idealAskedFor = '';
  idealKnownFor = '';
  idealMissedFor = '';

  readonly #form: Form;
  readonly #idealLoads = new Latest();

  constructor(form: Form) {
    this.#form = form;
    observeFields(this, { titlePresets: observableRef });
  }

  get #record(): JobPost {
    return this.#form.job.formInputJson;
  }

  get #title(): string {
    const { job_title, industry } = this.#record;
    return JSON.stringify([industry, job_title]);
  }

  /** What the ideal requirements depend on; empty until all of it is known. */
  get #subject(): string {
    const { city, industry, job_title } = this.#record;
    return city && industry && job_title ? JSON.stringify([city, industry, job_title]) : '';
  }

  get showWFH(): boolean {
    return AppConstants.WFH_INDUSTRY.includes(this.#record.industry);
  }

  /** Whether the candidate pays a deposit is asked. */
  get showCharges(): boolean {
    const { industry, job_title } = this.#record;
    return chargingSectors.includes(industry) || job_title.toLowerCase().includes('insurance');
  }

  hideShowData(showQualifications = true, showEnglishExp = true, showGender = true, showExp = true): void {
    Object.assign(this, { showQualifications, showEnglishExp, showGender, showExp });
  }

  /** All that follows a change of sector. */
  async setIndustryRelatedData(): Promise<void> {
    const { cityOptions, questions } = this.#form;
    cityOptions.replaceLostDistance();
    this.prePopulateData();
    questions.updateJobSpecificQuestion();
    await this.getIdealSectorConfig();
  }

  /** An answer goes with its question. */
  checkAdditionalCharges(): void {
    if (!this.showCharges) this.#record.additional_charges = {};
  }

  /** The answers of a loaded job belong to its title and its sector. */
  keepAnswers(): void {
    this.answersFor = this.#title;
  }

  /** For another title or sector the requirements begin anew. Then what is missing is filled in. */
  prePopulateData(): void {
    if (!this.#form.job.isEdit && this.answersFor !== this.#title) {
      this.showTapOff = false;
      this.hideShowData();
      for (const field of ['qualification', 'experience', 'gender', 'english_score'] as const) {
        this.#record[field] = '';
        delete this.filledIn[field];
      }
      delete this.filledIn.should_tap_off_job;
      this.#record.job_requirements = '';
      this.#form.skillChips.dropFormerSkills();
    }
    this.keepAnswers();
    this.checkAdditionalCharges();
    const { industry, job_title } = this.#record;
    const ofSector = this.titlePresets[industry];
    const found = ofSector?.[job_title] ?? ofSector?.default;
    if (found) this.#take(found);
  }

  /** Asks until there is an answer for this title, sector and city: it can be called after every change. */
  async getIdealSectorConfig(): Promise<void> {
    const subject = this.#subject;
    if (!subject) return;
    if (subject === this.idealKnownFor) return this.#takeIdeal();
    if (subject === this.idealAskedFor) return;
    this.idealAskedFor = subject;
    const isWanted = this.#idealLoads.begin();
    const { city, industry: sector, job_title } = this.#record;
    const result = await callAPIs(getIdealSectorConfig({ city, sector, job_title }));
    if (!isWanted()) return;
    this.idealAskedFor = '';
    if (subject !== this.#subject) return;
    if (result.status === STATUS.SUCCESS) {
      this.idealKnownFor = subject;
      this.ideal_config = result.data.details;
      this.#takeIdeal();
    } else if (result.kind !== 'signedOut') {
      // It is told once, however often it is tried.
      if (subject !== this.idealMissedFor) showToast('Something went wrong');
      this.idealMissedFor = subject;
    }
  }

  #take({ callTapOff, details = {} }: Preset): void {
    const { editData, isEdit } = this.#form.job;
    if (callTapOff) {
      this.showTapOff = true;
      if (!editData && this.filledIn.should_tap_off_job === undefined)
        this.filledIn.should_tap_off_job = this.#record.should_tap_off_job = true;
    }
    if (isEdit) return;
    for (const [field, value] of Object.entries(answersOf(details)) as [PresetField, string | undefined][]) {
      // A draft that had an answer for its former title gets none for the new one.
      if (!this.#record[field] && !editData?.[field]) this.#fill(field, value);
    }
    const { minSalary, maxSalary = '' } = details;
    if (minSalary && this.#isOpen('min_salary') && this.#isOpen('max_salary')) {
      this.#fill('min_salary', String(minSalary));
      this.#fill('max_salary', String(maxSalary));
    }
  }

  #takeIdeal(): void {
    if (this.#form.job.editData) return;
    for (const [field, value] of Object.entries(answersOf(this.ideal_config)) as [PresetField, string | undefined][]) {
      if (this.#isOpen(field)) this.#fill(field, value);
    }
    const { cityOptions } = this.#form;
    const distance = cityOptions.callCandidatesWithInArray.findIndex(
      ({ key }) => key === this.ideal_config.jobLocationFilter,
    );
    if (distance < 0 || !this.#isOpen('max_distance_allowed_in_km')) return;
    cityOptions.selectDeselectDistanceWithin(distance);
    this.filledIn.max_distance_allowed_in_km = this.#record.max_distance_allowed_in_km;
  }

  #isOpen(field: PresetField): boolean {
    return !this.#record[field] || this.#record[field] === this.filledIn[field];
  }

  #fill(field: PresetField, value: string | undefined): void {
    if (value === undefined) return;
    this.#record[field] = value;
    this.filledIn[field] = value;
    if (field === 'min_salary') this.#form.job.formInputError.salError = '';
  }
}
