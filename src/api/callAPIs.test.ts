/*
 * Pins down how `callAPIs` sorts the end of a request into done, refused or unknown, using
 * endpoints against the local marketplace. The difference matters to callers that change
 * something: after "unknown" the change may have been made, after "refused" it has not. Later
 * tests cover what lies outside a single answer: time limits, the network, a change of employer
 * and answers that overtake one another.
 */
import { LoginModel } from '@/core/session/LoginModel';
import * as network from '@/platform/network';
import { useMarketplace } from '@marketplace/testing';
import { callAPIs } from './callAPIs';
import { getAccountStatus, getProfileInfo } from './endpoints/account';
import { hideJob } from './endpoints/jobPosts';

const marketplace = useMarketplace();
const STATUS_PATH = '/api/employer/account/status/';

const done = (data: unknown) => ({ status: 'success', outcome: 'done', data, error: null });
/**
 * Takes the outcome first, so that the tables can name just the kind, the error and any further
 * fields.
 */
const failure =
  (outcome: string) =>
  (kind: string, told: unknown, rest = {}) => ({
    status: 'error',
    outcome,
    kind,
    data: null,
    error: told,
    ...rest,
  });
const refused = failure('refused');
const unknown = failure('unknown');
const text = expect.any(String);
const page = '<!doctype html><title>Free Wi-Fi</title>';

// The comparison is of whole results, so `error: null` must be gone from the data in the first
// row. Status alone doesn't decide: a web page leaves the outcome unknown with 200 or 403, but
// counts as a refusal with 401.
it.each([
  ['200 with a null error', { body: { error: null, a: 1 } }, done({ a: 1 })],
  ['200 with an error', { body: { error: 'No' } }, refused('refused', 'No')],
  ['200 with null', { body: 'null' }, unknown('unreadable', text)],
  ['201', { status: 201, body: { id: 1 } }, done({ id: 1 })],
  ['202 with an error', { status: 202, body: { error: 'Wait' } }, refused('refused', 'Wait')],
  ['404', { status: 404 }, refused('refused', text, { statusCode: 404 })],
  [
    '429 with a body',
    { status: 429, body: { error: { wait_time: 60 } } },
    refused('busy', text, { statusCode: 429, data: { error: { wait_time: 60 } } }),
  ],
  ['408', { status: 408 }, unknown('busy', text, { statusCode: 408 })],
  ['500 without a body', { status: 500 }, unknown('busy', text, { statusCode: 500 })],
  ['a web page', { body: page }, unknown('unreadable', text)],
  ['a web page with 403', { status: 403, body: page }, unknown('unreadable', text)],
  ['a web page with 401', { status: 401, body: page }, refused('refused', text, { statusCode: 401, data: page })],
  ['a lost connection', { drop: true }, unknown('offline', 'Network Error')],
])('yields the outcome of %s', async (_, answer, result: unknown) => {
  marketplace.fail(STATUS_PATH, answer);
  expect(await callAPIs(getAccountStatus())).toEqual(result);
});

// The answer takes 3200 ms each time. The first call still succeeds, the second gives up at 3000
// ms, and the third succeeds because that timeout has raised the limit.
it('has a longer time limit once a request has timed out, but not after an answer that was slow', async () => {
  marketplace.fail('*', { body: {}, delay: 3200 });
  expect(await callAPIs(getAccountStatus())).toEqual(done({}));
  expect(await callAPIs(getProfileInfo())).toEqual(unknown('late', 'timeout of 3000ms exceeded'));
  expect(await callAPIs(getProfileInfo())).toEqual(done({}));
});

// The same lost connection is "unknown" in the table above; without a network at the start, the
// request can't have reached the service.
it('counts a request as refused, not as unknown, if the phone had no network when it was made', async () => {
  jest.spyOn(network, 'isConnected').mockResolvedValue(false);
  marketplace.fail('*', { drop: true });
  expect(await callAPIs(hideJob(1))).toEqual(refused('offline', 'Network Error'));
});

it.each([
  ['', 'done'],
  ['OK', 'done'],
  [page, 'unknown'],
])('reads the body "%s" as %s if only the status of the answer matters', async (body, outcome) => {
  marketplace.fail('*', { body });
  expect(await callAPIs(hideJob(1))).toMatchObject({ outcome });
});

// The employer changes while the request is under way, so the sign-in has to be replaced before
// the result is awaited. The reset clears the login data that this test has set.
it('yields a failure if another employer has signed in before the answer', async () => {
  LoginModel.data = { userId: 7 };
  const result = callAPIs(getAccountStatus());
  LoginModel.data = { userId: 8 };
  expect(await result).toMatchObject({ status: 'error', kind: 'signedOut' });
  LoginModel.resetLogindata();
});

// The status answer is held back by 50 ms, so the profile's refusal arrives first. `Promise.all`
// keeps the order of the calls, which shows whether an answer went to the wrong one.
it('gives each call its own answer when the answers arrive in another order', async () => {
  marketplace.fail(STATUS_PATH, { body: { modal_content: {} }, delay: 50 });
  marketplace.fail('/api/employer/account/profile/navbar/', { body: { error: 'No' } });
  const answered: string[] = [];
  const results = await Promise.all([
    callAPIs(getAccountStatus()).finally(() => answered.push('status')),
    callAPIs(getProfileInfo()).finally(() => answered.push('profile')),
  ]);
  expect(answered).toEqual(['profile', 'status']);
  expect(results).toEqual([done({ modal_content: {} }), refused('refused', 'No')]);
});
