/*
 * Submits the job form against a simulated marketplace and checks three things: the requests that
 * were sent, the job posts that are stored, and the toasts and pages that the employer gets.
 * Before each test an employer is signed in, the home has loaded its list, and a new form is
 * filled in. The helpers work on the shared variable `form` at the time of the call, so a test
 * that needs a second form assigns it there. Many tests break a request, submit, call `recover`
 * and submit again, since an attempt without an answer must neither lose the job post nor create
 * it twice.
 */
import { runInAction } from 'mobx';
import { AppConstants } from '@/core/AppConstants';
import { navigation } from '@/core/navigation/navigation';
import type { NextPage } from '@/core/navigation/openNextPage';
import { forgetAccountData } from '@/core/session/accountData';
import * as toasts from '@/core/showToast';
import { getStore } from '@/core/stores/useStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { HomeStore } from '@/stores/dashboard/HomeStore';
import { useMarketplace } from '@marketplace/testing';
import { answerQuestion } from '../../../jest/answerQuestion';
import { waitFor } from '../../../jest/waitFor';
import { fillIn, signIn } from './fixture';
import { FormController } from './FormController';
import { textCleaner } from './inputCleaners';
import { dropHiddenAnswer, restoreSectorAnswer } from './sectorAnswers';

const marketplace = useMarketplace();
const reset = jest.spyOn(navigation, 'navigateAndReset').mockResolvedValue();
const replace = jest.spyOn(navigation, 'replace').mockImplementation(() => {});
const pop = jest.spyOn(navigation, 'pop').mockImplementation(() => {});
const showToast = jest.spyOn(toasts, 'showToast').mockImplementation(() => {});

const GENERATE = '/api/auth/employer/generate-otp/';
const VERIFY = '/api/auth/employer/verify-otp/';
const ADD = '/api/employer/jobposting/add/';
/**
 * Counts requests by their exact path, whatever their method, and includes those that were made to
 * fail.
 */
const sentTo = (path: string) => marketplace.requests.filter((request) => request.path === path);
const postedBody = () => sentTo(ADD).at(-1)?.body as Record<string, unknown>;
const events = (name: string) =>
  (marketplace.state.events as { event_name: string }[]).filter(({ event_name }) => event_name === name);

let form: FormController;

beforeEach(async () => {
  // This clears the recorded calls only. The replacements given to the spies above stay in place,
  // so no test opens a real page or toast.
  jest.clearAllMocks();
  forgetAccountData();
  AppConstants.IS_JOB_ADDED_EDITED = false;
  signIn();
  // The list is loaded before the form is used. A test further down signs in again without this
  // step, and there the employer has to be asked whether a similar job post is the lost one.
  await getStore(HomeStore).callGetJobsAPI();
  form = new FormController();
  form.generateJobPostSessionId();
  fillIn(form);
});

/**
 * The end of loading marks the end of an attempt, not its success. If a code is needed, the dialog
 * is open at this point and nothing is posted until `callValidateOtp` has run.
 */
const submit = async () => {
  form.saveAndMoveNext(4);
  await waitFor(() => expect(form.isLoading).toBe(false));
};

it('posts the job at once when no code is needed', async () => {
  form.job_posted_event = 'job_posted_from_bb';
  await form.continueDraft(501, () => true);
  // The form is filled in again after the draft was loaded, so that the checks below meet the
  // fixture's values and not those of the draft.
  fillIn(form);
  await submit();
  // The marketplace keeps its newest job post first, so index 0 is the one just posted.
  const job = marketplace.state.jobPosts[0]!;
  expect(job).toMatchObject({ employerId: 4211, form: { job_title: 'Cook', location: 'Kothrud' } });
  expect(form.job_post_id).toBe(job.id);
  expect(showToast.mock.calls).toEqual([['Job posted successfully']]);
  expect(reset.mock.calls).toEqual([['JobPostInfo', { showBack: false, jobId: job.id }]]);
  expect(AppConstants.IS_JOB_ADDED_EDITED).toBe(true);
  // Removing the draft, marking the lead and recording the event may end after loading does, so
  // each of them is waited for.
  await waitFor(() => expect(marketplace.state.drafts.some(({ id }) => id === 501)).toBe(false));
  await waitFor(() => expect(marketplace.state.formLeads).toMatchObject([{ is_job_posted: true }]));
  await waitFor(() =>
    expect(events('job_posted_from_bb')).toMatchObject([
      { attributes: { job_post_id: job.id, jobPostSessionId: form.jobPostSessionId, isUserSignedIn: true } },
    ]),
  );
});

