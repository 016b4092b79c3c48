/*
 * Sends links and notifications through their real entry points and compares the resulting stack
 * of screens with an expected one. The navigator is real but nearly all its screens are empty, and
 * `marketplace` answers and records the requests. A typical test sets the session, calls `open`,
 * starts a link and polls with `leadsTo`. In the expected lists the first entry is the bottom
 * screen and the last one is in front. The session, the storage and `navigationRef` are shared
 * with the app's code, so the order of these steps matters.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, waitFor } from '@testing-library/react-native';
import { SplashScreenV2 } from '@/app/splash/SplashScreenV2';
import { AppConstants } from '@/core/AppConstants';
import type { EventEnvelope } from '@/core/events/MetabaseEventModel';
import { FLAGSMITH_FEATURES, initialiseFlagSmith, isFeatureEnabled } from '@/core/flags/FlagSmithSetup';
import { navigation, navigationRef } from '@/core/navigation/navigation';
import { RouteNames } from '@/core/navigation/RouteNames';
import type { StackParams, StackRoute } from '@/core/navigation/routeParams';
import { PayloadCodec } from '@/core/PayloadCodec';
import { question } from '@/core/question';
import { forgetAccountData, forgetOnLogout } from '@/core/session/accountData';
import { storageKeys } from '@/core/session/keys';
import { signedOutRecord } from '@/core/session/LoginData';
import { LoginModel } from '@/core/session/LoginModel';
import { reportRestore } from '@/core/session/sessionRestore';
import { logoutEnded, StorageKeys } from '@/core/session/StorageKeys';
import { whileSignedIn } from '@/core/session/whileSignedIn';
import * as toasts from '@/core/showToast';
import { _rootStore } from '@/core/stores/rootStore';
import { EventTransfer } from '@/platform/eventTransfer';
import { featureFlags } from '@/platform/featureFlags';
import { secureStorage } from '@/platform/secureStorage';
import { storage } from '@/platform/storage';
import { notificationHistory } from '@/stores/notifications/notificationHistory';
import { useMarketplace } from '@marketplace/testing';
import { hurryTimers } from '../../../jest/hurryTimers';
import { untilAnswered } from '../../../jest/untilAnswered';
import { navigateSingularDLV2 } from './attributionLinks';
import { openScreenBasedOnLink } from './dynamicLinks';
import { reportOpeningLink } from './following';
import { navigateNotificationDeeplink } from './notificationLinks';
import { openSchemeLink } from './schemeLinks';

hurryTimers();
const marketplace = useMarketplace();
const Stack = createNativeStackNavigator<StackParams>();
const Screen = () => null;
/**
 * The splash screen is left out because `open` adds it with its real component, and a navigator
 * refuses two screens of the same name.
 */
const screens = Object.values(RouteNames).filter((name) => name !== 'SplashScreenV2');

/** Renders the app's navigator with empty screens, except for the splash screen. */
function open(first: StackRoute) {
  // A second call within a test mounts a new navigator, and `navigationRef` then points to that
  // one. Loops over several first screens rely on this.
  render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator initialRouteName={first}>
        <Stack.Screen name="SplashScreenV2" component={SplashScreenV2} />
        {screens.map((name) => (
          <Stack.Screen key={name} name={name} component={Screen} />
        ))}
      </Stack.Navigator>
    </NavigationContainer>,
  );
}

type Routes = [name: string, params?: object][];

/**
 * A route without parameters becomes a list of one item, so `['Drawer']` and `['Drawer', {}]` are
 * different expectations. The generated route keys are left out, since they can't be predicted.
 */
const routes = () => navigationRef.getRootState()?.routes.map(({ name, params }) => (params ? [name, params] : [name]));
/**
 * Passes as soon as the stack matches once. It doesn't show that the stack stays that way, so
 * tests about a late change await the link itself before they compare.
 */
const leadsTo = (expected: Routes) => waitFor(() => expect(routes()).toEqual(expected));

/**
 * This is the same employer that `hash-4211` signs in, so a link with that hash asks no question
 * about another account.
 */
const signIn = () => LoginModel.setData({ userId: 4211, token: { access_token: 'tok-4211' } });
/** The attributes of all analytics events with this name. */
const reported = (name: string) =>
  marketplace.requests.flatMap(({ body }) => {
    // Bodies of other requests have no matching `event_name` and add nothing to the list. The
    // events stay in the order in which they were sent.
    const event = body as Partial<EventEnvelope> | undefined;
    return event?.event_name === name ? [event.attributes] : [];
  });

