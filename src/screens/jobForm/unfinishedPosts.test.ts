/*
 * Tests what becomes of a job post that is left unfinished: it is kept on the phone, sent to the
 * service as a draft, restored when the form opens again, and removed once it is posted or
 * deleted. Most tests open a form, change it, end it and call `sendDrafts`, then look at the
 * marketplace's state, which plays the service. `marketplace.fail` makes chosen requests fail
 * until `recover`. Changing the marketplace's state directly stands for another device, and
 * `signInAs` changes the employer on the same phone.
 */
import { doubts } from '@/api/doubts';
import { AppConstants } from '@/core/AppConstants';
import { navigation } from '@/core/navigation/navigation';
import { forgetAccountData } from '@/core/session/accountData';
import { storageKeys } from '@/core/session/keys';
import { LoginModel } from '@/core/session/LoginModel';
import { emptyUserConfig } from '@/core/session/UserConfig';
import { UserConfigurationModel } from '@/core/session/UserConfigurationModel';
import * as toast from '@/core/showToast';
import { getStore } from '@/core/stores/useStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { pause } from '@/core/utility/pause';
import { storage } from '@/platform/storage';
import { HomeStore } from '@/stores/dashboard/HomeStore';
import { DeleteDraft } from '@/stores/jobForm/DeleteDraft';
import { fillIn } from '@/stores/jobForm/fixture';
import { endArrived } from '@/stores/jobForm/postOnce';
import { sendDrafts } from '@/stores/jobForm/sendDrafts';
import { aboutPost, unfinishedPosts } from '@/stores/unfinishedPosts/unfinishedPosts';
import { createJobPost } from '@marketplace/records/jobPosts';
import type { Failure } from '@marketplace/local/failures';
import { answerQuestion } from '../../../jest/answerQuestion';
import { signInAs } from '../../../jest/signInAs';
import { untilAnswered } from '../../../jest/untilAnswered';
import { answers, DRAFT, EMPLOYER, useJobForm } from '../../../jest/useJobForm';
import { waitFor } from '../../../jest/waitFor';

const { marketplace, begin, open, form, end, leaveApp, newDrafts } = useJobForm();
jest.spyOn(toast, 'showToast').mockReturnValue();
const closeScreen = jest.spyOn(navigation, 'pop');

/** Opens the form of a draft that the service no longer has. It closes by itself. */
async function openMissing(draft_id: number): Promise<void> {
  begin({ draft_id });
  // The form finds out about the missing draft asynchronously, so the toast is awaited before the
  // closing is checked.
  await waitFor(() => expect(toast.showToast).toHaveBeenCalledWith(AppStrings.already_posted_or_deleted));
  expect(closeScreen).toHaveBeenCalledTimes(1);
  end();
}

it('loses nothing when answers come after the time limit, and creates only one draft', async () => {
  // Both creating and saving a draft now take 3200 ms to answer, so the first `sendDrafts` below
  // ends without knowing whether its request arrived.
  for (const part of ['new', 'save']) marketplace.fail(`${DRAFT}/${part}`, { delay: 3200 });
  const visit = await open();
  visit.title.type('Night cook');
  visit.goBack();
  end();
  await sendDrafts();
  marketplace.recover();
  await sendDrafts();
  // `toMatchObject` also compares the length of arrays, so a second draft would fail here.
  expect(newDrafts()).toMatchObject([{ data: { jobTitle: 'Night cook' } }]);
});

