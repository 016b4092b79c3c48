/*
 * Drives the sign-in from a typed phone number to the home or the first job post, against a
 * simulated marketplace that can be told to fail, delay or lose its answers. Tests type a number
 * and proceed, which picks the password step, the code step or the question about intent, and then
 * check the fields of the flow, the shared `LoginModel`, and spies on toasts and navigation. The
 * flow and the login data start afresh for each test, while `AppConstants` isn't reset here, so a
 * test that relies on a value there sets it first.
 */
import { AppConstants } from '@/core/AppConstants';
import { navigation } from '@/core/navigation/navigation';
import { storageKeys } from '@/core/session/keys';
import { LoginModel } from '@/core/session/LoginModel';
import '@/core/session/StorageKeys';
import { UserConfigurationModel } from '@/core/session/UserConfigurationModel';
import * as toast from '@/core/showToast';
import { AppStrings } from '@/core/strings/AppStrings';
import { _rootStore } from '@/core/stores/rootStore';
import { EventTransfer } from '@/platform/eventTransfer';
import { secureStorage } from '@/platform/secureStorage';
import { storage } from '@/platform/storage';
import { useMarketplace } from '@marketplace/testing';
import { waitFor } from '../../../jest/waitFor';
import { SignInFlow } from './SignInFlow';

/**
 * The simulated marketplace knows this number as the account with user id 4211. `NEW_PHONE` has no
 * account, and `JOB_SEEKER` is registered in the app for job seekers.
 */
const EMPLOYER = '9876543210';
const NEW_PHONE = '8123456789';
const JOB_SEEKER = '9000000001';

const auth = '/api/auth/employer';
const signIn = `${auth}/verify-username-secret/`;

const marketplace = useMarketplace();
const showToast = jest.spyOn(toast, 'showToast').mockImplementation(() => {});
const goHome = jest.spyOn(navigation, 'navigateAndReset').mockResolvedValue();
const navigate = jest.spyOn(navigation, 'navigate').mockImplementation(() => {});

/**
 * Compares the whole path, so the slash at the end matters.
 */
const requestsTo = (path: string) => marketplace.requests.filter((request) => request.path === path);

let flow: SignInFlow;

beforeEach(() => {
  // Forgets recorded calls but keeps the mock implementations above, so toasts and navigation stay
  // replaced.
  jest.clearAllMocks();
  // `LoginModel` is shared by the tests. Without this, user id 4211 from an earlier test would
  // break the checks for 0 after a refusal.
  LoginModel.resetLogindata();
  flow = new SignInFlow();
});

async function proceedWith(phoneNumber: string) {
  flow.setPhoneNumber(phoneNumber);
  await flow.proceed();
}

/**
 * Suits only a number with an account: `submit` sends the password only if `proceed` has led to
 * the password step.
 */
async function enterPassword(password: string) {
  await proceedWith(EMPLOYER);
  flow.setPassword(password);
  await flow.submit();
}

describe('a registered employer', () => {
  it('signs in with the password, loads the configuration and opens the home', async () => {
    await enterPassword('quenvar123');

    expect(LoginModel.data).toMatchObject({ userId: 4211, token: { access_token: expect.any(String) } });
    expect(UserConfigurationModel.response.user_id).toBe(4211);
    expect(goHome.mock.calls).toEqual([['Drawer']]);
    expect(flow.isBusy).toBe(false);
  });

  it('finds no data of a former employer, even if the phone can’t store the new sign-in', async () => {
    // Leaves data of employer 4213 behind. This must precede the mock of `set` below, which
    // rejects whatever is stored after it.
    for (const key of [storageKeys.LOGIN_DATA, storageKeys.UPI_DATA]) await secureStorage.set(key, '{"userId":4213}');
    await storage.set(storageKeys.NOTIFICATION_TOKEN, '"accepted for 4213"');
    AppConstants.NEW_USER_VERIFIED_PHONE_NUMBER = NEW_PHONE;
    const set = jest.spyOn(secureStorage, 'set').mockRejectedValue(new Error('The key store has failed'));
    await enterPassword('quenvar123');
    expect(LoginModel.data.userId).toBe(4211);
    // `completeSignIn` doesn't wait for `saveToken`, so storage may still be changing when
    // `enterPassword` resolves.
    await waitFor(async () => expect(await secureStorage.has(storageKeys.LOGIN_DATA)).toBe(false));
    expect(await secureStorage.has(storageKeys.UPI_DATA)).toBe(false);
    expect(await storage.get(storageKeys.NOTIFICATION_TOKEN)).toBe('');
    expect(AppConstants.NEW_USER_VERIFIED_PHONE_NUMBER).toBeNull();
    // `clearAllMocks` would keep the rejecting implementation, and later tests could store nothing
    // securely.
    set.mockRestore();
  });

  it('signs in with a code', async () => {
    const listen = jest.spyOn(EventTransfer, 'setOtpAutoReadListener');
    await proceedWith(EMPLOYER);
    // Not awaited yet, because the step has to change before the service answers.
    const sent = flow.generateCode();
    expect(flow.step).toBe('code');
    await sent;
    expect(listen).toHaveBeenCalledTimes(1);

    flow.setCode(marketplace.codeSentTo(EMPLOYER) ?? '');
    await flow.submit();
    expect(LoginModel.data.userId).toBe(4211);
  });

  it('opens the home even if the configuration fails to load', async () => {
    marketplace.fail('/api/employer/payments/*', { drop: true });
    await enterPassword('quenvar123');
    expect(goHome).toHaveBeenCalledWith('Drawer');
  });

  it('does not get to the home if the configuration refuses the new token', async () => {
    // Unlike the dropped connection above, a 401 logs the employer out. `completeSignIn` then
    // finds user id 0 and shows a toast instead of opening the home.
    marketplace.fail('/api/employer/payments/*', { status: 401 });
    await enterPassword('quenvar123');
    expect(LoginModel.data.userId).toBe(0);
    expect(goHome).not.toHaveBeenCalledWith('Drawer');
    expect(showToast).toHaveBeenCalledWith('Something went wrong');
  });

  it('sees that the account is restricted, even if that comes with a refusal', async () => {
    marketplace.fail('/api/employer/account/status/', { status: 403, body: { modal_content: { title: 'On hold' } } });
    await enterPassword('quenvar123');
    // The account status is requested after the home opens and nobody awaits it, so the result may
    // come after `enterPassword` has resolved.
    await waitFor(() => expect(_rootStore.restrictUserModalContent).toEqual({ title: 'On hold' }));
  });
});

