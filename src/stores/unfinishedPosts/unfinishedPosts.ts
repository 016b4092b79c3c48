import { doubts } from '@/api/doubts';
import { type Id, isSameId } from '@/api/endpoint';
import { draftData, partOfJob } from '@/api/endpoints/formRecords';
import { AppConstants } from '@/core/AppConstants';
import { type Described, flag, id, json, listOf, number, record } from '@/core/describe';
import { forgetOnLogout } from '@/core/session/accountData';
import { employerStorage } from '@/core/session/employerStorage';
import { StoredList } from '@/core/session/StoredList';
import { storageKeys } from '@/core/session/keys';
import { LoginModel } from '@/core/session/LoginModel';
import { captureException } from '@/platform/crashReports';
import { createQueue } from '@/platform/queue';

const unfinishedPost = record(
  {
    /** Identifies the post on this phone. It is negative, unlike the ids of the service's drafts, and is never sent. */
    key: number,
    /** The writer: an employer's id, or the verified phone number of somebody without an account. */
    employer: id,
    /** The written post in the format of the service's drafts. */
    draft_data: draftData,
    /** Fields that the service's drafts don't have. For an edit, the changed fields. */
    beyond: partOfJob,
    /** Whether the service has the latest `draft_data`. */
    isSent: flag,
  },
  {
    /** For an edit, the posted job as it was loaded. */
    job: partOfJob,
    /** Id of the service's draft. */
    draft_id: id,
    /**
     * Versions of the service's draft that this phone has loaded or sent. Empty if nothing was ever saved in that
     * draft.
     */
    known: listOf(draftData),
    /** Answers that the app has filled in. They are replaced when the job title changes. */
    filledIn: partOfJob,
    /** Time of the last change, in epoch milliseconds. */
    writtenAt: number,
    /** Set when the post is deleted here. The record stays until the service has deleted its draft, too. */
    isDeleted: flag,
  },
);

/** A new job post or an edit, from the opening of its form on this phone until it is posted or deleted. */
export type UnfinishedPost = Described<typeof unfinishedPost>;

const isEmpty = (part: object) => !Object.keys(part).length;

/** Whether nothing has been written yet, or nothing of the posted job has been changed. */
export const isUntouched = ({ job, draft_data, beyond }: UnfinishedPost): boolean => isEmpty(job ? beyond : draft_data);

/** Whether the post is stored on the phone, and not only in memory: it has content, or the service lacks its deletion. */
const isForPhone = (post: UnfinishedPost): boolean => Boolean(post.isDeleted) || !isUntouched(post);

const posts = new StoredList(storageKeys.KEPT_DRAFTS, unfinishedPost, 'key', isForPhone);

/** The current value for `employer`. */
const writer = (): Id => LoginModel.data.userId || AppConstants.NEW_USER_VERIFIED_PHONE_NUMBER || '';

const formerDraft = json(record({ draft_id: id, draft_data: draftData }));
const inTurn = createQueue();

/** Takes over the draft that an earlier version of the app has stored on the phone. */
async function takeFormer(): Promise<void> {
  const former = formerDraft(await employerStorage.read(storageKeys.JP_DRAFT));
  if (!former) return;
  // It isn't known when it was written, so it has no `writtenAt`.
  posts.put({ ...former, key: newKey(), employer: writer(), beyond: {}, isSent: false });
  await employerStorage.remove(storageKeys.JP_DRAFT);
}

/**
 * Moves the first post of a new employer to the account that exists by now. Its doubts move, too: from now on the
 * account's list of job posts tells whether the post has arrived.
 */
async function takeFirst(): Promise<void> {
  const { userId, username } = LoginModel.data;
  if (!userId || !username) return;
  for (const post of posts.entries.filter(({ employer }) => employer === username)) {
    for (const doubt of await doubts.ofAnyone(aboutPost(post.key))) doubts.change(doubt, { employer: userId });
    posts.put({ ...post, employer: userId });
  }
}

const DAY = 86_400_000;

