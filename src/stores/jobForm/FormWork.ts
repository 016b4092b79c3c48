import { showToast } from '@/core/showToast';
import { observeFields } from '@/core/stores/observeFields';
import { AppStrings } from '@/core/strings/AppStrings';
import { captureException } from '@/platform/crashReports';

/**
 * Lets the form do one thing at a time. A second tap, or a code that the phone reads from an SMS meanwhile, is ignored.
 */
export class FormWork {
  /** Whether a request is under way. A spinner covers the screen then. */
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
