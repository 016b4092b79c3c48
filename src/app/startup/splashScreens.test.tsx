/*
 * Runs both splash screens in a real navigator and checks which routes replace them. `open`
 * renders the stack on the shared `navigationRef`, the cases feed in stored sign-ins,
 * notifications or links, and `routes` reads the resulting stack. `AppConstants` and `LoginModel`
 * outlive a case, so later cases reset what they depend on. The first test needs a session that
 * has not been restored yet; it has to stay first, because `sessionRestored` settles only once and
 * then stays settled.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { render, waitFor } from '@testing-library/react-native';
import { AppConstants } from '@/core/AppConstants';
import { navigationRef } from '@/core/navigation/navigation';
import type { StackParams, StackRoute } from '@/core/navigation/routeParams';
import { storageKeys } from '@/core/session/keys';
import { signedOutRecord } from '@/core/session/LoginData';
import { LoginModel } from '@/core/session/LoginModel';
import { reportRestore } from '@/core/session/sessionRestore';
import { pause } from '@/core/utility/pause';
import { EventTransfer } from '@/platform/eventTransfer';
import { incomingLinks } from '@/platform/incomingLinks';
import { secureStorage } from '@/platform/secureStorage';
import { storage } from '@/platform/storage';
import { openScreenBasedOnLink } from '@/stores/links/dynamicLinks';
import { useMarketplace } from '@marketplace/testing';
import { hurryTimers } from '../../../jest/hurryTimers';
import { registerAppListeners } from '../navigation/appListeners';
import SplashScreen from '../splash/SplashScreen';
import { SplashScreenV2 } from '../splash/SplashScreenV2';
import { handleAttributionLink } from './attributionLink';

hurryTimers();
const marketplace = useMarketplace();
const Stack = createNativeStackNavigator<StackParams>();
const Screen = () => null;
const screens = [
  'Drawer',
  'LanguageSelection',
  'LoginV2',
  'PackageList',
  'PaymentOptions',
  'PreloginPage',
  'ViewCandidatesNew',
] as const;

/**
 * Once this has rendered, `navigationRef` is ready, without which `handleAttributionLink` keeps
 * every link waiting. The empty `onUnhandledAction` silences React Navigation's message about
 * actions that no navigator handles.
 */
function open(first: StackRoute) {
  render(
    <NavigationContainer ref={navigationRef} onUnhandledAction={() => {}}>
      <Stack.Navigator initialRouteName={first}>
        <Stack.Screen name="SplashScreen" component={SplashScreen} />
        <Stack.Screen name="SplashScreenV2" component={SplashScreenV2} />
        {screens.map((name) => (
          <Stack.Screen key={name} name={name} component={Screen} />
        ))}
      </Stack.Navigator>
    </NavigationContainer>,
  );
}

/**
 * A route without params becomes a list of one, so `['Drawer']` and `['Drawer', {}]` tell a screen
 * without params from one opened with an empty object.
 */
const routes = () => navigationRef.getRootState()?.routes.map(({ name, params }) => (params ? [name, params] : [name]));

const employer = { userId: 4211, token: { access_token: 'tok-4211' }, is_wallet_user: true };

test('a link that starts the app waits for the restored sign-in, and the splash screen waits for the link', async () => {
  const deeplink = "https://zentrovia.example/?activity=checkout&params={'offer_id':9}&hash=hash-4211";
  // Nothing is rendered yet, so the link goes into `SINGULAR_DDL` although it isn't deferred.
  handleAttributionLink({ deeplink, isDeferred: false });
  jest.spyOn(incomingLinks, 'haveOpenedApp').mockResolvedValue(true);
  open('SplashScreenV2');
  await waitFor(() => pause(1100));
  expect(routes()).toEqual([['SplashScreenV2']]);

  await LoginModel.setData(employer);
  reportRestore('applied');
  // The phone has announced that another link started the app, but has not delivered it yet.
  await pause(5000);
  expect(routes()).toEqual([['SplashScreenV2']]);

  registerAppListeners();
  await waitFor(() => expect(routes()).toEqual([['Drawer'], ['PaymentOptions', expect.anything()]]));
  // The token in the request shows that the link was followed only after the sign-in had been
  // applied.
  const asked = marketplace.requests.filter(({ path }) => path.includes('/plans'));
  expect(asked.map(({ headers }) => headers.authorization)).toEqual(['Bearer tok-4211']);
});

test('follows a campaign link at once if it comes after the splash screen', async () => {
  LoginModel.data = employer;
  open('LoginV2');
  // Even a deferred link is kept back only during a start. Here the sign-in is shown, so
  // `SINGULAR_DDL` stays null.
  handleAttributionLink({ deeplink: 'https://zentrovia.example/?activity=pricing&hash=hash-4211', isDeferred: true });
  await waitFor(() => expect(routes()).toEqual([['Drawer'], ['PackageList', {}]]));
  expect(AppConstants.SINGULAR_DDL).toBeNull();
});

