import type { JobPostListItem } from '@/api/endpoints/jobPosts';
import { makeFirstLetterCaps } from '@/core/utility/labels';
import type { UnfinishedPost } from '@/stores/unfinishedPosts/unfinishedPosts';

export type { JobPostListItem };

/** What a draft waits for: a plan ("recharge_redirect") or its end ("edit_draft"). Job posts have no such kind. */
export const draftKind = ({ job_card }: JobPostListItem) =>
  job_card?.type === 'default' ? undefined : job_card?.cta?.primary?.on_click;

/** Tells the entries of a list apart: a draft and a job post may have the same id. */
export const keyOf = (item: JobPostListItem): string => `${draftKind(item) ?? 'posted'} ${item.id}`;

export const keyOfJobPost = (id: number): string => `posted ${id}`;

/** One choice of the list's filter. */
export interface JobFilterOption {
  header: string;
  isSelected: boolean;
  value: string;
}

/** An unfinished job post of this phone as a card. */
export const cardOf = ({ key, draft_id = key, draft_data: job }: UnfinishedPost): JobPostListItem => ({
  id: Number(draft_id),
  job_title: job.jobTitle,
  company_name: job.companyName,
  location: job.location,
  city: makeFirstLetterCaps(job.city),
  job_card: { type: 'draft', cta: { primary: { on_click: 'edit_draft' } } },
});
