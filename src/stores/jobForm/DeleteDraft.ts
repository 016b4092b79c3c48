import type { Id } from '@/api/endpoint';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { sendDrafts } from './sendDrafts';
import { isDraft, unfinishedPosts } from '@/stores/unfinishedPosts/unfinishedPosts';

/** Ends an unfinished job post, on the phone and at the service: it is posted, or given up. Nobody waits for it. */
export function deletePost(key: number): void {
  const post = unfinishedPosts.get(key);
  if (!post) return;
  if (!isDraft(post)) return unfinishedPosts.remove(key);
  AppAnalytics.logEvent(AnalyticsEvents.DELETE_DRAFT, { draftId: post.draft_id });
  unfinishedPosts.change(key, { draft_data: {}, beyond: {}, isSent: false, isDeleted: true });
  void sendDrafts();
}

/** The same by the number that the home knows, which may be that of a draft from another phone. */
export async function DeleteDraft(draftId: Id): Promise<void> {
  const post = await unfinishedPosts.find(draftId);
  if (post) deletePost(post.key);
  else if (Number(draftId) > 0) deletePost(unfinishedPosts.begin({ draft_id: draftId }).key);
}
