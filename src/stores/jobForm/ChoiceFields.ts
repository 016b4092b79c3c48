/*
 * Translates taps on chips into values of the job post, and stored yes/no answers back into chips.
 * It writes to the `JobPostRecord` it was given, so the answers and error messages are shared with
 * whoever else holds that record. Despite their names, the methods that start with "get" and take
 * an index store an answer and return nothing. For yes/no questions, position 0 is yes.
 */
import type { ChipItem } from '@/ui/widgets/choiceRecords';
import type { JobPost } from './jobPost';
import type { JobPostRecord } from './JobPostRecord';
import { yesNo } from './yesNo';

/**
 * The order must match the order of the chips on the page, because only the position is passed:
 * index 2 of `qualification` stores "twelfth". Reordering a list changes what a tap means.
 */
const choices = {
  qualification: ['less_than_tenth', 'tenth', 'twelfth', 'graduate'],
  experience: ['0_6_months', '1_2_years', 'gt_2_years'],
  gender: ['male', 'female', 'both'],
  english_score: ['1', '2', '3', '4'],
} satisfies Partial<Record<keyof JobPost, string[]>>;

interface ExperienceOption {
  /** In months. */
  value: number;
}

/** Stores the answers to the form's choice questions in the job post. An `index` is the position of the tapped chip. */
export class ChoiceFields {
  readonly #job: JobPostRecord;

  constructor(job: JobPostRecord) {
    this.#job = job;
  }

  get workFromHomeArray(): ChipItem[] {
    return yesNo(this.#job.formInputJson.is_work_from_home_job);
  }

  get additionalChargeRadio(): ChipItem[] {
    return yesNo(this.#job.formInputJson.additional_charges.selected);
  }

  get additionalBonusRadio(): ChipItem[] {
    return yesNo(this.#job.hasBonus);
  }

  getQualification(index: number): void {
    this.#choose('qualification', index);
  }

  getExperience(index: number): void {
    this.#choose('experience', index);
  }

  getGender(index: number): void {
    this.#choose('gender', index);
  }

  getEnglishRequired(index: number): void {
    this.#choose('english_score', index);
  }

  /**
   * A position other than 0 or 1, such as -1, keeps the previous answer.
   */
  getTapOf(index: number): void {
    if (index === 0 || index === 1) this.#job.formInputJson.should_tap_off_job = index === 0;
  }

  getWorkFromHome(index: number): void {
    if (index === 0 || index === 1) this.#job.formInputJson.is_work_from_home_job = index === 0;
  }

  setMinExperience({ value }: ExperienceOption): void {
    this.#setExperience({ min_experience: value });
  }

  setMaxExperience({ value }: ExperienceOption): void {
    this.#setExperience({ max_experience: value });
  }

  /** Stores the call days from their chips. The chip "custom" has an option for each day of the week. */
  getCallTimings(_index: number, chips: ChipItem[]): void {
    // Only the first selected chip counts. Without one, the stored answer stays as it is.
    const chosen = chips.find(({ isSelected }) => isSelected);
    if (!chosen) return;
    const record = this.#job.formInputJson;
    record.employer_availability = String(chosen.key);
    if (chosen.key !== 'custom') return;
    // A "custom" chip without options, or with none selected, stores an empty list of days.
    const days = (chosen.options ?? []).filter(({ isSelected }) => isSelected);
    record.employer_availability_days = days.map(({ key }) => String(key));
  }

  selectDeselectWorkFromHome(index: number): void {
    this.getWorkFromHome(index);
    this.#job.formInputError.workFromHomeError = '';
  }

  /** Stores whether there is a deposit. Another answer than before clears its amount and purpose. */
  selectDeselectAdditionalCharges(index: number): void {
    const record = this.#job.formInputJson;
    const selected = index === 0;
    // Replacing the whole object is what drops the amount and purpose. Tapping the same answer
    // again skips this and keeps them.
    if (selected !== record.additional_charges.selected) record.additional_charges = { selected };
    this.#job.formInputError.additionalChargesError = '';
  }

  /**
   * Any position but 0 means no here, as with the additional charges, whereas `getWorkFromHome`
   * ignores positions above 1.
   */
  selectDeselectAdditionalBonus(index: number): void {
    this.#job.hasBonus = index === 0;
    this.#job.formInputError.additionalBonusError = '';
  }

  #choose(field: keyof typeof choices, index: number): void {
    // A position outside the list yields undefined, and the field then keeps its value.
    const value = choices[field][index];
    if (value !== undefined) this.#job.formInputJson[field] = value;
  }

  #setExperience(end: JobPost['work_experience']): void {
    const record = this.#job.formInputJson;
    // Merging keeps the other end of the range: a minimum of 12 followed by a maximum of 36 gives
    // both. It also works when no experience is stored yet, since spreading undefined adds
    // nothing.
    record.work_experience = { ...record.work_experience, ...end };
    this.#job.formInputError.experienceError = '';
  }
}