it('leads to the page with additional requirements in the newer form', async () => {
  form.newSkillsForm = true;
  form.formInputJson.work_experience = { min_experience: 0, max_experience: 12 };
  await submit();
  const jobId = form.job_post_id;
  const next: NextPage = { className: 'JobPostInfo', pageParams: { showBack: false, jobId } };
  // An empty text takes a toast away. Success is not announced at this point, and the next page is
  // only handed on as `navigateTo`.
  expect(showToast.mock.calls).toEqual([['']]);
  expect(replace.mock.calls).toEqual([['AdditionalInfo', { showBack: false, jobId, navigateTo: next }]]);

  form.formInputJson.age = { min_age: '15', max_age: '30' };
  await form.updateAdditionalInfo(next);
  expect(form.formInputError.ageError).toBe('Minimum age cannot be less than 16');
  form.formInputJson.age = { min_age: '18', max_age: '30' };
  // With `lost` the service carries out the request and only the answer goes missing. The app
  // can't tell whether the age was saved, so it stays on the page until a repeated call succeeds;
  // `reset` is called just once in the whole test.
  marketplace.fail(`/api/employer/jobposting/edit/${jobId}`, { lost: true });
  await form.updateAdditionalInfo(next);
  expect(showToast).toHaveBeenLastCalledWith(AppStrings.not_known_if_done);
  marketplace.recover();
  await form.updateAdditionalInfo(next);
  expect(marketplace.state.jobPosts[0]!.form).toMatchObject({ job_title: 'Cook', age: { min_age: '18' } });
  expect(reset.mock.calls).toEqual([['JobPostInfo', next.pageParams]]);
});

it('sends nothing while a step is invalid', async () => {
  form.formInputJson.phone_no = '';
  await submit();
  expect(showToast.mock.calls).toEqual([['Please check the error message']]);
  expect(form.formInputError.companyNumberError).toBe('Please enter valid phone number');
  expect([...sentTo(GENERATE), ...sentTo(ADD)]).toEqual([]);
});

it('hides the message about errors on the next step, but no other', () => {
  for (const [text, times] of [
    [AppStrings.unsaved_changes_are_back, 0],
    ['Please check the error message', 1],
  ] as const) {
    // `showToast` is replaced and doesn't set the text, so the text is written straight into the
    // observable toast.
    runInAction(() => (toasts.toast.text = text));
    form.saveAndMoveNext(2);
    // The recorded calls add up over the loop, so the case that expects none has to come first:
    // `Array(0)` gives no call, then `Array(1)` gives the one that hides the message.
    expect(showToast.mock.calls).toEqual(Array(times).fill(['']));
  }
});

it('lets the employer request a new code at once if the answer to a code was lost and the code is used up', async () => {
  form.formInputJson.phone_no = '9123456780';
  await submit();
  form.otp = marketplace.codeSentTo('9123456780')!;
  // The service accepts the code and uses it up, but the app doesn't learn of it. The countdown
  // therefore stays at 30, and the code can be entered again.
  marketplace.fail(VERIFY, { lost: true });
  await form.callValidateOtp();
  expect(form).toMatchObject({ showOTPError: false, counter: 30 });
  marketplace.recover();
  await form.callValidateOtp();
  // The second try fails because the code is used up. Setting the counter to 0 spares the employer
  // the rest of the 30 seconds before a new code can be requested.
  expect(form).toMatchObject({ otpError: AppStrings.otp_may_be_used, counter: 0 });
});

it('verifies a phone number that is not the account’s by a code, and posts the job once', async () => {
  form.formInputJson.phone_no = '9123456780';
  await submit();
  expect(form).toMatchObject({ showOtpVerificationDialog: true, isExistingUser: true, counter: 30 });

  form.otp = '0';
  await form.callValidateOtp();
  expect(form).toMatchObject({ showOTPError: true, otpError: 'Please enter valid OTP', isLoading: false });

  form.otp = marketplace.codeSentTo('9123456780')!;
  marketplace.fail(VERIFY, { drop: true });
  await form.callValidateOtp();
  expect(form).toMatchObject({ showOTPError: false, showOtpVerificationDialog: true });
  marketplace.recover();
  // The phone submits the code that it reads from the SMS while the employer taps the button.
  await Promise.all([form.callValidateOtp(), form.callValidateOtp()]);
  // The wrong code, the dropped request and the pair of simultaneous calls add up to three
  // requests, and only one job post comes out of them.
  expect(sentTo(VERIFY)).toHaveLength(3);
  expect(sentTo(ADD)).toHaveLength(1);
  // The job is posted with the token of the account that is signed in, although the verified
  // number is a different one.
  expect(sentTo(ADD)[0]!.headers.authorization).toBe('Bearer tok-4211');
  expect(form.showOtpVerificationDialog).toBe(false);
});

