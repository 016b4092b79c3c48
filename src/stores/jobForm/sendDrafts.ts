import { callAPIs } from '@/api/callAPIs';
import type { Id } from '@/api/endpoint';
import type { DraftData } from '@/api/endpoints/formRecords';
import { deleteDraft, type DraftPrefill, draftInit, getDraftById, saveDraft } from '@/api/endpoints/jobPosts';
import { type ApiResult, STATUS } from '@/core/ApiResult';
import { AppConstants } from '@/core/AppConstants';
import { showToast } from '@/core/showToast';
import { AppStrings } from '@/core/strings/AppStrings';
import { captureException } from '@/platform/crashReports';
import { createQueue } from '@/platform/queue';
import { isSameDraft } from './draftData';
import { openForms, type UnfinishedPost, unfinishedPosts } from '@/stores/unfinishedPosts/unfinishedPosts';

/** The service knows no such draft of this employer. */
export const isGone = ({ statusCode }: ApiResult): boolean => statusCode === 404;

/** By the key of the unfinished post: no second one is asked for while the first is on its way. */
const draftIds = new Map<number, Promise<Id | undefined>>();

/** Asks the service for a new draft, and keeps its id. */
export function makeDraft(key: number, prefill: DraftPrefill): Promise<Id | undefined> {
  const draftId = callAPIs(draftInit(prefill)).then((result) => {
    draftIds.delete(key);
    if (result.status === STATUS.ERROR) return undefined;
    const { draft_id } = result.data;
    unfinishedPosts.change(key, { draft_id, known: [] });
    return draft_id;
  });
  draftIds.set(key, draftId);
  return draftId;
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

/** Nothing was ever saved in the service's draft: nobody can have changed it. */
const isNewDraft = ({ known }: UnfinishedPost) => known?.length === 0;

const wordsOf = ({ key, draft_data, isDeleted }: UnfinishedPost) => JSON.stringify([key, draft_data, isDeleted]);

/** A draft that is gone was posted or deleted elsewhere. What it never had, or what is being written, begins a new one. */
function leave(post: UnfinishedPost): void {
  const { key } = post;
  if (openForms.has(key) || isNewDraft(post)) unfinishedPosts.change(key, { draft_id: undefined, known: [] });
  else unfinishedPosts.remove(key);
}

async function remove(key: number, draftId: Id | undefined): Promise<void> {
  const result = draftId === undefined ? undefined : await callAPIs(deleteDraft(draftId));
  if (!result || result.status === STATUS.SUCCESS || isGone(result)) unfinishedPosts.remove(key);
}

async function send(post: UnfinishedPost): Promise<void> {
  const { key, draft_data, known = [] } = post;
  let draftId = post.draft_id ?? (await draftIds.get(key));
  if (post.isDeleted) return remove(key, draftId);
  if (draftId !== undefined && !isNewDraft(post)) {
    const now = await callAPIs(getDraftById(draftId));
    if (now.status === STATUS.ERROR) return isGone(now) ? leave(post) : undefined;
    // Who has gone on with it elsewhere keeps it: these words get a draft of their own.
    const isKnown = [draft_data, ...known].some((one) => isSameDraft(one, now.data));
    if (now.data.jobTitle && !isKnown) draftId = undefined;
  }
  draftId ??= await makeDraft(key, prefillOf(draft_data));
  const kept = unfinishedPosts.get(key);
  if (draftId === undefined || !kept || kept.isDeleted) return;
  // They may arrive without an answer.
  unfinishedPosts.change(key, { known: [...(kept.known ?? []), draft_data] });
  const result = await callAPIs(saveDraft(draftId, draft_data));
  if (isGone(result)) return leave(post);
  const written = unfinishedPosts.get(key);
  if (result.status === STATUS.ERROR || !written) return;
  unfinishedPosts.change(key, { known: [draft_data], isSent: wordsOf(written) === wordsOf(post) });
}

/** Each is tried once, in its latest words. */
async function sendAll(): Promise<void> {
  const tried = new Set<string>();
  for (;;) {
    const next = (await unfinishedPosts.unsent()).find((post) => !tried.has(wordsOf(post)));
    if (!next) return;
    tried.add(wordsOf(next));
    await send(next);
    if (unfinishedPosts.get(next.key)?.isSent !== false) AppConstants.REFETCH_JOBPOST_HOME = true;
  }
}

let isTold = false;

/** Words that neither the service nor the phone has taken end with the app. It is said once. */
async function tellOfUnkept(): Promise<void> {
  const isKept =
    (await unfinishedPosts.isWritten()) ||
    (await unfinishedPosts.all()).every(({ isSent, isDeleted }) => isSent || isDeleted);
  if (!isKept && !isTold) showToast(AppStrings.post_not_kept);
  isTold = !isKept;
}

const inTurn = createQueue();
let next: Promise<void> | undefined;

/**
 * The outbox: brings to the service what it doesn't have yet of the employer's unfinished job posts. The rest waits on
 * the phone.
 */
export const sendDrafts = (): Promise<void> =>
  (next ??= inTurn(async () => {
    // What is written from here on may come too late for this turn.
    next = undefined;
    await sendAll().then(tellOfUnkept).catch(captureException);
  }));
