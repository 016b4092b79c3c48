/*
 * Drives the feedback sheet through its public methods, as a screen would, and checks what reaches
 * the simulated marketplace. Each test gets a new `sheet` and `onClose`, and the helpers read
 * these variables at the moment they are called. Saving runs in the background after a submit, so
 * the tests wait for its effects and check at once only what changes synchronously.
 */
import { toast } from '@/core/showToast';
import { AppStrings } from '@/core/strings/AppStrings';
import { surveys } from '@marketplace/records/surveys';
import { useMarketplace } from '@marketplace/testing';
import { hurryTimers } from '../../../jest/hurryTimers';
import { signInAs } from '../../../jest/signInAs';
import { waitFor } from '../../../jest/waitFor';
import { Questionnaire } from './Questionnaire';

hurryTimers();
const marketplace = useMarketplace();
let onClose: jest.Mock;
let sheet: Questionnaire;
beforeEach(() => {
  signInAs(4211);
  // A new mock each time: the sheet of the previous test may still call its own.
  onClose = jest.fn();
  sheet = new Questionnaire(onClose);
});

const start = async (score: number) => {
  await sheet.getQuestion('deactivate_job');
  // Scores count from 1 and the options from 0, so score 5 takes the option at index 4.
  sheet.choose(sheet.answer.options[score - 1]!);
};
/**
 * Leaves exactly the named choices ticked and unticks the others. Reasons of the main page and
 * choices of a follow-up page are stored apart, so the response type decides which setter receives
 * them.
 */
const tick = (...keys: string[]) => {
  const { answer } = sheet;
  if (answer.responseType === 'subsequent-question') {
    return sheet.setFollowUps(
      answer.pages[answer.page]!.map((choice) => ({ ...choice, selected: keys.includes(choice.key) })),
    );
  }
  sheet.setReasons(answer.reasons.map((reason) => ({ ...reason, selected: keys.includes(reason.key) })));
};
const wantCall = () =>
  sheet.setTicketOptions(sheet.ticketOptions.map((option) => ({ ...option, selected: option.key === 'yes' })));
const sent = () => marketplace.state.feedback;

it('puts the text of the main page into the support ticket, even after several follow-up pages', async () => {
  const survey = surveys.deactivate_job as {
    response_list: { response_reason_list: { response_reason_list?: object }[] }[];
  };
  const [few] = survey.response_list[0]!.response_reason_list;
  few!.response_reason_list = [{ main_reason: 'A week' }];
  await start(1);
  // The sheet has built its choices in `start`, so the extra follow-up can be removed from the
  // record, which is shared with the other tests.
  delete few!.response_reason_list;
  tick('Too few calls', 'Candidates do not fit');
  sheet.write('Nobody came');
  wantCall();
  sheet.submitReasons();
  tick('A week');
  sheet.submitFollowUps();
  // The first follow-up page still held the text of the main page. Moving on to the second empties
  // the field, but not the text kept for the ticket.
  expect(sheet.answer.openFeedback).toBe('');
  sheet.submitFollowUps();

  await waitFor(() => expect(sheet.answer.question).toBe('Would you post a job here again?'));
  expect(sent()).toEqual([
    expect.objectContaining({ raise_support_ticket: true, current_status_type: 2 }),
    { feedback: 'Nobody came', job_post_id: 1001 },
  ]);
  expect(sheet.answer).toMatchObject({ chosen: undefined, reasons: [], pages: [] });
});

it('puts the text of a follow-up page into the support ticket if the main page has none', async () => {
  await start(1);
  tick('Candidates do not fit');
  sheet.submitReasons();
  sheet.write('Too far away');
  wantCall();
  sheet.submitFollowUps();
  await waitFor(() => expect(sent()[1]).toEqual({ feedback: 'Too far away', job_post_id: 1001 }));
});