// The first three rows show that the request for a code goes out even for the account's own
// number; its answer tells whether a code is needed. A failure there can be named, as no job was
// sent yet. After the job post was sent, a dropped connection or a status 500 leaves the outcome
// open, and only an error in the body is a definite refusal.
it.each([
  ['no connection', GENERATE, { drop: true }, 'Internet connection seems missing, please try again later.'],
  ['a broken service', GENERATE, { status: 500 }, 'Something went wrong, please try again later.'],
  ['a refusal in words', GENERATE, { body: { error: 'This number is blocked' } }, 'This number is blocked'],
  ['no connection', ADD, { drop: true }, AppStrings.not_known_if_posted],
  ['a broken service', ADD, { status: 500 }, AppStrings.not_known_if_posted],
  ['a refusal', ADD, { body: { error: 'No' } }, 'Something went wrong.'],
])('shows a toast after %s at %s, and the job can be submitted again', async (_, path, failure, words) => {
  await form.continueDraft(501, () => true);
  fillIn(form);
  marketplace.fail(path, failure);
  await submit();
  expect(showToast.mock.calls).toEqual([[words]]);
  expect(reset).not.toHaveBeenCalled();
  // Draft 501 has to survive a failed attempt, since it may be all that the employer has left of
  // the job. It goes only after the second, successful one.
  expect(marketplace.state.drafts).toMatchObject([{ id: 501 }, {}, {}]);
  marketplace.recover();
  await submit();
  expect(reset).toHaveBeenCalled();
  await waitFor(() => expect(marketplace.state.drafts).not.toContainEqual(expect.objectContaining({ id: 501 })));
});

// The columns are the answer to the question, whether the questions are loaded before submitting,
// and the result: the number of job posts sent with an answer, the position of the form, and the
// error. Without an answer nothing is sent and the form ends at position 2, where the error is
// shown.
it.each([
  ['waits for them and sends the answers', 'mon_fri', false, [1, 3, '']],
  ['waits for them and shows those without an answer', '', false, [0, 2, 'Please select one from above']],
  ['shows those that have appeared after their step was left', '', true, [0, 2, 'Please select one from above']],
])('as to the questions of the city, %s', async (_, employer_availability, isLoaded, result) => {
  // The delay keeps the questions outstanding while the form is submitted. Only the row with
  // `isLoaded` waits for them first.
  marketplace.fail('/api/employer/jobposting/jobpostconfiguration', { delay: 200 });
  fillIn(form, { city: 'delhi', employer_availability });
  const questions = form.checkCallTimings();
  if (isLoaded) await questions;
  await submit();
  // A job post sent without the answer would not be counted here, so the 1 in the first row proves
  // that the answer was sent along.
  const sent = sentTo(ADD).filter(({ body }) => (body as Partial<typeof form.formInputJson>).employer_availability);
  expect([sent.length, form.currentPosition, form.formInputError.employerAvailability]).toEqual(result);
});

