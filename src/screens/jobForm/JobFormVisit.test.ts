/*
 * Checks `JobFormVisit` from opening to closing against a simulated server, with the toasts, the
 * navigation reset and the clock replaced. `visit` opens a form, makes it the one that `form()`
 * refers to and puts its closing function on the `visits` stack; `shown` waits until loading has
 * ended. Many tests write something, close the form through that stack and open it again to see
 * which answers come back. The account matters: 4218, signed in before each test, gets drafts for
 * new posts, while 4211 doesn't and depends on what is kept of its unfinished posts.
 */
import { toJS } from 'mobx';
import { initialiseFlagSmith } from '@/core/flags/FlagSmithSetup';
import { navigation } from '@/core/navigation/navigation';
import { forgetAccountData } from '@/core/session/accountData';
import { storageKeys } from '@/core/session/keys';
import { LoginModel } from '@/core/session/LoginModel';
import * as toast from '@/core/showToast';
import { getStore } from '@/core/stores/useStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { pause } from '@/core/utility/pause';
import { EventTransfer } from '@/platform/eventTransfer';
import { featureFlags } from '@/platform/featureFlags';
import { secureStorage } from '@/platform/secureStorage';
import { HomeStore } from '@/stores/dashboard/HomeStore';
import { fillIn } from '@/stores/jobForm/fixture';
import { JobDescriptionSuggestions } from '@/stores/jobForm/JobDescriptionSuggestions';
import type { JobPost } from '@/stores/jobForm/jobPost';
import { useMarketplace } from '@marketplace/testing';
import { answerQuestion } from '../../../jest/answerQuestion';
import { signInAs } from '../../../jest/signInAs';
import { waitFor } from '../../../jest/waitFor';
import { JobFormVisit } from './JobFormVisit';

const marketplace = useMarketplace();
jest.spyOn(toast, 'showToast').mockReturnValue();
const reset = jest.spyOn(navigation, 'navigateAndReset').mockResolvedValue();

/**
 * Set by `visit`. A test with two forms has to hold on to the first one itself, since `form()`
 * moves on to the second when that is created.
 */
let latest: JobFormVisit;
const form = () => latest.form;
/**
 * Returns the server's own record, not a copy. A test can therefore change a job behind the form's
 * back by assigning to it.
 */
const jobOf = (id: number) => marketplace.state.jobPosts.find((post) => post.id === id)!.form;
const draftOf = (id: unknown) => marketplace.state.drafts.find((draft) => draft.id === id)?.data;

/**
 * Taken before the spy below replaces `Date.now`. Calling `Date.now` inside the mock would call
 * the mock again without end.
 */
const { now } = Date;
/** Time added to the clock (ms). */
let clockOffset = 0;
jest.spyOn(Date, 'now').mockImplementation(() => now() + clockOffset);

let isFocused = true;
const screen = { isFocused: () => isFocused };

/**
 * Closing functions of the open forms, the newest last. Tests remove a function before they call
 * it, so `afterEach` doesn't close the same form twice.
 */
const visits: (() => void)[] = [];
function visit(params?: ConstructorParameters<typeof JobFormVisit>[0]): JobFormVisit {
  latest = new JobFormVisit(params, screen);
  visits.push(latest.open());
  return latest;
}

/**
 * Also returns when loading has failed, since `isPreparing` becomes false then too. Callers that
 * need the record have to check its contents.
 */
async function shown(opened: JobFormVisit): Promise<JobFormVisit> {
  await waitFor(() => expect(opened.isPreparing).toBe(false));
  return opened;
}

beforeAll(initialiseFlagSmith);
beforeEach(() => {
  // Clears the recorded calls but keeps the mock implementations, so the replaced toast and clock
  // go on working in the next test.
  jest.clearAllMocks();
  localStorage.clear();
  isFocused = true;
  signInAs(4218);
});
afterEach(() => {
  // Closing a form runs its `endDraft`, so this comes before the account's data is forgotten.
  visits.splice(0).forEach((end) => end());
  forgetAccountData();
  clockOffset = 0;
});