describe('a refused sign-in', () => {
  it.each([
    ['the message of the service', undefined, 'Invalid password'],
    ['a general message for an error status', { status: 500 }, 'Something went wrong'],
    ['a general message for an answer without a record', { body: {} }, 'Something went wrong'],
    ['a general message for an empty answer', { body: null }, 'Something went wrong'],
    ['a general message for a web page', { body: '<html></html>' }, 'Something went wrong'],
    ['that there is no connection', { drop: true }, 'Network Error'],
  ])('shows %s', async (_, failure, words) => {
    // Without a failure, the marketplace itself refuses the wrong password, and its own message is
    // expected.
    if (failure) marketplace.fail(signIn, failure);
    await enterPassword('wrong');

    expect(flow.passwordError).toBe(words);
    expect(LoginModel.data.userId).toBe(0);
    expect(goHome).not.toHaveBeenCalled();
    expect(flow.isBusy).toBe(false);

    // `run` clears the errors before it sends the request, so the old message is gone while the
    // promise is still pending.
    const triedAgain = flow.submit();
    expect(flow.passwordError).toBeUndefined();
    await triedAgain;
    expect(flow.passwordError).toBe(words);
    flow.setPassword('wrong again');
    expect(flow.passwordError).toBeUndefined();
  });

  it('shows a toast if its field is no longer on the screen', async () => {
    await proceedWith(EMPLOYER);
    // The step is still "password" here, so the refusal of the code has no field to stand under.
    await flow.takeDetectedCode('0000');
    expect(showToast).toHaveBeenCalledWith('OTP is invalid or expired');
  });
});

describe('a new phone', () => {
  it('is verified with a code and continues with the first job post', async () => {
    await proceedWith(NEW_PHONE);
    expect(flow).toMatchObject({ step: 'code', isRegistered: false });

    await flow.takeDetectedCode('0000');
    expect(flow).toMatchObject({ codeError: 'OTP is Invalid or Expired', code: '' });
    marketplace.fail(`${auth}/verify-otp`, { drop: true });
    // A lost connection says nothing about the code, so the digits stay for another try, whereas
    // the refusal above emptied them.
    await flow.takeDetectedCode('0000');
    expect(flow.code).toBe('0000');
    marketplace.recover();

    const code = marketplace.codeSentTo(NEW_PHONE) ?? '';
    // The real code arrives while "0000" is still being checked. It replaces the digits but isn't
    // submitted, since one submission is already running. The refusal then concerns "0000", no
    // longer the code in the boxes, and leaves them alone. That is why `submit` is still needed
    // below.
    const refused = flow.takeDetectedCode('0000');
    await flow.takeDetectedCode(code);
    await refused;
    expect(flow.code).toBe(code);
    await flow.submit();
    expect(AppConstants.NEW_USER_VERIFIED_PHONE_NUMBER).toBe(NEW_PHONE);
    expect(LoginModel.data.job_post_token).not.toBe('');
    expect(navigate).toHaveBeenCalledWith('FormMain', { fromCreateUser: true, normalBack: true });
    expect(flow).toMatchObject({ step: 'phone', phoneNumber: '', code: '' });
  });

  it('is ignored if a link signs in an employer before the code is checked', async () => {
    // An earlier test may have left a verified number here.
    AppConstants.NEW_USER_VERIFIED_PHONE_NUMBER = null;
    await proceedWith(NEW_PHONE);
    // The check remembers user id 0 before its request is sent. When the answer comes, it finds
    // 4211 and drops the result.
    const checked = flow.takeDetectedCode(marketplace.codeSentTo(NEW_PHONE) ?? '');
    await LoginModel.setData({ userId: 4211 });
    await checked;
    expect(AppConstants.NEW_USER_VERIFIED_PHONE_NUMBER).toBeNull();
    expect(navigate).not.toHaveBeenCalled();
  });
});

