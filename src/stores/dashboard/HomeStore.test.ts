/*
 * Drives HomeStore as a whole against a simulated marketplace, which records requests, holds the
 * server's data and can be told to fail, delay or replace answers. Before each test the store is
 * fetched and employer 4211 signed in; afterwards the account data is forgotten. The tests call
 * the store's methods, wait for loads that run in the background, and then compare the fields with
 * the server's state. Several of them pin down what must survive a failed reload, a late answer, a
 * reset or a change of employer.
 */
import { AppConstants } from '@/core/AppConstants';
import { forgetAccountData } from '@/core/session/accountData';
import { storageKeys } from '@/core/session/keys';
import { LoginModel } from '@/core/session/LoginModel';
import { UserConfigurationModel } from '@/core/session/UserConfigurationModel';
import { toast } from '@/core/showToast';
import { _rootStore } from '@/core/stores/rootStore';
import { getStore } from '@/core/stores/useStore';
import { formatDate, localMidnight } from '@/core/utility/dates';
import { pause } from '@/core/utility/pause';
import { storage } from '@/platform/storage';
import { useMarketplace } from '@marketplace/testing';
import { hurryTimers } from '../../../jest/hurryTimers';
import { signInAs } from '../../../jest/signInAs';
import { untilAnswered } from '../../../jest/untilAnswered';
import { waitFor } from '../../../jest/waitFor';
import { HomeStore } from './HomeStore';

hurryTimers();
const marketplace = useMarketplace();
/**
 * The initial value gives the variable its type. The hook below fetches the store again for each
 * test, because the account data is forgotten between them.
 */
let home = getStore(HomeStore);
beforeEach(() => {
  home = getStore(HomeStore);
});

beforeEach(() => signInAs(4211));
afterEach(forgetAccountData);

/**
 * Matches any part of the path and counts from the start of the test, so expected numbers add up
 * over repeated loads.
 */
const requestsFor = (part: string) => marketplace.requests.filter(({ path }) => path.includes(part));
/**
 * The round trip through JSON drops functions and undefined values, so two stores are compared by
 * their plain data alone.
 */
const valuesOf = (store: object) => JSON.parse(JSON.stringify(store)) as object;

it('loads the account with everything that depends on it, and logs that the app was opened', async () => {
  AppConstants.APP_OPEN_SOURCE = 'Notification';
  expect(await home.callUserInfoAPI()).toBe(true);
  await home.sendAppOpenCount();
  // Not everything that depends on the account is awaited by `callUserInfoAPI`, so the fields
  // below may be filled only after it has resolved.
  await untilAnswered();
  expect(home).toMatchObject({
    userConfig: { user_id: 4211, is_wallet_user: true, employer_configuration: { wallet_balance: 250 } },
    expiringWallet: expect.stringMatching(/^101\.00 bonus amount will expire on \d/),
    isUserConfigLoading: false,
    moneyBackExperimentSegment: 'v2',
    refundFeatureEnabled: true,
    showCorporateExipryDialog: null,
  });
  // The account also goes to this shared model, from which `isCorporatePlanExpried` takes its
  // data.
  expect(UserConfigurationModel.response.user_id).toBe(4211);
  expect(marketplace.state.events).toMatchObject([
    { event_name: 'app_open', identifier: 4211, attributes: { source: 'Notification' } },
  ]);
  // The source counts for one opening only: it falls back to "Self" once the event has been sent.
  expect(AppConstants.APP_OPEN_SOURCE).toBe('Self');
});

it('sends the requests for the account before the one for missing documents', async () => {
  const sent = jest.spyOn(globalThis, 'fetch');
  await home.callUserInfoAPI();
  // The `$` matters: without it, the first pattern would also match the address that ends in
  // `/extra/`, and a swapped order could go unnoticed.
  expect(sent.mock.calls.slice(0, 2).map(([address]) => String(address))).toEqual([
    expect.stringMatching('/employer-configuration/$'),
    expect.stringMatching('/employer-configuration/extra/$'),
  ]);
  sent.mockRestore();
});

