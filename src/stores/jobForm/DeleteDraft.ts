import { callAPIs } from '@/api/callAPIs';
import type { Id } from '@/api/endpoint';
import { deleteDraft } from '@/api/endpoints/jobPosts';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { findDraft, forgetDraft } from './keptDrafts';

async function remove(id: Id): Promise<void> {
  const kept = await findDraft(id);
  forgetDraft(id);
  const place = kept ? kept.draft_id : id;
  if (place !== undefined) await callAPIs(deleteDraft(place));
}

/** Deletes an unfinished job post, on the server and on the phone. Nobody waits for it. */
export function DeleteDraft(draftId: Id): void {
  AppAnalytics.logEvent(AnalyticsEvents.DELETE_DRAFT, { draftId });
  void remove(draftId);
}