const site = 'https://zentrovia.example';
/**
 * An empty `hash` still leaves `&hash=` in the link, which the code treats like no hash.
 */
const campaign = (query: string, hash = 'hash-4211') => `${site}/get-the-app?${query}&hash=${hash}`;

beforeAll(() => {
  // The start of the app doesn't run here, so its two signals are given by hand: `follow` waits
  // for the restored session, and `openingLinkTaken` resolves only through `reportOpeningLink`.
  // Once is enough for all tests, as a settled promise stays settled.
  reportRestore('none');
  reportOpeningLink();
});
// These values outlive a test. Without the reset, an employer or a message left by one test would
// change the outcome of the next.
beforeEach(async () => {
  await storage.set(storageKeys.ONBOARDING_COMPLETED, 'true');
  toasts.toast.text = '';
  LoginModel.data = signedOutRecord();
});

/**
 * The parameters with which the home opens one of its tabs: the outer `screen` names the home
 * inside the drawer, the inner one the tab.
 */
const tab = (screen: string) => ({ screen: 'Home', params: { screen, params: {} } });

// Some targets take the place of the home, while the edit form and the suggestions lie above it.
// Without `tab=contacted`, the candidates open on page 1, otherwise on page 0. In
// `/jobposts/edit/77&x=1` the id ends at the `&`. The last row is a name that every plain object
// inherits, so it must count as unknown and lead to the home instead of to an inherited value.
test.each<[string, Routes]>([
  ['/renew', [['Drawer', tab('wallet')]]],
  ['/Pricing?utm_source=sms', [['Drawer', tab('wallet')]]],
  ['/job', [['Drawer', tab('Add')]]],
  ['/redirect-to-analytics/7', [['Drawer', tab('Analytics')]]],
  ['/transactions', [['MyTransactions', { fromDeeplink: true }]]],
  ['/view-candidates/123', [['ViewCandidatesNew', { id: '123', params: undefined, page: 1 }]]],
  [
    `/view-candidates/123?tab=contacted&params=${encodeURIComponent('{"a":"b c"}')}`,
    [['ViewCandidatesNew', { id: '123', params: { a: 'b c' }, page: 0 }]],
  ],
  ['/jobposts/edit/77&x=1', [['Drawer'], ['FormMain', { job_id: '77' }]]],
  ['/iqt-suggestions/5?a=1', [['Drawer'], ['Suggestions', { jpId: '5' }]]],
  ['/constructor', [['Drawer', {}]]],
])('a link of the web site, signed in: %s', async (path, expected) => {
  await signIn();
  open('Drawer');
  // Not awaited, because `leadsTo` polls for the result.
  void openScreenBasedOnLink(site + path);
  await leadsTo(expected);
});

test('a link that comes before the first screen is followed once that is drawn', async () => {
  await signIn();
  // No navigator is mounted yet. It is the wait for `firstScreenDrawn` in `follow` that keeps this
  // navigation from being lost.
  void openScreenBasedOnLink(`${site}/transactions`);
  await untilAnswered();
  open('Drawer');
  await leadsTo([['MyTransactions', { fromDeeplink: true }]]);
});

test('a link at the start of the app waits for the feature flags', async () => {
  // Loading the code of the feature flags' client can take longer than links wait.
  await initialiseFlagSmith();
  await signIn();
  open('Drawer');
  let areFlagsThere = false;
  // This second load has to begin before the link does, so that the link meets flags that are
  // still loading.
  void initialiseFlagSmith().then(() => {
    areFlagsThere = true;
  });
  let foundThem: boolean | undefined;
  navigationRef.addListener('state', () => {
    // `??=` keeps the answer of the first change of the stack, which is the one the link causes. A
    // `false` is not overwritten by a later `true`, so a link that navigates too early makes the
    // test fail.
    foundThem ??= areFlagsThere;
  });
  void navigateSingularDLV2(campaign('activity=pricing'));
  await leadsTo([['Drawer'], ['PackageList', {}]]);
  expect(foundThem).toBe(true);
});

/** Makes the flag service send an answer that never ends. */
function hangAnswer() {
  // Taken before the spy is installed; otherwise the mock would call itself for the other
  // addresses. The stream has no source and is never closed, so the response arrives but reading
  // its body doesn't end.
  const { fetch } = globalThis;
  return jest
    .spyOn(globalThis, 'fetch')
    .mockImplementation(async (address, options) =>
      String(address).includes('/api/flags/') ? new Response(new ReadableStream()) : fetch(address, options),
    );
}

