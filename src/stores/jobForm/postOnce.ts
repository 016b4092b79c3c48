import { callAPIs } from '@/api/callAPIs';
import { patiently } from '@/api/endpoint';
import type { AddedJob } from '@/api/endpoints/formRecords';
import { getJobsV2, jpAddJob } from '@/api/endpoints/jobPosts';
import { callEditJob } from '@/api/callEditJob';
import { doubts } from '@/api/doubts';
import { type Arrived, sendOnce, type Sight } from '@/api/sendOnce';
import { type Failure, STATUS, success } from '@/core/ApiResult';
import { showToast } from '@/core/showToast';
import { FIRST_PAGE } from '@/core/stores/PagedList';
import { getStore } from '@/core/stores/useStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { ALL_JOBS } from '@/stores/dashboard/askForHome';
import { HomeStore } from '@/stores/dashboard/HomeStore';
import { draftKind, type JobPostListItem } from '@/stores/dashboard/JobPostListItem';
import { aboutPost, openForms, type UnfinishedPost, unfinishedPosts } from '@/stores/unfinishedPosts/unfinishedPosts';
import { deletePost } from './DeleteDraft';
import { isSame } from './draftData';
import type { Body } from './requestBody';

export const POSTED = 'Job posted successfully';

/** By what a job post is found among others. */
interface Sent {
  post: Body;
  /** The job posts that were there before; undefined when they weren't known. */
  before?: number[];
  /** As the phone has kept it then. */
  written?: object;
  /** Of the job post, once it was found: its correction is what is in doubt. */
  id?: number;
}

/** So many of the newest are looked through. Unfinished ones come before them, in any number. */
const LATEST = 10;

async function latestPosts(): Promise<JobPostListItem[] | undefined> {
  const posts: JobPostListItem[] = [];
  let query = ALL_JOBS + FIRST_PAGE;
  for (;;) {
    const result = await callAPIs(getJobsV2(query, patiently.get));
    if (result.status === STATUS.ERROR) return undefined;
    const { data, next } = result.data.job_posts;
    posts.push(...data.filter((item) => draftKind(item) !== 'edit_draft'));
    if (!next || posts.length >= LATEST) return posts;
    query = ALL_JOBS + next.replace(/^\?/, '');
  }
}

const told = ['location', 'min_salary', 'max_salary'] as const;

/** A posted job keeps these. With others it is another job, which may not take the place of the first. */
const lasting = ['job_title', 'city'] as const;

async function look({ post, before, id }: Sent): Promise<Sight<AddedJob>> {
  if (id !== undefined) return { found: { data: { id } } };
  const posts = await latestPosts();
  if (!posts) return 'unclear';
  const found = posts.find(({ id, job_title }) => job_title === post.job_title && !before?.includes(id));
  if (!found) return 'absent';
  // The newest stand first. Below those that were known there may be older ones that nobody knew.
  const isNew = before && (!before.length || posts.indexOf(found) < posts.findIndex(({ id }) => before.includes(id)));
  const isAsSent = told.every((field) => String(found[field]) === String(post[field]));
  return isNew && isAsSent ? { found: { data: { id: found.id } } } : 'unclear';
}

/** The token lets this one post through, and tells nothing of it. */
export const withoutToken = ({ job_post_token: _, ...post }: Body): Body => post;

/** What has been changed since an earlier tap has sent it. */
export const changedSince = ({ post: sent }: { post: Body }, post: Body): Body =>
  Object.fromEntries(Object.entries(post).filter(([field, value]) => !isSame(sent[field as keyof Body], value)));

const writtenIn = (post?: UnfinishedPost) => post && { draft_data: post.draft_data, beyond: post.beyond };

/** By their keys, since the app was opened. Another form may have gone on with one while it was on its way. */
const arrived = new Map<number, Arrived<AddedJob, Sent>>();

/**
 * Sends a new job post, which an earlier tap may have brought there already: then what has been changed since follows as
 * an edit. `earlier` is set when that was refused: the first version stands.
 */
export async function postOnce(key: number, body: Body, screen?: string): Promise<Arrived<AddedJob, Sent> | Failure> {
  const about = aboutPost(key);
  const post = withoutToken(body);
  const isMeant = (sent: Sent) => lasting.every((field) => sent.post[field] === post[field]);
  const there = arrived.get(key);
  const result =
    there?.earlier && isMeant(there.earlier)
      ? there
      : await sendOnce<AddedJob, Sent>({
          about,
          content: { post, before: getStore(HomeStore).postsListed, written: writtenIn(unfinishedPosts.get(key)) },
          send: () => callAPIs(jpAddJob(body)),
          look: async (sent) => {
            const sight = await look(sent);
            return typeof sight === 'object' && !isMeant(sent) ? 'unclear' : sight;
          },
          question: AppStrings.post_may_be_there,
          screen,
        });
  if (result.status === STATUS.ERROR) return result;
  const { earlier } = result;
  const { id } = result.data.data;
  const { referrer: _, ...edit } = post;
  // A correction without an answer may be there, too.
  const changes = earlier?.id === undefined ? earlier && changedSince(earlier, post) : edit;
  if (changes && Object.keys(changes).length) {
    await doubts.note(about, { ...earlier, id });
    const edited = await callEditJob(id, edit, changes);
    if (edited.outcome === 'unknown') return edited;
    await doubts.endAll(about);
    if (edited.outcome === 'refused') return result;
  }
  arrived.set(key, { ...success(result.data), earlier: { post } });
  return success(result.data);
}

/** Ends an unfinished post that was sent without an answer and is there by now, as it was written last. */
export async function endArrived(post: UnfinishedPost): Promise<boolean> {
  const about = aboutPost(post.key);
  const sent = (await doubts.of(about)).map(({ content }) => content as Sent);
  if (!sent.every(({ written }) => isSame(written, writtenIn(post)))) return false;
  const isThere = (await Promise.all(sent.map(look))).some((sight) => typeof sight === 'object');
  // Whoever goes on with it by now still needs the doubt.
  if (!isThere || openForms.has(post.key)) return false;
  await doubts.endAll(about);
  showToast(POSTED);
  deletePost(post.key);
  return true;
}

export async function endAllArrived(): Promise<void> {
  for (const post of await unfinishedPosts.all()) await endArrived(post);
}
