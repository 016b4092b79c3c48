/*
 * Runs the survey store against a simulated marketplace, from loading a question to saving,
 * skipping or cancelling it. Each test drives the store through its public methods, then checks
 * its state, the recorded requests and the feedback that the marketplace stored. The `feedback`
 * variable is shared with the helpers, so a test has to assign it, mostly through `open`, before
 * it can choose or tick.
 */
import { toast } from '@/core/showToast';
import { AppStrings } from '@/core/strings/AppStrings';
import { useMarketplace } from '@marketplace/testing';
import { signInAs } from '../../../jest/signInAs';
import { waitFor } from '../../../jest/waitFor';
import { DatabaseFeedback } from './DatabaseFeedback';

const marketplace = useMarketplace();
let feedback: DatabaseFeedback;

async function open(jobPostId?: number) {
  signInAs(4213);
  feedback = new DatabaseFeedback('dashboard', jobPostId);
  feedback.start();
  // `start` returns a cancel function and no promise, so the loaded question can only be awaited
  // through `isShown`.
  await waitFor(() => expect(feedback.isShown).toBe(true));
  feedback.open();
}
/**
 * Scores count from 1, so score 4 picks `options[3]`.
 */
const choose = (score: number) => feedback.choose(feedback.answer.options[score - 1]!);
/**
 * Replaces the whole selection: a key that isn't passed gets unticked. Entries keep their order in
 * the list, whatever the order of the keys.
 */
const tick = (...keys: string[]) =>
  feedback.setEntries(feedback.answer.entries.map((entry) => ({ ...entry, selected: keys.includes(entry.key) })));
const asked = (name: string) => marketplace.requests.filter(({ path }) => path.includes(name));

it('asks the follow-up questions of each ticked reason, and sends those reasons first', async () => {
  await open(1001);
  expect(asked('get-dbnps')[0]?.query).toMatchObject({ event_name: 'db_visit', job_post_id: '1001' });
  choose(1);
  tick('Too few calls', 'Candidates do not fit', 'Other');
  feedback.write('In all');
  // Of the three ticked reasons, one has a follow-up page: 1 > 0 pages opened. After `next` it is
  // 1 > 1, so `hasNext` turns false.
  expect(feedback.hasNext).toBe(true);
  feedback.next();
  tick('Other');
  feedback.write('On the page');
  // Ticking rebuilds the follow-up list, so the text written for "Other" has to be carried over.
  tick('Other', 'Distance');
  expect([feedback.hasNext, feedback.text]).toEqual([false, 'On the page']);
  await feedback.submit();
  expect(marketplace.state.feedback).toEqual([
    {
      dbnps_question_id: 21,
      option_chosen: 1,
      reasons_for_option_chosen: [
        {
          main_reason: 'Candidates do not fit',
          response_list: [{ main_reason: 'Distance' }, { main_reason: 'Other', open_feedback: 'On the page' }],
        },
        { main_reason: 'Too few calls' },
        { main_reason: 'Other' },
      ],
      source: 'app',
      open_feedback: 'In all',
    },
  ]);
  expect(feedback.answer).toMatchObject({ responseType: 'closure', closureText: 'Thank you for your feedback!' });
});

it('skips the question if it is closed unanswered, but sends a chosen score', async () => {
  await open();
  await feedback.leave();
  expect([asked('skip-dbnps').length, asked('save-dbnps').length, feedback.isShown]).toEqual([1, 0, false]);

  marketplace.state.employers.forEach((employer) => (employer.hasRatedDatabase = false));
  await open();
  choose(4);
  // `fail` also takes a successful response. This one names a next event, which makes `leave` load
  // another question.
  marketplace.fail('*/save-dbnps-response*', { status: 200, body: { next_question: 'db_2' } });
  await feedback.leave();
  // Still the one skip from the first half, since the recorded requests add up within a test.
  expect(asked('skip-dbnps')).toHaveLength(1);
  expect(asked('save-dbnps')[0]?.body).toMatchObject({ option_chosen: 4, reasons_for_option_chosen: [] });
  // The next question opens without another tap.
  expect(feedback).toMatchObject({ isShown: true, isOpen: true, answer: { questionId: 21, chosen: undefined } });
});

it.each([
  ['the response is empty', { status: 200, body: '' }],
  ['the next question can’t be loaded', { status: 200, body: { next_question: 'db_2' } }],
])('closes when %s', async (_, failure) => {
  await open();
  choose(3);
  marketplace.fail('*/save-dbnps-response*', failure);
  // Set only after `open`, which needs this request to succeed.
  marketplace.fail('*/get-dbnps*');
  await feedback.submit();
  expect(feedback.isShown).toBe(false);
});

it('keeps an answer that couldn’t be saved, so that it can be sent again', async () => {
  await open();
  choose(1);
  tick('Other');
  feedback.write('Nobody came');
  marketplace.fail('*/save-dbnps-response*');
  // Cleared so that only a toast from this `submit` can match below.
  toast.text = '';
  await feedback.submit();
  expect([feedback.isShown, feedback.text, toast.text]).toEqual([
    true,
    'Nobody came',
    AppStrings.feedback_may_have_come,
  ]);
  marketplace.recover();
  await feedback.submit();
  expect(marketplace.state.feedback).toMatchObject([{ open_feedback: 'Nobody came' }]);
});

it('closes at once while an answer is being saved', async () => {
  await open();
  choose(1);
  // Not awaited: `isSaving` is already true when `leave` runs, so `leave` hides the survey without
  // sending a second save.
  const submit = feedback.submit();
  await feedback.leave();
  expect(feedback.isShown).toBe(false);
  await submit;
  expect(asked('save-dbnps')).toHaveLength(1);
});

it('loads no question after its page has gone', async () => {
  signInAs(4213);
  feedback = new DatabaseFeedback('dashboard');
  const leave = feedback.start();
  leave();
  await waitFor(() => expect(asked('get-nps-event')).toHaveLength(1));
  // Leaves time for an unwanted question request to show up before its absence is checked.
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect([asked('get-dbnps').length, feedback.isShown]).toEqual([0, false]);
});