it.each([
  [
    'department and role',
    {
      jobcategory_constant_value: 'hospitality',
      jobcategory_display_value: 'Hospitality',
      rolecategory_constant_value: 'kitchen',
      rolecategory_display_value: 'Kitchen',
      industry: 'cook',
    },
  ],
  ['ticked skills', { industry: 'cook', skills_required: [{ value: 'Tandoor', type: 'industry' as const }] }],
  [
    'a deposit that only the former title asks for',
    { industry: 'nurse', additional_charges: { selected: true, amount: '500', purpose: 'Apron' } },
  ],
])('restores %s', async (_, chosen) => {
  const visit = await open();
  await waitFor(() => expect(form().sectorSkill).not.toBeNull());
  visit.title.type('Tandoor cook');
  visit.title.commit();
  // Written straight into the record, after the title was committed and the sector's skills have
  // arrived, so that neither replaces the chosen values.
  Object.assign(form().formInputJson, chosen);
  end();
  await sendDrafts();
  await open({ draft_id: newDrafts()[0]!.id });
  // Leaves time for work that follows the opening. If it overwrote a restored value, the next
  // check would notice.
  await pause(100);
  expect(form().formInputJson).toMatchObject({ ...chosen, job_title: 'Tandoor cook' });
});

describe('a draft that is continued', () => {
  // Looks the draft up at each call, so that it shows the service's present state. Draft 502 is
  // the one that most of these tests continue.
  const saved = (id = 502) => marketplace.state.drafts.find((draft) => draft.id === id)!;

  it('gets the missing contact details from the account, which alone don’t count as a change', async () => {
    const form_data = { city: 'delhi', location: 'Okhla', email: 'joseph@rainbow.in', contact_person: 'Joseph' };
    UserConfigurationModel.response = { ...emptyUserConfig(), user_id: EMPLOYER, form_data };
    const { data } = saved();
    await open({ draft_id: 502 });
    // The account has a city, location and contact person too, but the draft's own values must
    // win. The email is the one value expected from the account.
    const kept = { contact_person: data.contactPersonName, city: data.city, location: data.location };
    expect(form().formInputJson).toMatchObject({ email: 'joseph@rainbow.in', ...kept });
    end();
    await sendDrafts();
    // Nothing but the account's email was filled in, so there must be no request to save.
    expect(marketplace.requests.filter(({ path }) => path.startsWith(`${DRAFT}/save`))).toEqual([]);
  });

  it('waits on the phone, like others, until the service accepts it', async () => {
    marketplace.fail(`${DRAFT}/save`, { status: 429 });
    for (const draft_id of [502, 503]) {
      await open({ draft_id });
      // Gives each draft its own salary, '50200' and '50300', so that a mix-up of the two would
      // show.
      form().formInputJson.min_salary = `${draft_id}00`;
      end();
      await sendDrafts();
    }
    // The service still has the old salary of 13000, so '50200' can only come from the phone.
    await open({ draft_id: 502 });
    expect(form().formInputJson).toMatchObject({ job_title: 'Tailor', min_salary: '50200' });
    // Another employer signs in while two changes wait. They must be neither visible to this
    // employer nor sent in this session, even though the service accepts requests again; they go
    // out after the owner has returned.
    signInAs(4211);
    expect(await unfinishedPosts.all()).toEqual([]);
    marketplace.recover();
    await sendDrafts();
    expect(saved().data.minSalary).toBe('13000');
    signInAs(EMPLOYER);
    await sendDrafts();
    expect([502, 503].map((id) => saved(id).data.minSalary)).toEqual(['50200', '50300']);
  });

  it('combines the service’s latest version with the fields that only the phone has', async () => {
    await open({ draft_id: 502 });
    Object.assign(form().formInputJson, answers);
    end();
    await sendDrafts();
    // Stands for an edit on another device, made after the phone has sent its own version.
    saved().data.minSalary = '18000';
    await open({ draft_id: 502 });
    // The salary comes from the service, and the other answers from the phone.
    expect(form().formInputJson).toMatchObject({ ...answers, min_salary: '18000' });
    end();
    await sendDrafts();

    // With another job title at the service, the phone's extra answers no longer apply: the skills
    // are empty and the experience is null.
    saved().data.jobTitle = 'Driver';
    // A notification has the id as text.
    await open({ draft_id: '502' });
    expect(form().formInputJson).toMatchObject({ job_title: 'Driver', skills_v2: [], work_experience: null });
  });

  it('gets a draft of its own only if the service’s draft was changed elsewhere, not after a lost answer', async () => {
    // Makes one change to draft 502 and tries to send it, with or without a failure. The service
    // works again afterwards, but a refused change stays on the phone until the next `sendDrafts`.
    const write = async (min_salary: string, failure?: Failure) => {
      if (failure) marketplace.fail(`${DRAFT}/save`, failure);
      await open({ draft_id: 502 });
      form().formInputJson.min_salary = min_salary;
      end();
      await sendDrafts();
      marketplace.recover();
    };
    // The service stores 14000 but its answer is lost. The next write must recognize 14000 as the
    // phone's own change and go into the same draft, instead of creating another one.
    await write('14000', { lost: true });
    await write('15000');
    expect([saved().data.minSalary, newDrafts()]).toEqual(['15000', []]);
    await write('16000', { status: 500 });
    // Changed between the refused save of 16000 and the next attempt. The service's draft
    // therefore keeps 15000 and 19000, and the phone's 16000 goes into a new draft.
    saved().data.maxSalary = '19000';
    await sendDrafts();
    expect(saved().data).toMatchObject({ minSalary: '15000', maxSalary: '19000' });
    expect(newDrafts()).toMatchObject([{ data: { jobTitle: 'Tailor', minSalary: '16000' } }]);
  });

  it('can’t be deleted or changed by another employer on this phone', async () => {
    marketplace.fail(`${DRAFT}/save`, { status: 500 });
    await open({ draft_id: 502 });
    form().formInputJson.min_salary = '14000';
    end();
    signInAs(4212);
    // For this employer, the draft counts as missing, and the deletion on the next line must not
    // touch the owner's unsent change.
    await openMissing(502);
    await DeleteDraft(502);
    marketplace.recover();
    await sendDrafts();
    // Still the old salary: with the other employer signed in, the waiting change isn't sent. It
    // arrives as 14000 after the owner has signed in again.
    expect(saved().data.minSalary).toBe('13000');
    signInAs(EMPLOYER);
    await sendDrafts();
    expect(saved().data.minSalary).toBe('14000');
  });

  it('keeps its former title when the title is cleared', async () => {
    const visit = await open({ draft_id: 502 });
    // An empty title isn't saved over the former one, but the salary changed in the same visit is.
    visit.title.type('');
    form().formInputJson.min_salary = '14000';
    visit.goBack();
    await sendDrafts();
    expect(saved().data).toMatchObject({ jobTitle: 'Tailor', minSalary: '14000' });
  });

  it('can be loaded again after a failure, and isn’t overwritten until then', async () => {
    marketplace.fail(`${DRAFT}/get`, { status: 500 });
    const visit = await open({ draft_id: 502 });
    expect(visit.failure).toMatchObject({ statusCode: 500 });
    visit.goBack();
    // The form was left without its draft ever having loaded. Sending its empty fields would wipe
    // the stored title.
    await sendDrafts();
    expect(saved().data.jobTitle).toBe('Tailor');
    marketplace.recover();
    await visit.load();
    expect([visit.failure, visit.title.jobTitle]).toEqual([null, 'Tailor']);
  });

  it('closes the form if it was posted or deleted elsewhere, and makes the home reload its list', async () => {
    // This flag is shared by the whole app, so it is reset first; otherwise a true left by another
    // test would pass the check.
    AppConstants.REFETCH_JOBPOST_HOME = false;
    await openMissing(77);
    expect([AppConstants.REFETCH_JOBPOST_HOME, newDrafts()]).toEqual([true, []]);
  });

  it.each([
    ['keeps what was written if', '14000', undefined, [{ data: { jobTitle: 'Tailor', minSalary: '14000' } }]],
    ['isn’t created again if its last save, whose answer was lost, was complete and', '14000', { lost: true }, []],
    ['isn’t created again if nothing was changed and', '13000', undefined, []],
  ])('%s it is posted or deleted elsewhere meanwhile', async (_, min_salary, failure, left) => {
    const visit = await open({ draft_id: 502 });
    form().formInputJson.min_salary = min_salary;
    // A row with a failure lets the save reach the service and loses the answer. The other rows
    // drop the request that reads the draft, so a changed salary can't be sent before the drafts
    // are cleared below.
    marketplace.fail(`${DRAFT}/${failure ? 'save' : 'get'}`, failure ?? { drop: true });
    visit.goBack();
    end();
    await sendDrafts();
    marketplace.recover();
    marketplace.state.drafts = [];
    // Several rounds, because a draft that is wrongly created again might appear in a later one.
    for (let home = 0; home < 3; home++) await sendDrafts();
    expect(newDrafts()).toMatchObject(left);
    expect(newDrafts()).toHaveLength(left.length);
  });

  it('is posted again only after a question if another device has posted it meanwhile', async () => {
    await open({ draft_id: 502 });
    fillIn(form(), { job_title: 'Tailor', phone_no: '9876543217' });
    const { state } = marketplace;
    // The other device's post takes the place of the draft: the draft is gone, and a post with the
    // same title and the id 9001 heads the list.
    state.drafts = [];
    state.jobPosts.unshift(
      createJobPost({ id: 9001, employerId: EMPLOYER, form: { ...state.jobPosts[0]!.form, job_title: 'Tailor' } }),
    );
    // Submits, answers the question and waits for the end of loading. It returns true if a newer
    // post than 9001 now heads the list, so declining must give false and agreeing true.
    const submit = async (isWanted: boolean) => {
      form().saveAndMoveNext(4);
      await answerQuestion(isWanted);
      await waitFor(() => expect(form().isLoading).toBe(false));
      return state.jobPosts[0]!.id > 9001;
    };
    expect([await submit(false), await submit(true)]).toEqual([false, true]);
  });

  it.each([
    ['is removed from the phone if it has arrived and only the answer was lost', { lost: true }, []],
    ['gets a new draft if it was refused', { status: 400 }, [{ data: { jobTitle: 'Tailor' } }]],
  ])('and submitted after another device has deleted it %s', async (_, failure, left) => {
    await getStore(HomeStore).callGetJobsAPI();
    await open({ draft_id: 502 });
    fillIn(form(), { job_title: 'Tailor', phone_no: '9876543217' });
    end();
    await sendDrafts();
    await open({ draft_id: 502 });
    // Otherwise the title's sector could arrive later, and change the post after it was sent.
    await untilAnswered();
    form().togglePosition(3);
    marketplace.state.drafts = [];
    marketplace.fail('/api/employer/jobposting/add', failure);
    // The list of job posts can't be read either, so the app can't look there at once to see
    // whether the post has arrived.
    marketplace.fail('/api/employer/jobposting/jobposts', { drop: true });
    form().saveAndMoveNext(4);
    await answerQuestion(true);
    await waitFor(() => expect(form().isLoading).toBe(false));
    marketplace.recover();
    end();
    // Settles the posts whose arrival was uncertain before `sendDrafts` runs. In the other order,
    // a post that did arrive could be sent as a draft first.
    await endArrived();
    await sendDrafts();
    expect(newDrafts()).toMatchObject(left);
    expect(await unfinishedPosts.all()).toHaveLength(left.length);
  });

  it.each([
    ['deleted', () => void DeleteDraft(502)],
    ['posted', () => form().markPosted(1)],
  ])('is removed from the phone when it is %s', async (_, settle) => {
    await open({ draft_id: 502 });
    form().formInputJson.min_salary = '14000';
    form().keepDraft();
    // Shows that the draft really was on the phone, without which the empty list at the end would
    // prove nothing.
    expect(await unfinishedPosts.all()).toHaveLength(1);
    // Settled while the form is still open, so ending the form must not store the post again.
    settle();
    end();
    await sendDrafts();
    expect(await unfinishedPosts.all()).toEqual([]);
  });
});

