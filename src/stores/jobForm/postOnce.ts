import { callAPIs } from '@/api/callAPIs';
import { callEditJob } from '@/api/callEditJob';
import { doubts, isRecent } from '@/api/doubts';
import { type Id, patiently } from '@/api/endpoint';
import { checkIfUserExists } from '@/api/endpoints/account';
import type { AddedJob } from '@/api/endpoints/formRecords';
import { getJobsV2, jpAddJob } from '@/api/endpoints/jobPosts';
import { type Arrived, sendOnce, type Sight } from '@/api/sendOnce';
import { type Failure, STATUS, type Success, success } from '@/core/ApiResult';
import { showToast } from '@/core/showToast';
import { FIRST_PAGE } from '@/core/stores/PagedList';
import { getStore } from '@/core/stores/useStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { isSameValue } from '@/core/utility/isSameValue';
import { ALL_JOBS } from '@/stores/dashboard/askForHome';
import { HomeStore } from '@/stores/dashboard/HomeStore';
import { draftKind, type JobPostListItem } from '@/stores/dashboard/JobPostListItem';
import { aboutPost, openForms, unfinishedPosts } from '@/stores/unfinishedPosts/unfinishedPosts';
import { deletePost } from './DeleteDraft';
import type { Body } from './requestBody';
import { checkDraft, isGone } from './sendDrafts';

export const POSTED = 'Job posted successfully';

/** What a doubt stores about a sent job post, so that the post can be recognised in the employer's list. */
interface SentPost {
  post: Body;
  /** Ids of the job posts that existed before. Undefined if they weren't known. */
  before?: number[];
  /** Ids of job posts created since then that are known to come from other requests. */
  others?: number[];
  /** The unfinished post as it was stored on the phone when the job post was sent. */
  written?: object;
  /** Id of the job post, once it is known. From then on only a correction of it is in doubt. */
  id?: Id;
}

/** `isFirstVersion` is true if an earlier attempt has arrived, but not the changes that were made after it. */
type Posted = Success<AddedJob> & { isFirstVersion: boolean };

/** The body without the token that authorises it and the campaign that led to it, which differ between attempts. */
const contentOf = ({ job_post_token: _, referrer: __, ...post }: Body): Body => post;

const changedSince = (sent: Body, post: Body): Body =>
  Object.fromEntries(Object.entries(post).filter(([field, value]) => !isSameValue(sent[field as keyof Body], value)));

function writtenIn(key: number) {
  const { draft_data, beyond } = unfinishedPosts.get(key) ?? {};
  return { draft_data, beyond };
}

/** How many of the newest job posts are searched if it isn't known which ones existed before. */
const LATEST = 10;

/**
 * Loads the job posts that are newer than those in `before`. The service lists unfinished posts first, and then the
 * others, newest first. The unfinished ones are left out.
 */
async function postsSince(before?: number[]): Promise<JobPostListItem[] | undefined> {
  const posts: JobPostListItem[] = [];
  let query = ALL_JOBS + FIRST_PAGE;
  for (;;) {
    const result = await callAPIs(getJobsV2(query, patiently.get));
    if (result.status === STATUS.ERROR) return undefined;
    const { data, next } = result.data.job_posts;
    posts.push(...data.filter((item) => draftKind(item) !== 'edit_draft'));
    const firstKnown = posts.findIndex(({ id }) => before?.includes(id));
    if (firstKnown >= 0) return posts.slice(0, firstKnown);
    if (!next || (!before && posts.length >= LATEST)) return posts;
    query = ALL_JOBS + next.replace(/^\?/, '');
  }
}

/** Fields of a sent job post that the employer's list also contains. */
const listed = ['location', 'min_salary', 'max_salary'] as const;

/** Fields that an edit can't change. If they differ, it is another job. */
const fixed = ['job_title', 'city'] as const;

const isSameJob = (one: Body, other: Body) => fixed.every((field) => one[field] === other[field]);

/**
 * Looks for a sent job post in the employer's list. A new entry counts as the sent post if it is the only one that
 * matches. An hour after the sending, no entry counts any more, since it may just as well be another job.
 */
async function look({ post, before, others = [], id }: SentPost, isRecent: boolean): Promise<Sight<AddedJob>> {
  if (id !== undefined) return { found: { data: { id } } };
  const posts = await postsSince(before);
  if (!posts) return 'unclear';
  const namesakes = posts.filter(({ id, job_title }) => job_title === post.job_title && !others.includes(id));
  if (!namesakes.length) return 'absent';
  const [found, ...more] = namesakes.filter((one) => listed.every((field) => isSameValue(one[field], post[field])));
  return found && !more.length && before && isRecent ? { found: { data: { id: found.id } } } : 'unclear';
}

