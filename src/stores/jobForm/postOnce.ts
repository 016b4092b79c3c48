import { callAPIs } from '@/api/callAPIs';
import { callEditJob } from '@/api/callEditJob';
import { type Doubt, doubts, isRecent } from '@/api/doubts';
import { type Id, isSameId, patiently } from '@/api/endpoint';
import { checkIfUserExists } from '@/api/endpoints/account';
import type { AddedJob } from '@/api/endpoints/formRecords';
import { getJobsV2, jpAddJob } from '@/api/endpoints/jobPosts';
import { sendOnce, type Sight } from '@/api/sendOnce';
import { type Failure, STATUS, type Success, success } from '@/core/ApiResult';
import { showToast } from '@/core/showToast';
import { FIRST_PAGE } from '@/core/stores/PagedList';
import { getStore } from '@/core/stores/useStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { isSameValue } from '@/core/utility/isSameValue';
import { ALL_JOBS } from '@/stores/dashboard/askForHome';
import { HomeStore } from '@/stores/dashboard/HomeStore';
import { draftKind, type JobPostListItem } from '@/stores/dashboard/JobPostListItem';
import { aboutPost, openForms, type UnfinishedPost, unfinishedPosts } from '@/stores/unfinishedPosts/unfinishedPosts';
import { deletePost } from './DeleteDraft';
import type { Body } from './requestBody';

export const POSTED = 'Job posted successfully';

/** A job post that was sent and has no answer: by this it is found among the employer's others. */
interface SentPost {
  post: Body;
  /** Ids of the job posts that were there before; undefined when they weren't known. */
  before?: number[];
  /** Ids of the job posts that came with an answer to another form since. */
  others?: Id[];
  /** The unfinished post, as the phone had kept it. */
  written?: object;
  /** The id, once the job post was found: from then on only its correction is in doubt. */
  id?: Id;
}

/** `isFirstVersion`: what was changed after an earlier try isn't there. */
type Posted<Answer = AddedJob> = Success<Answer> & { isFirstVersion: boolean };

/** What a job post says, without the token that lets it through and without the campaign that has led to it. */
const wordsOf = ({ job_post_token: _, referrer: __, ...post }: Body): Body => post;

const changedSince = (sent: Body, post: Body): Body =>
  Object.fromEntries(Object.entries(post).filter(([field, value]) => !isSameValue(sent[field as keyof Body], value)));

const writtenIn = (post?: UnfinishedPost) => post && { draft_data: post.draft_data, beyond: post.beyond };

/** How many of the newest job posts are searched. Unfinished ones come before them, in any number. */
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

/** The fields of a sent job post that the list shows, too. */
const listed = ['location', 'min_salary', 'max_salary'] as const;

/** An edit can't change these: with others it is another job. */
const lasting = ['job_title', 'city'] as const;

const isSameJob = (one: Body, other: Body) => lasting.every((field) => one[field] === other[field]);

/** After an hour a job post of the same title may as well be another one. */
async function look({ post, before, others = [], id }: SentPost, isRecent: boolean): Promise<Sight<AddedJob>> {
  if (id !== undefined) return { found: { data: { id } } };
  const posts = await latestPosts();
  if (!posts) return 'unclear';
  // The newest stand first: what lies below a known one is older than the lost one, also if nobody has seen it before.
  const firstKnown = posts.findIndex((one) => before?.includes(one.id));
  const isKnownBefore = firstKnown >= 0 || before?.length === 0;
  const newPosts = firstKnown < 0 ? posts : posts.slice(0, firstKnown);
  const namesakes = newPosts.filter(
    ({ id, job_title }) => job_title === post.job_title && !others.some((other) => isSameId(other, id)),
  );
  if (!namesakes.length) return 'absent';
  const [found, ...more] = namesakes.filter((one) => listed.every((field) => isSameValue(one[field], post[field])));
  return found && !more.length && isKnownBefore && isRecent ? { found: { data: { id: found.id } } } : 'unclear';
}