it.each([
  ['one draft', 'closed', () => {}, ['Night cook']],
  ['no draft', 'deleted', () => void DeleteDraft(form().draftKey), []],
  ['no draft', 'posted', () => form().markPosted(1), []],
])('leaves %s at the service if the post is %s while its draft is being created', async (_, __, settle, left) => {
  // Keeps the request open for 200 ms, so that `settle` below runs while the draft is being
  // created.
  marketplace.fail(`${DRAFT}/new`, { delay: 200 });
  const visit = await open();
  visit.title.type('Night cook');
  visit.title.commit();
  form().keepDraft();
  // Not awaited yet: the post has to be closed, deleted or posted during this round. The second
  // round, after it, can then remove a draft that was created in vain.
  const sent = sendDrafts();
  settle();
  end();
  await sent;
  await sendDrafts();
  // The service starts with ids up to 503, so higher ones were added by this test. A draft without
  // a title would show up as 'nothing' instead of going unnoticed.
  const added = marketplace.state.drafts.filter(({ id }) => id > 503);
  expect(added.map(({ data }) => data.jobTitle ?? 'nothing')).toEqual(left);
  expect(await unfinishedPosts.all()).toHaveLength(left.length);
});

it('keeps on the phone after a logout what the service doesn’t have, and a post that may have arrived', async () => {
  for (const [title, job_requirements] of [
    ['Night cook', ''],
    ['Day cook', 'Own knives'],
    ['Weekend cook', ''],
  ] as const) {
    (await open()).title.type(title);
    form().formInputJson.job_requirements = job_requirements;
    end();
  }
  // Marks the last of the three, the weekend cook, as a post that may have arrived.
  await doubts.note(aboutPost(form().draftKey), {});
  await sendDrafts();
  const titles = async () => (await unfinishedPosts.all()).map(({ draft_data }) => draft_data.jobTitle).sort();
  expect(await titles()).toHaveLength(3);
  forgetAccountData();
  // The night cook is complete at the service and may go. The day cook has requirements that just
  // the phone knows, and the weekend cook's arrival is still in doubt, so both stay.
  await waitFor(async () => expect(await titles()).toEqual(['Day cook', 'Weekend cook']));
});