// Covers two places where loading can hang: in the body of the answer, and in the client's
// `start`, whose promise never settles.
test.each([
  ['answer', hangAnswer],
  ['client', () => jest.spyOn(featureFlags, 'start').mockReturnValueOnce(new Promise(() => {}))],
])('links are followed even if the %s of the flag service never responds', async (_, hang) => {
  // One load ends normally before the hanging begins, so only the load during the sign-in is
  // affected.
  await initialiseFlagSmith();
  open('LoginV2');
  const hanging = hang();
  void openScreenBasedOnLink(`${site}/pricing?hash=hash-4211`);
  // Once this call is recorded, the flags are being loaded again and hang. The second link starts
  // only then, so it really has to get past a load that doesn't end.
  await waitFor(() => expect(JSON.stringify(hanging.mock.calls)).toContain('/api/flags/'));
  void openScreenBasedOnLink(`${site}/transactions`);
  await leadsTo([['MyTransactions', { fromDeeplink: true }]]);
  // With the service back, a new load has to work, so the one that hung must not block later ones.
  hanging.mockRestore();
  await initialiseFlagSmith();
  expect(await isFeatureEnabled(FLAGSMITH_FEATURES.SUPPORT_CONTACT_NUMBER)).toBe(true);
});

test('a link can open a tab of the home, but not set the state of the navigator', async () => {
  await signIn();
  open('MyTransactions');
  // React Navigation would take a `state` in the parameters of a nested navigator as its new
  // state, and `null` is no route. The link puts one on both levels, along with a number and a
  // `null` where objects could be. Only the two screen names may get through.
  const state = "'state':{'routes':[null]}";
  const params = `{'screen':'Home',${state},'params':{'screen':'wallet',${state},'params':7},'tips':null}`;
  void navigateSingularDLV2(campaign(`activity=dashboard&params=${params}`));
  await leadsTo([['Drawer', { screen: 'Home', params: { screen: 'wallet' } }]]);
});

/**
 * What the checkout should receive for a plan. `isNewUser` comes from `showSkip` in the link, and
 * the tax rate from the plan list. The matchers stand for values whose details don't matter here,
 * and `toEqual` treats the undefined `order_id` like a missing one.
 */
const plan = (offer_id: number) => ({
  package_item: expect.objectContaining({ offer_id, gst_percent: 18, showMore: false, features: expect.any(Array) }),
  coupon_code: expect.any(String),
  isNewUser: true,
  payment_mode_specific_offer: expect.anything(),
  order_id: undefined,
});
/**
 * The id is inserted as it is written, so `9` gives a number and `"9"` a string. Plans are
 * compared with `===`, so the string finds no plan and leads to the package list.
 */
const offer = (id: string) => `{'offer_id':${id},'showSkip':true}`;

// The capital in `activity=Pricing` must not matter, and encoded parameters have to work like
// plain ones. A page is added only in the row that has a tab.
test.each<[string, Routes]>([
  ['activity=Pricing', [['Drawer'], ['PackageList', {}]]],
  [
    "activity=viewcandidates&params={'id':'1','tab':'contacted'}",
    [['Drawer'], ['ViewCandidatesNew', { id: '1', tab: 'contacted', page: 0 }]],
  ],
  ['activity=dashboard', [['Drawer', {}]]],
  [`activity=checkout&params=${offer('9')}`, [['Drawer'], ['PaymentOptions', plan(9)]]],
  [`activity=paymentstatus&params=${encodeURIComponent(offer('11'))}`, [['Drawer'], ['PaymentStatusNew', plan(11)]]],
  [`activity=checkout&params=${offer('"9"')}`, [['Drawer'], ['PackageList', { showBack: true }]]],
])("a campaign's link at the start: %s", async (query, expected) => {
  // Both rounds expect the same stack: with nobody signed in, the hash signs in first and the
  // target then opens above the home as usual.
  for (const isSignedIn of [true, false]) {
    LoginModel.data = signedOutRecord();
    if (isSignedIn) await signIn();
    open('SplashScreenV2');
    // None of these links has a `payment_source`, so the value from before has to remain.
    AppConstants.PAYMENT_SOURCE = 'former';
    void navigateSingularDLV2(campaign(query));
    await leadsTo(expected);
    expect(LoginModel.data.userId).toBe(4211);
    expect(AppConstants.PAYMENT_SOURCE).toBe('former');
  }
});

