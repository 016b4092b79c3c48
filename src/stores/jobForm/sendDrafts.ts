import { callAPIs } from '@/api/callAPIs';
import { type Id, quietly } from '@/api/endpoint';
import type { DraftData } from '@/api/endpoints/formRecords';
import { deleteDraft, type DraftPrefill, draftInit, getDraftById, saveDraft } from '@/api/endpoints/jobPosts';
import { type ApiResult, STATUS } from '@/core/ApiResult';
import { AppConstants } from '@/core/AppConstants';
import { showToast } from '@/core/showToast';
import { AppStrings } from '@/core/strings/AppStrings';
import { isSameValue } from '@/core/utility/isSameValue';
import { captureException } from '@/platform/crashReports';
import { createQueue } from '@/platform/queue';
import { isSameDraft } from './draftData';
import { openForms, type UnfinishedPost, unfinishedPosts } from '@/stores/unfinishedPosts/unfinishedPosts';

/** Whether the service has answered that this employer has no such draft. */
export const isGone = ({ statusCode }: ApiResult): boolean => statusCode === 404;

/** Requests for a new draft that are under way, by the key of the unfinished post. They prevent a second draft. */
const requestedIds = new Map<number, Promise<Id | undefined>>();

/** Creates a draft at the service, and stores its id in the unfinished post. */
export function makeDraft(key: number, prefill: DraftPrefill): Promise<Id | undefined> {
  const draftId = callAPIs(draftInit(prefill)).then((result) => {
    requestedIds.delete(key);
    if (result.status === STATUS.ERROR) return undefined;
    const { draft_id } = result.data;
    unfinishedPosts.change(key, { draft_id, known: [] });
    return draft_id;
  });
  requestedIds.set(key, draftId);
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

/** Whether nothing was ever saved in the service's draft, so that it can't have been changed elsewhere. */
const isNewDraft = ({ known }: UnfinishedPost) => known?.length === 0;

/**
 * Handles a draft that no longer exists, because it was posted or deleted elsewhere. The unfinished post is removed,
 * too. But if it is open in a form, or has changes that were never saved in that draft, it stays and gets a new draft.
 */
function handleGone({ key, draft_data, known }: UnfinishedPost): void {
  // `known` is missing if an earlier version of the app has stored the draft, which may be another employer's.
  const isUnsaved = known?.every((one) => !isSameDraft(one, draft_data));
  if (openForms.has(key) || isUnsaved) unfinishedPosts.change(key, { draft_id: undefined, known: [], isSent: false });
  else unfinishedPosts.remove(key);
  // The home still lists the former draft.
  AppConstants.REFETCH_JOBPOST_HOME = true;
}

/**
 * Loads the draft of a post to see whether it still exists. If it doesn't, the stored post is detached from it or
 * removed. Yields undefined if nothing was ever saved in the draft.
 */
export async function checkDraft(key: number): Promise<ApiResult | undefined> {
  const post = unfinishedPosts.get(key);
  if (post?.draft_id === undefined || post.isDeleted || isNewDraft(post)) return undefined;
  const draft = await callAPIs(getDraftById(post.draft_id, quietly.get));
  if (isGone(draft)) handleGone(post);
  return draft;
}

async function remove(key: number, draftId: Id | undefined): Promise<void> {
  const result = draftId === undefined ? undefined : await callAPIs(deleteDraft(draftId));
  if (!result || result.status === STATUS.SUCCESS || isGone(result)) unfinishedPosts.remove(key);
}

async function send(post: UnfinishedPost): Promise<void> {
  const { key, draft_data, known = [] } = post;
  let draftId = post.draft_id ?? (await requestedIds.get(key));
  if (post.isDeleted) return remove(key, draftId);
  if (draftId !== undefined && !isNewDraft(post)) {
    const now = await callAPIs(getDraftById(draftId));
    if (now.status === STATUS.ERROR) return isGone(now) ? handleGone(post) : undefined;
    // A draft that was changed elsewhere stays as it is, and this version gets a new draft.
    const isKnown = [draft_data, ...known].some((one) => isSameDraft(one, now.data));
    if (now.data.jobTitle && !isKnown) draftId = undefined;
  }
  draftId ??= await makeDraft(key, prefillOf(draft_data));
  const kept = unfinishedPosts.get(key);
  if (draftId === undefined || !kept || kept.isDeleted) return;
  // Noted before the request, since the service may save the draft although its answer gets lost.
  unfinishedPosts.change(key, { known: [...(kept.known ?? []), draft_data] });
  const result = await callAPIs(saveDraft(draftId, draft_data));
  if (isGone(result)) return handleGone(post);
  const written = unfinishedPosts.get(key);
  if (result.status === STATUS.ERROR || !written) return;
  unfinishedPosts.change(key, { known: [draft_data], isSent: isSameValue(written.draft_data, draft_data) });
}

async function sendAll(): Promise<void> {
  for (const { key } of await unfinishedPosts.unsent()) {
    // Reads the post again, since it may have changed while others were being sent.
    const post = unfinishedPosts.get(key);
    if (post) await send(post);
    if (unfinishedPosts.get(key)?.isSent !== false) AppConstants.REFETCH_JOBPOST_HOME = true;
  }
}

let isWarned = false;

/** Warns the employer, but only once, if a post is saved neither at the service nor on the phone. */
async function warnIfUnsaved(): Promise<void> {
  const isSaved =
    (await unfinishedPosts.isWritten()) ||
    (await unfinishedPosts.all()).every(({ isSent, isDeleted }) => isSent || isDeleted);
  if (!isSaved && !isWarned) showToast(AppStrings.post_not_kept);
  isWarned = !isSaved;
}

const inTurn = createQueue();
let next: Promise<void> | undefined;

/**
 * Sends the employer's unsent posts and deletions to the service. What fails stays on the phone until the next call.
 */
export const sendDrafts = (): Promise<void> =>
  (next ??= inTurn(async () => {
    // Calls from here on get a run of their own, since this one may miss their changes.
    next = undefined;
    await sendAll().then(warnIfUnsaved).catch(captureException);
  }));
