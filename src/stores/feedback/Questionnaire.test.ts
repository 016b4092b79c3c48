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
  // A sheet of the test before may still close.
  onClose = jest.fn();
  sheet = new Questionnaire(onClose);
});

const start = async (score: number) => {
  await sheet.getQuestion('deactivate_job');
  sheet.choose(sheet.answer.options[score - 1]!);
};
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

it('gives the support desk what was written on the main page, however many pages follow', async () => {
  const survey = surveys.deactivate_job as {
    response_list: { response_reason_list: { response_reason_list?: object }[] }[];
  };
  const [few] = survey.response_list[0]!.response_reason_list;
  few!.response_reason_list = [{ main_reason: 'A week' }];
  await start(1);
  delete few!.response_reason_list;
  tick('Too few calls', 'Candidates do not fit');
  sheet.write('Nobody came');
  wantCall();
  sheet.submitReasons();
  tick('A week');
  sheet.submitFollowUps();
  expect(sheet.answer.openFeedback).toBe('');
  sheet.submitFollowUps();

  await waitFor(() => expect(sheet.answer.question).toBe('Would you post a job here again?'));
  expect(sent()).toEqual([
    expect.objectContaining({ raise_support_ticket: true, current_status_type: 2 }),
    { feedback: 'Nobody came', job_post_id: 1001 },
  ]);
  expect(sheet.answer).toMatchObject({ chosen: undefined, reasons: [], pages: [] });
});

it('gives the support desk what was written on a further page when the main one has no text', async () => {
  await start(1);
  tick('Candidates do not fit');
  sheet.submitReasons();
  sheet.write('Too far away');
  wantCall();
  sheet.submitFollowUps();
  await waitFor(() => expect(sent()[1]).toEqual({ feedback: 'Too far away', job_post_id: 1001 }));
});

it('says thanks for two seconds, and then the page is free again', async () => {
  await start(5);
  sheet.submitReasons();
  await waitFor(() => expect(sheet.answer.responseType).toBe('closure'));
  expect(sheet.closure).toMatchObject({ employer_type: 'promoter', link: [{ target: 'guide' }] });
  expect(onClose).not.toHaveBeenCalled();
  await waitFor(() => expect(onClose).toHaveBeenCalledTimes(1));
  const closed = () =>
    marketplace.state.events.find((event) => JSON.stringify(event).includes('nps_click_on_close_cta'));
  await waitFor(() => expect(JSON.stringify(closed())).toContain('chosen_response'));
});

it('ties what is written to the employer’s own reason', async () => {
  await start(1);
  const own = () => sheet.answer.reasons.find(({ key }) => key === 'Other')?.selected;
  sheet.write('Late');
  expect(own()).toBe(true);
  tick('Too few calls');
  expect([own(), sheet.answer.openFeedback]).toEqual([false, '']);
});

it.each([
  ['the first question', () => {}, 4],
  ['a further page', () => sheet.submitReasons(), 2],
])('keeps what was answered when it is closed on %s', async (_, go, current_status_type) => {
  await start(2);
  tick('Candidates do not fit');
  go();
  sheet.leave();
  expect(onClose).toHaveBeenCalledTimes(1);
  await waitFor(() => expect(sent()).toEqual([expect.objectContaining({ current_status_type })]));
  expect(sheet.isVisible).toBe(false);
});

it.each([
  ['there is nothing to ask', 'unknown', undefined, ''],
  ['the questions fail', 'deactivate_job', { status: 500 }, ''],
  ['the questions can’t be read', 'deactivate_job', { status: 200, body: '<html>' }, 'Something went wrong'],
])('asks nothing when %s', async (_, event, failure, told) => {
  toast.text = '';
  if (failure) marketplace.fail('*/get-questions-v2/*', failure);
  await sheet.getQuestion(event);
  expect([sheet.isVisible, onClose.mock.calls.length, toast.text]).toEqual([false, 1, told]);
});

it('takes one answer, however often Submit is pressed, and keeps it when it can’t be saved', async () => {
  marketplace.fail('*/save-responses-v2*');
  await start(3);
  tick('Other');
  sheet.write('Nobody came');
  toast.text = '';
  sheet.submitReasons();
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

it('closes at once while it saves, and still asks for the call', async () => {
  marketplace.fail('*/raise-ticket*', { lost: true });
  await start(1);
  sheet.write('Nobody came');
  wantCall();
  sheet.submitReasons();
  sheet.leave();
  expect([sheet.isVisible, onClose.mock.calls.length]).toEqual([false, 1]);
  await waitFor(() => expect(sent()).toHaveLength(2));
  expect(sent()[1]).toEqual({ feedback: 'Nobody came', job_post_id: 1001 });
  await waitFor(() => expect(toast.text).toBe(AppStrings.call_may_come));
  expect(sheet.isVisible).toBe(false);
});