// An `order_id` without an `offer_id` takes the early branch of the checkout link. The empty list
// of plan requests proves that the branch was taken, since the stack alone would not show a
// needless request.
test('a link with an order opens its payment status without loading the plans', async () => {
  await signIn();
  open('Drawer');
  await act(() => navigateNotificationDeeplink('paymentstatus', { order_id: 77 }));
  expect(routes()).toEqual([['Drawer'], ['PaymentStatusNew', { order_id: 77 }]]);
  expect(marketplace.requests.filter(({ path }) => path.includes('/plans'))).toEqual([]);
});

/**
 * The tab's name becomes a number on the way: `matched` is expected as tab 1, and the id also
 * appears as `jobpost_id`.
 */
const job = { id: 42, tab: 'matched' };

// The columns are the activity, its parameters, the hash, and then the stacks for a signed-in and
// a signed-out employer. Both `undefined` and an empty string mean that there is no hash. In that
// case `profile` and `postjob` open the sign-in, while `pricing` leaves the screen as it is. An
// unknown activity changes nothing, even with a hash, and `profile` drops the parameters it is
// given.
test.each<[string, object, string | undefined, Routes, Routes]>([
  ['pricing', {}, 'hash-4211', [['MyTransactions'], ['PackageList', {}]], [['Drawer'], ['PackageList', {}]]],
  [
    'viewcandidates',
    job,
    'hash-4211',
    [['MyTransactions'], ['DatabasePage', { id: 42, tab: 1, jobpost_id: 42 }]],
    [['Drawer'], ['DatabasePage', { id: 42, tab: 1, jobpost_id: 42 }]],
  ],
  ['profile', job, undefined, [['MyTransactions'], ['CompanyProfile']], [['LoginV2', {}]]],
  ['postjob', {}, '', [['MyTransactions'], ['FormMain', {}]], [['LoginV2', {}]]],
  ['pricing', {}, '', [['MyTransactions'], ['PackageList', {}]], [['MyTransactions']]],
  ['other', {}, 'hash-4211', [['MyTransactions']], [['MyTransactions']]],
])('a notification "%s" with %p and the hash %p', async (activity, params, hash, signedIn, signedOut) => {
  // The signed-out round comes first, because its hash can sign in and `beforeEach` doesn't run
  // between the rounds. The parameters are copied for each call, as `job` is shared by several
  // rows.
  open('MyTransactions');
  await act(() => navigateNotificationDeeplink(activity, { ...params }, hash));
  await leadsTo(signedOut);
  await signIn();
  open('MyTransactions');
  await act(() => navigateNotificationDeeplink(activity, { ...params }, hash));
  await leadsTo(signedIn);
});

const words = /Something went wrong/;
/**
 * The spy still calls the real function, so it only records the texts.
 */
const said = jest.spyOn(toasts, 'showToast');
/**
 * The answer is a success, but its configuration lists no plans, which the checkout link reports
 * with a toast. The body has to be encoded like a real answer of this endpoint.
 */
const noPlans = () =>
  marketplace.fail('/api/employer/payments/plans', { body: PayloadCodec.getEncryptedData({ recharge_config: {} }) });
/**
 * Refusing the configuration signs the employer out again right after the sign-in, so `signIn` has
 * to notice that no `userId` is left.
 */
const refuse = () => marketplace.fail('/api/employer/payments/employer-configuration', { status: 401 });

