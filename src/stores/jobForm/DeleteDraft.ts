import { callAPIs } from '@/api/callAPIs';
import type { Id } from '@/api/endpoint';
import { deleteDraft } from '@/api/endpoints/jobPosts';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { forgetDraft } from './keptDrafts';

/** Deletes an unfinished job post, on the server and on the phone. Nobody waits for it. */
export function DeleteDraft(draftId: Id): void {
  AppAnalytics.logEvent(AnalyticsEvents.DELETE_DRAFT, { draftId });
  void callAPIs(deleteDraft(draftId));
  forgetDraft(draftId);
}
