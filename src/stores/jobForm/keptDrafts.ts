import type { Id } from '@/api/endpoint';
import { beyondDraft, draftData } from '@/api/endpoints/formRecords';
import { type Described, flag, id, json, listOf, number, record, text } from '@/core/describe';
import { employerStorage } from '@/core/session/employerStorage';
import { storageKeys } from '@/core/session/keys';
import { LoginModel } from '@/core/session/LoginModel';
import { uuid } from '@/core/utility/uuid';
import { captureException } from '@/platform/crashReports';
import { createQueue } from '@/platform/queue';
import { storage } from '@/platform/storage';

const { KEPT_DRAFTS, JP_DRAFT } = storageKeys;

const keptDraft = record(
  { key: text, employer: number, draft_data: draftData, beyond: beyondDraft, isSent: flag },
  { draft_id: id },
);

/** An unfinished job post as the phone has it. `draft_id` comes when the service has made a place for it. */
export type KeptDraft = Described<typeof keptDraft>;

const content = json(listOf(keptDraft));
const formerContent = json(record({ draft_id: id, draft_data: draftData }));

/** A change reads and writes them all: no other may come in between. */
const inTurn = createQueue();

const readAll = async (): Promise<KeptDraft[]> => content(await storage.get(KEPT_DRAFTS)) ?? [];
const writeAll = (drafts: KeptDraft[]) => storage.set(KEPT_DRAFTS, JSON.stringify(drafts));

/** An earlier version had room for one. */
async function takeOver(): Promise<void> {
  const former = formerContent(await employerStorage.get(JP_DRAFT));
  if (!former) return;
  const employer = LoginModel.data.userId;
  await writeAll([...(await readAll()), { ...former, key: uuid(), employer, beyond: {}, isSent: false }]);
  await employerStorage.remove(JP_DRAFT);
}

/** The unfinished job posts on this phone. What it can't read or write fails. */
export const keptDrafts = {
  /** Those of the employer who is signed in. */
  all: (): Promise<KeptDraft[]> =>
    inTurn(async () => {
      await takeOver();
      return (await readAll()).filter(({ employer }) => employer === LoginModel.data.userId);
    }),

  /** Puts the draft into the place of its former words. */
  keep: (draft: KeptDraft): Promise<void> =>
    inTurn(async () => {
      const all = await readAll();
      const former = all.find(({ key }) => key === draft.key);
      await writeAll([
        ...all.filter((one) => one !== former),
        { ...draft, draft_id: draft.draft_id ?? former?.draft_id },
      ]);
    }),

  change: (key: string, changed: (draft: KeptDraft) => KeptDraft): Promise<void> =>
    inTurn(async () => writeAll((await readAll()).map((draft) => (draft.key === key ? changed(draft) : draft)))),

  remove: (isGone: (draft: KeptDraft) => boolean): Promise<void> =>
    inTurn(async () => writeAll((await readAll()).filter((draft) => !isGone(draft)))),
};

const isFor = (draft_id: Id) => (draft: KeptDraft) => String(draft.draft_id) === String(draft_id);

/** The phone's copy of a draft, if it has one. */
export const findDraft = async (draft_id: Id): Promise<KeptDraft | undefined> =>
  (await keptDrafts.all().catch(() => [])).find(isFor(draft_id));

export function forgetDraft(draft_id: Id): void {
  keptDrafts.remove(isFor(draft_id)).catch(captureException);
}
