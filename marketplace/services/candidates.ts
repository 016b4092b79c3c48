/*
 * Lists, unlocks, rates and exports the candidates of an employer's job posts. Routes for a job
 * post first look it up for the signed-in employer, and do nothing if it isn't found. Newer and
 * older routes share the same helpers for lists, unlocks and exports, and differ in where they
 * read the request and whether the answer is encoded. Contacts, exports and the counter of status
 * changes are in the marketplace state, so a change made by one route shows in the answers of the
 * others.
 */
import { type Context, Hono } from 'hono';
import type { EventEnvelope } from '@/core/events/MetabaseEventModel';
import { PayloadCodec } from '@/core/PayloadCodec';
import { respondEncoded, noJobPost, queryData, readData, type SignedIn, requireSignIn } from '../answers';
import type { Marketplace } from '../marketplace';
import { respondersOf } from '../records/audience';
import { preselectionOf } from '../records/candidateFilters';
import { candidateRecord, candidatesOf, contactOf, type Tab, unlockedOf } from '../records/candidates';
import { type CandidateSearch, matchedCountOf, searchCandidates } from '../records/candidateSearch';
import { type Employer, paysFromWallet } from '../records/employers';
import type { JobPost } from '../records/jobPosts';
import { findJobPost } from '../records/reviews';
import type { State } from '../records/state';
import { pageOf, type Paging } from './listPage';
import { unlock } from './unlocking';

/**
 * The first check that applies wins: an expired corporate employer with an empty wallet gets
 * corporate_expiry_check. The result selects the banner in listFor, and exports are allowed only
 * for 'paid'.
 */
const statusOf = (employer: Employer, job: JobPost) => {
  if (job.rejection === 'consultancy_new_check') return 'required_document_check';
  if (employer.kind === 'corporate_expired') return 'corporate_expiry_check';
  // Only a trial without an unlock limit, or with a limit of 0, counts here. One with a limit goes
  // on to the wallet check.
  if (employer.trial && !employer.trial.unlockLimit) return 'free_trial';
  return paysFromWallet(employer) && employer.walletBalance === 0 ? 'wallet_balance_low_check' : 'paid';
};

/** Whether the employer has already rated a candidate, or closed the prompt that asks for it. */
const hasAnsweredPrompt = ({ contacts, events }: State, { userId }: Employer) =>
  contacts.some(({ employerId, feedback }) => employerId === userId && feedback) ||
  (events as Partial<EventEnvelope>[]).some(
    ({ event_name, attributes }) => event_name === 'recommendation_closed' && attributes?.user_id === userId,
  );

/**
 * The keys are results of statusOf. Those without an entry, 'paid' and 'corporate_expiry_check',
 * get noBanner.
 */
const banners: Record<string, { text: string; button_text: string; show_app_cta: boolean; activity_open: string }> = {
  required_document_check: {
    text: 'Please submit your company documents to contact candidates.',
    button_text: '',
    show_app_cta: false,
    activity_open: '',
  },
  wallet_balance_low_check: {
    text: 'Your wallet is empty. Recharge to see phone numbers.',
    button_text: 'Recharge',
    show_app_cta: true,
    activity_open: 'PackageList',
  },
  free_trial: {
    text: 'Is it your first job post? Read what works for others.',
    button_text: 'Tips',
    show_app_cta: true,
    activity_open: 'Tips',
  },
};
/**
 * Has the same fields as a real banner, so the answer keeps its shape when there is nothing to
 * show.
 */
const noBanner = { text: '', button_text: '', show_app_cta: false, activity_open: '' };

