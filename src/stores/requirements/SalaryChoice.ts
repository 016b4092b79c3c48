import { AppConstants } from '@/core/AppConstants';
import { observeFields } from '@/core/stores/observeFields';
import { HIGHEST_SALARY, inRupees, LOWEST_SALARY } from '@/core/utility/amounts';

export interface SalaryRange {
  min_salary: number;
  max_salary: number;
}

const isInRange = (amount: number) => amount >= LOWEST_SALARY && amount <= HIGHEST_SALARY;
const RANGE = `between ${inRupees(LOWEST_SALARY)} and ${inRupees(HIGHEST_SALARY)}`;

/** The present salary of a job post or the suggested one, which can be changed. */
export class SalaryChoice {
  readonly existing: SalaryRange;
  /** The suggested range as it is typed: digits only. */
  suggestedMinimum: string;
  suggestedMaximum: string;
  /** "existing" or "suggested" */
  selection: string = AppConstants.SUGGESTED_SALARY_SELECTION;
  /** Of the last check. */
  checkedError = '';

  constructor(existing: SalaryRange, suggested: SalaryRange) {
    this.existing = existing;
    this.suggestedMinimum = String(suggested.min_salary);
    this.suggestedMaximum = String(suggested.max_salary);
    observeFields(this, { existing: false });
  }

  get isSuggested(): boolean {
    return this.selection === AppConstants.SUGGESTED_SALARY_SELECTION;
  }

  /** What is wrong with the suggested range is no matter while the present one stays. */
  get error(): string {
    return this.isSuggested ? this.checkedError : '';
  }

  /** A range that was refused is checked again with every digit. */
  type(bound: 'suggestedMinimum' | 'suggestedMaximum', text: string): void {
    this[bound] = text.replace(/\D/g, '');
    if (this.checkedError) this.checkSalaryInputs();
  }

  /** Tells whether the chosen range will do. */
  checkSalaryInputs(): boolean {
    if (!this.isSuggested) return true;
    const [min, max] = [parseInt(this.suggestedMinimum, 10), parseInt(this.suggestedMaximum, 10)];
    if (!isInRange(min) || !isInRange(max)) this.checkedError = `Salary must be ${RANGE}`;
    else if (min > max) this.checkedError = 'Minimum salary must be smaller than the maximum salary';
    else if (min === max) this.checkedError = 'Minimum salary and maximum salary cannot be equal.';
    else this.checkedError = '';
    return !this.checkedError;
  }

  /** One of the chosen bounds is below the present one. */
  get isLower(): boolean {
    const { min_salary, max_salary } = this.existing;
    return (
      this.isSuggested && (min_salary > Number(this.suggestedMinimum) || max_salary > Number(this.suggestedMaximum))
    );
  }

  /** The chosen range as it is sent. */
  get chosen(): { min_salary: number | string; max_salary: number | string } {
    if (!this.isSuggested) return this.existing;
    return { min_salary: this.suggestedMinimum, max_salary: this.suggestedMaximum };
  }
}