describe('when the answer to the job post gets lost', () => {
  const LIST = '/api/employer/jobposting/jobposts';
  // Recognises the fixture's job posts by their locality and not by their title, so one that was
  // changed to "Baker" is counted too.
  const cooks = () => marketplace.state.jobPosts.filter(({ form: { location } }) => location === 'Kothrud');
  const lastToast = () => showToast.mock.lastCall;

  /** Submits the job post, but loses the answer and lets the following search for it fail. */
  async function submitWithoutAnswer(isArriving = true): Promise<void> {
    marketplace.fail(ADD, { ...(isArriving ? { lost: true } : { drop: true }), delay: 100 });
    form.saveAndMoveNext(4);
    await waitFor(() => expect(sentTo(ADD)).toHaveLength(1));
    // The list fails only from here on, so requests before the job post are answered as usual. The
    // delay of 100 ms leaves time to get here before the lost answer starts the search.
    marketplace.fail(LIST);
    await waitFor(() => expect(form.isLoading).toBe(false));
    expect(showToast.mock.calls).toEqual([[AppStrings.not_known_if_posted]]);
    expect(reset).not.toHaveBeenCalled();
    // The home reloads its list, where the employer is asked to check.
    expect(AppConstants.IS_JOB_ADDED_EDITED).toBe(true);
    marketplace.recover();
  }

  /** Submits the job post again. `answer` tells whether the employer agrees to post it a second time. */
  async function submitAgain(answer?: boolean): Promise<void> {
    form.saveAndMoveNext(4);
    if (answer !== undefined) await answerQuestion(answer, form.screenKey);
    await waitFor(() => expect(form.isLoading).toBe(false));
  }

  it.each([
    ['finds it unchanged', {}, undefined, 'Job posted successfully', '15000'],
    ['adds what has been corrected since', { min_salary: '19000' }, undefined, 'Job posted successfully', '19000'],
    [
      'says that the first version counts if the correction is refused',
      { min_salary: '19000' },
      { status: 400 },
      AppStrings.first_version_stands,
      '15000',
    ],
  ])('looks for the job post instead of posting it again, and %s', async (_, changes, failure, news, min_salary) => {
    await submitWithoutAnswer();
    // The form now differs from the job post that has arrived. Submitting again has to edit that
    // one: in each row there is still one job post and one request to add it.
    Object.assign(form.formInputJson, changes);
    if (failure) marketplace.fail(`/api/employer/jobposting/edit/${cooks()[0]!.id}`, failure);
    await submitAgain();
    expect(lastToast()).toEqual([news]);
    expect([cooks().length, sentTo(ADD).length, cooks()[0]!.form.min_salary]).toEqual([1, 1, min_salary]);
    expect(reset.mock.calls).toEqual([['JobPostInfo', { showBack: false, jobId: cooks()[0]!.id }]]);
  });

  // The first failure hits reading as well as writing, so the app can't check what became of the
  // correction. The second drops only the PUT; the job can still be read, which shows that the
  // correction has not arrived, and the toast can say so.
  it.each([
    ['may have arrived', { status: 500 }, AppStrings.not_known_if_posted],
    ['has not arrived', { method: 'PUT', drop: true }, AppStrings.no_internet],
  ])('keeps a correction that %s in the form, and sends it again', async (_, failure, words) => {
    await submitWithoutAnswer();
    form.formInputJson.min_salary = '19000';
    marketplace.fail(`/api/employer/jobposting/edit/${cooks()[0]!.id}`, failure);
    await submitAgain();
    expect([lastToast(), form.isPosted]).toEqual([[words], false]);
    marketplace.recover();
    await submitAgain();
    expect([lastToast(), cooks()]).toMatchObject([['Job posted successfully'], [{ form: { min_salary: '19000' } }]]);
    expect(cooks()).toHaveLength(1);
  });

  it('does not turn the job post that has arrived into another job', async () => {
    await submitWithoutAnswer();
    // Another title makes it another job. The employer is asked, and after a "yes" a second job
    // post is added, while the first keeps its title.
    form.formInputJson.job_title = 'Baker';
    await submitAgain(true);
    expect(cooks().map((post) => post.form.job_title)).toEqual(['Baker', 'Cook']);
  });

  it('does not mistake an older job post for it that the home had not listed', async () => {
    // The home has listed the first `length` job posts of this employer, so the one at index
    // `length` is the first that it doesn't know. It gets the form's own content below and would
    // pass for the lost job post if only the content were compared.
    const { length } = getStore(HomeStore).postsListed!;
    const older = marketplace.state.jobPosts.filter(({ employerId }) => employerId === 4211)[length]!;
    Object.assign(older.form, form.formInputJson);
    marketplace.fail(ADD);
    await submit();
    expect([lastToast(), form.isPosted]).toEqual([[AppStrings.not_known_if_posted], false]);
  });

  it('posts a job that never arrived, although another form has posted one like it since', async () => {
    await form.beginDraft();
    await submitWithoutAnswer(false);
    // `submitAgain` works on the shared `form`, so the first form is put aside while another one
    // posts the same job, and is then put back.
    const dropped = form;
    form = new FormController();
    fillIn(form);
    await submitAgain();
    form = dropped;
    // The changed working hours only serve to tell the two job posts apart in the result.
    form.formInputJson.job_timings = 'Night shift';
    await submitAgain();
    expect(cooks().map((post) => post.form.job_timings)).toEqual(['Night shift', expect.stringContaining('am')]);
  });

  it.each([
    ['posts a job that never arrived without asking', false, undefined, 1],
    ['asks before it posts one that may have arrived, and changes nothing after a "no"', true, false, 1],
    ['posts one that may have arrived after a "yes"', true, true, 2],
  ])('an hour and many job posts later %s', async (_, isThere, answer, count) => {
    await submitWithoutAnswer(isThere);
    const { jobPosts } = marketplace.state;
    // Thirty newer job posts of the same employer push the lost one far down the list, so a look
    // at its beginning would not find it.
    jobPosts.unshift(
      ...Array.from({ length: 30 }, (_, index) => ({ ...jobPosts.at(-1)!, id: 9500 + index, employerId: 4211 })),
    );
    // One millisecond more than an hour. The clock stands still at this value until `mockRestore`,
    // which later tests depend on.
    const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 3_600_001);
    form.formInputJson.min_salary = '19000';
    await submitAgain(answer);
    clock.mockRestore();
    // The newest comes first: a count of 2 gives 19000 and 15000, and a count of 1 only 15000, the
    // version that arrived before. If nothing had arrived, the corrected version is the only one.
    const salaries = ['19000', '15000'].slice(-count);
    expect(cooks().map((post) => post.form.min_salary)).toEqual(isThere ? salaries : ['19000']);
  });

  it.each([
    ['was lost', { lost: true }],
    ['never arrived', { drop: true }],
  ])('tells it apart from one like it that the home could not list yet, if it %s', async (_, failure) => {
    await submit();
    const home = getStore(HomeStore);
    // The reload fails, so the home has no list that contains the first job post when the second
    // form, with the same content, is submitted.
    marketplace.fail(LIST);
    home.resetValues();
    await home.callGetJobsAPI();
    marketplace.recover();

    fillIn((form = new FormController()));
    marketplace.fail(ADD, failure);
    await submit();
    marketplace.recover();
    // If the answer was lost, the first attempt may already find its own job post in the list,
    // which works again here. Only otherwise is a second attempt needed.
    if (!form.isPosted) await submitAgain();
    // Two job posts mean that the second was neither mistaken for the first nor posted twice.
    expect([lastToast(), cooks().length]).toEqual([['Job posted successfully'], 2]);
  });

  it('asks the employer on the form, even below another screen, if the job post found may be an older one', async () => {
    form.screenKey = 'form';
    const inFront = jest.spyOn(navigation, 'screenInFront').mockReturnValue('another');
    marketplace.state.jobPosts[1]!.form.job_title = 'Cook';
    // Signing in again without loading the home's list leaves the form with nothing to tell old
    // job posts from new ones. As an older one now has the same title, only the employer can
    // decide.
    forgetAccountData();
    signIn();
    await submitWithoutAnswer(false);
    await submitAgain(false);
    // After a "no" nothing is posted and no toast is added: the single call is the one from the
    // first attempt.
    expect([cooks().length, showToast.mock.calls.length]).toEqual([0, 1]);
    await submitAgain(true);
    expect([lastToast(), cooks().length]).toEqual([['Job posted successfully'], 1]);
    inFront.mockRestore();
  });

  it('finds it also if its draft is continued after a sign-out, and if it waits for a plan', async () => {
    signIn(4218);
    await getStore(HomeStore).callGetJobsAPI();
    await form.continueDraft(502, () => true);
    const phone_no = marketplace.state.employers.find(({ userId }) => userId === 4218)!.phone;
    fillIn(form, { phone_no });
    await submitWithoutAnswer();
    cooks()[0]!.waitsForPlan = true;
    // The account's data is dropped and a new form is created below. The new form gets hold of the
    // earlier attempt by continuing draft 502, not through the old form.
    forgetAccountData();

    signIn(4218);
    form = new FormController();
    await form.continueDraft(502, () => true);
    fillIn(form, { phone_no });
    await submitAgain();
    expect([lastToast(), cooks().length]).toEqual([['Job posted successfully'], 1]);
  });
});

