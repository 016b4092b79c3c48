import type { Id } from '@/api/endpoint';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { sendDrafts } from './sendDrafts';
import { isDraft, unfinishedPosts } from '@/stores/unfinishedPosts/unfinishedPosts';

/** Deletes an unfinished job post that was posted or given up. The service's copy is deleted in the background. */
export function deletePost(key: number): void {
  const post = unfinishedPosts.get(key);
  if (!post) return;
  if (!isDraft(post)) return unfinishedPosts.remove(key);
  AppAnalytics.logEvent(AnalyticsEvents.DELETE_DRAFT, { draftId: post.draft_id });
  unfinishedPosts.change(key, { draft_data: {}, beyond: {}, isSent: false, isDeleted: true });
  void sendDrafts();
}

/** Deletes a draft by its id in the home's list. The draft may have been written on another phone. */
export async function DeleteDraft(draftId: Id): Promise<void> {
  const post = await unfinishedPosts.find(draftId);
  if (post) deletePost(post.key);
  else if (Number(draftId) > 0) deletePost(unfinishedPosts.begin({ draft_id: draftId }).key);
}