const plans = (params: object) => [['Drawer'], ['PackageList', { showHome: true, showBack: true, ...params }]];
const fromNotification = { activity_open: 'PackageList', notif_ref: 'r1', user_hash: 'hash-4211' };
const candidates = {
  activity_open: 'ViewCandidatesNew',
  activity_params: { job_id: 7, jobTitle: 'Cook', min_salary: 10000, max_salary: 15000, address: 'A', location: 'B' },
};
/**
 * `location` joins the address `A` and the location `B`. The phone number and the company name are
 * undefined, which `toEqual` ignores.
 */
const jobPost = {
  id: 7,
  jobTitle: 'Cook',
  salary: '₹10000-₹15000',
  location: 'A, B',
  is_wallet_user: true,
  showHome: true,
};

// The second row has no `job_id`, so `openCandidates` throws and the home opens; `Tracking`
// matches no branch and gets the home too. Signed out, the candidates need a sign-in, which begins
// with the language because the storage is empty, while the plans are reached through the hash.
test.each<[signedIn: boolean, notification: unknown, expected: unknown]>([
  [true, candidates, [['ViewCandidatesNew', jobPost]]],
  [true, { activity_open: 'ViewCandidatesNew' }, [['Drawer', {}]]],
  [true, { activity_open: 'Tracking' }, [['Drawer', {}]]],
  [true, fromNotification, plans({})],
  [true, { activity_open: 'FormMain' }, [['Drawer', {}]]],
  [true, undefined, [['Drawer', {}]]],
  [false, candidates, [['LanguageSelection', {}]]],
  [false, fromNotification, plans({ fromNotif: true })],
  [false, { ...fromNotification, user_hash: 'old' }, [['PreloginPage']]],
])('opens the target of a tapped notification (signed in: %p): %p', async (isSignedIn, notification, expected) => {
  localStorage.clear();
  LoginModel.data = signedOutRecord();
  AppConstants.PAYMENT_REFERRER = '';
  // `{` is not valid JSON, so the signed-out rows also show that an unreadable record counts as
  // none.
  await secureStorage.set(storageKeys.LOGIN_DATA, isSignedIn ? JSON.stringify(employer) : '{');
  jest
    .spyOn(EventTransfer, 'passNotificationData')
    .mockResolvedValue({ notificationData: notification ? JSON.stringify(notification) : undefined });
  open('SplashScreen');
  await waitFor(() => expect(routes()).toEqual(expected));
  const reference = (notification as { notif_ref?: string } | undefined)?.notif_ref;
  expect(AppConstants.PAYMENT_REFERRER).toBe(reference ? `QV_NOTIF | ${reference}` : '');
});

test('opens the home if a link signs the employer in during the splash screen but opens no screen', async () => {
  localStorage.clear();
  LoginModel.data = signedOutRecord();
  marketplace.fail('/api/employerapp/v3/auth/login/verify-username-secret', { delay: 80 });
  jest.spyOn(EventTransfer, 'passNotificationData').mockResolvedValue({});
  open('SplashScreen');
  void openScreenBasedOnLink('https://zentrovia.example/view-candidates/1?params={&hash=hash-4211');
  await waitFor(() => expect(routes()).toEqual([['Drawer', {}]]));
});

// The rows follow the order of the checks in `signedOutPage`: no language, then no choice made,
// then both stored. The second row also needs an `apiLevel` above 25, or the sign-in would open.
test.each([
  [{}, 'LanguageSelection'],
  [{ is_language_selected: 'true' }, 'PreloginPage'],
  [{ is_language_selected: 'true', pre_login_page_show: 'true' }, 'LoginV2'],
])('signed out, with %p stored, starts with %s', async (stored, screen) => {
  localStorage.clear();
  LoginModel.data = signedOutRecord();
  for (const [key, value] of Object.entries(stored)) await storage.set(key, value);
  // A rejected request counts as no notification, so the start goes on to the pages for somebody
  // signed out.
  jest.spyOn(EventTransfer, 'passNotificationData').mockRejectedValue(new Error('The phone does not answer'));
  open('SplashScreen');
  await waitFor(() => expect(routes()).toEqual([[screen, {}]]));
});

test.each([
  ["activity=viewcandidates&params={'id':3}&hash=hash-4211", [['Drawer'], ['ViewCandidatesNew', { id: 3, page: 1 }]]],
  ['activity=postjob', [['LoginV2', {}]]],
  ['activity=pricing', [['PreloginPage']]],
])('signed out, follows a waiting campaign link instead of asking for a language: %s', async (query, expected) => {
  localStorage.clear();
  LoginModel.data = signedOutRecord();
  AppConstants.SINGULAR_DDL = `https://zentrovia.example/?${query}`;
  open('SplashScreen');
  await waitFor(() => expect(routes()).toEqual(expected));
  // `navigateToLoginPage` clears the waiting link before following it, and stores English in place
  // of the language question.
  expect([AppConstants.SINGULAR_DDL, await storage.get(storageKeys.SELECTED_LANGUAGE)]).toEqual([null, 'en']);
});
