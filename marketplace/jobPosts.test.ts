/*
 * Tests the life of job posts over HTTP: listing, review, rejection, hiding, activation and the
 * plans and wallets that pay for them, along with drafts, photos, feedback and new accounts.
 * `call` sends a request as one of the test employers, and the answers are compared with the
 * expected outcome. Whatever would take time or a payment is done in `marketplace.state` instead:
 * `reviewed` ends a review at once, and `buyPlan` settles an order without a checkout. The
 * requests and these edits work on the same state, so their order matters within a test.
 */
import { Config, Settings } from '@/settings';
import { PayloadCodec } from '@/core/PayloadCodec';
import { createOrder, settleOrder } from './records/orders';
import { useMarketplace } from './testing';

const marketplace = useMarketplace();

/**
 * Only the fields that the tests read.
 */
interface Page {
  job_posts: {
    data: { id: number; no_of_responses: number; allow_boost?: boolean; dashboard_verification_status?: string }[];
    next: string | null;
  };
  show_rejection_modal: boolean;
}

/**
 * The user id selects the employer, because the access token is made from it: 4212 sends
 * "tok-4212".
 */
const call = async <T>(
  address: string,
  { userId = 4211, method = 'GET', body }: { userId?: number; method?: string; body?: unknown } = {},
) => {
  const headers = { Authorization: `Bearer tok-${userId}`, 'x-api-key': Settings.KEYED_SERVICES_API_KEY };
  // Without a body, `JSON.stringify` returns undefined, so `fetch` sends none. A GET request with
  // a body would throw.
  return (await (await fetch(address, { method, headers, body: JSON.stringify(body) })).json()) as T;
};

const listOf = (query: string, userId?: number) => call<Page>(`${Config.API_JP}jobposts${query}`, { userId });

it('lists all visible job posts, page by page', async () => {
  const ids: number[] = [];
  const boostable = new Set<unknown>();
  // `next` has the same form as this first query, starting with "?", so it can be appended to the
  // address unchanged. Null ends the loop.
  let query: string | null = '?offset=0&limit=10';
  while (query) {
    const { job_posts }: Page = await listOf(`${query}&f=all`);
    ids.push(...job_posts.data.map(({ id }) => id));
    for (const job of job_posts.data) if (job.allow_boost) boostable.add(job.dashboard_verification_status);
    query = job_posts.next;
  }
  const visible = marketplace.state.jobPosts.filter((job) => job.employerId === 4211 && !job.isHidden);
  // Compares the order too, so a job post that is repeated or skipped between two pages fails the
  // test. Entries with ids up to 1000 are left out.
  expect(ids.filter((id) => id > 1000)).toEqual(visible.map(({ id }) => id));
  // The set holds each status once. This proves both that some job post can be boosted and that
  // none can unless it is active.
  expect([...boostable]).toEqual(['active']);
});

/**
 * Works on the state without a request, so the purchase is complete when this returns.
 */
function buyPlan(userId: number, offerId: number): void {
  const order = createOrder(marketplace.state, { userId, offerId: String(offerId), amount: 1 });
  settleOrder(marketplace.state, order.id, 'success');
}

const stateOf = (id: number, userId?: number) =>
  call<{ job_post_state: string; rejection_reason: string }>(`${Config.API_URL_NEW}/app/v1/jobposts/crud/state/${id}`, {
    userId,
  });

/** Ends the review of a job post, and returns the new state with the reason of a rejection. */
async function reviewed(id: number, userId?: number): Promise<string[]> {
  // Also a precondition: a job post that isn't under review fails here, so calling this twice
  // proves that a second review has begun.
  expect((await stateOf(id, userId)).job_post_state).toBe('under review');
  // Moves the end of the review to the present, so that the next request gets its outcome without
  // waiting.
  marketplace.state.jobPosts.find((job) => job.id === id)!.reviewEndsAt = Date.now();
  const { job_post_state, rejection_reason } = await stateOf(id, userId);
  return [job_post_state, rejection_reason];
}

it('reviews an activated job post', async () => {
  const activate = { method: 'PUT', body: { is_published: true } };
  expect(await call(`${Config.API_JP}activate/1003`, activate)).not.toHaveProperty('error');
  expect(await reviewed(1003)).toEqual(['active', '']);
});

