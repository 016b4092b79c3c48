import type { DraftData } from '@/api/endpoints/formRecords';
import { observeFields } from '@/core/stores/observeFields';

/** An unfinished job post, on the server and on the phone. */
export class Drafts {
  constructor() {
    observeFields(this);
  }

  /** Fills the form from a draft. */
  async LoadFromDraft(_draft: DraftData): Promise<void> {
    throw new Error('Not built yet');
  }

  parseToDraft(): DraftData {
    throw new Error('Not built yet');
  }

  /** Without a connection the draft stays on the phone and is sent later. */
  async SaveDraft(): Promise<void> {
    throw new Error('Not built yet');
  }
}