// Id 4218 is even, so its new post gets a draft; 4211 is odd and gets none. The third case shows
// that an edit creates no draft even for an even id.
it.each([
  [4218, undefined, true],
  [4211, undefined, false],
  [4218, { job_id: 1001 }, false],
])(
  'saves unfinished new posts as drafts for employers with an even id (%d, %j: %p)',
  async (userId, params, isKept) => {
    signInAs(userId);
    const place = { city: 'pune', location: 'Kothrud' };
    await secureStorage.set(storageKeys.USER_DATA, JSON.stringify({ user_id: userId, form_data: place }));
    visit(params);
    // Waits until the start has reached the server. Without this, the check that no draft was
    // requested would pass before the form had sent anything.
    await waitFor(() => expect(marketplace.requests.some(({ path }) => path.startsWith('/webconfig'))).toBe(true));
    if (isKept) await waitFor(() => expect(draftOf(form().draft_id)).toMatchObject(place));
    else expect(marketplace.requests.some(({ path }) => path.includes('draft/new'))).toBe(false);
  },
);

// Both kinds of record go through the same failure and the same `load` as the retry button. The
// salaries, 14000 for the job and 13000 for the draft, show that the right record was loaded.
it.each([
  ['a job', 4211, { job_id: 1001 }, '14000'],
  ['a draft', 4218, { draft_id: 502 }, '13000'],
])('shows %s when a retry loads it', async (_, userId, params, min_salary) => {
  signInAs(userId);
  marketplace.fail('/api/employer/jobposting/*', { drop: true });
  const opened = visit(params);
  expect(opened.isPreparing).toBe(true);
  await waitFor(() => expect(opened).toMatchObject({ isPreparing: false, failure: { kind: 'offline' } }));
  marketplace.recover();
  await opened.load();
  // `load` has to clear the old failure as well as fetch the record, since the screen shows a
  // failure in preference to the steps.
  expect(opened).toMatchObject({ isPreparing: false, failure: null });
  expect(form().formInputJson).toMatchObject({ job_title: opened.title.jobTitle, min_salary });
});

// Each case types a salary of 15000, lets something happen, closes what is still open and reopens
// the form. The last column is the salary expected then: 15000 if the change was kept, 14000 or
// 16000 if the job's own value wins, and empty for a different employer.
it.each([
  ['a link closed it', undefined, (_: JobFormVisit) => {}, '15000'],
  ['the session expired', undefined, () => signInAs(0), '15000'],
  [
    'a link opened an empty form on top, then closed both',
    undefined,
    async ({ form: half }: JobFormVisit) => {
      // Keeps the post at once instead of waiting for the delayed save, so it exists before the
      // second form opens. That form must start empty all the same, because the first one is still
      // open.
      half.keepDraft();
      expect((await shown(visit())).form.formInputJson.min_salary).toBe('');
    },
    '15000',
  ],
  ['a link closed it', { job_id: 1001 }, (_: JobFormVisit) => {}, '15000'],
  ['the job was changed elsewhere', { job_id: 1001 }, () => (jobOf(1001).min_salary = '16000'), '16000'],
  [
    'a day has passed',
    { job_id: 1001 },
    () => {
      // Closes the form before the clock moves, so the changes are kept with the old time. The
      // offset of 86,500,000 ms is 100 seconds more than a day of 86,400,000 ms.
      visits.pop()!();
      clockOffset = 86_500_000;
    },
    '14000',
  ],
  ['the employer went back', undefined, (opened: JobFormVisit) => opened.goBack(), '15000'],
  ['another employer signed in', undefined, () => signInAs(4213), ''],
])(
  'reopens the form of an employer without drafts with the right salary once %s (%j)',
  async (_, params, happen, min_salary) => {
    signInAs(4211);
    const opened = await shown(visit(params));
    form().formInputJson.min_salary = '15000';
    // Some of the events are asynchronous, and awaiting the result of the others does no harm.
    await happen(opened);
    visits.splice(0).forEach((end) => end());
    // After the expired session no user is signed in, so the same employer signs in again. In the
    // last case 4213 is signed in already and stays so.
    if (!LoginModel.data.userId) signInAs(4211);
    // Ids in links are strings.
    await shown(visit(params && { job_id: String(params.job_id) }));
    expect(form().formInputJson.min_salary).toBe(min_salary);
  },
);