it('requests no second code after a lost answer to the job post, but does so after a refusal', async () => {
  form.formInputJson.phone_no = '9123456780';
  await submit();
  form.otp = marketplace.codeSentTo('9123456780')!;
  marketplace.fail(ADD);
  await form.callValidateOtp();
  marketplace.fail(ADD, { body: { error: 'Please verify your phone number' } });
  await submit();
  // The phone number stays verified after an unanswered job post, so the second attempt goes
  // straight to posting: one request for a code, two for the job.
  expect([sentTo(GENERATE).length, sentTo(ADD).length]).toEqual([1, 2]);
  // The refusal may mean that the service wants a new code.
  await submit();
  expect(form.showOtpVerificationDialog).toBe(true);
  expect(sentTo(GENERATE)).toHaveLength(2);
});

it('treats status 201 as success, and waits for a slow answer', async () => {
  // The answer is prepared by hand, so the id 9001 shows that the form takes the id from the
  // answer itself.
  marketplace.fail(ADD, { status: 201, body: { error: null, data: { id: 9001 } }, delay: 3100 });
  form.saveAndMoveNext(4);
  await waitFor(() => expect(reset).toHaveBeenCalled());
  expect(form.job_post_id).toBe(9001);
});

describe('the body of a job post', () => {
  const bodyOf = async () => {
    await submit();
    return postedBody();
  };

  it('has null for questions not asked in the city, and no answers to those not asked for the job', async () => {
    await form.checkCallTimings();
    // Both answers were given before the job became one for which they are not asked. They must
    // not reach the service.
    const answers = { is_work_from_home_job: true, should_tap_off_job: true };
    Object.assign(form.formInputJson, { industry: 'nurse', job_title: 'Nurse', ...answers });
    const body = await bodyOf();
    expect(body).toMatchObject({
      whatsapp_no: null,
      employer_availability: null,
      employer_availability_days: null,
      employer_availability_from_time: null,
      salary_bonus_value: null,
      salary_bonus_type: null,
      salary_bonus: '',
      should_tap_off_job: false,
      work_experience: null,
      skills_v2: [],
      added_from: 'app',
    });
    // These fields are left out altogether, unlike the ones above, which are sent as null, false
    // or empty.
    for (const field of ['is_work_from_home_job', 'additional_charges', 'jobcategory_constant_value']) {
      expect(body).not.toHaveProperty(field);
    }
    // The answers are dropped from the body only. The form keeps them, in case the employer
    // returns to a job for which they are asked.
    expect(form.formInputJson).toMatchObject(answers);
  });

  it('contains the deposit and the bonus, also when it is sent again', async () => {
    form.selectDeselectAdditionalCharges(0);
    Object.assign(form.formInputJson.additional_charges, { amount: '500', purpose: 'Uniform' });
    form.selectDeselectAdditionalBonus(0);
    form.formInputJson.salary_bonus = { amount: '2000', purpose: 'Yearly' };
    marketplace.fail(ADD);
    const first = await bodyOf();
    marketplace.recover();
    const second = await bodyOf();
    // The token is the one field that may differ between the two attempts. Everything else has to
    // be the same, so building the first body must not have used up or changed the form's values.
    expect(second).toEqual({ ...first, job_post_token: expect.any(String) });
    expect(second).toMatchObject({
      additional_charges: { selected: true, amount: '500', purpose: 'Uniform' },
      salary_bonus_value: '2000',
      salary_bonus_type: 'Yearly',
    });
    // The bonus is sent as a separate value and type, in place of the object that the form holds.
    expect(second).not.toHaveProperty('salary_bonus');
    expect(form.formInputJson.salary_bonus).toEqual({ amount: '2000', purpose: 'Yearly' });
  });

  // The rows lie at the limits: 11 months still gets the lowest answer, 12 the middle one, and 24
  // the highest.
  it.each([
    [11, '0_6_months'],
    [12, '1_2_years'],
    [24, 'gt_2_years'],
  ])('contains the older answer for a minimum experience of %d months', async (min_experience, experience) => {
    form.newSkillsForm = true;
    form.formInputJson.work_experience = { min_experience, max_experience: 120 };
    expect(await bodyOf()).toMatchObject({ experience });
  });

  // `newSkillsForm` is not set here, unlike in the test above, so a range left in the form is sent
  // as null.
  it('lacks the range of experience if the form no longer shows it', async () => {
    form.formInputJson.work_experience = { min_experience: 60, max_experience: 120 };
    expect(await bodyOf()).toMatchObject({ work_experience: null });
  });

  it('has no spare blanks in place of signs that were dropped in the description', async () => {
    form.formInputJson.job_description = textCleaner('Teaches C++ and C++');
    expect(await bodyOf()).toMatchObject({ job_description: 'Teaches C and C' });
  });

  // The absence of a deposit is stated with an amount of 0. For the nurse above, the same field is
  // missing from the body.
  it('says that there is no deposit in sectors where one is common', async () => {
    expect(await bodyOf()).toMatchObject({ additional_charges: { amount: 0, purpose: 'NO_CHARGES' } });
  });
});

