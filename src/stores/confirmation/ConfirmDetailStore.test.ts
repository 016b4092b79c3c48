/*
 * Checks when the page after a job post stays open, what it saves, and where it leads. Each test
 * prepares the simulated marketplace's data or failures, opens a new store, and then looks at the
 * store's fields, the recorded edit requests and the calls of the navigation spy. Failures for the
 * first load have to be set before the store is opened, as opening it sends those requests.
 */
import { PayloadCodec } from '@/core/PayloadCodec';
import { navigation } from '@/core/navigation/navigation';
import { forgetAccountData } from '@/core/session/accountData';
import { emptyUserConfig } from '@/core/session/UserConfig';
import { UserConfigurationModel } from '@/core/session/UserConfigurationModel';
import { toast } from '@/core/showToast';
import { AppStrings } from '@/core/strings/AppStrings';
import { useMarketplace } from '@marketplace/testing';
import { hurryTimers } from '../../../jest/hurryTimers';
import { signInAs } from '../../../jest/signInAs';
import { waitFor } from '../../../jest/waitFor';
import { ConfirmDetailStore } from './ConfirmDetailStore';

hurryTimers();
const marketplace = useMarketplace();
/**
 * The spy records the calls without navigating. `clearAllMocks` empties the record before each
 * test but keeps the resolved value.
 */
const reset = jest.spyOn(navigation, 'navigateAndReset').mockResolvedValue();

const CONFIRMATION = '/api/employer/jobposting/posting-flow/confirm-detail-extended/';
const TRIAL = '/api/employer/account/free-trial/';
const EDIT = '/api/employer/jobposting/edit/1001';
const plans = { showHome: true, showBack: true, fromJpInfo: true };

let store: ConfirmDetailStore;
beforeEach(() => {
  jest.clearAllMocks();
  signInAs(4211);
  // A delivery job, whose industry has questions, with a salary low enough to get a suggestion.
  Object.assign(marketplace.state.jobPosts[0]!.form, { min_salary: '9000', max_salary: '12000' });
  store = new ConfirmDetailStore();
});
afterEach(forgetAccountData);

/**
 * `fetchAllData` resolves before the page appears, so this also waits for `isLoading`. An empty
 * page sets it to false only after the redirect, which is why `reset` can be checked right after
 * `open`.
 */
const open = async () => {
  store.jobPostId = 1001;
  await store.fetchAllData();
  await waitFor(() => expect(store.isLoading).toBe(false));
};
const edits = () => marketplace.requests.filter(({ path }) => path === EDIT);
/** Waits longer than any delay of the page. */
const longWait = () => new Promise((resolve) => setTimeout(resolve, 6000));

const answerAll = () => {
  const [parcels, vehicle] = store.industrySpecificDetails![0]!.inputs;
  store.typeAnswer(parcels!, '40 a day');
  store.pickAnswer(vehicle!, vehicle!.options![1]!);
};

describe('if the page would be empty', () => {
  const silent = { employer: { employer_payment_type: 'wallet' } };
  const corporate = { employer: { employer_payment_type: 'corporate_expired' } };
  const trial = PayloadCodec.getEncryptedData({ title: 'Free trial' });

  // Each row has the confirmation, the answer about the trial, and the expected arguments of the
  // navigation. Only a trial known to be null leads to the plans. A failed or unreadable answer
  // leads to the home, just like an existing trial.
  it.each([
    ['the plans', silent, { body: '' }, ['PackageList', plans]],
    ['the home, for a free job', { wallet_configuration: { is_free_sector_job: true } }, { body: '' }, ['Drawer']],
    ['the home, for a corporate account', corporate, { body: '' }, ['Drawer']],
    ['the home, with a free trial', silent, { body: trial }, ['Drawer']],
    ['the home, if the trial can’t be loaded', silent, { status: 500 }, ['Drawer']],
    ['the home, if the trial’s data is invalid', silent, { body: 'what?' }, ['Drawer']],
  ])('leads to %s', async (_, confirmation, freeTrial, way) => {
    // Replaces the low salary of `beforeEach`, as a salary suggestion would give the page
    // something to show.
    marketplace.state.jobPosts[0]!.form.min_salary = 90_000;
    marketplace.fail(CONFIRMATION, { body: confirmation });
    marketplace.fail(TRIAL, freeTrial);
    await open();
    // `showSkip` is undefined on this path. `toEqual` ignores undefined properties, so `plans`
    // matches without it.
    expect(reset.mock.calls).toEqual([way]);
  });

  it('leads to the home for a corporate account if the confirmation comes too late', async () => {
    marketplace.state.jobPosts[0]!.form.min_salary = 90_000;
    // The delay of 6000 ms exceeds the 4 s for which `fetchAllData` waits, so opening goes on
    // without this answer.
    marketplace.fail(CONFIRMATION, { body: corporate, delay: 6000 });
    marketplace.fail(TRIAL, { body: '' });
    UserConfigurationModel.response = { ...emptyUserConfig(), employer_type: 'corporate' };
    await open();
    expect(reset.mock.calls).toEqual([['Drawer']]);
  });

  it('doesn’t navigate after the employer has left', async () => {
    marketplace.state.jobPosts[0]!.form.min_salary = 90_000;
    marketplace.fail(CONFIRMATION);
    store.jobPostId = 1001;
    // `open` isn't used here, because it would wait until the page has appeared. At this point the
    // 5000 ms timer is still pending, and `leave` has to cancel it.
    await store.fetchAllData();
    store.leave();
    await longWait();
    expect(reset).not.toHaveBeenCalled();
  });
});

