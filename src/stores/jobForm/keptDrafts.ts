import type { Id } from '@/api/endpoint';
import { beyondDraft, draftData } from '@/api/endpoints/formRecords';
import { type Described, flag, id, json, listOf, number, record } from '@/core/describe';
import { AppConstants } from '@/core/AppConstants';
import { employerStorage } from '@/core/session/employerStorage';
import { storageKeys } from '@/core/session/keys';
import { LoginModel } from '@/core/session/LoginModel';
import { captureException } from '@/platform/crashReports';
import { createQueue } from '@/platform/queue';
import { storage } from '@/platform/storage';

const { KEPT_DRAFTS, JP_DRAFT } = storageKeys;

const keptDraft = record(
  { key: number, employer: number, draft_data: draftData, beyond: beyondDraft, isSent: flag },
  { draft_id: id, isDeleted: flag },
);

/**
 * An unfinished job post as the phone has it. It can be found by `key` until the service has given it a `draft_id`. No
 * draft of the service has a number below zero. A deleted one stays until the service knows.
 */
export type KeptDraft = Described<typeof keptDraft>;

export const newKey = (): number => -Math.ceil(Math.random() * 1e12);

/** Whose job posts are kept: a new employer, who has one, is known by the verified number. */
export const ownerOfDrafts = (): number =>
  LoginModel.data.userId || Number(AppConstants.NEW_USER_VERIFIED_PHONE_NUMBER);

const content = json(listOf(keptDraft));
const formerContent = json(record({ draft_id: id, draft_data: draftData }));

/** A change reads and writes them all: no other may come in between. */
const inTurn = createQueue();

const readAll = async (): Promise<KeptDraft[]> => content(await storage.get(KEPT_DRAFTS)) ?? [];
const writeAll = (drafts: KeptDraft[]) => storage.set(KEPT_DRAFTS, JSON.stringify(drafts));

/** Whoever has an account has posted the first job, maybe elsewhere. */
async function dropFirstPost(): Promise<void> {
  const { userId, username } = LoginModel.data;
  const drafts = await readAll();
  const others = drafts.filter(({ employer }) => !userId || employer !== Number(username));
  if (others.length < drafts.length) await writeAll(others);
}

/** An earlier version had room for one. */
async function takeOver(): Promise<void> {
  const former = formerContent(await employerStorage.get(JP_DRAFT));
  if (!former) return;
  const employer = LoginModel.data.userId;
  await writeAll([...(await readAll()), { ...former, key: newKey(), employer, beyond: {}, isSent: false }]);
  await employerStorage.remove(JP_DRAFT);
}

/** The unfinished job posts on this phone. What it can't read or write fails. */
export const keptDrafts = {
  /** Those of the employer who is signed in, or is about to get an account. */
  all: (): Promise<KeptDraft[]> =>
    inTurn(async () => {
      await takeOver();
      await dropFirstPost();
      return (await readAll()).filter(({ employer }) => employer === ownerOfDrafts());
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

  /** False: there is no such draft any more. */
  change: (key: number, changed: (draft: KeptDraft) => KeptDraft): Promise<boolean> =>
    inTurn(async () => {
      const all = await readAll();
      await writeAll(all.map((draft) => (draft.key === key ? changed(draft) : draft)));
      return all.some((draft) => draft.key === key);
    }),

  remove: (isGone: (draft: KeptDraft) => boolean): Promise<void> =>
    inTurn(async () => writeAll((await readAll()).filter((draft) => !isGone(draft)))),
};

/** The home may still know a draft by the number that it had before. */
const isFor = (id: Id) => (draft: KeptDraft) => [draft.draft_id, draft.key].map(String).includes(String(id));

/** The phone's copy of a draft, if it has one. */
export const findDraft = async (id: Id): Promise<KeptDraft | undefined> =>
  (await keptDrafts.all().catch(() => [])).filter(({ isDeleted }) => !isDeleted).find(isFor(id));

/** A new employer's job post as it was left. */
export const findFirstPost = async (): Promise<KeptDraft | undefined> =>
  LoginModel.data.userId ? undefined : (await keptDrafts.all().catch(() => [])).at(-1);

export function forgetDraft(id: Id): void {
  keptDrafts.remove(isFor(id)).catch(captureException);
}