describe('on a phone whose storage is full', () => {
  let room: jest.SpyInstance;
  beforeEach(() => {
    // Each write to storage fails, which leaves memory as the one place on the phone for the post.
    room = jest.spyOn(localStorage, 'setItem').mockImplementation(() => {
      throw new Error('The quota has been exceeded');
    });
  });
  // Without this, storage would stay full for the tests that follow.
  afterEach(() => room.mockRestore());

  it('saves the post at the service, in one draft', async () => {
    const visit = await open();
    visit.title.type('Night cook');
    Object.assign(form().formInputJson, answers);
    end();
    // The phone can't store that the draft was sent, yet further rounds must not create a second
    // one.
    for (let home = 0; home < 3; home++) await sendDrafts();
    expect(marketplace.state.drafts.filter(({ id }) => id > 503)).toMatchObject([{ data: { jobTitle: 'Night cook' } }]);
    await open({ draft_id: newDrafts()[0]!.id });
    expect(form().formInputJson).toMatchObject(answers);
  });

  it('warns the employer once if the service can’t be reached either', async () => {
    marketplace.fail(`${DRAFT}/*`, { drop: true });
    const visit = await open();
    visit.title.type('Night cook');
    // Leaving the app is when the post should be stored. Storage and service both fail here, so
    // the employer is told.
    leaveApp();
    await waitFor(() => expect(toast.showToast).toHaveBeenCalledWith(AppStrings.post_not_kept));
    end();
    await sendDrafts();
    // Ending the form and another failed attempt must not repeat the warning.
    expect(toast.showToast).toHaveBeenCalledTimes(1);
    // The post is still in memory, so the next attempt can send it.
    marketplace.recover();
    await sendDrafts();
    expect(newDrafts()).toMatchObject([{ data: { jobTitle: 'Night cook' } }]);
  });
});