/** Whether the last change was more than a day ago, so that the employer may have forgotten the post. */
export const isOld = ({ writtenAt = 0 }: UnfinishedPost): boolean => Math.abs(Date.now() - writtenAt) > DAY;

/**
 * Whether the service stores the post, too. In an experiment, it does so for new posts of employers with an even id.
 */
export const isDraft = ({ employer, job, draft_id }: UnfinishedPost): boolean =>
  !job && (draft_id !== undefined || (typeof employer === 'number' && employer % 2 === 0));

/** Whether the home lists the post. It lists only drafts that have a title. */
export const isListed = (post: UnfinishedPost): boolean => isDraft(post) && Boolean(post.draft_data.jobTitle);

/** The posts that are open in a form: the key of each post, with the key of the form's screen. */
export const openForms = new Map<number, string | undefined>();

/** Value of `about` for the doubts about this post. */
export const aboutPost = (key: number): string => `job post ${key}`;

export const newKey = (): number => -Math.ceil(Math.random() * 1e12);

/** Finds a post by its key or by the id of its draft. */
const isFor =
  (id: Id) =>
  ({ key, draft_id, isDeleted }: UnfinishedPost): boolean =>
    !isDeleted && [key, draft_id].map(String).includes(String(id));

/** The key of the screen whose form has this post open, if there is one. */
export const screenWriting = (id: Id): string | undefined => {
  const post = posts.entries.find((one) => openForms.has(one.key) && isFor(id)(one));
  return post && openForms.get(post.key);
};

/** The unfinished posts on this phone. `all` and the searches find only those of the current employer. */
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
    // Unsaved edits are deleted when they are old.
    for (const post of posts.entries) if (post.job && isOld(post) && !openForms.has(post.key)) posts.remove(post.key);
    return posts.entries.filter(({ employer }) => employer === writer());
  },

  get: (key: number): UnfinishedPost | undefined => posts.entries.find((post) => post.key === key),

  /** `id` is a key or a draft id. The home may still list a post by its key after the service has created its draft. */
  find: async (id: Id): Promise<UnfinishedPost | undefined> => (await unfinishedPosts.all()).find(isFor(id)),

  findEdit: async (jobId: Id): Promise<UnfinishedPost | undefined> =>
    (await unfinishedPosts.all()).find(({ job }) => job && isSameId(job.id, jobId)),

  /** Posts with changes, or a deletion, that the service doesn't know yet. */
  unsent: async (): Promise<UnfinishedPost[]> =>
    (await unfinishedPosts.all()).filter((post) => !post.isSent && (post.isDeleted || isListed(post))),

  /** The latest post that only a new form can continue, since the home doesn't list it. */
  interrupted: async (): Promise<UnfinishedPost | undefined> =>
    (await unfinishedPosts.all()).findLast(
      (post) => !post.job && !post.isDeleted && !isListed(post) && !isUntouched(post) && !openForms.has(post.key),
    ),

  change(key: number, changes: Partial<UnfinishedPost>): void {
    const post = unfinishedPosts.get(key);
    if (post) posts.put({ ...post, ...changes, writtenAt: Date.now() });
  },

  /** Removes a post that is posted or deleted, with its doubts. */
  remove(key: number): void {
    posts.remove(key);
    void doubts.endAll(aboutPost(key));
  },

  /** Whether everything is stored on the phone. Otherwise some of it is only in memory. */
  isWritten: (): Promise<boolean> => posts.isWritten(),
};

/**
 * Removes the posts that the service has stored completely as drafts. A post that may have been posted already stays,
 * because its doubts are found by its key.
 */
async function forgetSent(): Promise<void> {
  for (const post of await posts.read()) {
    const isSpare = isDraft(post) && post.isSent && isEmpty(post.beyond) && !openForms.has(post.key);
    if (isSpare && !(await doubts.ofAnyone(aboutPost(post.key))).length) posts.remove(post.key);
  }
}
forgetOnLogout(() => void forgetSent());
