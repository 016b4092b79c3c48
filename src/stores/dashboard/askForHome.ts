import { askAhead } from '@/api/askAhead';
import { getSuggetions } from '@/api/endpoints/jobForm';
import { getJobsV2, type JobListResponse } from '@/api/endpoints/jobPosts';
import { getPaymentOffers } from '@/api/endpoints/plans';
import { STATUS } from '@/core/ApiResult';
import { FIRST_PAGE } from '@/core/stores/PagedList';

/** Query of the job list without a filter. */
export const ALL_JOBS = '?f=all&';

/** Body of the request that tells which job posts of a page have suggestions. */
export const idsIn = ({ job_posts }: JobListResponse) => ({ job_post_ids: job_posts.data.map(({ id }) => id) });

/** Preloads what the home shows first, while the app is starting. The home's own requests then use these answers. */
export async function askForHome(): Promise<void> {
  void askAhead(getPaymentOffers);
  const page = await askAhead(getJobsV2, ALL_JOBS + FIRST_PAGE);
  if (page.status === STATUS.SUCCESS) void askAhead(getSuggetions, idsIn(page.data));
}