it.each([
  ['sends it as a new draft if the service has another version', 502, ['Chef']],
  ['deletes it if the service has no such draft of this employer', 501, []],
])('takes over the draft stored by an earlier version of the app, and %s', async (_, draft_id, sent) => {
  signInAs(0);
  // The earlier version kept one draft as a single object under this key. It is stored before the
  // employer signs in, so the sign-in and `sendDrafts` have to find it and take it over.
  await storage.set(storageKeys.JP_DRAFT.name, JSON.stringify({ draft_id, draft_data: { jobTitle: 'Chef' } }));
  signInAs(EMPLOYER);
  await sendDrafts();
  expect((await unfinishedPosts.all()).every(({ isSent }) => isSent)).toBe(true);
  expect(newDrafts().map(({ data }) => data.jobTitle)).toEqual(sent);
  // The draft at the service must not be overwritten with the stored title. The check also passes
  // if there is no draft with this id.
  expect(marketplace.state.drafts.find(({ id }) => id === draft_id)?.data.jobTitle).not.toBe('Chef');
});

// The two rows cover two stored formats: a list of kept drafts with a key and an employer, and the
// older single draft without an owner. Draft 77 doesn't exist at the service.
it.each([
  [
    storageKeys.KEPT_DRAFTS,
    [{ key: -5, employer: EMPLOYER, draft_data: { minSalary: '15000' }, beyond: {}, isSent: false }],
  ],
  [storageKeys.JP_DRAFT.name, { draft_id: 77, draft_data: { minSalary: '15000' } }],
])('shows a toast when a new form continues a post that an earlier version has stored as %s', async (name, stored) => {
  signInAs(0);
  await storage.set(name, JSON.stringify(stored));
  signInAs(EMPLOYER);
  // Opened without a draft id, so the form has to find the stored post by itself.
  await open();
  expect(form().formInputJson.min_salary).toBe('15000');
  expect(toast.showToast).toHaveBeenCalledWith(AppStrings.unsaved_changes_are_back);
});