// The last two columns are the expected toast, where `/^$/` means none, and the screen in front at
// the end. `Drawer` stands where the sign-in worked but the target couldn't be opened. Broken
// parameters differ by kind of link: a campaign link stops before it signs in, whereas a link of
// the web site signs in first and reads them afterwards. In rows with a comma expression, the
// failure is set up before the link starts.
test.each<[string, () => Promise<void>, RegExp, string]>([
  ['a hash that is no longer valid', () => navigateSingularDLV2(campaign('activity=pricing', 'old')), words, 'LoginV2'],
  ['no hash', () => navigateSingularDLV2(campaign('activity=pricing', '')), /^$/, 'LoginV2'],
  ['an unknown activity', () => navigateSingularDLV2(campaign('activity=constructor')), /^$/, 'LoginV2'],
  ['broken parameters', () => navigateSingularDLV2(campaign('activity=pricing&params={')), words, 'LoginV2'],
  ['no plans', () => (noPlans(), navigateSingularDLV2(campaign('activity=checkout'))), words, 'Drawer'],
  [
    'a job post but broken parameters',
    () => openScreenBasedOnLink(`${site}/view-candidates/1?params={&hash=hash-4211`),
    words,
    'Drawer',
  ],
  ['a refused configuration', () => (refuse(), navigateSingularDLV2(campaign('activity=pricing'))), words, 'LoginV2'],
  ['an unknown path of the app', () => openSchemeLink('zentrovia-recruiter://else?reload=true'), /^$/, 'LoginV2'],
])('the splash does not stay after a link with %s', async (_, follow, toastText, screen) => {
  // Starts once from the splash screen and once from an open sign-in. Failures, session and
  // recorded toasts are cleared in each round, since `beforeEach` runs only once for both.
  for (const first of ['SplashScreenV2', 'LoginV2'] as const) {
    marketplace.recover();
    LoginModel.data = signedOutRecord();
    said.mockClear();
    open(first);
    await act(follow);
    await waitFor(() => expect(navigationRef.getCurrentRoute()?.name).toBe(screen));
    expect(said.mock.lastCall?.[0] ?? '').toMatch(toastText);
  }
});

test('a link that signs in is reported without its hash', async () => {
  open('LoginV2');
  // The `+` in `utm_source` is logged as a space, but the logged link keeps it. The hash must be
  // replaced in both places where it would appear: inside the link and as an attribute of its own.
  void openScreenBasedOnLink(`${site}/pricing?utm_source=a+b&referral_code=R1&hash=hash-4211`);
  await leadsTo([['Drawer', tab('wallet')]]);
  const link = `${site}/pricing?utm_source=a+b&referral_code=R1&hash=hidden`;
  await waitFor(() => expect(reported('deeplink_navigate')).toMatchObject([{ link, screenName: 'pricing' }]));
  expect(reported('deeplink_hashlogin')).toMatchObject([{ hash: 'hidden' }]);
  expect(reported('click_on_deeplink')).toMatchObject([{ link, utm_source_channel: 'a b', gclid: 'NA' }]);
  expect(await storage.get(storageKeys.REF_CODE)).toBe('R1');
});

test('a link that signs in closes all screens from before, and removes the data of a former employer', async () => {
  const link = `${site}/jobposts/edit/77?hash=hash-4211`;
  const expected: Routes = [['Drawer'], ['FormMain', { job_id: '77' }]];
  open('LoginV2');
  // A second screen of the sign-in is open, and it must be gone together with the first one.
  act(() => navigation.navigate('EnterPasswordScreen', { userId: '9876543210' }));
  void openScreenBasedOnLink(link);
  await leadsTo(expected);

  // Employer 4213 is signed in now while the link belongs to 4211, so the link has to ask before
  // it switches. The next lines store data in three places that must not pass to the new employer.
  await LoginModel.setData({ userId: 4213, token: { access_token: 'tok-4213' } });
  await storage.set(storageKeys.NOTIFICATION_TOKEN, '"accepted for 4213"');
  await secureStorage.set(storageKeys.UPI_DATA, '{}');
  await notificationHistory.add({ notif_ref: 'for 4213' });
  const clearNotifications = jest.spyOn(EventTransfer, 'clearAllNotifs');
  open('Drawer');
  act(() => navigation.navigate('MyTransactions'));
  // Emptied so that the count below covers only the links that follow.
  marketplace.requests.length = 0;
  // Opens the same link twice in a row. `once` has to join the two, so there is one question to
  // answer, and awaiting the second call covers both.
  const answer = async (isWanted: boolean) => {
    void openScreenBasedOnLink(link);
    const followed = openScreenBasedOnLink(link);
    await waitFor(() => expect(question.get()).not.toBeNull());
    act(() => question.get()!.answer(isWanted));
    await act(() => followed);
  };
  // Refusing keeps the employer and the screens. The request is still sent, because only its
  // answer tells whose link it is.
  await answer(false);
  expect([routes(), LoginModel.data.userId]).toEqual([[['Drawer'], ['MyTransactions']], 4213]);
  expect(marketplace.requests.filter(({ path }) => path.includes('verify-username-secret'))).toHaveLength(1);
  await answer(true);
  await leadsTo(expected);
  expect(await storage.get(storageKeys.NOTIFICATION_TOKEN)).toBe('');
  expect(await secureStorage.has(storageKeys.UPI_DATA)).toBe(false);
  expect(await notificationHistory.read()).toEqual([]);
  // One call for two answers: the refusal must not have cleared any notifications.
  expect(clearNotifications).toHaveBeenCalledTimes(1);
});

