import { callAPIs } from '@/api/callAPIs';
import type { Id } from '@/api/endpoint';
import type { DraftData } from '@/api/endpoints/formRecords';
import { deleteDraft, type DraftPrefill, draftInit, saveDraft } from '@/api/endpoints/jobPosts';
import { type ApiResult, STATUS } from '@/core/ApiResult';
import { storageKeys } from '@/core/session/keys';
import { LoginModel } from '@/core/session/LoginModel';
import { captureException } from '@/platform/crashReports';
import { storage } from '@/platform/storage';
import { type KeptDraft, keptDrafts } from './keptDrafts';

/** The service knows no such draft of this employer. */
export const isGone = ({ statusCode }: ApiResult): boolean => statusCode === 403 || statusCode === 404;

/** By the key of the phone's copy: a place that is on its way isn't asked for a second time. */
const places = new Map<number, Promise<Id | undefined>>();

/** Asks the service for a place for a new draft. */
export function makePlace(key: number, prefill: DraftPrefill): Promise<Id | undefined> {
  const place = callAPIs(draftInit(prefill)).then((result) => {
    places.delete(key);
    return result.status === STATUS.SUCCESS ? result.data.draft_id : undefined;
  });
  places.set(key, place);
  return place;
}

const prefillOf = (draft: DraftData): DraftPrefill => ({
  city: draft.city,
  location: draft.location,
  companyName: draft.companyName,
  contactPersonName: draft.contactPersonName,
  companyPhoneNumber: draft.companyPhoneNumber,
  companyEmailId: draft.companyEmailId,
  jobAddress: draft.jobAddress,
});

async function placeOf({ key, draft_id, draft_data }: KeptDraft): Promise<Id | undefined> {
  return draft_id ?? (await places.get(key)) ?? makePlace(key, prefillOf(draft_data));
}

const wordsOf = ({ key, draft_data }: KeptDraft) => JSON.stringify([key, draft_data]);

async function send(draft: KeptDraft): Promise<void> {
  const draft_id = await placeOf(draft);
  if (draft_id === undefined || draft.employer !== LoginModel.data.userId) return;
  // Should the next request fail, there is a place already. The draft may have been posted or deleted meanwhile.
  if (!(await keptDrafts.change(draft.key, (kept) => ({ ...kept, draft_id })))) return;
  const { isDeleted, draft_data } = draft;
  const result = await callAPIs(isDeleted ? deleteDraft(draft_id) : saveDraft(draft_id, draft_data));
  if (result.status === STATUS.ERROR && !isGone(result)) return;
  if (isDeleted || isGone(result)) await keptDrafts.remove(({ key }) => key === draft.key);
  // What has been written meanwhile is still to be sent.
  else await keptDrafts.change(draft.key, (kept) => ({ ...kept, isSent: wordsOf(kept) === wordsOf(draft) }));
  // The home reads its list anew when it comes to the front.
  await storage.set(storageKeys.REFETCH_JOBPOST_HOME, 'true');
}

/** Each is tried once, in its latest words. */
async function sendAll(): Promise<void> {
  const { userId } = LoginModel.data;
  // A new employer has no place for them yet.
  if (!userId) return;
  const tried = new Set<string>();
  for (;;) {
    const drafts = userId === LoginModel.data.userId ? await keptDrafts.all() : [];
    const next = drafts.find((draft) => !draft.isSent && !tried.has(wordsOf(draft)));
    if (!next) return;
    tried.add(wordsOf(next));
    await send(next);
  }
}

let running: Promise<void> | undefined;

/**
 * The outbox: brings to the service what it doesn't have yet of the employer's unfinished job posts. The rest waits on
 * the phone.
 */
export const sendDrafts = (): Promise<void> =>
  (running ??= sendAll()
    .catch(captureException)
    .finally(() => {
      running = undefined;
    }));
