import type { JobPostListItem } from '@/api/endpoints/jobPosts';
import { makeFirstLetterCaps } from '@/core/utility/labels';
import type { UnfinishedPost } from '@/stores/unfinishedPosts/unfinishedPosts';

export type { JobPostListItem };

/**
 * The kind of a draft: "recharge_redirect" if it needs a plan, "edit_draft" if it is unfinished. Undefined for job
 * posts.
 */
export const draftKind = ({ job_card }: JobPostListItem) =>
  job_card?.type === 'default' ? undefined : job_card?.cta?.primary?.on_click;

/** Unique key of a list entry. The id isn't enough, since a draft and a job post may have the same one. */
export const keyOf = (item: JobPostListItem): string => `${draftKind(item) ?? 'posted'} ${item.id}`;

export const keyOfJobPost = (id: number): string => `posted ${id}`;

export interface JobFilterOption {
  header: string;
  isSelected: boolean;
  value: string;
}

export const cardOf = ({ key, draft_id = key, draft_data: job }: UnfinishedPost): JobPostListItem => ({
  id: Number(draft_id),
  job_title: job.jobTitle,
  company_name: job.companyName,
  location: job.location,
  city: makeFirstLetterCaps(job.city),
  job_card: { type: 'draft', cta: { primary: { on_click: 'edit_draft' } } },
});