it('has candidates call about a new job post once it is live, and charges for the calls', async () => {
  // Both fields describe the experience, and they disagree. The list must show `work_experience`,
  // which is in months: 12 to 36 become "1-3 Years".
  const body = {
    ...{ job_title: 'Lion Tamer', city: 'pune', location: 'Kothrud', min_salary: '15000', max_salary: '20000' },
    ...{ experience: '0_6_months', work_experience: { min_experience: 12, max_experience: 36 } },
  };
  const { data } = await call<{ data: { id: number } }>(`${Config.API_JP}add/`, { method: 'POST', body });
  const listed = async () => (await listOf('?f=all')).job_posts.data.find(({ id }) => id === data.id);
  expect(await listed()).toMatchObject({ no_of_responses: 0, experience: '1-3 Years' });
  await reviewed(data.id);
  expect((await listed())?.no_of_responses).toBeGreaterThan(1);
  // No other test employer's job post needs to be considered, because the title in the pattern
  // picks out the calls about this one.
  const calls = marketplace.state.transactions.filter(({ details }) => /^Called by .+\|Job:Lion Tamer$/.test(details));
  expect(calls.length).toBeGreaterThan(0);
  // The wallet starts with 250, and each call costs 12, so two calls would leave 226.
  expect(marketplace.state.employers[0]!.walletBalance).toBe(250 - 12 * calls.length);
});

describe('a rejected job post that is edited', () => {
  const edit = (id: number, body: object) => call(`${Config.API_JP}edit/${id}`, { method: 'PUT', body });

  it.each([
    ['the salary is corrected', { min_salary: '15000', max_salary: '20000' }, ['active', '']],
    ['it still pays too little', { min_salary: '4500', max_salary: '5000' }, ['rejected', 'salary_check']],
  ])('is reviewed again if %s', async (_, change, outcome) => {
    // Makes sure that the salary is what the job post was rejected for, since correcting anything
    // else wouldn't bring it back to review.
    expect((await stateOf(1005)).rejection_reason).toBe('salary_check');
    await edit(1005, change);
    expect(await reviewed(1005)).toEqual(outcome);
  });

  it.each([
    ['an empty wallet', 1006, 'rejected wallet'],
    ['missing documents', 1010, 'rejected'],
  ])('stays rejected if the reason was %s', async (_, id, state) => {
    // The new salary is high enough, but it wasn't the reason, so the edit must not start a
    // review.
    await edit(id, { min_salary: '30000', max_salary: '40000' });
    expect((await stateOf(id)).job_post_state).toBe(state);
  });
});

it('rejects job posts that the wallet or plan doesn’t cover, and reviews them again once the plan does', async () => {
  const post = async (userId: number) => {
    const body = { job_title: 'Cook', min_salary: '15000', max_salary: '20000' };
    const { data } = await call<{ data: { id: number } }>(`${Config.API_JP}add/`, { userId, method: 'POST', body });
    return data.id;
  };
  // An employer who pays from the wallet gets a state of their own, "rejected wallet". Other
  // reasons, such as the limit below, give plain "rejected".
  expect(await reviewed(await post(4218), 4218)).toEqual(['rejected wallet', 'wallet_balance_low_check']);

  const corporate = marketplace.state.employers.find(({ userId }) => userId === 4213)!;
  corporate.liveLimit = 4;
  const id = await post(4213);
  expect(await reviewed(id, 4213)).toEqual(['rejected', 'corporate_limit_exceed_check']);
  // Nothing but the limit changes here. `reviewed` first expects the same job post to be under
  // review again, so the extra place alone must reopen it.
  corporate.liveLimit = 5;
  expect(await reviewed(id, 4213)).toEqual(['active', '']);
});

it.each([
  ['doesn’t charge for the calls during a free trial', 4212, true],
  ['covers a job post that the empty wallet didn’t', 4218, false],
])('%s, if a plan is bought after the review was over', async (_, userId, isFree) => {
  const body = { job_title: 'Cook', city: 'mumbai', location: 'Bandra', min_salary: '15000', max_salary: '20000' };
  const { data } = await call<{ data: { id: number } }>(`${Config.API_JP}add/`, { userId, method: 'POST', body });
  // The review is over, but no request has asked for its outcome yet when the plan is bought in
  // the next line. The purchase must still count for this job post.
  marketplace.state.jobPosts.find(({ id }) => id === data.id)!.reviewEndsAt = Date.now();
  buyPlan(userId, 9);
  expect((await stateOf(data.id, userId)).job_post_state).toBe('active');
  const { walletBalance } = marketplace.state.employers.find((employer) => employer.userId === userId)!;
  // A balance of exactly 1200 shows that no call was charged. The employer without a free trial
  // must end up with a different one.
  expect(walletBalance === 1200).toBe(isFree);
});