test.each([
  ['is slow', 100],
  ['doesn’t answer', undefined],
])('a link waits for the end of a logout before it signs in, even if the key store %s', async (_, delay) => {
  await LoginModel.setData({ userId: 4213, token: { access_token: 'tok-4213' } });
  open('Drawer');
  const signedInAtReset: number[] = [];
  // Notes who is signed in at the moment when the logout resets the data. If the link signed in
  // too early, this would note 4211, and the reset would hit the new session.
  forgetOnLogout(() => signedInAtReset.push(LoginModel.data.userId));
  // With a delay of 100 the answer comes after 2000 ms; without one no timer is set, and the
  // promise stays pending for good.
  const answer = new Promise<boolean>((resolve) => delay && setTimeout(() => resolve(true), delay * 20));
  const has = jest.spyOn(secureStorage, 'has').mockReturnValue(answer);
  // Not awaited, so that the link arrives while the logout is still under way.
  StorageKeys.clearAllData();
  await act(() => openScreenBasedOnLink(`${site}/transactions?hash=hash-4211`));
  // The spy has to stay until the logout is over, or the rest of it would reach the real key
  // store.
  await act(logoutEnded);
  has.mockRestore();
  expect([signedInAtReset, LoginModel.data.userId]).toEqual([[0], 4211]);
  expect(routes()).toEqual([['MyTransactions', { fromDeeplink: true }]]);
});

test('a link that signs in opens its target at once, and then shows that the account is on hold', async () => {
  // The late answer leaves a gap in which the target is open but the hold isn't known yet.
  // `signIn` doesn't wait for this check, so the form must appear within that gap.
  marketplace.fail('/api/employer/account/status', { delay: 100 });
  open('LoginV2');
  const link = openScreenBasedOnLink(`${site}/jobposts/edit/77?hash=hash-4216`);
  await leadsTo([['Drawer'], ['FormMain', { job_id: '77' }]]);
  expect(_rootStore.restrictUserModalContent).toBeNull();
  await link;
  await waitFor(() => expect(_rootStore.restrictUserModalContent).toMatchObject({ title: 'Account on hold' }));
  // Clears the notice about the hold, which would otherwise remain in the root store for the next
  // tests.
  forgetAccountData();
});

test('the phone number of a new employer is only forgotten by a link that signs in', async () => {
  open('LoginV2');
  AppConstants.NEW_USER_VERIFIED_PHONE_NUMBER = '8123456789';
  const link = `${site}/jobposts/edit/77`;
  // Neither a link without a hash nor one whose hash is refused may touch the number, as the
  // employer may still be in the middle of signing up.
  for (const address of [link, `${link}?hash=old`]) await act(() => openScreenBasedOnLink(address));
  expect(AppConstants.NEW_USER_VERIFIED_PHONE_NUMBER).toBe('8123456789');
  await act(() => openScreenBasedOnLink(`${link}?hash=hash-4211`));
  expect(AppConstants.NEW_USER_VERIFIED_PHONE_NUMBER).toBeNull();
});

test('a link that signs in the same employer again keeps running requests and the profile', async () => {
  await signIn();
  open('Drawer');
  const former = LoginModel.data;
  const profileInfo = { company_name: 'Blue River Foods' };
  // The answer below contains no profile, so the new record can have one only if it is carried
  // over from the former record.
  former.profileInfo = profileInfo;
  marketplace.fail('/api/employerapp/v3/auth/login/verify-username-secret', {
    body: { userId: 4211, token: { access_token: 'tok-4211' } },
  });
  const link = openScreenBasedOnLink(`${site}/pricing?hash=hash-4211`);
  // `whileSignedIn` stands for any request that runs during the sign-in. It passes on `loaded`
  // only if the session counts as the same one.
  const answer = whileSignedIn(link.then(() => 'loaded'));
  await act(() => link);
  // Shows that a new record was really set; without this, a link that did nothing would pass as
  // well.
  expect(LoginModel.data).not.toBe(former);
  expect(LoginModel.data.profileInfo).toEqual(profileInfo);
  expect(await answer).toBe('loaded');
});