it('keeps the account if a reload fails', async () => {
  await home.callUserInfoAPI();
  await untilAnswered();
  // Taken only after all answers are in. A late one would otherwise change the store and look like
  // an effect of the failed reload.
  const before = valuesOf(home);
  marketplace.fail('*', { drop: true });
  await home.callUserInfoAPI();
  await home.populateRefundConfig();
  expect(valuesOf(home)).toEqual(before);
  // The exception to the rule above: when this request itself fails, the old text about expiring
  // money is cleared instead of kept.
  await home.getWalletExpiry();
  expect(home.expiringWallet).toBeNull();
});

it('shows at every reload that a corporate plan has expired, until it is renewed', async () => {
  // The dialog was opened before the account was loaded, which has been renewed since.
  home.showCorporateExipryDialog = true;
  await home.callUserInfoAPI();
  expect(home.showCorporateExipryDialog).toBe(false);
  signInAs(4214);
  await home.callUserInfoAPI();
  expect(home).toMatchObject({ showCorporateExipryDialog: true, company_name: 'Sunrise Security Services' });
  // Changes the plan on the server only, so the store learns of the renewal with the next reload.
  marketplace.state.employers.find(({ userId }) => userId === 4214)!.kind = 'wallet';
  await home.callUserInfoAPI();
  expect(home.showCorporateExipryDialog).toBe(false);
  // The service may still refuse to activate a job post because of the plan.
  home.showCorporateExipryDialog = true;
  // The previous load already found the plan valid, so this one changes nothing about it and must
  // leave the dialog alone. A reload closes the dialog only on the first load or when an expired
  // plan turns out to be renewed.
  await home.callUserInfoAPI();
  expect(home.showCorporateExipryDialog).toBe(true);
});

/**
 * Counts in days from today: -1 is yesterday. The rows below show that the last day itself still
 * belongs to the plan, that an empty date never expires it, and that the type `corporate_expired`
 * outweighs a date in the future.
 */
const day = (offset: number) => formatDate(localMidnight(offset), 'DD/MM/YYYY');
it.each([
  ['corporate', day(-1), true],
  ['corporate', day(0), false],
  ['corporate', '', false],
  ['corporate_expired', day(1), true],
])('decides for the type %s and the last day "%s" whether the plan has expired: %s', (employer_type, last, expired) => {
  UserConfigurationModel.response = { user_id: 1, employer_type, employer_configuration: { corporate_expiry: last } };
  expect(home.isCorporatePlanExpried()).toBe(expired);
});

it('shows the recharge tooltip once a day, and the chat tooltip at the other visits', async () => {
  await storage.remove(storageKeys.IS_TOOLTIP_SHOWN);
  await home.checkToolTip();
  expect(home.showToolTip).toBe(true);
  // The first call stored today's date, so this one counts as a later visit and moves on to the
  // chat tooltip.
  await home.checkToolTip();
  expect(home.showToolTip).toBe(false);
  expect(_rootStore.showChatTooltip).toBe(true);
  await storage.set(storageKeys.IS_TOOLTIP_SHOWN, localMidnight(-1).toDateString());
  await home.checkToolTip();
  expect(home.showToolTip).toBe(true);
});

it('shows the learning video to a new employer once', async () => {
  await storage.set(storageKeys.IS_NEW_USER, 'true');
  await home.checkVideoDialog();
  expect(home.showVideoDialog).toBe(true);
  // Closes the dialog, so that the check after it can only open it again if the stored flag still
  // says "true".
  home.resetValues();
  await home.checkVideoDialog();
  expect(home.showVideoDialog).toBe(false);
});

it.each([
  [{}, false],
  ['<html>', false],
  [{ title: 'Update available' }, true],
])('asks to update after the answer %j: %s', async (body, isShown) => {
  // The request succeeds in each case and only its content differs. An empty record has no keys
  // and a web page is no record, so neither opens the dialog.
  marketplace.fail('*/update/dialog/*', { body });
  await home.callCheckUpdateAPI();
  expect(home).toMatchObject({ showUpdateDialog: isShown, updateDialogResponse: isShown ? body : {} });
});