it('releases the account and reviews the refused job post once the documents are accepted', async () => {
  const banner = `${Config.API_JP}document-banner-details/`;
  const { redirect_url } = await call<{ redirect_url: string }>(banner, { userId: 4216 });
  // Stands for handing in the documents: a POST to the address of the banner gets them accepted.
  await fetch(redirect_url, { method: 'POST' });
  // An empty object means that nothing restricts the account any more.
  expect(await call(`${Config.ACCOUNT_MS}status/`, { userId: 4216 })).toEqual({});
  expect(await reviewed(6001, 4216)).toEqual(['active', '']);
});

describe('a hidden job post', () => {
  const change = (action: string, id: number, userId: number, body = {}) => {
    // Hiding and unhiding are POST requests, while activating and editing are PUT requests.
    const method = ['hide', 'unhide'].includes(action) ? 'POST' : 'PUT';
    return call(`${Config.API_JP}${action}/${id}`, { userId, method, body });
  };
  const activate = (id: number, userId: number) => change('activate', id, userId, { is_published: true });

  // Each case gets `hide` as a function, so it decides whether its event comes before or after the
  // hiding. The first one activates and then hides, while the purchase follows the hiding.
  it.each<[string, number, number, (hide: () => Promise<unknown>) => unknown]>([
    ['it was under review', 4211, 1003, (hide) => activate(1003, 4211).then(hide)],
    [
      'a plan is bought for it',
      4218,
      8001,
      async (hide) => {
        await hide();
        buyPlan(4218, 7);
      },
    ],
    [
      'the plan allows another live job post',
      4213,
      3002,
      async (hide) => {
        // Sets up the rejection by hand, although the plan has room for the job post. That is the
        // situation in which a visible one would be reviewed again.
        const job = marketplace.state.jobPosts.find(({ id }) => id === 3002)!;
        Object.assign(job, { state: 'rejected', rejection: 'corporate_limit_exceed_check' });
        await hide();
      },
    ],
    [
      'what it was rejected for is corrected',
      4211,
      1005,
      (hide) => hide().then(() => change('edit', 1005, 4211, { min_salary: '15000', max_salary: '20000' })),
    ],
  ])('stays inactive until it is activated, also when %s', async (_, userId, id, act) => {
    await act(() => change('hide', id, userId));
    // Ends every review that may still be running, so one that had survived the hiding would show
    // up as a different state below. Job posts without a review stay as they are.
    marketplace.state.jobPosts.forEach((job) => job.reviewEndsAt && (job.reviewEndsAt = Date.now()));
    expect(await stateOf(id, userId)).toMatchObject({ job_post_state: 'not active', rejection_reason: '' });

    await change('unhide', id, userId);
    // Unhiding only makes the job post visible again. It takes an activation, and then a review,
    // to make it live.
    expect((await stateOf(id, userId)).job_post_state).toBe('not active');
    await activate(id, userId);
    expect(await reviewed(id, userId)).toEqual(['active', '']);
  });
});

it('warns about an empty wallet only if the employer pays from it', async () => {
  const isWarned = async () => (await listOf('', 4218)).show_rejection_modal;
  expect(await isWarned()).toBe(true);
  // With this plan the employer no longer pays from the wallet, so its balance stops mattering.
  buyPlan(4218, 21);
  expect(await isWarned()).toBe(false);
});

it('never reuses the id of a deleted draft', async () => {
  const add = () => call<{ draft_id: number }>(`${Config.API_JP}draft/new/`, { method: 'POST', body: {} });
  const { draft_id } = await add();
  await call(`${Config.API_JP}draft/delete/`, { method: 'PUT', body: { draft_id } });
  // If the id came from the number of drafts or the highest one left, the deleted id would be
  // given out again.
  expect((await add()).draft_id).toBe(draft_id + 1);
});

