import { callAPIs } from '@/api/callAPIs';
import { askPatiently } from '@/api/endpoint';
import type { AddedJob } from '@/api/endpoints/formRecords';
import { getJobsV2, jpAddJob } from '@/api/endpoints/jobPosts';
import { callEditJob } from '@/api/callEditJob';
import { doubts } from '@/api/doubts';
import { type Arrived, sendOnce, settleDoubts, type Sight } from '@/api/sendOnce';
import { type Failure, STATUS, success } from '@/core/ApiResult';
import { FIRST_PAGE } from '@/core/stores/PagedList';
import { getStore } from '@/core/stores/useStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { ALL_JOBS } from '@/stores/dashboard/askForHome';
import { HomeStore } from '@/stores/dashboard/HomeStore';
import { draftKind, type JobPostListItem } from '@/stores/dashboard/JobPostListItem';
import type { Body } from './requestBody';
import { aboutPost } from '@/stores/unfinishedPosts/unfinishedPosts';

export const POSTED = 'Job posted successfully';

/** By what a job post is found among others. */
interface Sent {
  post: Body;
  /** The job posts that were there before; undefined when they weren't known. */
  before?: number[];
}

/** So many of the newest are looked through. Unfinished ones come before them, in any number. */
const LATEST = 10;

async function latestPosts(): Promise<JobPostListItem[] | undefined> {
  const posts: JobPostListItem[] = [];
  let query = ALL_JOBS + FIRST_PAGE;
  for (;;) {
    const result = await callAPIs(askPatiently(() => getJobsV2(query)));
    if (result.status === STATUS.ERROR) return undefined;
    const { data, next } = result.data.job_posts;
    posts.push(...data.filter((item) => draftKind(item) !== 'edit_draft'));
    if (!next || posts.length >= LATEST) return posts;
    query = ALL_JOBS + next.replace(/^\?/, '');
  }
}

/** What was kept as JSON has no fields without a value. */
const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other);

const told = ['location', 'min_salary', 'max_salary'] as const;

async function look({ post, before }: Sent): Promise<Sight<AddedJob>> {
  const posts = await latestPosts();
  if (!posts) return 'unclear';
  const found = posts.find(({ id, job_title }) => job_title === post.job_title && !before?.includes(id));
  if (!found) return 'absent';
  const isSurely =
    // Further down there may be older ones that nobody knew.
    before &&
    posts.indexOf(found) <= before.length &&
    told.every((field) => String(found[field]) === String(post[field]));
  return isSurely ? { found: { data: { id: found.id } } } : 'unclear';
}

/** The token lets this one post through, and tells nothing of it. */
export const withoutToken = ({ job_post_token: _, ...post }: Body): Body => post;

/** What has been changed since an earlier tap has sent it. */
export const changedSince = ({ post: sent }: { post: Body }, post: Body): Body =>
  Object.fromEntries(Object.entries(post).filter(([field, value]) => !isSame(sent[field as keyof Body], value)));

/** By their keys, since the app was opened. Another form may have gone on with one while it was on its way. */
const arrived = new Map<number, Arrived<AddedJob, Sent>>();

/**
 * Sends a new job post, which an earlier tap may have brought there already: then what has been changed since follows as
 * an edit. `earlier` is set when that was refused: the first version stands.
 */
export async function postOnce(key: number, body: Body): Promise<Arrived<AddedJob, Sent> | Failure> {
  const about = aboutPost(key);
  const post = withoutToken(body);
  // With another title it is another job, which may not take the place of the first.
  const isMeant = (sent: Sent) => sent.post.job_title === post.job_title;
  const there = arrived.get(key);
  const result =
    there?.earlier && isMeant(there.earlier)
      ? there
      : await sendOnce<AddedJob, Sent>({
          about,
          content: { post, before: getStore(HomeStore).postsListed },
          send: () => callAPIs(jpAddJob(body)),
          look: async (sent) => {
            const sight = await look(sent);
            return typeof sight === 'object' && !isMeant(sent) ? 'unclear' : sight;
          },
          question: AppStrings.post_may_be_there,
        });
  if (result.status === STATUS.ERROR) return result;
  const changes = result.earlier ? changedSince(result.earlier, post) : {};
  if (Object.keys(changes).length) {
    await doubts.note(about, result.earlier);
    const { referrer: _, ...edit } = post;
    const edited = await callEditJob(result.data.data.id, edit, changes);
    if (edited.outcome === 'unknown') return edited;
    await doubts.endAll(about);
    if (edited.outcome === 'refused') return result;
  }
  arrived.set(key, { ...success(result.data), earlier: { post } });
  return success(result.data);
}

/** Whether a job post that was sent without an answer is there by now. */
export async function hasArrived(key: number): Promise<boolean> {
  const found = await settleDoubts({ about: aboutPost(key), look, isWanted: () => false });
  return found?.status === STATUS.SUCCESS;
}
