import { failed } from '@/core/ApiResult';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { navigation } from '@/core/navigation/navigation';
import { PayloadCodec } from '@/core/PayloadCodec';
import { LoginModel } from '@/core/session/LoginModel';
import * as toasts from '@/core/showToast';
import { AppStrings } from '@/core/strings/AppStrings';
import { useMarketplace } from '@marketplace/testing';
import { PasswordReset } from './PasswordReset';
import { SentPasswords } from './SentPasswords';
import * as requests from './signInRequests';

const EMPLOYER = '9876543210';
const initiate = '/api/auth/employer/forgot-password/initiate/';
const verify = '/api/auth/employer/forgot-password/verify/';
const SIGN_IN = '/api/auth/employer/verify-username-secret/';

const marketplace = useMarketplace();
const goHome = jest.spyOn(navigation, 'navigateAndReset').mockResolvedValue();
const logEvent = jest.spyOn(AppAnalytics, 'logEvent').mockReturnValue();

const timesSaid = (error: string) =>
  logEvent.mock.calls.filter(([, attributes]) => (attributes as { error?: string })?.error === error).length;

let reset: PasswordReset;

beforeEach(() => {
  jest.clearAllMocks();
  LoginModel.resetLogindata();
  reset = new PasswordReset(EMPLOYER);
});

async function fillIn() {
  await reset.initiateForgotPassword();
  reset.code = marketplace.codeSentTo(EMPLOYER) ?? '';
  reset.newPassword = reset.confirmation = 'new password';
}

it('sets the new password and signs in with it', async () => {
  await fillIn();
  await Promise.all([reset.resetPassword(), reset.resetPassword()]);

  expect(marketplace.state.employers[0]?.password).toBe('new password');
  expect(LoginModel.data.userId).toBe(4211);
  expect(logEvent).toHaveBeenCalledWith('navigate_to_home_screen', { userName: EMPLOYER });
  expect(goHome).toHaveBeenCalledWith('Drawer');
  expect(marketplace.requests.filter(({ path }) => path === verify)).toHaveLength(1);
  expect(reset).toMatchObject({ error: '', showLoader: false });
});

it('keeps the signature if the answer to another request for a code has none', async () => {
  await fillIn();
  marketplace.fail(initiate, { body: requests.coded({}) });
  await reset.initiateForgotPassword();
  await reset.resetPassword();
  const { body } = marketplace.requests.find(({ path }) => path === verify)!;
  expect(PayloadCodec.getDecryptedData((body as { data: string }).data)).toMatchObject({
    otp_signature: 'signature-4211',
  });
});

it.each([
  ['a code that is too short', { code: '482' }, 'Please enter a valid OTP'],
  ['an empty confirmation', { confirmation: '' }, 'Please enter a valid OTP'],
  ['another confirmation', { confirmation: 'New password' }, 'Password and confirm password do not match'],
])('shows an error for %s until something is typed, and logs it once', async (_, typed, words) => {
  await fillIn();
  Object.assign(reset, typed);
  await reset.resetPassword();
  await reset.resetPassword();
  expect(reset.error).toBe(words);
  expect(timesSaid(words)).toBe(1);
  expect(marketplace.requests.some(({ path }) => path === verify)).toBe(false);
  reset.type('confirmation', 'new password');
  expect(reset.error).toBe('');
});

it.each([
  ['without a connection', { drop: true }, 'Network Error'],
  ['after an error status', { status: 500 }, 'Something went wrong'],
  ['after an unreadable answer', { body: { data: '%' } }, 'Something went wrong'],
  ['after a refusal', { body: { error: 'User not found' } }, 'User not found'],
])('shows an error if the code could not be sent or checked %s', async (_, failure, words) => {
  marketplace.fail(initiate, failure);
  await reset.initiateForgotPassword();
  expect(reset).toMatchObject({ error: words, latestCode: 'useless' });

  marketplace.recover();
  await fillIn();
  expect(reset).toMatchObject({ error: '', latestCode: 'sent' });
  marketplace.fail(verify, failure);
  await reset.resetPassword();
  expect(reset).toMatchObject({ error: words, showLoader: false });
  expect(LoginModel.data.userId).toBe(0);
});

it('signs in with the new password if the answer to it gets lost', async () => {
  await fillIn();
  marketplace.fail(verify, { lost: true });
  await reset.resetPassword();
  expect(reset.error).toBe('');
  expect(LoginModel.data.userId).toBe(4211);
});

it('signs in with an earlier password if the account has accepted that one, and says so', async () => {
  const showToast = jest.spyOn(toasts, 'showToast').mockReturnValue();
  await fillIn();
  marketplace.fail(verify, { lost: true });
  marketplace.fail(SIGN_IN);
  await reset.resetPassword();
  expect(reset).toMatchObject({ error: 'Network Error', latestCode: 'sent' });

  marketplace.recover(verify);
  reset.newPassword = reset.confirmation = 'another password';
  await reset.resetPassword();
  expect(reset).toMatchObject({ error: AppStrings.otp_may_be_used, latestCode: 'useless' });

  marketplace.recover();
  await reset.resetPassword();
  expect(LoginModel.data.userId).toBe(4211);
  expect(showToast.mock.calls).toEqual([[AppStrings.first_password_holds]]);
});

it('stops trying passwords after a timeout', async () => {
  const requestSignIn = jest.spyOn(requests, 'requestSignIn').mockResolvedValue(failed('timeout', 'late'));
  const sent = new SentPasswords();
  for (const password of ['first', 'second']) sent.add(password);
  expect(await sent.signIn(EMPLOYER)).toBeUndefined();
  expect(requestSignIn).toHaveBeenCalledTimes(1);
  requestSignIn.mockRestore();
});

it('does not sign in after the screen was closed', async () => {
  await fillIn();
  const answered = reset.resetPassword();
  reset.leave();
  await answered;
  expect(LoginModel.data.userId).toBe(0);
  expect(goHome).not.toHaveBeenCalled();
});
