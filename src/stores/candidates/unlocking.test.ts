/*
 * Plays unlock requests against a simulated marketplace whose answers can be lost, refused or
 * delayed. The concern throughout is that an employer doesn't pay twice: after an unclear attempt,
 * the next one first consults the candidate list, and asks the employer if the list can't be
 * loaded. The tests therefore compare the result of each attempt with the requests that were
 * really sent, and some also check that no doubt is left over.
 */
import { callAPIs } from '@/api/callAPIs';
import { doubts } from '@/api/doubts';
import type { Id } from '@/api/endpoint';
import { type CandidateRecord, getCandidates } from '@/api/endpoints/candidates';
import { success } from '@/core/ApiResult';
import { PayloadCodec } from '@/core/PayloadCodec';
import { question } from '@/core/question';
import { getStore } from '@/core/stores/useStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { contactOf } from '@marketplace/records/candidates';
import { useMarketplace } from '@marketplace/testing';
import { answerQuestion } from '../../../jest/answerQuestion';
import { signInAs } from '../../../jest/signInAs';
import { waitFor } from '../../../jest/waitFor';
import { KnownCandidates } from './KnownCandidates';
import { UnlockErrorCodes } from './UnlockErrorCodes';
import { unlockCandidates } from './unlocking';

const marketplace = useMarketplace();
const UNLOCK = '/api/employer/view-candidate/candidate-unlock/';
const LIST = '/api/employer/view-candidate/matched*';

let first: CandidateRecord;
let second: CandidateRecord;
let third: CandidateRecord;
beforeEach(async () => {
  localStorage.clear();
  signInAs(4211);
  // Only locked candidates are useful here, and the cast relies on the marketplace listing at
  // least three of them for this job.
  [first, second, third] = (await listed()).filter(({ is_unlocked }) => !is_unlocked) as [
    CandidateRecord,
    CandidateRecord,
    CandidateRecord,
  ];
});

const reload = () => callAPIs(getCandidates('matched', 1001, 'offset=0&limit=100'));
const listed = async () =>
  ((await reload()).data as { candidates_data: { data: CandidateRecord[] } }).candidates_data.data;
const unlock = (...candidates: CandidateRecord[]) =>
  unlockCandidates({ candidates, job_post_id: 1001, tab_type: 'matched' }, reload);
/**
 * The candidate ids of each POST, in sending order. Reloads don't count, so this shows exactly
 * what was asked to be unlocked.
 */
const sent = () =>
  marketplace.requests
    .filter(({ method }) => method === 'POST')
    .map(({ body }) => PayloadCodec.getDecryptedData<{ candidates: Id[] }>((body as { data: string }).data).candidates);
/** Unlocks a candidate at the service, like a request that arrives after the app has given up on it. */
function arriveLate({ id }: CandidateRecord) {
  const job = marketplace.state.jobPosts.find((one) => one.id === 1001)!;
  // Writing to the state directly leaves no trace in `sent`.
  contactOf(marketplace.state, job, Number(id)).unlockedAt = Date.now();
}

it('finds out whether an unlock without an answer has arrived, at once or at the next attempt', async () => {
  // The service carries out this unlock and only the answer is lost, so the reload finds the
  // number and the attempt ends as a success.
  marketplace.fail(UNLOCK, { lost: true });
  const details = [{ candidate_id: first.id, mobile_no: expect.any(String) }];
  expect(await unlock(first)).toMatchObject({ details, failure: undefined });

  marketplace.fail(UNLOCK, { status: 504 });
  // The list loads and still shows the candidate as locked, so the second try may send the request
  // again without a question.
  for (const _ of ['first try', 'second try'])
    expect(await unlock(second)).toMatchObject({ details: [], failure: { outcome: 'unknown' } });
  arriveLate(second);
  marketplace.recover();
  // The second candidate is found in the list before anything is sent, so only the third goes into
  // the last request, while the details cover both.
  const both = await unlock(second, third);
  expect(both.details.map(({ candidate_id }) => candidate_id)).toEqual([second.id, third.id]);
  expect([sent(), await doubts.of()]).toEqual([[[first.id], [second.id], [second.id], [third.id]], []]);
});

it('asks the employer about candidates who may be unlocked already, and unlocks the others in any case', async () => {
  marketplace.fail(UNLOCK, { lost: true });
  // With the list failing too, the app can't tell whether the unlock has arrived, and the doubt
  // has to stay.
  marketplace.fail(LIST, { status: 500 });
  expect(await unlock(first)).toMatchObject({ details: [], failure: { outcome: 'unknown' } });
  // Only unlocking works again; the list keeps failing, which is what makes the question
  // necessary.
  marketplace.recover(UNLOCK);
  // Not awaited yet, because the promise settles only after the question has been answered.
  const declined = unlock(first, second);
  await waitFor(() => expect(question.get()?.text).toBe(`${first.full_name}: ${AppStrings.may_be_unlocked}`));
  await answerQuestion(false);
  // A "no" holds back only the doubtful candidate: the second is unlocked, and the result carries
  // both its details and the declined failure.
  expect(await declined).toMatchObject({ details: [{ candidate_id: second.id }], failure: { kind: 'declined' } });
  const again = unlock(first);
  await answerQuestion(true);
  expect(await again).toMatchObject({ details: [{ candidate_id: first.id }] });
  expect([sent(), await doubts.of()]).toEqual([[[first.id], [second.id], [first.id]], []]);
});

