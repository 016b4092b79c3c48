import { PayloadCodec } from '@/core/PayloadCodec';
import { useMarketplace } from '@marketplace/testing';
import { signInAs } from '../../../jest/signInAs';
import { UnlockErrorCodes } from './UnlockErrorCodes';
import { unlockCandidates } from './unlocking';

const marketplace = useMarketplace();
const UNLOCK = '/api/employer/view-candidate/candidate-unlock/';

beforeEach(() => signInAs(4211));

const unlock = () => unlockCandidates({ candidates: [30_003], job_post_id: '1001', tab_type: 'matched' });

it('reveals a candidate', async () => {
  expect(await unlock()).toMatchObject({
    kind: 'unlocked',
    details: [{ candidate_id: 30_003, mobile_no: expect.any(String) }],
  });
});

const answer = (body: object) => ({ body: PayloadCodec.getEncryptedData(body) });

it.each([
  ['a refusal', answer({ verification_status: 'wallet_balance_low' }), { kind: 'refused' }],
  [
    'an answer without the candidate',
    answer({ verification_status: 'paid', candidate_details: [] }),
    { kind: 'failed', failure: { kind: 'unreadable' } },
  ],
  ['a broken service', { status: 500 }, { kind: 'failed', failure: { kind: 'busy' } }],
])('takes %s for no unlock', async (_, failure, outcome) => {
  marketplace.fail(UNLOCK, failure);
  expect(await unlock()).toMatchObject(outcome);
});

it('knows 45 refusals and lets any other status pass', () => {
  expect(UnlockErrorCodes.size).toBe(45);
  expect(['paid', undefined, 'constructor'].filter((code) => UnlockErrorCodes.has(code))).toEqual([]);
});