/** Closes the form and opens it again. Returns the messages that it shows then. */
async function reopen(params?: { job_id: number }) {
  visits.splice(0).forEach((end) => end());
  await shown(visit(params));
  // `splice` empties the record of calls while reading it, so a later `reopen` doesn't return the
  // same toasts again. Each call is an array of arguments, which `flat` turns into a plain list of
  // messages.
  return jest.mocked(toast.showToast).mock.calls.splice(0).flat();
}

it('shows a toast when it restores unsaved changes, unless the job has them by now', async () => {
  signInAs(4211);
  await shown(visit({ job_id: 1001 }));
  form().formInputJson.min_salary = '15000';
  expect(await reopen({ job_id: 1001 })).toEqual([AppStrings.unsaved_changes_are_back]);
  // The server now has the same amount written differently. The kept 15000 therefore no longer
  // differs from the job, and there is nothing to announce.
  jobOf(1001).min_salary = '15000.00';
  expect(await reopen({ job_id: 1001 })).toEqual([]);
});

// Within a day the post comes back without a message; after more than a day it still comes back,
// but with a toast. This differs from an edit, whose changes are not restored after a day.
it('shows a toast when a new form continues a post from more than a day ago', async () => {
  signInAs(4211);
  await shown(visit());
  form().formInputJson.min_salary = '15000';
  expect(await reopen()).toEqual([]);
  visits.splice(0).forEach((end) => end());
  clockOffset = 86_500_000;
  expect(await reopen()).toEqual([AppStrings.unsaved_changes_are_back]);
  expect(form().formInputJson.min_salary).toBe('15000');
});

