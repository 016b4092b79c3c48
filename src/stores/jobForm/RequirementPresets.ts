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

/** Sectors in which the employer may take a deposit from the candidate. */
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
    /** Whether the form asks if 20 calls a day are okay. */
    callTapOff: flag,
    details: record(
      {},
      { jobQualification: text, jobEnglish: text, jobExperience: text, jobGender: text, minSalary: id, maxSalary: id },
    ),
  },
);
type Preset = Described<typeof preset>;

/** Presets by sector, and within a sector by job title. "default" has those of all other titles. */
export const presetTable = mapOf(mapOf(preset));

const answersOf = ({ jobQualification, jobEnglish, jobGender, jobExperience }: JobRequirementConfig) => ({
  qualification: jobQualification,
  english_score: jobEnglish,
  gender: jobGender,
  experience: jobExperience,
});

type PresetField = keyof ReturnType<typeof answersOf> | 'min_salary' | 'max_salary' | 'max_distance_allowed_in_km';
type ProposedField = PresetField | 'should_tap_off_job';

interface Form {
  job: JobPostRecord;
  cityOptions: CityOptions;
  skillChips: SkillChips;
  questions: SectorQuestions;
}

/** Decides which questions the form asks for a job title and its sector, and fills in the usual answers. */
export class RequirementPresets {
  showQualifications = true;
  showEnglishExp = true;
  showGender = true;
  showExp = true;
  /** Whether the form asks if 20 calls a day are okay. */
  showTapOff = false;
  /** Whether the form asks for the sector. For most suggested titles, the sector is known. */
  showIndustry = false;
  titlePresets: Described<typeof presetTable> = {};
  ideal_config: JobRequirementConfig = {};
  /** Answers that the app has filled in. Those that the employer hasn't changed may be replaced. */
  filledIn: Partial<Pick<JobPost, ProposedField>> = {};
  /** The sector and the title for which the answers were given, as JSON. */
  answersFor = '';
  /** City, sector and title (as JSON) whose ideal requirements are being loaded. */
  idealAskedFor = '';
  /** City, sector and title (as JSON) that `ideal_config` belongs to. */
  idealKnownFor = '';
  /** City, sector and title (as JSON) of the last request that failed. */
  idealMissedFor = '';

  /** The last sector that wasn't empty. */
  #sector = '';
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

  /** City, sector and title, on which the ideal requirements depend. Empty until all three are known. */
  get #subject(): string {
    const { city, industry, job_title } = this.#record;
    return city && industry && job_title ? JSON.stringify([city, industry, job_title]) : '';
  }

  get showWFH(): boolean {
    return AppConstants.WFH_INDUSTRY.includes(this.#record.industry);
  }

  /** Whether the form asks about a deposit from the candidate. */
  get showCharges(): boolean {
    const { industry, job_title } = this.#record;
    return chargingSectors.includes(industry) || job_title.toLowerCase().includes('insurance');
  }

  hideShowData(showQualifications = true, showEnglishExp = true, showGender = true, showExp = true): void {
    Object.assign(this, { showQualifications, showEnglishExp, showGender, showExp });
  }

  /** Updates the form after a change of title or sector. */
  async setIndustryRelatedData(): Promise<void> {
    const { cityOptions, questions } = this.#form;
    cityOptions.replaceLostDistance();
    this.prePopulateData();
    questions.updateJobSpecificQuestion();
    await this.getIdealSectorConfig();
  }

  /** Notes that the present answers were given for the present title and sector. */
  keepAnswers(): void {
    this.answersFor = this.#title;
    this.#sector = this.#record.industry || this.#sector;
  }

  /** Clears the requirements if the title or the sector has changed, and then fills in those that are missing. */
  prePopulateData(): void {
    if (!this.#form.job.isEdit && this.answersFor !== this.#title) {
      this.showTapOff = false;
      this.hideShowData();
      for (const field of ['qualification', 'experience', 'gender', 'english_score'] as const) {
        this.#record[field] = '';
        delete this.filledIn[field];
      }
      this.#record.job_requirements = '';
      this.#form.skillChips.dropFormerSkills(this.#sector);
    }
    this.keepAnswers();
    const { industry, job_title } = this.#record;
    const ofSector = this.titlePresets[industry];
    const found = ofSector?.[job_title] ?? ofSector?.default;
    if (found) this.#take(found);
  }

  /**
   * Loads the ideal requirements and fills them in. This can be called after every change: there is a new request only
   * for another title, sector or city, or after a failure.
   */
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
      // Repeated failures for the same title, sector and city show only one toast.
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
      // If a draft had an answer for its former title, the field stays empty for the new one.
      if (!this.#record[field] && !editData?.[field]) this.#fill(field, value);
    }
    const { minSalary, maxSalary = '' } = details;
    const { job_title, min_salary, max_salary } = this.#record;
    // A draft doesn't tell who has filled in its salary. The usual one for its title counts as the app's.
    const isUsual =
      editData?.job_title === job_title && min_salary === String(minSalary) && max_salary === String(maxSalary);
    if (minSalary && (isUsual || (this.#isReplaceable('min_salary') && this.#isReplaceable('max_salary')))) {
      this.#fill('min_salary', String(minSalary));
      this.#fill('max_salary', String(maxSalary));
    }
  }

  #takeIdeal(): void {
    if (this.#form.job.editData) return;
    for (const [field, value] of Object.entries(answersOf(this.ideal_config)) as [PresetField, string | undefined][]) {
      if (this.#isReplaceable(field)) this.#fill(field, value);
    }
    if (!this.#isReplaceable('max_distance_allowed_in_km')) return;
    const { cityOptions } = this.#form;
    const { callCandidatesWithInArray: distances } = cityOptions;
    const ideal = distances.findIndex(({ key }) => key === this.ideal_config.jobLocationFilter);
    // The last chip is the whole city.
    cityOptions.selectDeselectDistanceWithin(ideal < 0 ? distances.length - 1 : ideal);
    this.filledIn.max_distance_allowed_in_km = this.#record.max_distance_allowed_in_km;
  }

  /** Whether a field is empty, or still has the answer that the app has filled in. */
  #isReplaceable(field: PresetField): boolean {
    return !this.#record[field] || this.#record[field] === this.filledIn[field];
  }

  #fill(field: PresetField, value: string | undefined): void {
    if (value === undefined) return;
    this.#record[field] = value;
    this.filledIn[field] = value;
    if (field === 'min_salary') this.#form.job.formInputError.salError = '';
  }
}