describe('an edit', () => {
  const EDIT = '/api/employer/jobposting/edit/1002';
  const TIMINGS = '/api/employer/jobposting/jobpostconfiguration';
  /** A job as other clients of the marketplace post it: with nulls, numbers instead of text, and unknown fields. */
  const foreign = {
    city: 'pune',
    job_title: 'Cook',
    industry: 'cook',
    min_salary: 14000,
    max_distance_allowed_in_km: 1000,
    sub_city: 'pimpri',
    gender: null,
    job_requirements: null,
    job_description: null,
    interview_timings: null,
    should_tap_off_job: null,
    terms: null,
    work_experience: null,
    skills_v2: [{ label: 'Tandoor', value: 'tandoor', is_must_have: null, rank: 3 }],
    skills_required: [{ value: 'Fire dancing', type: 'own' }],
    preferred_qualifications: [{ question: { name: 'shift' }, values: ['Night'] }],
    additional_charges: { amount: 500, purpose: 'Apron' },
    salary_bonus_value: 2000,
    salary_bonus_type: null,
    whatsapp_no: '9999999999',
    employer_availability: 'custom',
    employer_availability_days: ['monday'],
    employer_availability_from_time: null,
  };
  // Pune doesn't ask these questions, so they are sent as null even where the received job has
  // values, such as the call days.
  const notAsked = {
    whatsapp_no: null,
    employer_availability: null,
    employer_availability_days: null,
    employer_availability_from: null,
    employer_availability_from_time: null,
    employer_availability_to: null,
    employer_availability_to_time: null,
  };
  // The same path is also used to read the job, so only the PUT requests count as edits.
  const edits = () => sentTo(EDIT).filter(({ method }) => method === 'PUT');
  const stored = () => marketplace.state.jobPosts.find(({ id }) => id === 1002)!.form;

  /** Opens the job for editing, goes through all steps, and submits it. Yields the body of the request. */
  async function sent(job: object, change = () => {}) {
    Object.assign(stored(), job);
    // The service returns no working hours for this job. The test below checks that the form
    // doesn't add the field by itself.
    delete stored().job_timings;
    form = new FormController();
    await form.loadDocuments();
    await form.callGetJobByIdAPI(1002);
    await waitFor(() => expect(sentTo('/api/employer/jobposting/get-sub-city/')).toHaveLength(1));
    // The request for the sub-cities is recorded before its answer has been handled. The short
    // pause lets the answer arrive, so that it can't interfere with the change made below.
    await new Promise((resolve) => setTimeout(resolve, 50));
    // The order matters: the change has to meet the restored sector answers, and the hidden ones
    // are dropped only after it, as it may decide which are hidden.
    restoreSectorAnswer(form);
    change();
    dropHiddenAnswer(form);
    form.togglePosition(3);
    await submit();
    return edits().at(-1)!.body as Record<string, unknown>;
  }

  // Each row gives the fields that differ in the received job, the change made in the form, and
  // the fields that then differ in the body. Untouched values keep their type: the salary stays
  // the number 14000, and becomes the text "15000" only when it is changed. Choosing another
  // distance also resets the sub-city, which belonged to the former one.
  it.each<[string, object, () => void, object]>([
    ['an unchanged job as it was received', {}, () => {}, {}],
    ['null for a missing sub-city', { sub_city: null }, () => {}, {}],
    ['a distance that the form doesn’t offer', { max_distance_allowed_in_km: 5 }, () => {}, {}],
    [
      'a changed salary, and all else as it was received',
      {},
      () => (form.formInputJson.min_salary = '15000'),
      { min_salary: '15000' },
    ],
    ['a chosen gender', {}, () => form.getGender(1), { gender: 'female' }],
    [
      'another distance with its sub-city',
      {},
      () => form.selectDeselectDistanceWithin(0),
      { max_distance_allowed_in_km: '10', sub_city: null },
    ],
    [
      'an added skill',
      {},
      () => form.getSkills([{ key: 'Chinese', title: 'Chinese', isSelected: true }]),
      {
        skills_required: [
          { value: 'Fire dancing', type: 'industry' },
          { value: 'Chinese', type: 'industry' },
        ],
      },
    ],
    [
      'a removed bonus',
      { salary_bonus_type: 'Diwali' },
      () => form.selectDeselectAdditionalBonus(1),
      { salary_bonus_value: null, salary_bonus_type: null },
    ],
  ])('sends %s', async (_, job, change, changed) => {
    const body = await sent({ ...foreign, ...job }, change);
    // The received deposit has no `selected`. The form adds it even if nothing was changed.
    const additional_charges = { selected: true, amount: 500, purpose: 'Apron' };
    // Later objects win: the received job, then the questions that the city doesn't ask, then what
    // the row has changed.
    expect(body).toMatchObject({ ...foreign, ...job, ...notAsked, additional_charges, ...changed });
    for (const field of ['referrer', 'job_timings', 'is_work_from_home_job', 'age'])
      expect(body).not.toHaveProperty(field);
    expect(showToast.mock.calls).toEqual([['Job edited successfully']]);
    // An edit returns to the page before it, while a new job post opens a page of its own.
    expect([pop.mock.calls.length, form.job_post_id]).toEqual([1, 1002]);
  });

  // Missing hours are shown as 9 and 20, but sent as null while nobody touches them. Changing the
  // start to 10 sends 10 and 20, because an hour that the employer has seen beside a changed one
  // counts as confirmed.
  it.each([
    ['as they were received', () => {}, [null, null]],
    ['both as shown if one was changed', () => (form.formInputJson.employer_availability_from_time = '10'), ['10', 20]],
    [
      'both as shown if the call days were changed',
      () => (form.formInputJson.employer_availability = 'mon_fri'),
      [9, 20],
    ],
  ])('sends the call hours %s', async (_, change, hours) => {
    // Mumbai asks about the call hours, unlike the Pune of `foreign`, where they would be sent as
    // null.
    const body = await sent({ ...foreign, city: 'mumbai', employer_availability_to_time: null }, change);
    expect([body.employer_availability_from_time, body.employer_availability_to_time]).toEqual(hours);
  });

  // A minimum of 60 months would give "gt_2_years", but the received "0_6_months" stays as long as
  // the range is untouched. Only a new minimum, here 24, has the older answer worked out again.
  it.each([
    ['as it was received with an unchanged range', () => {}, '0_6_months'],
    ['that fits a changed range', () => form.setMinExperience({ value: 24 }), 'gt_2_years'],
  ])('sends the older answer about the experience %s', async (_, change, experience) => {
    const work_experience = { min_experience: 60, max_experience: 120 };
    const body = await sent({ ...foreign, work_experience, experience: '0_6_months' }, change);
    expect(body.experience).toBe(experience);
  });

  const atHome = { industry: 'telecalling', job_title: 'Telecaller', is_work_from_home_job: true };
  const raised = { min_salary: 16000, max_salary: 25000 };
  // The columns are the job as loaded, the change on the other device, the change in this form,
  // and the fields whose result follows from neither alone. In the last row the form has 15000 to
  // 20000 and the other device 16000 to 25000. Both ends are taken from the form, as 15000 to
  // 25000 is a range that nobody chose.
  it.each<[string, object, object, Partial<typeof form.formInputJson>, object]>([
    [
      'keeps it',
      {},
      {
        ...raised,
        additional_charges: { amount: 0, purpose: 'NO_CHARGES' },
        salary_bonus_value: 3000,
        salary_bonus_type: 'Diwali',
      },
      { no_of_openings: '9' },
      {},
    ],
    ['keeps it also for work from home', { ...atHome, is_work_from_home_job: false }, atHome, {}, {}],
    ['overwrites the same field', {}, { gender: 'male' }, { gender: 'female' }, {}],
    [
      'overwrites what fits only together: both ends of the salary',
      { max_salary: 20000 },
      raised,
      { min_salary: '15000' },
      { max_salary: 20000 },
    ],
  ])('made after another device has changed the job %s', async (_, job, elsewhere, here, outcome) => {
    // Both changes are made after the form was loaded, so they start from the same version of the
    // job.
    await sent({ ...foreign, ...job }, () => {
      Object.assign(stored(), elsewhere);
      Object.assign(form.formInputJson, here);
    });
    // The page after an edit sends the whole job post again.
    await form.updateAdditionalInfo({ className: null });
    const merged = { ...elsewhere, ...here, ...outcome };
    // Both requests have to carry the merged job. If the second were built from the job as first
    // loaded, it would undo the other device's change.
    expect(edits().map(({ body }) => body)).toMatchObject([merged, merged]);
  });

  it('keeps the new locality from another device after a tap on the distance that is already selected', async () => {
    const body = await sent({ ...foreign, max_distance_allowed_in_km: 10, sub_city: '' }, () => {
      stored().location = 'Hadapsar';
      // Index 0 is the distance of 10 km, which the job already has. Choosing another distance
      // would reset the sub-city to null, but this tap must not count as a change, or the form's
      // old locality could replace the new one.
      form.selectDeselectDistanceWithin(0);
      expect(form.changedFields).toEqual([]);
    });
    expect(body).toMatchObject({ location: 'Hadapsar', max_distance_allowed_in_km: 10, sub_city: '' });
  });

  it('is sent as the form was loaded if the job can’t be read again', async () => {
    const body = await sent({ ...foreign, gender: 'male' }, () => {
      stored().gender = 'both';
      // Only reading fails, so the edit itself gets through. Without the current version there is
      // nothing to merge with, and the loaded "male" replaces the other device's "both".
      marketplace.fail(EDIT, { method: 'GET', status: 500 });
    });
    expect(body).toMatchObject({ gender: 'male' });
  });

  it('takes back its own change, but no other, after a lost answer', async () => {
    await sent(foreign, () => {
      form.formInputJson.min_salary = '15000';
      marketplace.fail(EDIT, { lost: true });
    });
    expect([showToast.mock.lastCall, stored().min_salary]).toEqual([[AppStrings.not_known_if_done], '15000']);
    marketplace.recover();
    stored().gender = 'female';
    // This is the salary that the form was loaded with, yet it has to be sent: the service has
    // stored 15000 since the lost answer.
    form.formInputJson.min_salary = '14000';
    await submit();
    expect(showToast).toHaveBeenLastCalledWith('Job edited successfully');
    // The salary is the number 14000 again, as it was first received, although the form holds it
    // as text. The gender set elsewhere in the meantime is kept.
    expect(stored()).toMatchObject({ min_salary: 14000, gender: 'female' });
    expect(form.changedFields).toEqual([]);
  });

  it('sends the answer about work from home that it has read from the job’s type', async () => {
    expect(await sent({ ...foreign, ...atHome })).toMatchObject(atHome);
  });

  // The job is read again and compared with the change. A salary of 15000 is either there or not,
  // which settles the matter. The call hour is not among the returned fields, so its absence
  // proves nothing and the toast has to leave the outcome open.
  it.each([
    ['has arrived', true, { min_salary: '15000' }, 'Job edited successfully'],
    ['has not arrived', false, { min_salary: '15000' }, AppStrings.no_internet],
    [
      'may have arrived, since the service doesn’t return that field',
      false,
      { employer_availability_to_time: 11 },
      AppStrings.not_known_if_done,
    ],
  ])('reloads the job after a lost answer, and says that the change %s', async (_, isArriving, changes, words) => {
    await sent({ ...foreign, city: 'mumbai' }, () => {
      Object.assign(form.formInputJson, changes);
      marketplace.fail(EDIT, { ...(isArriving ? { lost: true } : { drop: true }), delay: 100 });
      // This runs beside the submission, which `sent` waits for. The service recovers as soon as
      // the edit is on its way, so that edit still loses its answer, but the job can be read
      // afterwards.
      void waitFor(() => expect(edits()).toHaveLength(1)).then(() => marketplace.recover());
    });
    expect(showToast.mock.calls).toEqual([[words]]);
    // The app only reads the job again. It doesn't repeat the edit by itself.
    expect(edits()).toHaveLength(1);
  });

  // It is the same job in Pune as above, where these fields were sent as null. Without the city's
  // questions the form can't know that they are not asked, so it must not delete the received
  // answers.
  it('keeps the received call days if the city’s questions could not be loaded', async () => {
    marketplace.fail(TIMINGS);
    expect(await sent(foreign)).toMatchObject({
      whatsapp_no: '9999999999',
      employer_availability: 'custom',
      employer_availability_days: ['monday'],
      employer_availability_from_time: null,
    });
  });
});
