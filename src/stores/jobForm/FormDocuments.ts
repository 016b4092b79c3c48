import { observeFields } from '@/core/stores/observeFields';

/** The four tables that the form works with: titles, questions and skills of the sectors, and presets. */
export class FormDocuments {
  constructor() {
    observeFields(this);
  }

  /**
   * Puts each table into its place, from the day's copy or anew, and tells about a failure. It is done when each has
   * come or failed: a job or a draft is loaded after it, a new post needn't wait.
   */
  async loadDocuments(): Promise<void> {
    throw new Error('Not built yet');
  }
}