/** Notes that the origin of this job post is known, so that it isn't taken for the result of a request in doubt. */
async function excludeFromDoubts(id: number): Promise<void> {
  getStore(HomeStore).noteJobPost(id);
  for (const doubt of await doubts.of()) {
    const sent = doubt.content as SentPost | null;
    if (sent?.post) doubts.change(doubt, { content: { ...sent, others: [...(sent.others ?? []), id] } });
  }
}

/**
 * The jobs posted since the start of the app, by the key of the unfinished post. A second form may have continued that
 * post while it was being sent, and mustn't create the job again.
 */
const postedBefore = new Map<number, SentPost>();

/**
 * Posts a new job, but never creates it twice. If an earlier attempt has arrived, only the changes since then are sent,
 * as an edit.
 */
export async function postOnce(key: number, body: Body, screenKey?: string): Promise<Posted | Failure> {
  const about = aboutPost(key);
  const post = contentOf(body);
  const draft = await checkDraft(key);
  if (draft?.kind === 'signedOut') return draft;
  // Another device may have posted the draft. If so, the employer is asked before it is posted again.
  if (draft && isGone(draft)) await doubts.note(about, { post, written: writtenIn(key) });
  const posted = postedBefore.get(key);
  if (posted) await doubts.note(about, posted);
  const result = await sendOnce<AddedJob, SentPost>({
    about,
    content: { post, before: getStore(HomeStore).postsListed, written: writtenIn(key) },
    send: () => callAPIs(jpAddJob(body)),
    look: async (sent, isRecent) => {
      const sight = await look(sent, isRecent);
      return typeof sight === 'object' && !isSameJob(sent.post, post) ? 'unclear' : sight;
    },
    question: AppStrings.post_may_be_there,
    screenKey,
  });
  if (result.status === STATUS.ERROR) return result;
  const { id } = result.data.data;
  const { earlier: sent } = result;
  let isFirstVersion = false;
  // If an earlier correction is in doubt, it isn't known what the job post contains, so all of it is sent.
  const changes = sent && (sent.id === undefined ? changedSince(sent.post, post) : post);
  if (changes && Object.keys(changes).length) {
    await doubts.note(about, { ...sent, id });
    const edited = await callEditJob(id, post, changes);
    // The form keeps changes that haven't reached the service.
    if (edited.status === STATUS.ERROR && edited.kind !== 'refused') return edited;
    await doubts.endAll(about);
    isFirstVersion = edited.outcome === 'refused';
  }
  await excludeFromDoubts(Number(id));
  if (!isFirstVersion) postedBefore.set(key, { id, post });
  return { ...success(result.data), isFirstVersion };
}

/**
 * Posts the first job of a new employer, which also creates the account. After a lost answer, only the account's
 * existence tells whether the job has arrived. `isNew` says that the phone number had no account before.
 */
export async function postFirst(
  key: number,
  body: Body,
  isNew: boolean,
  screenKey?: string,
): Promise<Arrived<AddedJob | undefined, SentPost> | Failure> {
  const about = aboutPost(key);
  const phone_no = String(body.phone_no);
  const result = await sendOnce<AddedJob | undefined, SentPost>({
    about,
    content: { post: contentOf(body), before: isNew ? [] : undefined, written: writtenIn(key) },
    screenKey,
    send: () => callAPIs(jpAddJob(body, true)),
    look: async ({ post: sent, before }) => {
      // The earlier attempt was for another phone number, and so for another account.
      if (sent.phone_no !== phone_no) return 'absent';
      const result = before && (await callAPIs(checkIfUserExists({ phone_no })));
      if (!result || result.status === STATUS.ERROR) return 'unclear';
      return result.data.is_user ? { found: undefined } : 'absent';
    },
  });
  // The account may have been created elsewhere since the earlier attempt. So the job post stays in doubt until the
  // account's list of job posts is loaded.
  if (result.status === STATUS.SUCCESS && result.earlier) await doubts.note(about, result.earlier);
  return result;
}

/**
 * Deletes the unfinished posts that were sent without an answer and have arrived, and tells the employer. Those that
 * were sent more than an hour ago, or changed since, are left to the employer.
 */
export async function endArrived(): Promise<void> {
  for (const { key } of await unfinishedPosts.all()) {
    const inDoubt = (await doubts.of(aboutPost(key))).filter(isRecent).map(({ content }) => content as SentPost);
    if (!inDoubt.every(({ written }) => isSameValue(written, writtenIn(key)))) continue;
    const sights = await Promise.all(inDoubt.map((sent) => look(sent, true)));
    const found = sights.find((sight) => typeof sight === 'object');
    // A form that has opened the post in the meantime still needs the doubt.
    if (!found || openForms.has(key)) continue;
    await excludeFromDoubts(Number(found.found.data.id));
    showToast(POSTED);
    deletePost(key);
  }
}
