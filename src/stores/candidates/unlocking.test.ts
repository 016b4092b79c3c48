import { callAPIs } from '@/api/callAPIs';
import type { Id } from '@/api/endpoint';
import { type CandidateListResponse, getCandidates } from '@/api/endpoints/candidates';
import type { Success } from '@/core/ApiResult';
import { contactOf } from '@marketplace/records/candidates';
import { useMarketplace } from '@marketplace/testing';
import { signInAs } from '../../../jest/signInAs';
import { UnlockErrorCodes } from './UnlockErrorCodes';
import { unlockCandidates } from './unlocking';

const marketplace = useMarketplace();
const UNLOCK = '/api/employer/view-candidate/candidate-unlock/';

beforeEach(() => signInAs(4211));

const look = () => callAPIs(getCandidates('matched', 1001, 'offset=0&limit=100'));
const unlock = (candidates: Id[]) => unlockCandidates({ candidates, job_post_id: 1001, tab_type: 'matched' }, look);

it('tells who is unlocked and who isn’t when a part of the work was done', async () => {
  const { data } = (await look()) as Success<CandidateListResponse>;
  const locked = data.candidates_data.data.filter(({ is_unlocked }) => !is_unlocked);
  const [first, second] = locked.map(({ id }) => id) as [Id, Id];
  const stranger = 99_999;
  expect(await unlock([first])).toMatchObject({ details: [{ candidate_id: first, mobile_no: expect.any(String) }] });
  marketplace.fail(UNLOCK, { status: 504 });
  const half = await unlock([first, second]);
  expect(half).toMatchObject({ details: [{ candidate_id: first }], failure: { outcome: 'refused' } });
  expect(await unlock([stranger])).toMatchObject({ details: [], failure: { outcome: 'unknown' } });
  marketplace.recover();
  const before = marketplace.requests.length;
  expect(await unlock([second, stranger])).toMatchObject({ details: [], failure: { outcome: 'unknown' } });
  expect(marketplace.requests.slice(before).some(({ method }) => method === 'POST')).toBe(false);
});

it('pays once when the service is slower than the app’s patience', async () => {
  const { data } = (await look()) as Success<CandidateListResponse>;
  const { id } = data.candidates_data.data.find(({ is_unlocked }) => !is_unlocked)!;
  marketplace.fail(UNLOCK, { status: 504 });
  expect(await unlock([id])).toMatchObject({ details: [], failure: { outcome: 'refused' } });
  const job = marketplace.state.jobPosts.find((one) => one.id === 1001)!;
  contactOf(marketplace.state, job, Number(id)).unlockedAt = Date.now();
  expect(await unlock([id])).toMatchObject({ details: [{ candidate_id: id, mobile_no: expect.any(String) }] });
  expect(marketplace.requests.filter(({ method }) => method === 'POST')).toHaveLength(1);
});

it('knows 45 refusals and lets any other status pass', () => {
  expect(UnlockErrorCodes.size).toBe(45);
  expect(['paid', undefined, 'constructor'].filter((code) => UnlockErrorCodes.has(code))).toEqual([]);
});