it('updates the request for documents with each load of the account, and keeps it after an edit', async () => {
  const DOCUMENTS = '*/document-banner-details';
  const isAsking = () => home.documentBannerDetails.should_show_document_upload_cta;
  await home.callUserInfoAPI();
  await waitFor(() => expect(requestsFor('document-banner-details')).toHaveLength(1));
  for (const post of marketplace.state.jobPosts.filter(({ employerId }) => employerId === 4211))
    Object.assign(post, { state: 'rejected', rejection: 'consultancy_new_check' });
  await home.callUserInfoAPI();
  await waitFor(() => expect(isAsking()).toBe(true));
  // The banner isn't among the fields to reset, since a return from an edit doesn't necessarily
  // load the account again.
  home.resetValues();
  expect(isAsking()).toBe(true);

  marketplace.fail(DOCUMENTS, { delay: 100, body: { should_show_document_upload_cta: false } });
  const older = home.getEmployerDocumentRequirement();
  // Two loads of the account made two requests, so the third is the delayed one. It has to arrive
  // before `recover`, or it would get the normal answer instead of the late `false`.
  await waitFor(() => expect(requestsFor('document-banner-details')).toHaveLength(3));
  marketplace.recover();
  await home.getEmployerDocumentRequirement();
  // Only now has the outdated answer arrived. It must not replace the newer one.
  await older;
  expect(isAsking()).toBe(true);
});

it('shows no error if a banner fails to load', async () => {
  marketplace.fail('*/document-banner-details');
  await home.getEmployerDocumentRequirement();
  expect(toast.text).toBe('');
});

it('resets the dialogs and offers for a new visit, but keeps the list', async () => {
  await Promise.all([home.getPaymentOffers(), home.callUserInfoAPI()]);
  home.toggleReasonDialog(true, 'Rejection Reason');
  // The default is true, so a value that is still false afterwards proves that the reset left it
  // alone.
  home.showToolTip = false;
  home.resetValues();
  expect(home).toMatchObject({ showReasonDialog: null, couponCode: '', refundFeatureEnabled: false });
  expect(home).toMatchObject({ showHeader: true, showToolTip: false, userConfig: { user_id: 4211 } });
  expect(home.data[0]?.id).toBe(1001);
});

it('has methods that can be passed as callbacks', async () => {
  // Taken off the store, a plain method would lose its `this`. The calls below work only if the
  // store binds its methods.
  const { populateRefundConfig, toggleHideAlert } = home;
  toggleHideAlert(true);
  await populateRefundConfig();
  expect(home).toMatchObject({ showHideJobAlert: true, moneyBackExperimentSegment: 'v2' });
});

it('leaves no data for the next employer, even if requests were running at the logout', async () => {
  await Promise.all([home.getPaymentOffers(), home.callUserInfoAPI(), home.handleNps()]);
  await home.callActivateDeactivateJobsAPI(1002, { is_published: false }, true);
  // Deliberately not awaited: these are still running when the employer changes, and their answers
  // come in under the next one.
  const underWay = [
    home.getPaymentOffers(),
    home.callUserInfoAPI(),
    home.callHideJobAPI(1003),
    home.getBoostStatus(1001),
    home.checkToolTip(),
  ];
  LoginModel.setDataWithoutFlagSmith(null);
  forgetAccountData();
  signInAs(4214);
  await Promise.all(underWay);
  // Polling asks about every five seconds, so six seconds would reveal a poll that had outlived
  // the logout.
  await pause(6000);
  // Fetches the store anew, as the next employer's screens would, and expects nothing but default
  // values in it.
  expect(valuesOf(getStore(HomeStore))).toEqual(valuesOf(new HomeStore()));
  expect(requestsFor('/crud/state/')).toEqual([]);
});
