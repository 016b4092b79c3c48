import { callAPIs } from '@/api/callAPIs';
import type { AddedJob } from '@/api/endpoints/formRecords';
import { getJobsV2, jpAddJob } from '@/api/endpoints/jobPosts';
import { SentOnce } from '@/api/SentOnce';
import { type ApiResult, STATUS, success } from '@/core/ApiResult';
import { forgetOnLogout } from '@/core/session/accountData';
import { draftKind, keyOf } from '@/stores/dashboard/JobPostListItem';

/** The employer's latest job posts, also those that wait for a plan. An unfinished one may have the same title. */
async function latestPosts() {
  const result = await callAPIs(getJobsV2('?f=all&offset=0&limit=10'));
  if (result.status === STATUS.ERROR) return undefined;
  return result.data.job_posts.data.filter((item) => draftKind(item) !== 'edit_draft');
}

/** One new job post. When its answer gets lost, the employer's list tells whether it is there. */
export class PostedOnce {
  readonly #sending = new SentOnce<AddedJob>();
  /** The job posts before this one; undefined when they aren't known. */
  #before: Set<string> | undefined;
  #title: string | undefined;
  #found: number | undefined;

  /** Remembers which job posts there are, as long as this one can't be among them. */
  async remember(): Promise<void> {
    if (this.#title !== undefined) return;
    const posts = await latestPosts();
    this.#before = posts && new Set(posts.map(keyOf));
  }

  async send(jobPost: object, title: string): Promise<ApiResult<AddedJob>> {
    const result = await this.#sending.send(
      async () => {
        this.#title = title;
        const result = await callAPIs(jpAddJob(jobPost));
        if (result.outcome === 'refused') this.#title = undefined;
        return result;
      },
      () => this.#look(),
    );
    if (result.status === STATUS.ERROR) return result;
    return success(result.data ?? { data: { id: this.#found ?? '' } });
  }

  async #look(): Promise<boolean | undefined> {
    const posts = await latestPosts();
    const found = posts?.find((item) => item.job_title === this.#title && !this.#before?.has(keyOf(item)));
    this.#found = found?.id;
    // One with this title may be an older one.
    return posts && (found && !this.#before ? undefined : found !== undefined);
  }
}

const ofDrafts = new Map<number, PostedOnce>();
forgetOnLogout(() => ofDrafts.clear());

/** Who reads that it isn't known whether the job is posted may leave the form, and continue the draft later. */
export function postOfDraft(key: number): PostedOnce {
  const post = ofDrafts.get(key) ?? new PostedOnce();
  ofDrafts.set(key, post);
  return post;
}
