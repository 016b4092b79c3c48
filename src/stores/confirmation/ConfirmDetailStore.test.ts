import { PayloadCodec } from '@/core/PayloadCodec';
import { navigation } from '@/core/navigation/navigation';
import { forgetAccountData } from '@/core/session/accountData';
import { toast } from '@/core/showToast';
import { AppStrings } from '@/core/strings/AppStrings';
import { useMarketplace } from '@marketplace/testing';
import { hurryTimers } from '../../../jest/hurryTimers';
import { signInAs } from '../../../jest/signInAs';
import { waitFor } from '../../../jest/waitFor';
import { ConfirmDetailStore } from './ConfirmDetailStore';

hurryTimers();
const marketplace = useMarketplace();
const reset = jest.spyOn(navigation, 'navigateAndReset').mockResolvedValue();

const CONFIRMATION = '/api/employer/jobposting/posting-flow/confirm-detail-extended/';
const TRIAL = '/api/employer/account/free-trial/';
const EDIT = '/api/employer/jobposting/edit/1001';
const plans = { showHome: true, showBack: true, fromJpInfo: true };

let store: ConfirmDetailStore;
beforeEach(() => {
  jest.clearAllMocks();
  signInAs(4211);
  // A delivery job, which has questions of its own, for less than others pay.
  Object.assign(marketplace.state.jobPosts[0]!.form, { min_salary: '9000', max_salary: '12000' });
  store = new ConfirmDetailStore();
});
afterEach(forgetAccountData);

const open = async () => {
  store.jobPostId = 1001;
  await store.fetchAllData();
  await waitFor(() => expect(store.isLoading).toBe(false));
};
const edits = () => marketplace.requests.filter(({ path }) => path === EDIT);
/** Longer than the page waits for anything. */
const aWhile = () => new Promise((resolve) => setTimeout(resolve, 6000));

const answerAll = () => {
  const [parcels, vehicle] = store.industrySpecificDetails![0]!.inputs;
  store.typeAnswer(parcels!, '40 a day');
  store.pickAnswer(vehicle!, vehicle!.options![1]!);
};

describe('with nothing to show', () => {
  const silent = { employer: { employer_payment_type: 'wallet' } };
  const corporate = { employer: { employer_payment_type: 'corporate_expired' } };
  const trial = PayloadCodec.getEncryptedData({ title: 'Free trial' });

  it.each([
    ['the plans', silent, { body: '' }, ['PackageList', plans]],
    ['the home, for a free job', { wallet_configuration: { is_free_sector_job: true } }, { body: '' }, ['Drawer']],
    ['the home, for a corporate account', corporate, { body: '' }, ['Drawer']],
    ['the home, with a free trial', silent, { body: trial }, ['Drawer']],
    ['the home, when nothing is known of a trial', silent, { status: 500 }, ['Drawer']],
    ['the home, when the trial can’t be read', silent, { body: 'what?' }, ['Drawer']],
  ])('leads to %s', async (_, confirmation, freeTrial, way) => {
    marketplace.state.jobPosts[0]!.form.min_salary = 90_000;
    marketplace.fail(CONFIRMATION, { body: confirmation });
    marketplace.fail(TRIAL, freeTrial);
    await open();
    expect(reset.mock.calls).toEqual([way]);
  });

  it('moves nobody away who has left the page', async () => {
    marketplace.state.jobPosts[0]!.form.min_salary = 90_000;
    marketplace.fail(CONFIRMATION);
    store.jobPostId = 1001;
    await store.fetchAllData();
    store.leave();
    await aWhile();
    expect(reset).not.toHaveBeenCalled();
  });
});

it('goes on to the plans once the salary and the answers are saved', async () => {
  await open();
  expect(store).toMatchObject({ minSalary: '14000', maxSalary: '22000', isPaidProfile: true, isCorporate: false });
  await Promise.all([store.updateSuggestion(true), store.updateSuggestion(true)]);
  expect(store).toMatchObject({ isSuccess: true, errorSuccessMsg: 'Salary updated sucessfully' });
  await aWhile();
  expect(reset).not.toHaveBeenCalled();

  await store.handleIndustrySpecificSubmit(true);
  expect(store.industrySpecificDetails![0]!.errorMessage).toBe('Please enter a value');
  answerAll();
  await store.handleIndustrySpecificSubmit(true);
  await waitFor(() => expect(reset.mock.calls).toEqual([['PackageList', { ...plans, showSkip: true }]]));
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

it('stays with what is not saved, also after an earlier success', async () => {
  await open();
  answerAll();
  await store.handleIndustrySpecificSubmit();
  await store.updateSuggestion();
  // Before the page goes.
  store.typeSalary('minSalary', '15000');
  expect(store.isSuccess).toBe(false);
  marketplace.fail(EDIT);
  await store.updateSuggestion();
  expect(store).toMatchObject({ isError: true, isSuccess: false, errorSuccessMsg: AppStrings.not_known_if_done });
  answerAll();
  await store.handleIndustrySpecificSubmit();
  expect(toast.text).toBe(AppStrings.not_known_if_done);
  expect(store).toMatchObject({ minSalary: '15000', industrySpecificDetailsDisable: false });
  expect(store.industrySpecificDetails![0]!.inputs[0]!.value).toBe('40');
  await aWhile();
  expect(reset).not.toHaveBeenCalled();
});

it('an answer that comes after the page has gone leads nowhere', async () => {
  await open();
  store.industrySpecificDetails = null;
  marketplace.fail(EDIT, { body: { id: 1001 }, delay: 100 });
  const edit = store.updateSuggestion();
  store.leave();
  await edit;
  await aWhile();
  expect(reset).not.toHaveBeenCalled();
});

it.each([
  ['999', '5000', 'Salary should be between ₹1000 to ₹100000'],
  ['1000', '100001', 'Salary should be between ₹1000 to ₹100000'],
  ['', '5000', 'Salary should be between ₹1000 to ₹100000'],
  ['6000', '5000', 'Max Salary should be greater than min salary'],
  ['₹ 5,000', '5000 Rs', { min_salary: 5000, max_salary: 5000 }],
])('takes a salary from "%s" to "%s" for what it is', async (min, max, outcome) => {
  await open();
  store.typeSalary('minSalary', min);
  store.typeSalary('maxSalary', max);
  await store.updateSuggestion();
  if (typeof outcome === 'string') {
    expect(store).toMatchObject({ isError: true, errorSuccessMsg: outcome });
    expect(edits()).toEqual([]);
  } else expect(edits()).toMatchObject([{ body: outcome }]);
});
