/*
 * Handles the life of a job post: creating, listing, editing, activating, deactivating and hiding
 * it. Most changes that concern the public go through a review, which the functions in `reviews`
 * start, while the handlers here decide whether one is needed. Job posts are looked up through the
 * signed-in employer, so a post of another employer is answered like a missing one. One route, the
 * first `/add`, also works without signing in and may create an account.
 */
import { type Context, Hono } from 'hono';
import { noJobPost, type SignedIn, requireSignIn } from '../answers';
import type { Marketplace } from '../marketplace';
import { draftItemOf } from '../records/drafts';
import { type Employer, paysFromWallet } from '../records/employers';
import { activateActionOf, chargePerCall, filterNamed, jobFilters, listItemOf } from '../records/jobList';
import { createJobPost, editableOf, type JobForm, type JobPost } from '../records/jobPosts';
import { nextIdOf } from '../records/nextIdOf';
import { findJobPost, jobPostsOf, reviewIfVisible, startReview } from '../records/reviews';
import { pageOf } from './listPage';
import { accountForFirstPost } from './newEmployer';

/**
 * The activate route uses the result of `activateActionOf` as the key here, so any result other
 * than `try_activate` needs an entry, or the client gets an error without text.
 */
const refusals = {
  recharge_redirect: 'Your wallet balance is low',
  corporate_plan_expired_popup: 'Your corporate plan has expired',
  free_live_limit_popup: 'Only one free job post can be live',
  live_limit_popup: 'Your plan allows no further live job post',
};

/** Whether an edit may have solved the reason of a rejection. It can't supply missing documents or money. */
const isEditReviewed = ({ state, rejection }: JobPost) => state === 'rejected' && rejection !== 'consultancy_new_check';

/**
 * The state has to be checked before it is overwritten, because only stopping an active post
 * triggers the survey in `feedback.ts`. Removing `reviewEndsAt` leaves no pending end of a review
 * on the stopped post.
 */
function deactivate(employer: Employer, job: JobPost): void {
  if (job.state === 'active') employer.hasDeactivated = true;
  job.state = 'not_active';
  delete job.reviewEndsAt;
}

