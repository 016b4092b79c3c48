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

/** Node sends them all at once. */
jest.mock('@/platform/connections', () => ({
  takeConnection: (_: string, onLeave: () => void) => {
    onLeave();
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

/** They ask with a POST. */
const questions = [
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

/** They change something with a GET. */
const changingReads = ['getOrderId', 'getOrderIdV2', 'skipDBNPS'];

/** Nobody waits for them. */
const unattended = [
  'draftInit',
  'postNpsFeedback',
  'saveDraft',
  'saveFormLead',
  'sendNotificationToken',
  'skipDBNPS',
  'stopNPSGet',
  'updateOrder',
];

/** What it holds doesn't matter: it passes as an id, an address, a time, a record and a file. */
const value = Object.assign(Buffer.from('1'), { replace: () => '', toISOString: () => '' });
/** Parameters that have a default keep it. */
const call = (endpoint: unknown) => (endpoint as Endpoint)(...Array((endpoint as Endpoint).length).fill(value));

/** Every endpoint that changes something, found by what it sends: a new one takes part by itself. */
async function changes(): Promise<[name: string, endpoint: unknown][]> {
  const found: [string, unknown][] = [];
  marketplace.fail('*', { status: 400 });
  for (const [name, value] of exported) {
    if (typeof value !== 'function' || questions.includes(name)) continue;
    marketplace.requests.length = 0;
    const answer: unknown = call(value);
    if (!(answer instanceof Promise)) continue;
    await answer.catch(() => {});
    if (marketplace.requests[0]?.method !== 'GET' || changingReads.includes(name)) found.push([name, value]);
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
  ['refused', 'refuses', { status: 400, body: { error: 'No' } }],
  ['refused', 'refuses with the status of a success', { body: { error: 'No' } }],
  ['refused', 'asks for patience', { status: 429 }],
  ['unknown', 'breaks', { status: 502, body: '<html>Bad gateway</html>' }],
  ['unknown', 'ends the connection without an answer', { drop: true }],
  ['unknown', 'is covered by the page of a hotel', { body: '<!doctype html><title>Free Wi-Fi</title>' }],
] as const)('counts whatever is sent as %s when the service %s', async (outcome, _, failure) => {
  const results = await outcomesAfter(failure);
  expect(results.length).toBeGreaterThan(50);
  expect(results.filter((result) => result.outcome !== outcome)).toEqual([]);
});

it('waits long for what somebody waits for', async () => {
  const results = await outcomesAfter({ delay: 3300, status: 400 });
  expect(results.flatMap(({ name, kind }) => (kind === 'late' ? name : [])).sort()).toEqual(unattended);
});
