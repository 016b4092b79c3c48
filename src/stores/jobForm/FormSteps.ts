import { observeFields } from '@/core/stores/observeFields';
import { AppStrings } from '@/core/strings/AppStrings';

const headersUpTo = (position: number) =>
  [AppStrings.job_details, AppStrings.job_descriptions, AppStrings.company_details].map((header, index) => ({
    header,
    isSelected: index < position,
  }));

/** The current step of the form, and the progress in its header. */
export class FormSteps {
  /** 1 job details, 2 candidate requirements, 3 company and contact details */
  currentPosition = 1;
  progress = 0.33;
  progressHeaders = headersUpTo(1);

  constructor() {
    observeFields(this);
  }

  togglePosition(position = 1): void {
    this.currentPosition = position;
    this.progress = 0.3333333333333333 * (position || 1);
    this.progressHeaders = headersUpTo(position);
  }
}