it('creates no second draft for one that an earlier version of the app has sent without an answer', async () => {
  const { data } = marketplace.state.drafts.find(({ id }) => id === 502)!;
  // Stored as unsent although its data equals the service's draft. Comparing the two has to reveal
  // that it did arrive, and mark it as sent instead of creating another draft.
  const kept = { key: -5, employer: EMPLOYER, draft_id: 502, draft_data: data, beyond: {}, isSent: false };
  await storage.set(storageKeys.KEPT_DRAFTS, JSON.stringify([kept]));
  await sendDrafts();
  expect([newDrafts(), await unfinishedPosts.all()]).toMatchObject([[], [{ draft_id: 502, isSent: true }]]);
});

it('sends no unfinished posts of employers with an odd id, and no unfinished edits', async () => {
  // The first round writes a new post as an employer with an odd id, the second edits the existing
  // job 1001 as the usual employer. Neither may cause a request to the draft service.
  for (const [userId, params] of [
    [4211, undefined],
    [EMPLOYER, { job_id: 1001 }],
  ] as const) {
    signInAs(userId);
    const visit = await open(params);
    visit.title.type('Night cook');
    visit.goBack();
    end();
    await sendDrafts();
  }
  expect(marketplace.requests.filter(({ path }) => path.startsWith(DRAFT))).toEqual([]);
});

