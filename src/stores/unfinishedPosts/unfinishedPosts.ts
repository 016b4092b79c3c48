import { doubts } from '@/api/doubts';
import type { Id } from '@/api/endpoint';
import { draftData, partOfJob } from '@/api/endpoints/formRecords';
import { AppConstants } from '@/core/AppConstants';
import { type Described, flag, id, json, listOf, number, record } from '@/core/describe';
import { forgetOnLogout } from '@/core/session/accountData';
import { employerStorage } from '@/core/session/employerStorage';
import { KeptList } from '@/core/session/KeptList';
import { storageKeys } from '@/core/session/keys';
import { LoginModel } from '@/core/session/LoginModel';
import { captureException } from '@/platform/crashReports';
import { createQueue } from '@/platform/queue';

const unfinishedPost = record(
  {
    /** Below zero: no draft of the service has such a number, and none leaves the phone. */
    key: number,
    /** Who writes it: an employer's id, or the verified phone number of somebody who has no account yet. */
    employer: id,
    /** What is written, as the service keeps it. */
    draft_data: draftData,
    /** What the form has beyond that. */
    beyond: partOfJob,
    /** The service has `draft_data`. */
    isSent: flag,
  },
  {
    /** The posted job that is being edited, as it came. */
    job: partOfJob,
    draft_id: id,
    /** Versions of the service's draft that this phone has seen or sent. An empty list: that draft is new and empty. */
    known: listOf(draftData),
    /** Answers that the app has proposed: the proposals for another title take their place. */
    filledIn: partOfJob,
    /** When it was written last, in epoch milliseconds. */
    writtenAt: number,
    /** It stays until the service has deleted its draft, too. */
    isDeleted: flag,
  },
);

/** A job post that somebody has begun on this phone, from the opening of its form until it is posted or given up. */
export type UnfinishedPost = Described<typeof unfinishedPost>;

const isEmpty = (part: object) => !Object.keys(part).length;

/** Nothing is written, or nothing is changed of the posted job. */
export const isUntouched = ({ job, draft_data, beyond }: UnfinishedPost): boolean => isEmpty(job ? beyond : draft_data);

const posts = new KeptList(
  storageKeys.KEPT_DRAFTS,
  unfinishedPost,
  'key',
  (post) => Boolean(post.isDeleted) || !isUntouched(post),
);

const writer = (): Id => LoginModel.data.userId || AppConstants.NEW_USER_VERIFIED_PHONE_NUMBER || '';

const formerDraft = json(record({ draft_id: id, draft_data: draftData }));
const inTurn = createQueue();

/** An earlier version had room for one. */
async function takeFormer(): Promise<void> {
  const former = formerDraft(await employerStorage.read(storageKeys.JP_DRAFT));
  if (!former) return;
  unfinishedPosts.begin({ ...former, isSent: false });
  await employerStorage.remove(storageKeys.JP_DRAFT);
}

/** Who has got an account meanwhile goes on with the first post there. If it was sent, the account's job posts tell. */
async function takeFirst(): Promise<void> {
  const { userId, username } = LoginModel.data;
  if (!userId || !username) return;
  for (const post of posts.entries.filter(({ employer }) => employer === username)) {
    for (const doubt of await doubts.ofAnyone(aboutPost(post.key))) doubts.change(doubt, { employer: userId });
    posts.put({ ...post, employer: userId });
  }
}

const DAY = 86_400_000;

/** After a day nobody remembers what was changed in a posted job. */
function dropOldEdits(): void {
  const isOld = ({ writtenAt = 0 }: UnfinishedPost) => Math.abs(Date.now() - writtenAt) > DAY;
  for (const post of posts.entries) if (post.job && isOld(post) && !openForms.has(post.key)) posts.remove(post.key);
}