export function jobPostingService(marketplace: Marketplace) {
  const postsOf = (employer: Employer) => jobPostsOf(marketplace.state, employer);

  /** The job post whose id is in the path. Undefined if it belongs to another employer. */
  const requestedJob = (c: Context<SignedIn>) => findJobPost(marketplace.state, c.get('employer'), c.req.param('id'));

  // The id is derived from the posts already in the list, so it must be computed before the new
  // one is inserted. `unshift` puts the newest post first, which is also the order in which it is
  // listed.
  const add = (employer: Employer, form: JobForm) => {
    const { jobPosts } = marketplace.state;
    const job = createJobPost({ id: nextIdOf(jobPosts), employerId: employer.userId, form });
    startReview(marketplace.state, job);
    jobPosts.unshift(job);
    return job;
  };

  // Only the literal `true` counts; a missing value or the text "true" doesn't.
  const isPublished = async (c: Context) => (await c.req.json<{ is_published?: boolean }>()).is_published === true;

  // The order of this chain matters. The first `/add` stands before `requireSignIn` so that new
  // employers reach it, and passes requests with an `Authorization` header on to the second
  // `/add`. Everything after the check can rely on an employer in the context.
  return new Hono<SignedIn>()
    .post('/add', async (c, next) => {
      // Without an access token, this is the first job post of an employer who hasn't signed in.
      if (c.req.header('Authorization')) return next();
      const form = await c.req.json<JobForm>();
      // This may add a new employer to the state, which has to happen before `add` needs the
      // `userId`. The refusal below is sent with the status 200, so clients must look for `error`.
      const employer = accountForFirstPost(marketplace, form);
      if (!employer) return c.json({ error: 'Please verify your phone number first' });
      const hasPassword = employer.password !== null;
      return c.json({
        data: {
          id: add(employer, form).id,
          employer_data: { user_association: hasPassword ? 'Old-New' : 'New-New' },
        },
        userId: employer.userId,
        is_personal_password_generated: hasPassword,
        // An existing account with a password requires a sign-in, so it gets no access token here.
        token: { access_token: hasPassword ? '' : employer.token },
      });
    })
    .use(requireSignIn(marketplace))
    .post('/add', async (c) => c.json({ data: { id: add(c.get('employer'), await c.req.json<JobForm>()).id } }))
    .get('/jobposts', (c) => {
      const employer = c.get('employer');
      const { f = 'all', ...paging } = c.req.query();
      const all = postsOf(employer);
      // Drafts without a job title are left out of the list.
      const drafts = marketplace.state.drafts.filter(
        (draft) => draft.employerId === employer.userId && draft.data.jobTitle,
      );
      // Drafts come first and only appear under `all`. They are paged together with the posts:
      // with 3 drafts, 12 posts and a limit of 10, the first page has 3 drafts and 7 posts, and
      // `next` starts at offset 10.
      const shown = [...(f === 'all' ? drafts : []), ...all.filter(filterNamed(f).shows)];
      const { result, next } = pageOf(shown, paging);
      // Only job posts have a `form` property, drafts have `data`, so this tells the two apart.
      // `listItemOf` gets all posts of the employer, not just the filtered ones.
      const page = result.map((one) =>
        'form' in one ? listItemOf(marketplace.state, one, employer, all) : draftItemOf(one),
      );
      // `next` stays null on the last page. Charges are listed for the job posts on this page
      // only, and the modal needs three things at once: payment from the wallet, a balance of
      // exactly 0 and a post in the state `rejected_wallet`.
      return c.json({
        job_posts: { data: page, next: next && `?${next}` },
        jobpost_wise_per_call_charges: Object.fromEntries(
          result.flatMap((one) => ('form' in one ? [[one.id, chargePerCall(one, employer)]] : [])),
        ),
        job_post_filter: {
          options: Object.entries(jobFilters).map(([opt, { display }]) => ({ display, selected: opt === f, opt })),
        },
        show_rejection_modal:
          paysFromWallet(employer) &&
          employer.walletBalance === 0 &&
          all.some(({ state }) => state === 'rejected_wallet'),
      });
    })
    .get('/edit/:id', (c) => {
      const job = requestedJob(c);
      return job ? c.json(editableOf(job)) : noJobPost(c);
    })
    .put('/edit/:id', async (c) => {
      const job = requestedJob(c);
      if (!job) return noJobPost(c);
      // The merge is shallow: fields in the body replace the old ones entirely, and the others are
      // kept.
      job.form = { ...job.form, ...(await c.req.json<Partial<JobForm>>()) };
      job.hasSuggestion = false;
      // Only edits from suggestions and follow-up questions send `response`, a captcha token. They don't cause a new
      // review of a live job post.
      const isFollowUp = Boolean(c.req.query('response'));
      // A post that is `not_active` or `rejected_wallet` is saved without a review, since neither
      // condition holds for it.
      if (isEditReviewed(job) || (job.state === 'active' && !isFollowUp)) reviewIfVisible(marketplace.state, job);
      return c.json({ id: job.id });
    })
    .put('/activate/:id', async (c) => {
      const job = requestedJob(c);
      // A body without `is_published: true` is answered as if the job post didn't exist.
      if (!job || !(await isPublished(c))) return noJobPost(c);
      const employer = c.get('employer');
      // The other posts are passed too, as a plan may limit how many are live.
      const action = activateActionOf(job, employer, postsOf(employer));
      if (action !== 'try_activate') return c.json({ error: refusals[action] });
      startReview(marketplace.state, job);
      return c.json({ show_feedback: false, post_active_pop_up_messages: ['Keep your phone reachable'] });
    })
    .post('/de-activate/:id', (c) => {
      const job = requestedJob(c);
      if (!job) return noJobPost(c);
      deactivate(c.get('employer'), job);
      return c.json({ show_feedback: true, post_active_pop_up_messages: [] });
    })
    .post('/crud-actions/on-activate', async (c) => {
      const { jobpost_ids } = await c.req.json<{ jobpost_ids: number[] }>();
      const employer = c.get('employer');
      const all = postsOf(employer);
      // Ids that don't belong to the employer are skipped, so they have no key in the answer.
      const requested = all.filter(({ id }) => jobpost_ids.includes(id));
      return c.json(Object.fromEntries(requested.map((job) => [job.id, activateActionOf(job, employer, all)])));
    })
    .post('/:action{hide|unhide}/:id', (c) => {
      const job = requestedJob(c);
      if (!job) return noJobPost(c);
      job.isHidden = c.req.param('action') === 'hide';
      // Hiding also stops the post, except in states that start with `rejected`, such as
      // `rejected_wallet`, which keep their state. Unhiding doesn't undo this: a post that was
      // active stays `not_active` until it is activated again.
      if (job.isHidden && !job.state.startsWith('rejected')) deactivate(c.get('employer'), job);
      return c.json({});
    })
    .get('/document-banner-details', (c) => {
      const posts = postsOf(c.get('employer'));
      const lacksDocuments = posts.some(({ rejection }) => rejection === 'consultancy_new_check');
      // One active post is enough to suppress the upload prompt, even if another post lacks
      // documents.
      return c.json({
        should_show_document_upload_cta: lacksDocuments && !posts.some(({ state }) => state === 'active'),
        redirect_url: `${new URL(c.req.url).origin}/upload-documents/${c.get('employer').userId}`,
      });
    });
}
