import type { Id } from '@/api/endpoint';
import { observeFields } from '@/core/stores/observeFields';
import type { AfterForm } from './AfterForm';

/** Brings the form from step to step, and the finished job post to the service. */
export class Submission {
  /** A request of the form is running: the screen is covered. */
  isLoading = false;
  /** The job to edit is on its way. */
  isEditLoading = false;

  constructor() {
    observeFields(this);
  }

  /** Checks the step that is shown. `next` 4 submits the job post. */
  saveAndMoveNext(_next = 1, _isNewUser = false): void {
    throw new Error('Not built yet');
  }

  async callSendOTP(): Promise<void> {
    throw new Error('Not built yet');
  }

  async callValidateOtp(): Promise<void> {
    throw new Error('Not built yet');
  }

  async callGetJobByIdAPI(_jobId: Id): Promise<void> {
    throw new Error('Not built yet');
  }

  handleNavigation(_next: {
    currentNavigationClassName: AfterForm['className'];
    currentNavigationPageParams?: object;
    isReset?: boolean;
  }): void {
    throw new Error('Not built yet');
  }
}
