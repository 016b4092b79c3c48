import { waitFor } from '@testing-library/react-native';
import { toJS } from 'mobx';
import { initialiseFlagSmith } from '@/core/flags/FlagSmithSetup';
import { navigation } from '@/core/navigation/navigation';
import { forgetAccountData } from '@/core/session/accountData';
import { LoginModel } from '@/core/session/LoginModel';
import * as toast from '@/core/showToast';
import { getStore } from '@/core/stores/useStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { pause } from '@/core/utility/pause';
import { EventTransfer } from '@/platform/eventTransfer';
import { featureFlags } from '@/platform/featureFlags';
import { HomeStore } from '@/stores/dashboard/HomeStore';
import { fillIn } from '@/stores/jobForm/fixture';
import { useMarketplace } from '@marketplace/testing';
import { answerQuestion } from '../../../jest/answerQuestion';
import { signInAs } from '../../../jest/signInAs';
import { JobFormVisit } from './JobFormVisit';

const marketplace = useMarketplace();
jest.spyOn(toast, 'showToast').mockReturnValue();
const reset = jest.spyOn(navigation, 'navigateAndReset').mockResolvedValue();

let latest: JobFormVisit;
const form = () => latest.form;
const jobOf = (id: number) => marketplace.state.jobPosts.find((post) => post.id === id)!.form;
const draftOf = (id: unknown) => marketplace.state.drafts.find((draft) => draft.id === id)?.data;

const { now } = Date;
/** By how much the clock has moved on (ms). */
let later = 0;
jest.spyOn(Date, 'now').mockImplementation(() => now() + later);

let isInFront = true;
const screen = { isFocused: () => isInFront };

const visits: (() => void)[] = [];
function visit(params?: ConstructorParameters<typeof JobFormVisit>[0]): JobFormVisit {
  latest = new JobFormVisit(params, screen);
  visits.push(latest.open());
  return latest;
}

async function shown(opened: JobFormVisit): Promise<JobFormVisit> {
  await waitFor(() => expect(opened.isPreparing).toBe(false));
  return opened;
}

beforeAll(initialiseFlagSmith);
beforeEach(() => {
  jest.clearAllMocks();
  localStorage.clear();
  isInFront = true;
  signInAs(4218);
});
afterEach(() => {
  visits.splice(0).forEach((end) => end());
  forgetAccountData();
  later = 0;
});

it.each([
  [4218, undefined, true],
  [4211, undefined, false],
  [4218, { job_id: 1001 }, false],
])('keeps unfinished new posts of employers with an even id (%d, %j: %p)', async (userId, params, isKept) => {
  signInAs(userId);
  visit(params);
  await waitFor(() => expect(marketplace.requests.some(({ path }) => path.startsWith('/webconfig'))).toBe(true));
  if (isKept) await waitFor(() => expect(draftOf(form().draft_id)).toBeDefined());
  else expect(marketplace.requests.some(({ path }) => path.includes('draft/new'))).toBe(false);
});

it.each([
  ['a job', 4211, { job_id: 1001 }, '14000'],
  ['a draft', 4218, { draft_id: 502 }, '13000'],
])('shows %s once it is loaded', async (_, userId, params, min_salary) => {
  signInAs(userId);
  marketplace.fail('/api/employer/jobposting/*', { drop: true });
  const opened = visit(params);
  expect(opened.isPreparing).toBe(true);
  await waitFor(() => expect(opened).toMatchObject({ isPreparing: false, failure: { kind: 'offline' } }));
  marketplace.recover();
  await opened.load();
  expect(opened).toMatchObject({ isPreparing: false, failure: null });
  expect(form().formInputJson).toMatchObject({ job_title: opened.title.jobTitle, min_salary });
});

it.each([
  ['a link closes it', undefined, (_: JobFormVisit) => {}, '15000'],
  ['the session ends by itself', undefined, () => signInAs(0), '15000'],
  [
    'a link opens an empty one above, and closes both',
    undefined,
    async ({ form: half }: JobFormVisit) => {
      half.keepDraft();
      expect((await shown(visit())).form.formInputJson.min_salary).toBe('');
    },
    '15000',
  ],
  ['a link closes it', { job_id: 1001 }, (_: JobFormVisit) => {}, '15000'],
  ['the job has changed since', { job_id: 1001 }, () => (jobOf(1001).min_salary = '16000'), '16000'],
  [
    'a day has passed',
    { job_id: 1001 },
    () => {
      visits.pop()!();
      later = 86_500_000;
    },
    '14000',
  ],
  ['the employer goes back', undefined, (opened: JobFormVisit) => opened.goBack(), '15000'],
  ['another employer signs in', undefined, () => signInAs(4213), ''],
])('of an employer without drafts: when %s (%j)', async (_, params, happen, min_salary) => {
  signInAs(4211);
  const opened = await shown(visit(params));
  form().formInputJson.min_salary = '15000';
  await happen(opened);
  visits.splice(0).forEach((end) => end());
  if (!LoginModel.data.userId) signInAs(4211);
  // A link brings an id as a text.
  await shown(visit(params && { job_id: String(params.job_id) }));
  expect(form().formInputJson.min_salary).toBe(min_salary);
});

