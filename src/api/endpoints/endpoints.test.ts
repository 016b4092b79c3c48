import { AppConstants } from '@/core/AppConstants';
import { PayloadCodec } from '@/core/PayloadCodec';
import { LoginModel } from '@/core/session/LoginModel';
import { Config, Settings } from '@/settings';
import { useMarketplace } from '@marketplace/testing';
import { verifyUser } from './account';
import {
  getAllStaffDetail,
  getInterviewData,
  getKhataTransactions,
  saveTransaction,
  updateATSStatus,
} from './businessTools';
import { getCandidates } from './candidates';
import { hitSignedUrl, uploadOnS3 } from './company';
import { getNpsEventV2 } from './feedback';
import { getCandidateReachMeterConfig, getJobTitlesV2 } from './jobForm';
import { editJob, getJobsV2, hideJob, jpAddJob, postActiveDeactiveJobs } from './jobPosts';
import { getCardInfo } from './payments';
import { getPlansV2 } from './plans';
import { getRefundConfig, initiateRefund } from './refunds';

const marketplace = useMarketplace();

beforeEach(() => {
  LoginModel.data = { userId: 7, token: { access_token: 'seven' } };
  AppConstants.CODEPUSH_LABEL = '12';
  AppConstants.APP_BUILD = '512';
  AppConstants.SESSION_ID = 's1';
});

/** The request that a call has sent, with some of its headers. The call itself may fail. */
async function sentBy(call: () => Promise<unknown>) {
  await call().catch(() => {});
  const { headers, ...request } = marketplace.requests.at(-1)!;
  return {
    ...request,
    bearer: headers.authorization,
    key: headers['x-api-key'],
    common: headers['package-name'],
    label: headers['codepush-label'],
    build: headers['app-build'],
    type: headers['content-type'],
  };
}

const typed = 'C++ & #1 ड्राइवर?';
const bearer = 'Bearer seven';
const common = 'in.zentrovia.quenvar';
const body = { a: 1 };

it.each([
  [
    'a common service without sign-in',
    () => verifyUser({ data: 'x' }),
    { method: 'POST', path: '/api/auth/employer/verify-username/', body: { data: 'x' }, common, bearer: undefined },
  ],
  [
    'a common service with the caller’s query',
    () => getJobsV2('?f=all&offset=0&limit=10'),
    {
      path: '/api/employer/jobposting/jobposts',
      query: { f: 'all', offset: '0', limit: '10', lang: 'en', session_id: 's1' },
      common,
      bearer,
      label: '12',
    },
  ],
  [
    'a keyed service without sign-in',
    () => getCandidateReachMeterConfig(body as never),
    {
      path: '/api/iqt/get-candidates-reach-meter-config/',
      body,
      key: Settings.KEYED_SERVICES_API_KEY,
      bearer: undefined,
    },
  ],
  [
    'a service with bare headers',
    () => updateATSStatus(),
    { path: '/api/emp-ats/ecs/update_ecs/', body: {}, type: 'application/json', common: undefined, bearer },
  ],
  ['the build of the app', () => getNpsEventV2(), { bearer, label: '12', build: '512' }],
  [
    'an id that contains a path',
    () => hideJob('7/../../x?y=1'),
    { path: '/api/employer/jobposting/hide/7%2F..%2F..%2Fx%3Fy%3D1', query: {}, body: { source: 'app' } },
  ],
  [
    'text with special characters in a query',
    () => getJobTitlesV2({ job_title: typed, limit: 6 }),
    { query: { api_key: Config.SUGGESTION_MS_API_KEY, search_term: typed, source: 'quenvar', size: '6' } },
  ],
  [
    'a record as JSON in a query',
    () => getCandidates('matched', 5, 'offset=0&limit=10', { title: typed }),
    {
      path: '/api/employer/view-candidate/matched/',
      query: { job_post_id: '5', offset: '0', limit: '10', search: `{"title":"${typed}"}`, lang: 'en' },
    },
  ],
  [
    'an encoded record in a query',
    () => getPlansV2({ version: 1, source: 'app' }),
    { query: { data: PayloadCodec.getEncryptedData({ version: 1, source: 'app' }) } },
  ],
  ['a query without values', () => getRefundConfig(), { path: '/api/employer/account/refund/config/', query: {} }],
  ['no body', () => initiateRefund(), { method: 'POST', body: '' }],
  [
    'the base address itself',
    () => uploadOnS3({ file: 'a.jpg' }),
    { path: '/generic_s3_presigned_url_generator_1', body: { origin: 'employer_profile', filename: 'a.jpg' } },
  ],
  [
    'an image to an absolute address',
    () => hitSignedUrl(`${Settings.MARKETPLACE_URL}/put?at=1%2F2`, Buffer.from('image') as unknown as Blob),
    {
      method: 'PUT',
      path: '/put',
      query: { at: '1/2' },
      body: 'image',
      common,
      type: 'application/json',
      bearer: undefined,
    },
  ],
  [
    'a request to the payment vendor',
    () => getCardInfo('411111'),
    {
      path: '/cardbins/411111',
      query: { merchant_id: Settings.PAYMENT_MERCHANT_ID },
      common: undefined,
      bearer: undefined,
    },
  ],
  [
    'an activation',
    () => postActiveDeactiveJobs(5, { is_published: true }),
    { method: 'PUT', path: '/api/employer/jobposting/activate/5' },
  ],
  [
    'a deactivation',
    () => postActiveDeactiveJobs(5, {}),
    { method: 'POST', path: '/api/employer/jobposting/de-activate/5' },
  ],
  [
    'the first job post of a new employer',
    () => jpAddJob(body, true),
    { path: '/api/employer/jobposting/add/', bearer: undefined, label: '12' },
  ],
  ['an edit with its response', () => editJob(5, body, 'a=b'), { method: 'PUT', query: { response: 'a=b' } }],
  [
    'a search for staff',
    () => getAllStaffDetail('', 'A & B', 'limit=10'),
    { path: '/api/emp-staff/onboarding/staff/', query: { limit: '10', search_term: 'A & B' } },
  ],
  ['a request for one member of the staff', () => getAllStaffDetail(3), { query: { staff_id: '3' } }],
])('sends %s', async (_, call, request) => {
  expect(await sentBy(call)).toMatchObject(request);
});

it('reads the access token at the time of each request', async () => {
  jest.replaceProperty(Settings, 'LEDGER_FALLBACK_TOKEN', 'fallback');
  const write = () => saveTransaction([]);
  const read = () => getKhataTransactions('limit=1');
  expect([await sentBy(write), await sentBy(read)]).toMatchObject([{ bearer }, { bearer }]);
  LoginModel.resetLogindata();
  expect([await sentBy(write), await sentBy(read)]).toMatchObject([
    { bearer: 'Bearer fallback' },
    { bearer: 'Bearer' },
  ]);
});

it('requests the interviews of today and tomorrow, also on the last day of a year', async () => {
  jest.useFakeTimers({ now: new Date(2026, 11, 31, 23, 59), doNotFake: ['nextTick', 'setImmediate', 'setTimeout'] });
  const { query } = await sentBy(getInterviewData);
  jest.useRealTimers();
  expect(query).toMatchObject({ interview_date_range: '2026-12-31,2027-01-01', jobs: '' });
});