it('asks only once if the unlock is refused after a "yes", and still finds the first one when it arrives', async () => {
  marketplace.fail(LIST, { status: 500 });
  marketplace.fail(UNLOCK, { status: 504 });
  await unlock(first);
  marketplace.fail(UNLOCK, { status: 403 });
  const refused = unlock(first);
  await answerQuestion(true);
  expect(await refused).toMatchObject({ failure: { outcome: 'refused' } });
  // No question is answered here, so a second one would leave this call waiting. The earlier "yes"
  // still holds after the refusal.
  expect(await unlock(first)).toMatchObject({ failure: { outcome: 'refused' } });
  const candidate_details = [{ candidate_id: second.id, mobile_no: '9820011223' }];
  // One answer can carry a refusal together with details, and the result must keep both.
  const answer = { verification_status: 'wallet_balance_low', candidate_details };
  marketplace.fail(UNLOCK, { body: PayloadCodec.getEncryptedData(answer) });
  expect(await unlock(first, second)).toMatchObject({ details: candidate_details, refusal: { showPayment: true } });
  arriveLate(first);
  marketplace.recover();
  // The refusals haven't erased the doubt about the first attempt: the list is consulted, finds
  // the late unlock, and no fifth request follows.
  expect(await unlock(first)).toMatchObject({ details: [{ candidate_id: first.id }] });
  expect(sent()).toEqual([[first.id], [first.id], [first.id], [first.id, second.id]]);
});

it('pays nothing after a "yes" if the unlock has arrived while the question was open', async () => {
  marketplace.fail(UNLOCK, { lost: true });
  marketplace.fail(LIST, { status: 500 });
  await unlock(first);
  const again = unlock(first);
  // The marketplace may recover only once the question is open; before that, the list would settle
  // the matter without asking.
  await waitFor(() => expect(question.get()).not.toBeNull());
  marketplace.recover();
  const answeredAt = performance.now();
  await answerQuestion(true);
  expect(await again).toMatchObject({ details: [{ candidate_id: first.id, mobile_no: expect.any(String) }] });
  // The "yes" leads to another look at the list before paying, so the lost request remains the
  // only one.
  expect(sent()).toEqual([[first.id]]);
  // Lists of unlocked candidates have to be loaded again.
  expect(getStore(KnownCandidates).hasUnlockSince(answeredAt, 1001)).toBe(true);
});

it('reloads the candidates for at most ten seconds after a lost answer', async () => {
  marketplace.fail(UNLOCK, { lost: true });
  const request = { candidates: [first], job_post_id: 1001, tab_type: 'matched' };
  let result: ReturnType<typeof unlockCandidates> | undefined;
  await new Promise<void>((onLook) => {
    // Stands in for a reload that never ends. The fake clock starts only here, so the unlock
    // request before it runs in real time, while timers set from now on follow the fake clock.
    const hang = () => {
      jest.useFakeTimers();
      onLook();
      return new Promise<never>(() => {});
    };
    result = unlockCandidates(request, hang);
  });
  // Just past the limit of ten seconds, so the waiting has to be given up.
  await jest.advanceTimersByTimeAsync(10_500);
  jest.useRealTimers();
  expect(await result).toMatchObject({ details: [], failure: { outcome: 'unknown' } });
});

// The caller's number is visible before the unlock, so seeing it in the list proves nothing.
// `has_resume` without a link leaves the resume as the one thing an unlock can newly reveal.
it('recognises an unlock by a new resume, but not by a number that was known before', async () => {
  const caller = { id: 7, english: 0, mobile_no: '9820011223', has_resume: true };
  const seeing = (more: object) => async () => success({ candidates_data: { data: [{ ...caller, ...more }] } });
  const request = { candidates: [caller], job_post_id: 1001, tab_type: 'contacted' };
  marketplace.fail(UNLOCK, { status: 504 });
  expect(await unlockCandidates(request, seeing({}))).toMatchObject({ details: [], failure: { outcome: 'unknown' } });
  // The number of an earlier unlock may be hidden again.
  const hidden = await unlockCandidates(request, seeing({ mobile_no: undefined }));
  expect(hidden).toMatchObject({ details: [], failure: { outcome: 'unknown' } });
  const resume = 'https://zentrovia.example/7.pdf';
  const found = await unlockCandidates(request, seeing({ candidate_resume: resume }));
  // Three attempts but two requests: the last one finds the resume in the list before sending.
  expect([found, sent().length]).toMatchObject([{ details: [{ candidate_id: 7, resume }], failure: undefined }, 2]);
});

// Whatever form the id has in the answer, the details must carry the id of the requested
// candidate. Only one was requested, so an answer without an id can still be matched.
it.each([
  ['as a text', String],
  ['not at all', () => undefined],
])('finds the candidate if the answer gives the id %s', async (_, written) => {
  const answer = { candidate_details: [{ candidate_id: written(first.id), mobile_no: '9820011223' }] };
  marketplace.fail(UNLOCK, { body: PayloadCodec.getEncryptedData(answer) });
  expect(await unlock(first)).toMatchObject({ details: [{ candidate_id: first.id, mobile_no: '9820011223' }] });
});

it('knows the 45 codes of refusals, and takes any other status for a success', () => {
  expect(UnlockErrorCodes.size).toBe(45);
  // A lookup in a plain object would find the inherited 'constructor' and take it for a refusal.
  expect(['paid', undefined, 'constructor'].filter((code) => UnlockErrorCodes.has(code))).toEqual([]);
});
