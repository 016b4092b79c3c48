import type { Failure } from '@marketplace/local/failures';
import { useMarketplace } from '@marketplace/testing';
import { callAPIs } from '../callAPIs';
import type { Answer } from '../serviceClients';
import * as account from './account';
import * as businessTools from './businessTools';
import * as candidateDatabase from './candidateDatabase';
import * as candidates from './candidates';
import * as company from './company';
import * as feedback from './feedback';
import * as jobForm from './jobForm';
import * as jobPosts from './jobPosts';
import * as payments from './payments';
import * as plans from './plans';
import * as refunds from './refunds';
import * as support from './support';

// Starts every time limit at once. Unlike a browser, Node doesn't let requests wait for a free connection.
jest.mock('@/platform/connections', () => ({
  takeConnection: (_: string, onSend: () => void) => {
    onSend();
    return () => {};
  },
}));

const marketplace = useMarketplace();

type Endpoint = (...values: unknown[]) => Promise<Answer>;

const families = [
  account,
  businessTools,
  candidateDatabase,
  candidates,
  company,
  feedback,
  jobForm,
  jobPosts,
  payments,
  plans,
  refunds,
  support,
];
const exported = Object.entries(Object.assign({}, ...families) as Record<string, unknown>);

/** Endpoints that change nothing although they use POST. */
const readingPosts = [
  'bulkUpdateAts',
  'checkIfPhoneRegisteredAsCandidate',
  'confirmDetail',
  'confirmDetailV2',
  'getCandidateReachMeterConfig',
  'getCandidatesCount',
  'getIdealSectorConfig',
  'getPerformanceData',
  'getSubCites',
  'getSuggetions',
  'getemployerTimings',
  'refreshActivateActions',
];

/** Endpoints that change something although they use GET. */
const changingGets = ['getOrderId', 'getOrderIdV2', 'skipDBNPS'];

/** Endpoints that change something in the background, and so do without the long time limit. */
const inBackground = [
  'draftInit',
  'postNpsFeedback',
  'saveDraft',
  'saveFormLead',
  'sendNotificationToken',
  'skipDBNPS',
  'stopNPSGet',
  'updateOrder',
];

/** An argument that any endpoint accepts, as an id, an address, a time, a record or a file. */
const value = Object.assign(Buffer.from('1'), { replace: () => '', toISOString: () => '' });
/** Calls an endpoint with dummy arguments, apart from parameters that have a default. */
const call = (endpoint: unknown) => (endpoint as Endpoint)(...Array((endpoint as Endpoint).length).fill(value));

/** Finds the endpoints that change something by the requests that they send, so that new ones are included. */
async function changes(): Promise<[name: string, endpoint: unknown][]> {
  const found: [string, unknown][] = [];
  marketplace.fail('*', { status: 400 });
  for (const [name, value] of exported) {
    if (typeof value !== 'function' || readingPosts.includes(name)) continue;
    marketplace.requests.length = 0;
    const answer: unknown = call(value);
    if (!(answer instanceof Promise)) continue;
    await answer.catch(() => {});
    if (marketplace.requests[0]?.method !== 'GET' || changingGets.includes(name)) found.push([name, value]);
  }
  return found;
}

const outcomesAfter = async (failure: Failure) => {
  const sent = await changes();
  marketplace.fail('*', failure);
  const results = await Promise.all(sent.map(([, endpoint]) => callAPIs(call(endpoint))));
  return sent.map(([name], i) => ({ name, ...results[i]! }));
};

it.each([
  ['refused', 'refuses it', { status: 400, body: { error: 'No' } }],
  ['refused', 'refuses it with status 200', { body: { error: 'No' } }],
  ['refused', 'has too many requests', { status: 429 }],
  ['unknown', 'has an error', { status: 502, body: '<html>Bad gateway</html>' }],
  ['unknown', 'ends the connection without an answer', { drop: true }],
  [
    'unknown',
    'is replaced by the sign-in page of a public Wi-Fi',
    { body: '<!doctype html><title>Free Wi-Fi</title>' },
  ],
] as const)('yields the outcome "%s" for every change if the service %s', async (outcome, _, failure) => {
  const results = await outcomesAfter(failure);
  expect(results.length).toBeGreaterThan(50);
  expect(results.filter((result) => result.outcome !== outcome)).toEqual([]);
});

it('has a long time limit for every change that the employer waits for', async () => {
  const results = await outcomesAfter({ delay: 3300, status: 400 });
  expect(results.flatMap(({ name, kind }) => (kind === 'late' ? name : [])).sort()).toEqual(inBackground);
});
