/*
 * Checks what callers of `callAPIs` get when the services answer in their various forms: encoded
 * or plain, empty, refused, or with entries that can't be read. Each test sets the simulated
 * service's answer, calls an endpoint and compares the outcome. The requests themselves hardly
 * matter here, since one answer is set for all paths in most tests.
 */
import { PayloadCodec } from '@/core/PayloadCodec';
import { useMarketplace } from '@marketplace/testing';
import { callAPIs } from '../callAPIs';
import { getProfileInfo, legacySignInUser, signInUser, verifyUser } from './account';
import { getAllStaffDetail, getATSList } from './businessTools';
import { getDatabasePagePreselectionData } from './candidateDatabase';
import { getJobsV2, hideJob } from './jobPosts';
import { getWalletExpiry } from './payments';
import { getTopUpConfig } from './plans';

// Silences the log of entries that can't be read, which some tests send on purpose.
jest.mock('@/core/utility/printLog');

const marketplace = useMarketplace();
const encoded = PayloadCodec.getEncryptedData;
const record = { userId: 7, token: { access_token: 'seven' } };

const signIn = () => callAPIs(signInUser({ data: encoded({ username: '98' }) }));
const askForCode = () => callAPIs(verifyUser({ data: encoded({ username: '98' }) }));
const signInByHash = () => callAPIs(legacySignInUser({ login_type: 'hash', hash: 'H1' }));
const wallet = () => callAPIs(getWalletExpiry());
const jobs = () => callAPIs(getJobsV2('?f=all&offset=0&limit=10'));
const jobList = (...data: unknown[]) => ({ job_posts: { data, next: null } });
/**
 * Builds both the body that is sent and the result that is expected, so the two differ only in the
 * values passed in.
 */
const filters = (...values: object[]) => ({
  preselection: {},
  options: { shift: { datasource: { suggestions: values.map((value) => ({ ...value, label: 'Any' })) } } },
  optionsOrder: ['shift'],
});

// An encoded answer may hold a record or its JSON text, and an `error` inside either is still a
// refusal with that message. Job posts that are null or lack an id are dropped, while usable
// values are converted: id '7' becomes 7 and title 5 becomes '5'. A filter option with a null or
// missing value gets an empty text, but `true` and 0 stay.
it.each([
  ['a sign-in with an encoded record', signIn, { body: { data: encoded(record) } }, { data: record }],
  ['a sign-in with an encoded text', signIn, { body: { data: encoded(JSON.stringify(record)) } }, { data: record }],
  ['a sign-in with a plain record', signIn, { body: record }, { data: record }],
  [
    'a refused sign-in',
    signIn,
    { body: { data: encoded({ error: 'Invalid password' }) } },
    { kind: 'refused', error: 'Invalid password' },
  ],
  [
    'a sent code with an encoded text',
    askForCode,
    { body: { data: encoded('{"authentication_phone_no":"98"}') } },
    { data: { authentication_phone_no: '98' } },
  ],
  [
    'a refused code with an encoded text',
    askForCode,
    { body: { data: encoded('{"error":"Too many codes"}') } },
    { kind: 'refused', error: 'Too many codes' },
  ],
  ['a sign-in without an employer', signIn, { body: { data: encoded({ userId: null }) } }, { kind: 'unreadable' }],
  ['a sign-in by hash', signInByHash, { body: record }, { data: record }],
  ['a call with 201', () => callAPIs(getProfileInfo()), { status: 201, body: {} }, { data: {} }],
  ['a wallet', wallet, { body: encoded({ expiring_wallet: null }) }, { data: {} }],
  ['a refused wallet', wallet, { body: { error: 'No' } }, { kind: 'refused', error: 'No' }],
  ['a web page in place of an encoded text', wallet, { body: '<html>' }, { kind: 'unreadable', data: null }],
  ['an empty body if only the status matters', () => callAPIs(hideJob(1)), { body: '' }, { status: 'success' }],
  ['an empty body if data is expected', jobs, { body: '' }, { kind: 'unreadable', error: 'The answer is empty' }],
  [
    'job posts with fields of another kind',
    jobs,
    { body: jobList(null, { job_title: 'No id' }, { id: '7', job_title: 5, phone_no: null, city: {}, new: [1] }) },
    { data: jobList({ id: 7, job_title: '5', new: [1] }) },
  ],
  [
    'the options of a filter, also those without a value',
    () => callAPIs(getDatabasePagePreselectionData(1001)),
    { body: filters({ value: '' }, { value: null }, {}, { value: true }, { value: 0 }) },
    { data: filters({ value: '' }, { value: '' }, { value: '' }, { value: true }, { value: 0 }) },
  ],
])('reads %s', async (_, call, answer, result) => {
  marketplace.fail('*', answer);
  const read = await call();
  // The trip through JSON drops undefined fields, so only plain data is compared. The expected
  // `next` of null is cut out because reading leaves out null fields, and the match would
  // otherwise demand it.
  expect(JSON.parse(JSON.stringify(read))).toMatchObject(
    JSON.parse(JSON.stringify(result).replace(',"next":null', '')),
  );
});

it.each([
  [9, false],
  [10, true],
])('has a next page after one with %i rows: %p, even if one of the rows can’t be read', async (count, hasNext) => {
  // The first row has no id and is dropped in reading. With a count of 10, nine rows remain, yet
  // there is a next page because the rows are counted as sent. With 9, the page isn't full, so
  // `next` is ignored although the service sent it.
  const rows = [{ name: 'No id' }, ...Array.from({ length: count - 1 }, (_, id) => ({ id: id + 1, ecs_id: id + 1 }))];
  const next = '?offset=10&limit=10';
  // One body serves both calls below: the staff list reads `results`, the job posts read
  // `job_posts`.
  marketplace.fail('*', {
    body: { results: { result: rows, next }, job_posts: { data: rows, next } },
  });
  const staff = await callAPIs(getAllStaffDetail());
  expect(staff.data).toMatchObject({ result: rows.slice(1) });
  expect([staff, await jobs()]).toMatchObject([
    { data: { next: hasNext ? next : undefined } },
    { data: { job_posts: { next: hasNext ? next : undefined } } },
  ]);
  // This list has its rows directly in `results` and reports a full page as `isFull` instead of a
  // `next`.
  marketplace.fail('*', { body: { results: rows } });
  expect(await callAPIs(getATSList(''))).toMatchObject({ data: { isFull: hasNext } });
});

it('still offers a top-up if the answer is late', async () => {
  // The delay is longer than the usual limit of three seconds, so the request succeeds only if its
  // endpoint allows more time.
  marketplace.fail('*/top-up/*', { delay: 3300, body: { data: { top_up_applicable: true } } });
  expect(await callAPIs(getTopUpConfig())).toMatchObject({ data: { data: { top_up_applicable: true } } });
});
