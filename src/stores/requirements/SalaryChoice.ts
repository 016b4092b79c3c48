import { AppConstants } from '@/core/AppConstants';
import { observeFields } from '@/core/stores/observeFields';
import { endOfRange, HIGHEST_SALARY, inRupees, LOWEST_SALARY } from '@/core/utility/amounts';

export interface SalaryRange {
  min_salary: number;
  max_salary: number;
}

const isInRange = (amount: number) => amount >= LOWEST_SALARY && amount <= HIGHEST_SALARY;
const RANGE = `between ${inRupees(LOWEST_SALARY)} and ${inRupees(HIGHEST_SALARY)}`;

/** Choice between a job post's current salary and a suggested one, which the employer can edit. */
export class SalaryChoice {
  readonly existing: SalaryRange;
  /** The suggested range as text, because the employer can edit it. Contains only digits. */
  suggestedMinimum: string;
  suggestedMaximum: string;
  /** "existing" or "suggested". */
  selection: string = AppConstants.SUGGESTED_SALARY_SELECTION;
  /** Error of the suggested range when it was last checked. */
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

  /** Empty while the current salary is selected, whatever was typed into the suggested one. */
  get error(): string {
    return this.isSuggested ? this.checkedError : '';
  }

  /**
   * Changes the suggested range, and selects it: its field may have kept the focus when the current salary was
   * selected. After an error it is checked again on each change, so that the error disappears.
   */
  type(bound: 'suggestedMinimum' | 'suggestedMaximum', text: string): void {
    this[bound] = endOfRange(text, bound === 'suggestedMaximum').replace(/\D/g, '');
    this.selection = AppConstants.SUGGESTED_SALARY_SELECTION;
    if (this.checkedError) this.checkSalaryInputs();
  }

  /** Checks the selected range and returns whether it is valid. */
  checkSalaryInputs(): boolean {
    if (!this.isSuggested) return true;
    const [min, max] = [parseInt(this.suggestedMinimum, 10), parseInt(this.suggestedMaximum, 10)];
    if (!isInRange(min) || !isInRange(max)) this.checkedError = `Salary must be ${RANGE}`;
    else if (min > max) this.checkedError = 'Minimum salary must be smaller than the maximum salary';
    else if (min === max) this.checkedError = 'Minimum salary and maximum salary cannot be equal.';
    else this.checkedError = '';
    return !this.checkedError;
  }

  /** Whether the selected minimum or maximum is below the current one. */
  get isLower(): boolean {
    const { min_salary, max_salary } = this.existing;
    return (
      this.isSuggested && (min_salary > Number(this.suggestedMinimum) || max_salary > Number(this.suggestedMaximum))
    );
  }

  /** The selected range, in the format of the request. */
  get chosen(): { min_salary: number | string; max_salary: number | string } {
    if (!this.isSuggested) return this.existing;
    return { min_salary: this.suggestedMinimum, max_salary: this.suggestedMaximum };
  }
}