/** The service keeps it, too. An experiment: employers with an even id can go on with what they haven't finished. */
export const isDraft = ({ employer, job, draft_id }: UnfinishedPost): boolean =>
  !job && (draft_id !== undefined || (typeof employer === 'number' && employer % 2 === 0));

/** The employer finds it at home, by its title. */
export const isListed = (post: UnfinishedPost): boolean => isDraft(post) && Boolean(post.draft_data.jobTitle);

/** The forms in which they are being written, by their keys: each with the key of its screen. */
export const openForms = new Map<number, string | undefined>();

/** By this a doubt about the post itself is found. */
export const aboutPost = (key: number): string => `job post ${key}`;

/** The post has been sent, and may have arrived. */
export const isInDoubt = async ({ key }: UnfinishedPost): Promise<boolean> =>
  (await doubts.ofAnyone(aboutPost(key))).length > 0;

export const newKey = (): number => -Math.ceil(Math.random() * 1e12);

const isFor =
  (id: Id) =>
  ({ key, draft_id, isDeleted }: UnfinishedPost): boolean =>
    !isDeleted && [key, draft_id].map(String).includes(String(id));

/** The key of the screen on which a draft is being written already. */
export const screenWriting = (id: Id): string | undefined => {
  const post = posts.entries.find((one) => openForms.has(one.key) && isFor(id)(one));
  return post && openForms.get(post.key);
};

/** All that is unfinished on this phone. Whoever is signed in finds and changes only what is theirs. */
export const unfinishedPosts = {
  begin(more: Partial<UnfinishedPost>): UnfinishedPost {
    const empty = { key: newKey(), employer: writer(), draft_data: {}, beyond: {}, isSent: true };
    const post = { ...empty, ...more, writtenAt: Date.now() };
    posts.put(post);
    return post;
  },

  async all(): Promise<UnfinishedPost[]> {
    await posts.read();
    await inTurn(() => Promise.all([takeFormer(), takeFirst()])).catch(captureException);
    dropOldEdits();
    return posts.entries.filter(({ employer }) => employer === writer());
  },

  get: (key: number): UnfinishedPost | undefined => posts.entries.find((post) => post.key === key),

  /** The home may still know it by the number that it had before. */
  find: async (id: Id): Promise<UnfinishedPost | undefined> => (await unfinishedPosts.all()).find(isFor(id)),

  findEdit: async (jobId: Id): Promise<UnfinishedPost | undefined> =>
    (await unfinishedPosts.all()).find(({ job }) => job && String(job.id) === String(jobId)),

  /** What was written or deleted here, and the service doesn't know it yet. */
  unsent: async (): Promise<UnfinishedPost[]> =>
    (await unfinishedPosts.all()).filter((post) => !post.isSent && (post.isDeleted || isListed(post))),

  /** What only a new form can lead back to. */
  interrupted: async (): Promise<UnfinishedPost | undefined> =>
    (await unfinishedPosts.all()).findLast(
      (post) => !post.job && !post.isDeleted && !isListed(post) && !isUntouched(post) && !openForms.has(post.key),
    ),

  change(key: number, changes: Partial<UnfinishedPost>): void {
    const post = unfinishedPosts.get(key);
    if (post) posts.put({ ...post, ...changes, writtenAt: Date.now() });
  },

  /** It is posted or deleted: nothing about it is in doubt any more. */
  remove(key: number): void {
    posts.remove(key);
    void doubts.endAll(aboutPost(key));
  },

  /** Otherwise some of it is in memory alone. */
  isWritten: (): Promise<boolean> => posts.isWritten(),
};

/** What the service has, too, leaves the phone, unless the post may have arrived: its key leads to the doubt. */
async function forgetSent(): Promise<void> {
  for (const post of await posts.read()) {
    const isSpare = isDraft(post) && post.isSent && isEmpty(post.beyond) && !openForms.has(post.key);
    if (isSpare && !(await isInDoubt(post))) posts.remove(post.key);
  }
}
forgetOnLogout(() => void forgetSent());