/** The candidate service, and the older bulk actions for candidates in the main API. */
export function candidateService(marketplace: Marketplace) {
  const jobOf = (employer: Employer, id: unknown) => findJobPost(marketplace.state, employer, id);

  // Builds the answer for a tab in both the newer and the older list. The search runs over all
  // candidates first, and the page is cut from its result, so records are built only for the
  // people on that page.
  function listFor(c: Context<SignedIn>, job: JobPost, tab: Tab, search: CandidateSearch, paging: Paging) {
    const { state } = marketplace;
    const employer = c.get('employer');
    const { people, excludedCount } = searchCandidates(state, employer, job, tab, search);
    const { result, next } = pageOf(people, paging);
    const status = statusOf(employer, job);
    const { origin } = new URL(c.req.url);
    // Both counts are for the whole search: with 45 matches they say 45 on each page. As for the
    // variants, job post 9 gets card version 3 and, on the matched tab, the feedback prompt until
    // the employer has answered it. Job post 10 gets version 2 and no prompt.
    return {
      verification_status: status,
      industry: job.form.industry,
      count: people.length,
      sms_content: `Hello candidate_name,<br/>${job.form.company_name} looks for a ${job.form.job_title}. Call ${job.form.phone_no}.`,
      rejection_reason_card: banners[status] ?? noBanner,
      candidates_data: {
        count: people.length,
        data: result.map((person) => candidateRecord(state, employer, job, person, origin)),
        next,
        search_map: search,
      },
      search_stats: { exclusion_count: { unlocked: { value: excludedCount } } },
      export_allowed: status === 'paid',
      // These two vary by job post, so that each variant of the app's list can be tried.
      card_version: job.id % 3 ? 2 : 3,
      show_candidate_feedback_prompt: tab === 'matched' && job.id % 2 === 1 && !hasAnsweredPrompt(state, employer),
    };
  }

  /** Unlocks candidates for a job post, both given by id. Undefined if there is no such job post. */
  function unlockFor(c: Context<SignedIn>, jobId: unknown, candidates: unknown) {
    const job = jobOf(c.get('employer'), jobId);
    // Accepts one id or a list, as text or numbers: '5' becomes [5], and ['5', '6'] becomes [5,
    // 6].
    const ids = [candidates].flat().map(Number);
    // Without a job post, unlock isn't called at all. Otherwise the result can still lack an
    // answer and hold a wait time instead, so callers have to check for the answer too.
    return job && unlock(marketplace, c.get('employer'), job, ids, new URL(c.req.url).origin);
  }

  /** Starts an export of candidates. The app has to wait two seconds until its file is available. */
  function exportFor(c: Context<SignedIn>, candidates: unknown[]) {
    // The number comes from how many exports there are, so names stay unique only as long as no
    // export is removed from the map.
    const name = `candidates-${marketplace.state.exports.size + 1}.csv`;
    // Nothing runs in the background: the export counts as ready once the clock passes readyAt,
    // which the export-status route checks.
    marketplace.state.exports.set(name, { ids: candidates.map(Number), readyAt: Date.now() + 2000 });
    return c.json({ probable_file_path: `${new URL(c.req.url).origin}/exports/${name}` });
  }

  const service = '/api/employer/view-candidate';

  // Hono runs handlers in the order they are registered, so the sign-in checks have to come before
  // the routes. The handlers below rely on the employer that they set.
  return new Hono<SignedIn>()
    .use(`${service}/*`, requireSignIn(marketplace))
    .use('/api/employer/:job{\\d+}/candidate_bulk', requireSignIn(marketplace))
    .use('/api/employer/employer-send-sms/*', requireSignIn(marketplace))
    .use('/api/employer/export-selected-candidates-to-csv/*', requireSignIn(marketplace))

    .get(`${service}/v3/preselection`, (c) => {
      const job = jobOf(c.get('employer'), c.req.query('job_post_id'));
      return job ? c.json(preselectionOf(job)) : noJobPost(c);
    })
    .get(`${service}/v3/candidates`, (c) => {
      // One JSON object holds the filters, the paging, the job post and the tab, so it is passed
      // on both as the search and as the paging.
      const search = JSON.parse(c.req.query('search') ?? '{}') as CandidateSearch &
        Paging & { job_post_id: number; type: Tab };
      const job = jobOf(c.get('employer'), search.job_post_id);
      // Checks own keys only, so an inherited name such as 'toString' isn't taken for a tab. The
      // sort order in the request overrides 'relevance', because it is spread later.
      return job && Object.hasOwn(candidatesOf, search.type)
        ? c.json(listFor(c, job, search.type, { sort: 'relevance', ...search }, search))
        : noJobPost(c);
    })
    .get(`${service}/view-candidate-count`, (c) => {
      const { job_post_id_list = [] } = queryData<{ job_post_id_list: unknown[] }>(c, 'data');
      // Ids without a job post of this employer are dropped, so they are missing from the answer
      // instead of failing the whole request.
      const jobs = job_post_id_list.flatMap((id) => jobOf(c.get('employer'), id) ?? []);
      return respondEncoded(
        c,
        Object.fromEntries(
          jobs.map((job) => [
            job.id,
            {
              responses_count: respondersOf(job).length,
              matched_count: matchedCountOf(marketplace.state, c.get('employer'), job),
              unlock_count: unlockedOf(marketplace.state, job).length,
            },
          ]),
        ),
      );
    })
    .post(`${service}/candidate-unlock`, async (c) => {
      const { data } = await c.req.json<{
        data:
          | string
          | {
              called: { candidates: unknown; jobpost_id: unknown }[];
              unlocked: { candidates: unknown; jobpost_id: unknown }[];
            };
      }>();
      // Plain requests come as an object and get a plain answer. Only one entry is handled: the
      // first of the called ones or, if there are none, the first of the unlocked ones. A result
      // without an answer is reported like a missing job post.
      if (typeof data !== 'string') {
        const [first] = [...data.called, ...data.unlocked];
        const result = unlockFor(c, first?.jobpost_id, first?.candidates);
        return result?.answer ? c.json(result.answer) : noJobPost(c);
      }
      // Encoded requests name the job post in job_post_id and get an encoded answer. The wait time
      // is the exception: it goes out as plain JSON with status 429.
      const request = PayloadCodec.getDecryptedData<{ job_post_id: unknown; candidates: unknown[] }>(data);
      const result = unlockFor(c, request.job_post_id, request.candidates);
      if (!result) return noJobPost(c);
      return result.answer ? respondEncoded(c, result.answer) : c.json({ error: { wait_time: result.waitTime } }, 429);
    })
    .post(`${service}/mark-candidate-status`, async (c) => {
      const request = await readData<{ job_post_id: unknown; candidate_id: unknown; current_status: string }>(c);
      const job = jobOf(c.get('employer'), request.job_post_id);
      if (!job) return respondEncoded(c, { success: false });
      // The status is recorded as sent, without a check against a list of known ones.
      contactOf(marketplace.state, job, Number(request.candidate_id)).status = request.current_status;
      const isRejected = request.current_status === 'rejected';
      // The counter is raised with each change, so a history id isn't given out twice. Only a
      // rejection brings a question back; other statuses get an empty object in its place.
      return respondEncoded(c, {
        success: true,
        status_history_id: ++marketplace.state.lastStatusChangeId,
        response_question: isRejected
          ? {
              question: 'Why did you reject the candidate?',
              responses: [
                { constant_name: 'not_relevant', display_name: 'Candidate not relevant' },
                { constant_name: 'far_location', display_name: 'Candidate too far from job location' },
              ],
            }
          : {},
      });
    })
    .post(`${service}/save-candidate-status-feedback`, (c) => respondEncoded(c, { success: true }))
    .post(`${service}/candidate-feedback`, async (c) => {
      const { cid, jpid, action } = await c.req.json<{ cid: number; jpid: number; action: string }>();
      const job = jobOf(c.get('employer'), jpid);
      if (!job) return noJobPost(c);
      const contact = contactOf(marketplace.state, job, Number(cid));
      // Rating again replaces the whole feedback, including a text that was saved before. The id
      // is the position in the contact list plus one, so the first contact has id 1. The list must
      // not be reordered or shortened, or ids that were already sent would point to other
      // contacts.
      contact.feedback = {
        feedback: '',
        feedback_id: marketplace.state.contacts.indexOf(contact) + 1,
        action_taken: action,
      };
      return c.json(contact.feedback);
    })
    .post(`${service}/candidate-feedback/:id`, async (c) => {
      const contact = marketplace.state.contacts[Number(c.req.param('id')) - 1];
      // The id is just a position, which may belong to a contact of another employer, so the owner
      // is compared. The text also needs a rating from the route above to be attached to.
      if (!contact?.feedback || contact.employerId !== c.get('employer').userId) return noJobPost(c);
      contact.feedback.feedback = (await c.req.json<{ feedback: string }>()).feedback;
      return c.json(contact.feedback);
    })
    .post(`${service}/employer-send-sms`, (c) => c.json({}))
    .post(`${service}/v3/export`, async (c) => exportFor(c, (await c.req.json<{ candidates: unknown[] }>()).candidates))
    .get(`${service}/v3/export-status`, (c) => {
      // The app sends back the full address it got from exportFor, and the map is keyed by its
      // last part, the file name.
      const file = marketplace.state.exports.get(c.req.query('file_path')?.split('/').at(-1) ?? '');
      return c.json({ is_file_available: file !== undefined && file.readyAt <= Date.now() });
    })
    .get(`${service}/:tab{responses|matched|unlocked}`, (c) => {
      const job = jobOf(c.get('employer'), c.req.query('job_post_id'));
      if (!job) return noJobPost(c);
      // In the older lists the job post and the paging are separate query parameters, and only the
      // filters are JSON. The route pattern admits just the three tab names, so the cast below
      // holds.
      const search = JSON.parse(c.req.query('search') ?? '{}') as CandidateSearch;
      return respondEncoded(c, listFor(c, job, c.req.param('tab') as Tab, search, c.req.query()));
    })

    .post('/api/employer/:job{\\d+}/candidate_bulk', async (c) => {
      const { candidates } = await c.req.json<{ candidates: string[] }>();
      // The job post comes from the path here, and the ids arrive as text, which unlockFor turns
      // into numbers.
      const result = unlockFor(c, c.req.param('job'), candidates);
      return result?.answer ? c.json(result.answer) : noJobPost(c);
    })
    .post('/api/employer/employer-send-sms/:job/candidate-bulk', (c) => c.json({}))
    .post('/api/employer/export-selected-candidates-to-csv/:job', async (c) =>
      exportFor(c, (await c.req.json<{ candidates: unknown[] }>()).candidates),
    );
}
