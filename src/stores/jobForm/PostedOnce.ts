import { callAPIs } from '@/api/callAPIs';
import type { AddedJob } from '@/api/endpoints/formRecords';
import { getJobsV2, jpAddJob } from '@/api/endpoints/jobPosts';
import { SentOnce } from '@/api/SentOnce';
import { type ApiResult, STATUS, success } from '@/core/ApiResult';

/** The employer's latest job posts. A draft in the list isn't one, though it may have the same title. */
async function latestPosts() {
  const result = await callAPIs(getJobsV2('?f=all&offset=0&limit=10'));
  if (result.status === STATUS.ERROR) return undefined;
  return result.data.job_posts.data.filter(({ job_card }) => job_card?.type === 'default');
}

/** The new job post of one visit to the form. When its answer gets lost, the employer's list tells whether it is there. */
export class PostedOnce {
  readonly #sending = new SentOnce<AddedJob>();
  /** The job posts before this one; undefined when they aren't known. */
  #before: Set<number> | undefined;
  #title: string | undefined;
  #found: number | undefined;

  /** Remembers which job posts there are, as long as this one can't be among them. */
  async remember(): Promise<void> {
    if (this.#title !== undefined) return;
    const posts = await latestPosts();
    this.#before = posts && new Set(posts.map(({ id }) => id));
  }

  async send(jobPost: object, title: string): Promise<ApiResult<AddedJob>> {
    const result = await this.#sending.send(
      () => {
        this.#title = title;
        return callAPIs(jpAddJob(jobPost));
      },
      () => this.#look(),
    );
    if (result.status === STATUS.ERROR) return result;
    return success(result.data ?? { data: { id: this.#found ?? '' } });
  }

  async #look(): Promise<boolean | undefined> {
    const posts = await latestPosts();
    const found = posts?.find(({ id, job_title }) => job_title === this.#title && !this.#before?.has(id));
    this.#found = found?.id;
    // One with this title may be an older one.
    return posts && (found && !this.#before ? undefined : found !== undefined);
  }
}
