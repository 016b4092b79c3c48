import { LoginModel } from '@/core/session/LoginModel';
import * as toasts from '@/core/showToast';
import { AppStrings } from '@/core/strings/AppStrings';
import { secureStorage } from '@/platform/secureStorage';
import { createEmployer } from '@marketplace/records/employers';
import { useMarketplace } from '@marketplace/testing';
import { PasswordController } from './PasswordController';

const NEW_EMPLOYER = '8123456789';
const generate = '/api/employerapp/v3/auth/password/generate-password/';
const SIGN_IN = '/api/auth/employer/verify-username-secret/';

const TRY_LATER = 'Something went wrong, please try again after some time';

const marketplace = useMarketplace();
const openNext = jest.fn();

let controller: PasswordController;

beforeEach(async () => {
  jest.clearAllMocks();
  localStorage.clear();
  LoginModel.resetLogindata();
  marketplace.state.employers.push(createEmployer({ userId: 5001, phone: NEW_EMPLOYER }));
  controller = new PasswordController('JobPostInfo', openNext);
});

async function submit(password: string | undefined, confirmPassword = password) {
  if (password !== undefined) controller.setPassword(password);
  if (confirmPassword !== undefined) controller.setConfirmPassword(confirmPassword);
  // The second call is a double tap, before the spinner covers the button.
  controller.callSignUpAPI(NEW_EMPLOYER);
  controller.callSignUpAPI(NEW_EMPLOYER);
  while (controller.isLoading) await new Promise((resolve) => setTimeout(resolve, 5));
  return [controller.passwordError, controller.confirmPasswordError];
}

it('creates the password, signs in and opens the next page', async () => {
  expect(await submit('secret')).toEqual([undefined, undefined]);
  expect(LoginModel.data.userId).toBe(5001);
  expect(openNext).toHaveBeenCalledTimes(1);
  expect(await secureStorage.get('login_data')).toContain(NEW_EMPLOYER);
});

it('requires two equal passwords, and clears the errors as soon as something is typed', async () => {
  const missing = ['Please enter password', 'Please enter confirm password'];
  expect(await submit(undefined)).toEqual(missing);
  expect(await submit('')).toEqual(missing);
  expect(await submit('secret', '')).toEqual(missing);
  expect(await submit('secret', 'Secret')).toEqual([undefined, 'Passwords do not match']);
  controller.setPassword('Secret');
  expect(controller.confirmPasswordError).toBeUndefined();
  expect(marketplace.requests.some(({ path }) => path === generate)).toBe(false);
});

it.each([
  ['no connection', { drop: true }, 'Network Error'],
  ['an error status', { status: 500 }, TRY_LATER],
  ['a refusal', { status: 202, body: { error: 'No' } }, TRY_LATER],
  ['an answer without a record', { body: {} }, TRY_LATER],
])('shows an error after %s', async (_, failure, words) => {
  marketplace.fail(generate, failure);
  expect(await submit('secret')).toEqual([undefined, words]);
  expect(LoginModel.data.userId).toBe(0);
});

it('does not create the password again if only the step after it has failed', async () => {
  marketplace.fail('/api/employer/payments/*', { drop: true });
  expect(await submit('secret')).toEqual(['Something went wrong, please try again later.', undefined]);
  expect([await secureStorage.has('login_data'), openNext.mock.calls]).toEqual([false, []]);

  // The configuration is required here, so even a slow answer is waited for.
  marketplace.fail('/api/employer/payments/*', { delay: 3300 });
  expect(await submit('secret')).toEqual([undefined, undefined]);
  expect(openNext).toHaveBeenCalledTimes(1);
});

it('signs in with the new password if the answer to it got lost', async () => {
  marketplace.fail(generate, { lost: true });
  expect(await submit('secret')).toEqual([undefined, undefined]);
  expect(LoginModel.data.userId).toBe(5001);
  expect(openNext).toHaveBeenCalledTimes(1);
});

it('signs in with the first password if the account refuses another one', async () => {
  const showToast = jest.spyOn(toasts, 'showToast').mockImplementation(() => {});
  marketplace.fail(generate, { lost: true });
  marketplace.fail(SIGN_IN);
  expect(await submit('secret')).toEqual([undefined, 'Network Error']);
  marketplace.recover();
  expect(await submit('another')).toEqual([undefined, undefined]);
  expect(showToast.mock.calls).toEqual([[AppStrings.first_password_holds]]);
  expect(openNext).toHaveBeenCalledTimes(1);
});
