import { showToast } from '@/core/showToast';
import { observeFields } from '@/core/stores/observeFields';
import { AppStrings } from '@/core/strings/AppStrings';
import { captureException } from '@/platform/crashReports';

/** One request of the form at a time: a second tap, or a code that the phone reads meanwhile, sends nothing. */
export class FormWork {
  /** The screen is covered. */
  isLoading = false;

  constructor() {
    observeFields(this);
  }

  async whileLoading(work: () => Promise<void>): Promise<void> {
    if (this.isLoading) return;
    this.isLoading = true;
    try {
      await work();
    } catch (error) {
      captureException(error);
      showToast(AppStrings.something_went_wrong);
    } finally {
      this.isLoading = false;
    }
  }
}