it('keeps unsaved changes when the job fails to load, however the form is closed then', async () => {
  signInAs(4211);
  const params = { job_id: 1001 };
  await shown(visit(params));
  form().formInputJson.min_salary = '15000';
  visits.pop()!();
  marketplace.fail('/api/employer/jobposting/edit/1001');
  // Leaves the failed form in two ways: by closing it directly, and by going back first. Neither
  // may replace the kept changes with the fields of a form whose job was never loaded.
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

// The first pass loads '2 wheeler' and clears it, and the second expects null. A cleared answer
// has to count as a change, or the job's own value would come back.
it('restores an interrupted edit with a cleared preference still cleared', async () => {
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

it('asks before going back discards the changes of a posted job', async () => {
  signInAs(4211);
  const opened = await shown(visit({ job_id: 1001 }));
  form().formInputJson.min_salary = '15000';
  // The employer first chooses to stay, then to leave. `goBack` returns true both times, because
  // the question is answered later and the caller must not pop the screen meanwhile.
  for (const isLeaving of [false, true]) {
    expect(opened.goBack()).toBe(true);
    expect(reset).not.toHaveBeenCalled();
    await answerQuestion(isLeaving);
  }
  // The parameters name no special destination, so leaving goes through `navigation.goBack()`,
  // which shows up here as a reset. Dropping the changes comes before it, so the reopened job has
  // its own 14000 again.
  await waitFor(() => expect(reset).toHaveBeenCalled());
  visits.pop()!();
  const again = await shown(visit({ job_id: 1001 }));
  expect(form().formInputJson.min_salary).toBe('14000');
  expect(again.goBack()).toBe(false);
});

it('leaves an unchanged job without a question, even when the campaign data arrives late', async () => {
  let tell = (_: { campaignData: string }) => {};
  // The promise runs its executor at once, so `tell` is the real `resolve` before the form opens.
  // The campaign data can then be delivered after the job has loaded.
  jest.spyOn(EventTransfer, 'passCampaignData').mockReturnValueOnce(new Promise((resolve) => (tell = resolve)));
  signInAs(4211);
  const opened = await shown(visit({ job_id: 1001 }));
  tell({ campaignData: 'summer' });
  await waitFor(() => expect(form().formInputJson.referrer).toBe('summer'));
  // The late referrer is written into the record but must not count as a change by the employer,
  // or going back would ask for confirmation.
  expect(opened.goBack()).toBe(false);
});

// The first pass finds the typed title restored and clears it. The second has to find it empty, so
// clearing must replace the kept title rather than be taken for a form without input.
it('doesn’t restore a title that an employer without drafts has cleared', async () => {
  signInAs(4211);
  (await shown(visit())).title.type('Night cook');
  for (const job_title of ['Night cook', '']) {
    visits.pop()!();
    const { title } = await shown(visit());
    expect(title.jobTitle).toBe(job_title);
    title.type('');
  }
});

it('goes back without a question when an edit got no answer, and keeps the changes', async () => {
  signInAs(4211);
  const opened = await shown(visit({ job_id: 1001 }));
  Object.assign(form().formInputJson, { min_salary: '15000', phone_no: '9876543210' });
  form().togglePosition(3);
  marketplace.fail('/api/employer/jobposting/edit/1001');
  form().saveAndMoveNext(4);
  await waitFor(() => expect(toast.showToast).toHaveBeenCalledWith(AppStrings.not_known_if_done));
  marketplace.recover();
  // From step 3, `goBack` would only move to step 2 and return true. Step 1 is where it leaves the
  // form.
  form().togglePosition(1);
  // The request may still count as running just after the toast, and `goBack` returns true without
  // doing anything then. Once loading ends, the fields in doubt make it skip the question.
  await waitFor(() => expect(opened.goBack()).toBe(false));
  visits.pop()!();
  await shown(visit({ job_id: 1001 }));
  expect(form().formInputJson.min_salary).toBe('15000');
});

/** Picks a title, and yields the job post with the app's suggestions for it. */
async function pickTitle(opened: JobFormVisit, title: string): Promise<JobPost> {
  opened.title.type(title);
  // Suggestions arrive asynchronously, so the title is picked only after it has been offered. The
  // next wait lets the answers that come with the title arrive before the description is filled
  // in.
  await waitFor(() => expect(opened.title.suggestions).toContainEqual(expect.objectContaining({ name: title })));
  opened.title.pick({ name: title });
  await waitFor(() => expect(form().formInputJson.experience).not.toBe(''));
  opened.suggestDescription();
  // Returns a plain copy, since later changes to the store would otherwise alter the result that a
  // test compares with.
  return toJS(form().formInputJson);
}

it('updates the suggested answers of a restored post for a new title, but not the employer’s own answers', async () => {
  signInAs(4211);
  const write = async (title: string) => pickTitle(await shown(visit()), title);
  const delivery = await write('Delivery Boy');
  visits.splice(0).forEach((end) => end());
  // Continues the delivery post under another title. The description and salary must follow the
  // title, while answers that only the new title suggests are added.
  const telecalling = await write('Telecaller');
  expect(telecalling).toMatchObject({ should_tap_off_job: true, english_score: '2' });
  for (const field of ['job_description', 'min_salary'] as const) expect(telecalling[field]).not.toBe(delivery[field]);
  visits.splice(0).forEach((end) => end());
  // The answer about 20 calls a day stays, but a delivery job doesn't ask for it.
  const same = { ...delivery, employer_availability_days: [], should_tap_off_job: true };
  // Going back to the first title has to give the same post again, apart from the two differences
  // named above. `toEqual` compares the whole record, so a leftover telecalling answer in another
  // field would show.
  expect(await write('Delivery Boy')).toEqual(same);

  visits.splice(0).forEach((end) => end());
  await write('Telecaller');
  // These two values replace suggested ones, so they now count as the employer's own. Picking the
  // same title again must leave them alone.
  Object.assign(form().formInputJson, { should_tap_off_job: false, job_description: 'Calls patients' });
  visits.splice(0).forEach((end) => end());
  expect(await write('Telecaller')).toMatchObject({ should_tap_off_job: false, job_description: 'Calls patients' });
});

// Nothing on this phone tells which answers of such a draft were suggested, so the values
// themselves decide. A salary of 12000 to 20000 is the usual one for the old title and becomes
// 15000 to 24000; with 21000 at the top it no longer matches, and both ends stay.
it.each<[string, object, Partial<JobPost>]>([
  [
    'replaces a ready-made description',
    { jobDescription: JobDescriptionSuggestions.descriptionFor('Telecaller', '') },
    { job_description: JobDescriptionSuggestions.descriptionFor('Cook', '') },
  ],
  ['keeps a typed description', { jobDescription: 'Calls patients' }, { job_description: 'Calls patients' }],
  [
    'replaces the usual salary',
    { minSalary: '12000', maxSalary: '20000' },
    { min_salary: '15000', max_salary: '24000' },
  ],
  [
    'keeps a salary of which one end was typed',
    { minSalary: '12000', maxSalary: '21000' },
    { min_salary: '12000', max_salary: '21000' },
  ],
])('a new title for a draft from another phone %s', async (_, written, expected) => {
  const { data } = marketplace.state.drafts.find(({ id }) => id === 502)!;
  // Changes the server's draft before the form opens, so the form loads these answers as if they
  // had been written elsewhere.
  Object.assign(data, { jobTitle: 'Telecaller', jobIndustry: 'telecalling', ...written });
  expect(await pickTitle(await shown(visit({ draft_id: 502 })), 'Cook')).toMatchObject(expected);
});

describe('a job post whose form was closed', () => {
  const ADD = '/api/employer/jobposting/add/';
  const cooks = () => marketplace.state.jobPosts.filter((post) => post.form.location === 'Kothrud');

  beforeEach(async () => {
    signInAs(4211);
    await getStore(HomeStore).callGetJobsAPI();
  });

  it('is posted once, with the changes made in the next form', async () => {
    const { form: closed } = await shown(visit());
    fillIn(closed);
    visits.pop()!();
    await shown(visit());
    expect(form().formInputJson.job_title).toBe('Cook');
    // The closed form sends its post while the next form already shows the same answers. Both then
    // stand for one job.
    closed.saveAndMoveNext(4);
    await waitFor(() => expect(closed.isPosted).toBe(true));
    fillIn(form(), { min_salary: '16000' });
    form().saveAndMoveNext(4);
    await waitFor(() => expect(form().isPosted).toBe(true));
    // `toMatchObject` also compares the length of an array, so this proves that there is a single
    // post and that it has the salary of the second form.
    expect(cooks()).toMatchObject([{ form: { min_salary: '16000' } }]);
  });

  // With `lost`, the server adds the job but its answer doesn't arrive; with `drop`, the job isn't
  // added. The employer sees the same message in both cases, and the next form has to tell them
  // apart.
  it.each([
    ['is empty if the job was posted', { lost: true }, {}, ''],
    ['has the corrections made after sending', { lost: true }, { min_salary: '16000' }, 'Cook'],
    ['has its answers if the job wasn’t posted', { drop: true }, {}, 'Cook'],
  ])('and that got no answer: the next form %s', async (_, failure, corrected, job_title) => {
    const opened = await shown(visit());
    fillIn(opened.form);
    // The delay leaves time to make the list of job posts fail as well, before the app gets a
    // result for this request.
    marketplace.fail(ADD, { ...failure, delay: 100 });
    opened.form.saveAndMoveNext(4);
    await waitFor(() => expect(marketplace.requests.some(({ path }) => path === ADD)).toBe(true));
    // With the list failing too, the app can't look up whether the job was added, which leads to
    // the message awaited below.
    marketplace.fail('/api/employer/jobposting/jobposts');
    await waitFor(() => expect(toast.showToast).toHaveBeenCalledWith(AppStrings.not_known_if_posted));
    marketplace.recover();
    // Corrections made after sending are not part of the posted job. They must therefore survive
    // in the next form even though the job itself was added.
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
])('when the feature flags load late, %s', async (_, goOn, suggestions, departments) => {
  const flags = jest.spyOn(featureFlags, 'hasFeature').mockReturnValue(false);
  const opened = await shown(visit());
  opened.title.type('Telecaller');
  goOn(opened);
  // Lets the work started by typing finish with the flag off, so that the results below can come
  // only from the later check.
  await pause(50);
  flags.mockRestore();
  // Repeats the check with the real flags. It has to catch up on what was typed before: a title
  // still being typed gets suggestions, and a committed one gets its department instead.
  await form().newDataCollectSectorV2Check();
  await waitFor(() => {
    expect(opened.title.suggestions.map(({ name }) => name)).toEqual(suggestions);
    expect(form().jobCategoryList).toHaveLength(departments);
  });
});

it('loads the job before the feature flags have come', async () => {
  signInAs(4211);
  let endStart = () => {};
  // This promise stays pending until `endStart` is called. If loading the job waited for the
  // flags, `shown` would time out.
  const start = jest.spyOn(featureFlags, 'start').mockReturnValue(new Promise((resolve) => (endStart = resolve)));
  const isStarted = jest.spyOn(featureFlags, 'isStarted', 'get').mockReturnValue(false);
  await shown(visit({ job_id: 1001 }));
  expect(form().editData?.id).toBe(1001);
  endStart();
  for (const mock of [start, isStarted]) mock.mockRestore();
});

it('still loads the job when a feature flag is malformed', async () => {
  signInAs(4211);
  jest.spyOn(form(), 'checkForExperiments').mockImplementationOnce(() => {
    throw new Error('malformed');
  });
  await shown(visit({ job_id: 1001 }));
  expect(form().editData?.id).toBe(1001);
});

describe('the back key', () => {
  it('goes back step by step, and saves the draft when it leaves the first', async () => {
    const opened = visit();
    await waitFor(() => expect(form().draft_id).not.toBe(''));
    form().togglePosition(2);
    // Array elements are evaluated from left to right, so the position is read after `goBack` has
    // changed it.
    expect([opened.goBack(), form().currentPosition]).toEqual([true, 1]);

    opened.title.type('Cook');
    // The title was typed but not picked. `goBack` commits it before saving, which is how it gets
    // into the draft although the method returns false.
    expect(opened.goBack()).toBe(false);
    await waitFor(() => expect(draftOf(form().draft_id)).toMatchObject({ jobTitle: 'Cook' }));
  });

  it('does nothing while a request of the form is running', () => {
    const opened = visit();
    form().togglePosition(3);
    form().isLoading = true;
    // True tells the caller that the key was handled, so the screen isn't popped, and the
    // unchanged position shows that no step was taken either.
    expect([opened.goBack(), form().currentPosition]).toEqual([true, 3]);
  });

  // Without a target, `goBack` returns false and no reset is made, so `lastCall` is undefined too.
  // The third case shows that `normalBack` overrides the way to the login page.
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

it('fills in the one-time password from an SMS only while the screen is focused', () => {
  jest.spyOn(EventTransfer, 'addListener');
  visit();
  // Takes the handler that `open` registered, so the test can deliver codes to it directly. The
  // dialog isn't open here, so a code is stored but not sent for validation.
  const [, take] = jest.mocked(EventTransfer.addListener).mock.lastCall as [string, (event: { otp: string }) => void];
  isFocused = false;
  take({ otp: '1111' });
  expect(form().otp).toBe('');
  isFocused = true;
  take({ otp: '2222' });
  expect(form().otp).toBe('2222');
});