/** A job post with a known id is none of those that are in doubt, now or later. */
async function excludeFromDoubts(id: Id): Promise<void> {
  getStore(HomeStore).noteJobPost(Number(id));
  for (const { key } of await unfinishedPosts.all()) {
    for (const doubt of await doubts.of(aboutPost(key))) {
      const content = doubt.content as SentPost;
      doubts.change(doubt, { content: { ...content, others: [...(content.others ?? []), id] } });
    }
  }
}

/**
 * What was posted since the app was opened, by the key of the unfinished post: a second form may have gone on with that
 * while it was on its way.
 */
const postedBefore = new Map<number, { id: Id; post: Body }>();

/** Sends a new job post, which an earlier tap may have brought there already: then what has changed follows as an edit. */
export async function postOnce(key: number, body: Body, screenKey?: string): Promise<Posted | Failure> {
  const about = aboutPost(key);
  const post = wordsOf(body);
  const known = postedBefore.get(key);
  const result =
    known && isSameJob(known.post, post)
      ? { ...success<AddedJob>({ data: { id: known.id } }), earlier: { post: known.post } }
      : await sendOnce<AddedJob, SentPost>({
          about,
          content: { post, before: getStore(HomeStore).postsListed, written: writtenIn(unfinishedPosts.get(key)) },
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
  const sent: SentPost | undefined = result.earlier;
  let isFirstVersion = false;
  // After a lost correction nobody knows what of it is there.
  const changes = sent && (sent.id === undefined ? changedSince(sent.post, post) : post);
  if (changes && Object.keys(changes).length) {
    await doubts.note(about, { ...sent, id });
    const edited = await callEditJob(id, post, changes);
    if (edited.outcome === 'unknown') return edited;
    await doubts.endAll(about);
    isFirstVersion = edited.outcome === 'refused';
  }
  await excludeFromDoubts(id);
  if (!isFirstVersion) postedBefore.set(key, { id, post });
  return { ...success(result.data), isFirstVersion };
}

/**
 * Sends the first job post of a new employer, which creates the account: after a lost answer the account is all that can
 * be found. `isNew`: the number had none before.
 */
export async function postFirst(
  key: number,
  body: Body,
  isNew: boolean,
  screenKey?: string,
): Promise<Posted<AddedJob | undefined> | Failure> {
  const post = wordsOf(body);
  const phone_no = String(post.phone_no);
  const result = await sendOnce<AddedJob | undefined, SentPost>({
    about: aboutPost(key),
    content: { post, before: isNew ? [] : undefined, written: writtenIn(unfinishedPosts.get(key)) },
    screenKey,
    send: () => callAPIs(jpAddJob(body, true)),
    look: async ({ post: sent, before }) => {
      // It was for another account.
      if (sent.phone_no !== phone_no) return 'absent';
      const result = before && (await callAPIs(checkIfUserExists({ phone_no })));
      if (!result || result.status === STATUS.ERROR) return 'unclear';
      return result.data.is_user ? { found: undefined } : 'absent';
    },
  });
  if (result.status === STATUS.ERROR) return result;
  const { earlier } = result;
  return { ...result, isFirstVersion: Boolean(earlier && Object.keys(changedSince(earlier.post, post)).length) };
}

/**
 * Ends an unfinished post that was sent without an answer within the last hour, and is there by now as it was written
 * last. An older one is left to the employer.
 */
export async function endArrived(post: UnfinishedPost): Promise<boolean> {
  const about = aboutPost(post.key);
  const inDoubt = (await doubts.of(about)).filter(isRecent);
  const contentOf = ({ content }: Doubt) => content as SentPost;
  if (!inDoubt.every((doubt) => isSameValue(contentOf(doubt).written, writtenIn(post)))) return false;
  const sights = await Promise.all(inDoubt.map((doubt) => look(contentOf(doubt), true)));
  const found = sights.find((sight) => typeof sight === 'object');
  // Whoever goes on with it by now still needs the doubt.
  if (!found || openForms.has(post.key)) return false;
  await doubts.endAll(about);
  await excludeFromDoubts(found.found.data.id);
  showToast(POSTED);
  deletePost(post.key);
  return true;
}

export async function endAllArrived(): Promise<void> {
  for (const post of await unfinishedPosts.all()) await endArrived(post);
}
