import type { Id } from '@/api/endpoint';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { LoginModel } from '@/core/session/LoginModel';
import { captureException } from '@/platform/crashReports';
import { findDraft, forgetDraft, keptDrafts, newKey } from './keptDrafts';
import { sendDrafts } from './sendDrafts';

async function remove(id: Id): Promise<void> {
  const kept = await findDraft(id);
  const draft_id = kept ? kept.draft_id : id;
  if (draft_id === undefined) return forgetDraft(id);
  const own = { key: kept?.key ?? newKey(), employer: LoginModel.data.userId };
  await keptDrafts.keep({ ...own, draft_id, draft_data: {}, beyond: {}, isSent: false, isDeleted: true });
  await sendDrafts();
}

/** Deletes an unfinished job post, on the server and on the phone. Nobody waits for it. */
export function DeleteDraft(draftId: Id): void {
  AppAnalytics.logEvent(AnalyticsEvents.DELETE_DRAFT, { draftId });
  remove(draftId).catch(captureException);
}
