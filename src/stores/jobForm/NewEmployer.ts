import { observeFields } from '@/core/stores/observeFields';

/** The way of a new employer, whose first job post creates the account. */
export class NewEmployer {
  /** The account has a password already. */
  isAlreadyLoggedIn = false;
  showPassowordDialog = false;

  constructor() {
    observeFields(this);
  }

  async callValidateUser(): Promise<void> {
    throw new Error('Not built yet');
  }
}