it('shows the closing text for two seconds and then closes', async () => {
  await start(5);
  sheet.submitReasons();
  await waitFor(() => expect(sheet.answer.responseType).toBe('closure'));
  expect(sheet.closure).toMatchObject({ employer_type: 'promoter', link: [{ target: 'guide' }] });
  expect(onClose).not.toHaveBeenCalled();
  await waitFor(() => expect(onClose).toHaveBeenCalledTimes(1));
  const closed = () =>
    marketplace.state.events.find((event) => JSON.stringify(event).includes('nps_click_on_close_cta'));
  // `JSON.stringify` drops undefined fields, so this name appears only if the last choice outlived
  // the reset of the answers.
  await waitFor(() => expect(JSON.stringify(closed())).toContain('chosen_response'));
});

it('ticks "Other" when text is written, and clears the text when it is unticked', async () => {
  await start(1);
  const isOtherTicked = () => sheet.answer.reasons.find(({ key }) => key === 'Other')?.selected;
  sheet.write('Late');
  expect(isOtherTicked()).toBe(true);
  // "Other" isn't named here, so this call unticks it, which must clear the text too.
  tick('Too few calls');
  expect([isOtherTicked(), sheet.answer.openFeedback]).toEqual([false, '']);
});

// The steps are functions because this table is built before `beforeEach` has made a sheet.
// Closing on the first question reports 4, and on a follow-up page 2.
it.each([
  ['the first question', () => {}, 4],
  ['a follow-up page', () => sheet.submitReasons(), 2],
])('saves the answers so far when it is closed on %s', async (_, go, current_status_type) => {
  await start(2);
  tick('Candidates do not fit');
  go();
  sheet.leave();
  expect(onClose).toHaveBeenCalledTimes(1);
  await waitFor(() => expect(sent()).toEqual([expect.objectContaining({ current_status_type })]));
  expect(sheet.isVisible).toBe(false);
});

it.each([
  ['the marketplace has no question', 'unknown', undefined, ''],
  ['the questions can’t be loaded', 'deactivate_job', { status: 500 }, ''],
  ['the response isn’t JSON', 'deactivate_job', { status: 200, body: '<html>' }, 'Something went wrong'],
])('stays closed when %s', async (_, event, failure, told) => {
  // The toast text outlives a test, so an old message could otherwise pass for a new one.
  toast.text = '';
  if (failure) marketplace.fail('*/get-questions-v2/*', failure);
  await sheet.getQuestion(event);
  expect([sheet.isVisible, onClose.mock.calls.length, toast.text]).toEqual([false, 1, told]);
});

it('saves once for two taps on Submit, and keeps an answer that couldn’t be saved', async () => {
  marketplace.fail('*/save-responses-v2*');
  await start(3);
  tick('Other');
  sheet.write('Nobody came');
  toast.text = '';
  sheet.submitReasons();
  // The first call has set `isSaving` before it returns, so this one stops at once.
  sheet.submitReasons();
  await waitFor(() => expect(sheet.isSaving).toBe(false));
  expect(marketplace.requests.filter(({ path }) => path.includes('save-responses-v2'))).toHaveLength(1);
  expect([sheet.isVisible, sheet.answer.openFeedback, toast.text]).toEqual([
    true,
    'Nobody came',
    AppStrings.feedback_may_have_come,
  ]);
  marketplace.recover();
  sheet.submitReasons();
  await waitFor(() => expect(sent()).toHaveLength(1));
});

it('can be closed while it saves, and still raises the support ticket', async () => {
  marketplace.fail('*/raise-ticket*', { lost: true });
  await start(1);
  sheet.write('Nobody came');
  wantCall();
  sheet.submitReasons();
  // A save is running, so leaving sends no second one. The two entries expected below are that
  // save and the ticket.
  sheet.leave();
  expect([sheet.isVisible, onClose.mock.calls.length]).toEqual([false, 1]);
  await waitFor(() => expect(sent()).toHaveLength(2));
  expect(sent()[1]).toEqual({ feedback: 'Nobody came', job_post_id: 1001 });
  await waitFor(() => expect(toast.text).toBe(AppStrings.call_may_come));
  expect(sheet.isVisible).toBe(false);
});