it('never reuses the id of a deleted photo', async () => {
  const send = (body: object) =>
    call<{ id: number }>(`${Config.PAYMENT_API_URL}profile/media/`, { method: 'POST', body });
  const { id } = await send({ action_type: 'add', media_url: 'a.jpg' });
  await send({ action_type: 'delete', media_id: id });
  // The photo that was deleted had the newest id, which is the case where counting the remaining
  // ones would repeat it.
  expect((await send({ action_type: 'add', media_url: 'b.jpg' })).id).toBe(id + 1);
});

it.each([
  ['an empty wallet', 4218, 8002, 'Your wallet balance is low'],
  ['an expired corporate plan', 4214, 4001, 'Your corporate plan has expired'],
  ['the job post of another employer', 4212, 1003, 'There is no such job post'],
])('refuses an activation for %s', async (_, userId, id, error) => {
  const answer = await call(`${Config.API_JP}activate/${id}`, { userId, method: 'PUT', body: { is_published: true } });
  // `toEqual` allows no other fields, so the answer must consist of the error alone.
  expect(answer).toEqual({ error });
});

it('asks whether a candidate is relevant until the question is answered or closed', async () => {
  const search = encodeURIComponent(JSON.stringify({ job_post_id: 1001, type: 'matched' }));
  const asks = async (userId = 4211) => {
    // Encoding leaves digits unchanged, so the id can be replaced in the encoded text. Employer
    // 4212 needs a job post of their own.
    const job = userId === 4211 ? search : search.replace('1001', '2001');
    const list = `${Config.VC_URL}v3/candidates/?search=${job}`;
    return (await call<{ show_candidate_feedback_prompt: boolean }>(list, { userId })).show_candidate_feedback_prompt;
  };
  expect([await asks(), await asks(4212)]).toEqual([true, true]);
  await call(`${Config.VC_URL}candidate-feedback/`, {
    method: 'POST',
    body: { cid: 30001, jpid: 1001, action: 'like' },
  });
  // The first employer has answered the question, and this event closes it for the second. Both
  // must stop it, each for one employer.
  marketplace.state.events.push({ event_name: 'recommendation_closed', attributes: { user_id: 4212 } });
  expect([await asks(), await asks(4212)]).toEqual([false, false]);
});

it('creates an account with the first job post, if the phone number is verified', async () => {
  // Sends no access token, unlike `call`, because this employer has no account yet.
  const post = <T>(address: string, body: unknown) =>
    fetch(address, { method: 'POST', body: JSON.stringify(body) }).then((answer) => answer.json() as Promise<T>);
  const form = { phone_no: '9123456780', job_title: 'Cook', company_name: 'Spice Hut' };
  // Without the token of a verified phone number, the same form is refused.
  expect(await post(`${Config.API_JP}add/`, form)).toHaveProperty('error');

  await post(`${Config.API_URL}api/auth/employer/check-user/`, { phone_no: form.phone_no });
  // The code exists only after the request above, and the token from this answer is what the job
  // post needs below.
  const { job_post_token } = await post<{ job_post_token: string }>(`${Config.API_URL}api/auth/employer/verify-otp/`, {
    phone_no: form.phone_no,
    otp: marketplace.codeSentTo(form.phone_no),
  });
  const posted = await post<{ userId: number; is_personal_password_generated: boolean }>(`${Config.API_JP}add/`, {
    ...form,
    job_post_token,
  });
  // The account starts without a password, so one is set before signing in with it.
  expect(posted.is_personal_password_generated).toBe(false);

  const credentials = { username: form.phone_no, password: 'secret' };
  const record = await post(`${Config.API_URL}api/employerapp/v3/auth/password/generate-password/`, credentials);
  expect(record).toMatchObject({ userId: posted.userId, employer_id: 'Spice Hut' });
  const signIn = { ...credentials, phone_no: form.phone_no, login_type: 'password' };
  // This service expects its data encoded and encodes its answer as well, hence the decoding
  // below.
  const { data } = await post<{ data: string }>(`${Config.API_AUTH}verify-username-secret/`, {
    data: PayloadCodec.getEncryptedData(signIn),
  });
  expect(PayloadCodec.getDecryptedData(data)).toMatchObject({ userId: posted.userId });
});