describe('the first job post of a new employer', () => {
  const PHONE = '8123456789';
  const params = { fromCreateUser: true, normalBack: true };
  // Sets the phone number that counts as verified, or clears it with null. It is shared by the
  // whole app, so it is also cleared after each test.
  const verify = (phone: string | null) => (AppConstants.NEW_USER_VERIFIED_PHONE_NUMBER = phone);

  // Leaves an unfinished post behind that belongs to a verified phone number, as there is no
  // employer id yet. The number is cleared last, so each test starts unverified.
  beforeEach(async () => {
    signInAs(0);
    verify(PHONE);
    const visit = await open(params);
    visit.title.type('Night cook');
    Object.assign(form().formInputJson, answers);
    visit.goBack();
    end();
    verify(null);
  });
  afterEach(() => verify(null));

  it('is restored only after the same phone number has been verified again', async () => {
    // Differs from the stored number in the last digit alone, and must give an empty form.
    verify('8123456780');
    expect((await open(params)).title.jobTitle).toBe('');
    end();
    verify(PHONE);
    expect((await open(params)).title.jobTitle).toBe('Night cook');
    expect(form().formInputJson).toMatchObject(answers);
    // Without an account the post stays on the phone, and the draft service gets no request.
    expect(marketplace.requests.filter(({ path }) => path.startsWith(DRAFT))).toEqual([]);
  });

  it.each([
    [
      'posted',
      async () => {
        verify(PHONE);
        marketplace.state.jobPostTokens.set(PHONE, 'jpt-1');
        await open(params);
        form().formInputJson.phone_no = PHONE;
        await form().callCreatUserAPI();
        expect(form().isPosted).toBe(true);
      },
    ],
    [
      'moved to the account that the phone number has got in the meantime',
      async () => {
        signInAs(EMPLOYER);
        // The signed-in account is matched to the stored post by its phone number, which is its
        // user name.
        LoginModel.data.username = PHONE;
        await sendDrafts();
        expect(newDrafts()).toMatchObject([{ data: { jobTitle: 'Night cook' } }]);
      },
    ],
  ])('is not restored once it has been %s', async (_, happen) => {
    await happen();
    signInAs(0);
    end();
    verify(PHONE);
    // The same number is verified again, so an empty title shows that the post itself is gone and
    // not just hidden.
    expect((await open(params)).title.jobTitle).toBe('');
  });

  it.each([
    ['is deleted if it has arrived and only its answer was lost', { lost: true }, false, []],
    ['is deleted as well if a retry has found the account', { lost: true }, true, []],
    ['moves to an account that was created elsewhere if it never arrived', { drop: true }, false, [{ employer: 4230 }]],
    ['moves there as well if a retry has found the account', { drop: true }, true, [{ employer: 4230 }]],
  ])('%s', async (_, failure, isRetried, left) => {
    verify(PHONE);
    marketplace.state.jobPostTokens.set(PHONE, 'jpt-1');
    const opened = await open(params);
    fillIn(opened.form, { phone_no: PHONE });
    marketplace.fail('/api/employer/jobposting/add/', failure);
    // This check fails as well, so after the failed submission the app can't tell whether the
    // account was created.
    marketplace.fail('/api/auth/employer/check-user/', { status: 503 });
    await opened.form.callCreatUserAPI();
    marketplace.recover();
    const { employers } = marketplace.state;
    // A dropped request never created an account, so one with the same phone number is added as if
    // created elsewhere. With a lost answer, the service has already created the account itself.
    if ('drop' in failure) employers.push({ ...employers[0]!, userId: 4230, phone: PHONE });
    if (isRetried) await opened.form.callCreatUserAPI();
    end();
    verify(null);

    const account = employers.find(({ phone }) => phone === PHONE)!;
    // Gives the account the token for its id before the sign-in, whichever way the account came
    // about.
    account.token = `tok-${account.userId}`;
    signInAs(account.userId);
    LoginModel.data.username = PHONE;
    // First settles whether the submission arrived, then sends the rest. A post that arrived
    // leaves nothing on the phone; one that didn't now belongs to employer 4230.
    await endArrived();
    await sendDrafts();
    expect(await unfinishedPosts.all()).toMatchObject(left);
  });
});
