/*
 * Runs the survey store against a simulated marketplace, with an employer signed in and a new
 * store for each test. The tests cover the smiley survey from loading to thank-you, the link
 * between two feedback answers, and the interval between requests for a rating. They check both
 * the state of the store and what was sent.
 */
import { storageKeys } from '@/core/session/keys';
import { localMidnight } from '@/core/utility/dates';
import { storage } from '@/platform/storage';
import { useMarketplace } from '@marketplace/testing';
import { signInAs } from '../../../jest/signInAs';
import { ActivateDeactivateaStore } from './ActivateDeactivateaStore';

const marketplace = useMarketplace();
let store: ActivateDeactivateaStore;
beforeEach(() => {
  signInAs(4211);
  store = new ActivateDeactivateaStore();
});

it('asks for a smiley and reasons, saves them and says thanks', async () => {
  await store.getNPS(1);
  // The simulated question has the id 12 and five smileys; the saves below use the same id.
  expect(store).toMatchObject({ npsQuestionId: 12, showFeedbackSmiley: true, manualNPS: { length: 5 } });
  store.setOptionsArray(0);
  const [first, ...others] = store.optionsList;
  // The other reasons are shuffled, so only the last place can be checked.
  expect(others.at(-1)).toEqual({ header: 'Other', isSelected: false });

  if (first) first.isSelected = true;
  Object.assign(store, { otherText: 'Too late', showOptions: true });
  await store.saveNPSFeedback(12, 1, undefined, true);
  // Saved without reasons: the selected reason and the typed text are still in the store, but the
  // answer must contain null for both.
  await store.saveNPSFeedback(12, null);
  // The selected reason is read from the store, because its position differs from run to run.
  const answer = { nps_question_id: 12, source: 'app' };
  expect(marketplace.state.feedback).toEqual([
    {
      ...answer,
      response_list: [{ response_id: 1, response_reason_list: [first?.header] }],
      open_feedback: 'Too late',
    },
    { ...answer, response_list: [{ response_id: null, response_reason_list: null }], open_feedback: null },
  ]);
  // The first save closed the reasons. The thank-you text arrives as one string and is split into
  // words.
  expect(store).toMatchObject({ showOptions: false, showThankyou: ['Thank', 'you', 'for', 'your', 'feedback'] });

  store.resetValues();
  // The reset clears the answers but must keep the loaded question and its smileys.
  expect(store).toMatchObject({ showThankyou: [], optionsList: [], npsQuestionId: 12, showFeedbackSmiley: true });
});

it('sends a further answer with the id of the first one', async () => {
  const path = '*/jobpost/action/employer_feedback/1001';
  // Sets the response body, so that the id 5 in the second request can only come from the first
  // response.
  marketplace.fail(path, { body: { feedback_id: 5 } });
  store.setData(true, 1001);
  await store.callPostEmpFeedbackAPI('YES', '', true);
  expect(store).toMatchObject({ showTitleIcon: true, title: '' });
  await store.callPostEmpFeedbackAPI('NO', 'Later');
  const common = { source: 'app', action_type: 'activate_feedback' };
  expect(marketplace.requests.map(({ body }) => body)).toEqual([
    { ...common, response: 'YES', comment: '' },
    { ...common, response: 'NO', comment: 'Later', feedback_id: 5 },
  ]);
  // The second call doesn't ask to keep the id, so it is empty again afterwards.
  expect(store).toMatchObject({ showTitleIcon: false, feedbackId: '' });
});

it.each([
  ['never', '', true],
  ['30 days ago', localMidnight(-30).toDateString(), true],
  ['29 days ago', localMidnight(-29).toDateString(), false],
])('asks for a rating of the app if the last one was %s', async (_, day, asks) => {
  // The rows lie on both sides of the limit: after 30 days the store asks again, after 29 it
  // doesn't.
  await storage.set(storageKeys.IS_RATED, day);
  await store.checkIsRated();
  expect(store.showRate).toBe(asks);
});