it('says when an interrupted edit is gone on with, unless the job has those changes by now', async () => {
  signInAs(4211);
  const goOn = async () => {
    visits.splice(0).forEach((end) => end());
    await shown(visit({ job_id: 1001 }));
    return jest.mocked(toast.showToast).mock.calls.splice(0).flat();
  };
  await shown(visit({ job_id: 1001 }));
  form().formInputJson.min_salary = '15000';
  expect(await goOn()).toEqual([AppStrings.unsaved_changes_are_back]);
  jobOf(1001).min_salary = '15000.00';
  expect(await goOn()).toEqual([]);
});

it('keeps an interrupted edit whose job doesn’t load again, whatever closes the form then', async () => {
  signInAs(4211);
  const params = { job_id: 1001 };
  await shown(visit(params));
  form().formInputJson.min_salary = '15000';
  visits.pop()!();
  marketplace.fail('/api/employer/jobposting/edit/1001');
  for (const leave of [() => {}, (again: JobFormVisit) => again.goBack()]) {
    const again = visit(params);
    await waitFor(() => expect(again.failure).not.toBeNull());
    leave(again);
    visits.pop()!();
  }
  marketplace.recover();
  await shown(visit(params));
  expect(form().formInputJson.min_salary).toBe('15000');
});

it('an interrupted edit keeps in mind which answer was taken back', async () => {
  signInAs(4211);
  jobOf(1001).preferred_qualifications = { question: { name: 'vehicle' }, values: ['2 wheeler'] };
  for (const answer of [{ values: ['2 wheeler'] }, null]) {
    await shown(visit({ job_id: 1001 }));
    if (answer) expect(form().formInputJson.preferred_qualifications).toMatchObject(answer);
    else expect(form().formInputJson.preferred_qualifications).toBeNull();
    form().formInputJson.preferred_qualifications = null;
    visits.pop()!();
  }
});

it('asks before the changes of a posted job are lost on the way back', async () => {
  signInAs(4211);
  const opened = await shown(visit({ job_id: 1001 }));
  form().formInputJson.min_salary = '15000';
  for (const isLeaving of [false, true]) {
    expect(opened.goBack()).toBe(true);
    expect(reset).not.toHaveBeenCalled();
    await answerQuestion(isLeaving);
  }
  await waitFor(() => expect(reset).toHaveBeenCalled());
  visits.pop()!();
  const again = await shown(visit({ job_id: 1001 }));
  expect(form().formInputJson.min_salary).toBe('14000');
  expect(again.goBack()).toBe(false);
});

it('asks nothing when a posted job was only looked at, however late the campaign is known', async () => {
  let tell = (_: { campaignData: string }) => {};
  jest.spyOn(EventTransfer, 'passCampaignData').mockReturnValueOnce(new Promise((resolve) => (tell = resolve)));
  signInAs(4211);
  const opened = await shown(visit({ job_id: 1001 }));
  tell({ campaignData: 'summer' });
  await waitFor(() => expect(form().formInputJson.referrer).toBe('summer'));
  expect(opened.goBack()).toBe(false);
});

it('forgets a title that an employer without drafts has cleared', async () => {
  signInAs(4211);
  (await shown(visit())).title.type('Night cook');
  for (const job_title of ['Night cook', '']) {
    visits.pop()!();
    const { title } = await shown(visit());
    expect(title.jobTitle).toBe(job_title);
    title.type('');
  }
});

it('lets who is asked to look for a changed job go and look, and keeps the changes', async () => {
  signInAs(4211);
  const opened = await shown(visit({ job_id: 1001 }));
  Object.assign(form().formInputJson, { min_salary: '15000', phone_no: '9876543210' });
  form().togglePosition(3);
  marketplace.fail('/api/employer/jobposting/edit/1001');
  form().saveAndMoveNext(4);
  await waitFor(() => expect(toast.showToast).toHaveBeenCalledWith(AppStrings.not_known_if_done));
  marketplace.recover();
  form().togglePosition(1);
  await waitFor(() => expect(opened.goBack()).toBe(false));
  visits.pop()!();
  await shown(visit({ job_id: 1001 }));
  expect(form().formInputJson.min_salary).toBe('15000');
});

it('proposes answers for another title in a post that is gone on with, and leaves what was typed or chosen', async () => {
  signInAs(4211);
  const write = async (title: string) => {
    const opened = await shown(visit());
    opened.title.type(title);
    await waitFor(() => expect(opened.title.suggestions).toContainEqual(expect.objectContaining({ name: title })));
    opened.title.pick({ name: title });
    await waitFor(() => expect(form().formInputJson.experience).not.toBe(''));
    opened.suggestDescription();
    return toJS(form().formInputJson);
  };
  const delivery = await write('Delivery Boy');
  visits.splice(0).forEach((end) => end());
  const telecalling = await write('Telecaller');
  expect(telecalling).toMatchObject({ should_tap_off_job: true, english_score: '2' });
  for (const field of ['job_description', 'min_salary'] as const) expect(telecalling[field]).not.toBe(delivery[field]);

  Object.assign(form().formInputJson, { should_tap_off_job: false, job_description: 'Calls patients' });
  visits.splice(0).forEach((end) => end());
  expect(await write('Telecaller')).toMatchObject({ should_tap_off_job: false, job_description: 'Calls patients' });
});

