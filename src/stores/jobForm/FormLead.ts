import type { Id } from '@/api/endpoint';
import { observeFields } from '@/core/stores/observeFields';

/** Tells the marketplace once in a visit who has begun a job post. */
export class FormLead {
  leadId: Id = '';

  constructor() {
    observeFields(this);
  }

  callSaveFormLead(_is_job_posted = false): void {
    throw new Error('Not built yet');
  }
}
