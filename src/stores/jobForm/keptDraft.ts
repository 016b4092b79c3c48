import type { Id } from '@/api/endpoint';
import { type DraftData, draftData } from '@/api/endpoints/formRecords';
import { id, json, record } from '@/core/describe';
import { employerStorage } from '@/core/session/employerStorage';
import { storageKeys } from '@/core/session/keys';

const content = json(record({ draft_id: id, draft_data: draftData }));

/** The draft whose latest words are only on the phone. The home sends it when it is opened. */
export const keptDraft = {
  async find(draft_id: Id): Promise<DraftData | undefined> {
    const kept = content(await employerStorage.read(storageKeys.JP_DRAFT));
    return String(kept?.draft_id) === String(draft_id) ? kept?.draft_data : undefined;
  },

  keep(draft_id: Id, draft_data: DraftData): void {
    employerStorage.keep(storageKeys.JP_DRAFT, JSON.stringify({ draft_id, draft_data }));
  },

  /** The copy of another draft stays: it may still have to be sent. */
  async forget(draft_id: Id): Promise<void> {
    if (await keptDraft.find(draft_id)) await employerStorage.remove(storageKeys.JP_DRAFT).catch(() => {});
  },
};
