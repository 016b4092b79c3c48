import { observeFields } from '@/core/stores/observeFields';

/** Decides whether a step can be left, and says under its fields why not. */
export class Validation {
  readonly MAX_JOB_DESCRIPTION_CHAR_LIMIT = 800;
  isSkillsMandatory = false;

  constructor() {
    observeFields(this, { MAX_JOB_DESCRIPTION_CHAR_LIMIT: false });
  }

  validateData(): boolean {
    throw new Error('Not built yet');
  }

  checkWorkExperience(): void {
    throw new Error('Not built yet');
  }

  async checkIfSkillsMandatory(): Promise<void> {
    throw new Error('Not built yet');
  }
}