it.each([
  ['an employer', EMPLOYER, signIn],
  ['a new phone', NEW_PHONE, `${auth}/verify-otp/`],
])(
  'says that the code of %s may be used up after its answer got lost, and offers another at once',
  async (...given) => {
    const [, phone, path] = given;
    await proceedWith(phone);
    // An employer has to ask for a code, while a new phone was already sent one by `proceed`.
    if (flow.step === 'password') await flow.generateCode();
    flow.setCode(marketplace.codeSentTo(phone) ?? '');
    // The service handles the request but its answer never arrives, so the code may be spent
    // although the app saw only a failure. The first `submit` therefore keeps the code, and only
    // the refusal of the second one makes it useless.
    marketplace.fail(path, { lost: true });
    await flow.submit();
    expect(flow).toMatchObject({ latestCode: 'sent', code: expect.stringMatching(/^\d{4}$/) });
    marketplace.recover();
    await flow.submit();
    expect(flow).toMatchObject({ latestCode: 'useless', codeError: AppStrings.otp_may_be_used, code: '' });
    await flow.resendCode();
    expect(flow.latestCode).toBe('sent');
  },
);

it('reports no failed request for a code to an employer who has signed in meanwhile', async () => {
  await proceedWith(EMPLOYER);
  // The delays set the order: the request for a code fails after 100 ms, while the sign-in still
  // runs until 400 ms. `onCodeFailed` shows no toast during a check. If the sign-in ended first,
  // the toast would appear.
  marketplace.fail(`${auth}/verify-username/`, { status: 500, delay: 100 });
  marketplace.fail(signIn, { delay: 400 });
  const sent = flow.generateCode();
  // `generateCode` has moved to the code step, and `submit` would send an empty code from there.
  flow.enterPassword();
  flow.setPassword('quenvar123');
  await Promise.all([flow.submit(), sent]);
  expect(LoginModel.data.userId).toBe(4211);
  expect(showToast).not.toHaveBeenCalled();
});

it('offers another code at once if none could be sent', async () => {
  await proceedWith(EMPLOYER);
  marketplace.fail(`${auth}/verify-username/`);
  const sent = flow.generateCode();
  expect(flow.latestCode).toBe('asked');
  await sent;
  expect(flow).toMatchObject({ step: 'code', latestCode: 'useless' });
});

describe('the question before the sign-in', () => {
  it('asks whether a registered job seeker wants to hire', async () => {
    await proceedWith(JOB_SEEKER);
    expect(flow.asksForIntent).toBe(true);
    // The flow pauses at the question, so the check for an account is sent only after
    // `confirmEmployer`.
    expect(requestsTo(`${auth}/check-user/`)).toHaveLength(0);

    await flow.confirmEmployer();
    expect(flow).toMatchObject({ asksForIntent: false, step: 'code' });
  });

  it('continues if the check for job seekers fails', async () => {
    marketplace.fail(`${auth}/check-if-phone-registered-as-candidate/`);
    await proceedWith(EMPLOYER);
    expect(flow).toMatchObject({ step: 'password', isRegistered: true });
  });

  it.each([
    ['no connection', { drop: true }, 'Network Error'],
    ['an error status', { status: 500 }, 'Something went wrong'],
    ['a page instead of an answer', { body: '<html></html>' }, 'Something went wrong'],
    ['a refusal', { body: { error: 'This number is blocked' } }, 'This number is blocked'],
  ])('stays at the phone number after %s', async (_, failure, words) => {
    // No field can show an error at this step, so the words go to a toast.
    marketplace.fail(`${auth}/check-user/`, failure);
    await proceedWith(EMPLOYER);
    expect(flow.step).toBe('phone');
    expect(showToast).toHaveBeenCalledWith(words);
  });
});

it('ignores a second tap, and the answer for a number that was changed', async () => {
  flow.setPhoneNumber(EMPLOYER);
  const first = flow.proceed();
  await flow.proceed();
  // Changing the number replaces the set of running requests. The flow is free at once, and the
  // first `proceed` stops after its pending answer, without checking for an account.
  flow.setPhoneNumber('98765');
  expect(flow.isBusy).toBe(false);
  await first;

  expect(requestsTo(`${auth}/check-if-phone-registered-as-candidate/`)).toHaveLength(1);
  expect(flow).toMatchObject({ step: 'phone', isRegistered: false });
});

it('ignores the code from an SMS while a phone number is being typed', async () => {
  flow.setPhoneNumber('98765');
  await flow.takeDetectedCode('1234');
  expect(marketplace.requests).toHaveLength(0);
});