it('leads to the plans once both the salary and the answers are saved', async () => {
  await open();
  expect(store).toMatchObject({ minSalary: '14000', maxSalary: '22000', isPaidProfile: true, isCorporate: false });
  // Two calls at once stand for a double tap. The list of edits below has just one salary request.
  await Promise.all([store.updateSuggestion(true), store.updateSuggestion(true)]);
  expect(store).toMatchObject({ isSuccess: true, errorSuccessMsg: 'Salary updated sucessfully' });
  // The salary alone isn't enough: the questions are still unanswered when the 300 ms have passed,
  // so the page stays.
  await longWait();
  expect(reset).not.toHaveBeenCalled();

  await store.handleIndustrySpecificSubmit(true);
  expect(store.industrySpecificDetails![0]!.errorMessage).toBe('Please enter a value');
  answerAll();
  expect(store.industrySpecificDetails![0]!.errorMessage).toBe('');
  await store.handleIndustrySpecificSubmit(true);
  await waitFor(() => expect(reset.mock.calls).toEqual([['PackageList', { ...plans, showSkip: true }]]));
  // For arrays, `toMatchObject` also compares the length, so the refused submit without answers
  // has sent nothing. The salary goes out as numbers, and "40 a day" as "40".
  expect(edits()).toMatchObject([
    { query: { response: 'checked-1001' }, body: { added_from: 'suggestions', min_salary: 14000, max_salary: 22000 } },
    { body: { added_from: 'industry_specific_details', parcels_per_day: '40', vehicle: 'company' } },
  ]);
  expect(edits()[0]!.body).toHaveProperty('qualification');
  const questions = { 0: expect.objectContaining({ inputs: expect.anything() as unknown }) as unknown };
  expect(marketplace.state.events).toContainEqual(
    expect.objectContaining({ event_name: 'isd_shown', attributes: expect.objectContaining(questions) as unknown }),
  );
});

it('stays open while there are unsaved changes, even after an earlier save', async () => {
  await open();
  answerAll();
  await store.handleIndustrySpecificSubmit();
  await store.updateSuggestion();
  // The salary is typed while the success message is still shown (300 ms).
  store.typeSalary('minSalary', '15000');
  // The pending timer checks both parts again when it fires, so an edit within the 300 ms keeps
  // the page open.
  expect(store.isSuccess).toBe(false);
  marketplace.fail(EDIT);
  await store.updateSuggestion();
  expect(store).toMatchObject({ isError: true, isSuccess: false, errorSuccessMsg: AppStrings.not_known_if_done });
  answerAll();
  await store.handleIndustrySpecificSubmit();
  // The lost salary save is reported in `errorSuccessMsg`, that of the answers in a toast. What
  // was typed remains in both forms, ready for another try.
  expect(toast.text).toBe(AppStrings.not_known_if_done);
  expect(store).toMatchObject({ minSalary: '15000', industrySpecificDetailsDisable: false });
  expect(store.industrySpecificDetails![0]!.inputs[0]!.value).toBe('40');
  await longWait();
  expect(reset).not.toHaveBeenCalled();
});

it('ignores a response that arrives after the page has closed', async () => {
  await open();
  // Without questions, the saved salary would be enough to leave. Otherwise the open questions
  // would keep the page here, and the test would pass for the wrong reason.
  store.industrySpecificDetails = null;
  // The delay lets `leave` run while the request is still under way.
  marketplace.fail(EDIT, { body: { id: 1001 }, delay: 100 });
  const edit = store.updateSuggestion();
  store.leave();
  await edit;
  await longWait();
  expect(reset).not.toHaveBeenCalled();
});

// A text as outcome is the expected error, an object the expected request body. The first rows lie
// just outside the limits: 999 and 100001. Currency signs, commas and words are dropped, and equal
// salaries are accepted. If a range is typed into both fields, the minimum takes its first number
// and the maximum its second.
it.each([
  ['999', '5000', 'Salary should be between ₹1000 to ₹100000'],
  ['1000', '100001', 'Salary should be between ₹1000 to ₹100000'],
  ['', '5000', 'Salary should be between ₹1000 to ₹100000'],
  ['6000', '5000', 'Max Salary should be greater than min salary'],
  ['₹ 5,000', '5000 Rs', { min_salary: 5000, max_salary: 5000 }],
  ['15,000 - 20,000', '15,000 - 20,000', { min_salary: 15000, max_salary: 20000 }],
])('validates and reads a salary from "%s" to "%s"', async (min, max, outcome) => {
  await open();
  store.typeSalary('minSalary', min);
  store.typeSalary('maxSalary', max);
  await store.updateSuggestion();
  if (typeof outcome === 'string') {
    expect(store).toMatchObject({ isError: true, errorSuccessMsg: outcome });
    // An invalid salary is refused before any request is sent.
    expect(edits()).toEqual([]);
    // Typing again clears the error without another save.
    store.typeSalary('minSalary', '5000');
    expect(store.isError).toBe(false);
  } else expect(edits()).toMatchObject([{ body: outcome }]);
});