test('navigating to the home closes the screens above it', async () => {
  open('Drawer');
  act(() => navigation.navigate('MyTransactions'));
  // This must go back to the existing home instead of putting a second one on top.
  act(() => navigation.navigate('Drawer'));
  expect(routes()).toEqual([['Drawer']]);
});

test('a link of the web site without a hash opens the sign-in if nobody is signed in', async () => {
  open('MyTransactions');
  // The path contains the word `hash`, but there is no parameter of that name, so the link must
  // not be taken for one that signs in.
  void openScreenBasedOnLink(`${site}/rehash/pricing`);
  await leadsTo([['LoginV2', {}]]);
  await waitFor(() => expect(reported('deeplink_error')).toHaveLength(1));
});

test.each<[string, () => Promise<void>]>([
  ['the web site', () => openScreenBasedOnLink(`${site}/pricing`)],
  ['the app itself', () => openSchemeLink('zentrovia-recruiter://open')],
  ['a notification', () => navigateNotificationDeeplink('profile')],
])('a link of %s without a hash does not replace an open sign-in', async (_, follow) => {
  open('LoginV2');
  act(() => navigation.navigate('FormMain', { fromCreateUser: true }));
  const before = routes();
  // A reset to the same screens would give equal names and parameters but a new key. The key
  // therefore shows that the sign-in page was kept, along with anything typed into it.
  const [signInPage] = navigationRef.getRootState()!.routes;
  await act(follow);
  expect(routes()).toEqual(before);
  expect(navigationRef.getRootState()?.routes[0]?.key).toBe(signInPage!.key);
});

test('a link that only opens the app does not change the current screen', async () => {
  await signIn();
  open('Drawer');
  act(() => navigation.navigate('CompanyProfile'));
  await act(() => openSchemeLink('zentrovia-recruiter://open'));
  expect(routes()).toEqual([['Drawer'], ['CompanyProfile']]);
});

test('a link that comes while another one signs in is followed instead of that one', async () => {
  // Slows down the sign-in so that the second link can arrive before it ends.
  marketplace.fail('/api/employerapp/v3/auth/login/verify-username-secret', { delay: 100 });
  open('LoginV2');
  void navigateSingularDLV2(campaign('activity=pricing'));
  await leadsTo([['SplashScreenV2', { reload: true }]]);
  // This link has no hash of its own. It opens its target only because `holdLinks` makes it wait
  // for the sign-in of the first one, which is completed although its own target is dropped.
  await act(() => openScreenBasedOnLink(`${site}/transactions`));
  expect(routes()).toEqual([['MyTransactions', { fromDeeplink: true }]]);
  expect(LoginModel.data.userId).toBe(4211);
});

test('a notification does not cover a screen that was opened after the tap', async () => {
  await signIn();
  open('MyTransactions');
  // The first call is still waiting in `follow` when the second one starts, so it is no longer the
  // latest when its turn comes. Both are awaited, so that a late package list would be noticed.
  // `%2B` has to arrive as a plus sign, not as a space.
  const first = navigateNotificationDeeplink('pricing');
  await act(() =>
    Promise.all([first, openSchemeLink('zentrovia-recruiter://payment-status?order_id=7&pgDataEncrypted=a%2Bb')]),
  );
  expect(routes()).toEqual([['MyTransactions'], ['PaymentStatusNew', { order_id: '7', pgDataEncrypted: 'a+b' }]]);
});

// `above` lists the screens opened over the web checkout, and `left` those that should still be
// there afterwards.
test.each([
  ['in front', [], []],
  ['below another screen, which stays', [['MyTransactions']], [['MyTransactions']]],
])('the payment status replaces the web checkout and takes over its plan: %s', async (_, above, left) => {
  await signIn();
  open('Drawer');
  act(() => navigation.navigate('MwebCheckoutPage', { mwebCheckoutUrl: 'https://pay.test', gstPercent: 18 }));
  for (const [name] of above) act(() => navigation.navigate(name as StackRoute));
  await act(() => openSchemeLink('zentrovia-recruiter://payment-status?order_id=7&pgDataEncrypted=1'));
  // The status takes the checkout's position in the stack and keeps its `gstPercent`, but not its
  // address.
  const status = ['PaymentStatusNew', { gstPercent: 18, order_id: '7', pgDataEncrypted: '1' }];
  expect(routes()).toEqual([['Drawer'], status, ...left]);
});