describe('a job post whose form was closed', () => {
  const ADD = '/api/employer/jobposting/add/';
  const cooks = () => marketplace.state.jobPosts.filter((post) => post.form.location === 'Kothrud');

  beforeEach(async () => {
    signInAs(4211);
    await getStore(HomeStore).callGetJobsAPI();
  });

  it('while it was being sent is there once, with what another form has changed since', async () => {
    const { form: closed } = await shown(visit());
    fillIn(closed);
    visits.pop()!();
    await shown(visit());
    expect(form().formInputJson.job_title).toBe('Cook');
    closed.saveAndMoveNext(4);
    await waitFor(() => expect(closed.isPosted).toBe(true));
    fillIn(form(), { min_salary: '16000' });
    form().saveAndMoveNext(4);
    await waitFor(() => expect(form().isPosted).toBe(true));
    expect(cooks()).toMatchObject([{ form: { min_salary: '16000' } }]);
  });

  it.each([
    ['unless it is there', { lost: true }, {}, ''],
    ['with what has been corrected since', { lost: true }, { min_salary: '16000' }, 'Cook'],
    ['as long as it isn’t there', { drop: true }, {}, 'Cook'],
  ])('without an answer is what the next one goes on with, %s', async (_, failure, corrected, job_title) => {
    const opened = await shown(visit());
    fillIn(opened.form);
    marketplace.fail(ADD, { ...failure, delay: 100 });
    opened.form.saveAndMoveNext(4);
    await waitFor(() => expect(marketplace.requests.some(({ path }) => path === ADD)).toBe(true));
    marketplace.fail('/api/employer/jobposting/jobposts');
    await waitFor(() => expect(toast.showToast).toHaveBeenCalledWith(AppStrings.not_known_if_posted));
    marketplace.recover();
    Object.assign(opened.form.formInputJson, corrected);
    visits.pop()!();
    await shown(visit());
    expect(form().formInputJson).toMatchObject({ ...corrected, job_title });
    if (!job_title) expect(toast.showToast).toHaveBeenLastCalledWith('Job posted successfully');
  });
});

it.each([
  ['suggests titles for what is being typed', (_: JobFormVisit) => {}, ['Telecaller'], 0],
  ['offers the departments of a title that is typed', ({ title }: JobFormVisit) => title.commit(), [], 1],
])('when the flags come late, %s', async (_, goOn, suggestions, departments) => {
  const flags = jest.spyOn(featureFlags, 'hasFeature').mockReturnValue(false);
  const opened = await shown(visit());
  opened.title.type('Telecaller');
  goOn(opened);
  await pause(50);
  flags.mockRestore();
  await form().newDataCollectSectorV2Check();
  await waitFor(() => {
    expect(opened.title.suggestions.map(({ name }) => name)).toEqual(suggestions);
    expect(form().jobCategoryList).toHaveLength(departments);
  });
});

it('prepares what it can when a flag is malformed', async () => {
  signInAs(4211);
  jest.spyOn(form(), 'checkForExperiments').mockImplementationOnce(() => {
    throw new Error('malformed');
  });
  await shown(visit({ job_id: 1001 }));
  expect(form().editData?.id).toBe(1001);
});

describe('the back key', () => {
  it('goes through the steps, and saves what is typed when it leaves the first', async () => {
    const opened = visit();
    await waitFor(() => expect(form().draft_id).not.toBe(''));
    form().togglePosition(2);
    expect([opened.goBack(), form().currentPosition]).toEqual([true, 1]);

    opened.title.type('Cook');
    expect(opened.goBack()).toBe(false);
    await waitFor(() => expect(draftOf(form().draft_id)).toMatchObject({ jobTitle: 'Cook' }));
  });

  it('does nothing while a request of the form is running', () => {
    const opened = visit();
    form().togglePosition(3);
    form().isLoading = true;
    expect([opened.goBack(), form().currentPosition]).toEqual([true, 3]);
  });

  it.each([
    [{ showHome: true }, 'Drawer'],
    [{ fromCreateUser: true }, 'Login'],
    [{ fromCreateUser: true, normalBack: true }, undefined],
    [{}, undefined],
  ])('from %j leads to %s', (params, target) => {
    expect(visit(params).goBack()).toBe(target !== undefined);
    expect(reset.mock.lastCall?.[0]).toBe(target);
  });
});

it('takes a code that the phone reads only while it is in front', () => {
  jest.spyOn(EventTransfer, 'addListener');
  visit();
  const [, take] = jest.mocked(EventTransfer.addListener).mock.lastCall as [string, (event: { otp: string }) => void];
  isInFront = false;
  take({ otp: '1111' });
  expect(form().otp).toBe('');
  isInFront = true;
  take({ otp: '2222' });
  expect(form().otp).toBe('2222');
});
