/*
 * Takes a signed-out employer from the last step of the form to the account, with the fake
 * marketplace answering. A submission either asks for a code, posts the job at once, or ends at
 * the sign-in page, depending on what is known about the phone number. Many tests make a request
 * fail or lose its answer, then submit again to check that the job isn't posted twice and that no
 * needless code is asked for. The sign-in record, the verified number and the referral code
 * outlive a form, so they are set anew before each test.
 */
import { AppConstants } from '@/core/AppConstants';
import { navigation } from '@/core/navigation/navigation';
import { storageKeys } from '@/core/session/keys';
import { signedOutRecord } from '@/core/session/LoginData';
import { LoginModel } from '@/core/session/LoginModel';
import * as toasts from '@/core/showToast';
import { AppStrings } from '@/core/strings/AppStrings';
import { storage } from '@/platform/storage';
import { useMarketplace } from '@marketplace/testing';
import { waitFor } from '../../../jest/waitFor';
import { fillIn } from './fixture';
import { FormController } from './FormController';

const marketplace = useMarketplace();
const reset = jest.spyOn(navigation, 'navigateAndReset').mockResolvedValue();
const showToast = jest.spyOn(toasts, 'showToast').mockImplementation(() => {});
const ADD = '/api/employer/jobposting/add/';
const WALLET = '/api/employerapp/v3/wallet/init-wallet/';
const CHECK = '/api/auth/employer/check-user/';
const NEW_PHONE = '8123456789';
const EMPLOYER = '9876543210';
const sentTo = (path: string) => marketplace.requests.filter((request) => request.path === path);

const eventsNamed = (name: string) =>
  (marketplace.state.events as { event_name: string }[]).filter(({ event_name }) => event_name === name);

let form: FormController;

beforeEach(async () => {
  // Clears the recorded calls only. The replaced navigation and toast functions stay in place.
  jest.clearAllMocks();
  LoginModel.resetLogindata();
  AppConstants.NEW_USER_VERIFIED_PHONE_NUMBER = null;
  await storage.set(storageKeys.REF_CODE, 'R1');
  form = new FormController();
  fillIn(form, { phone_no: NEW_PHONE });
});

const submit = async () => {
  // The call isn't awaited, so the end of loading stands for the end of the submission.
  form.saveAndMoveNext(4, true);
  await waitFor(() => expect(form.isLoading).toBe(false));
};

it('verifies the phone number, posts the job and asks for a password', async () => {
  await submit();
  expect(form).toMatchObject({ showOtpVerificationDialog: true, isExistingUser: false, counter: 30 });
  form.otp = marketplace.codeSentTo(NEW_PHONE)!;
  await form.callValidateOtp();

  const [add] = sentTo(ADD);
  // There is no account yet, so the job goes out without a sign-in. The wallet request below uses
  // the token that came with the answer.
  expect(add?.headers).not.toHaveProperty('authorization');
  expect(add?.body).toMatchObject({ phone_no: NEW_PHONE, ref_code: 'R1' });
  const account = marketplace.state.employers.find(({ phone }) => phone === NEW_PHONE)!;
  expect(sentTo(WALLET)).toMatchObject([
    { headers: { authorization: `Bearer ${account.token}` }, body: { jobpost: form.job_post_id } },
  ]);
  expect(form).toMatchObject({
    showPassowordDialog: true,
    isAlreadyLoggedIn: false,
    showOtpVerificationDialog: false,
    isLoading: false,
  });
  expect(await storage.get(storageKeys.REF_CODE)).toBe('');

  // The sign-in that follows replaces the sign-in record.
  const { job_post_token } = add!.body as { job_post_token: string };
  LoginModel.setDataWithoutFlagSmith({
    ...signedOutRecord(),
    userId: account.userId,
    token: { access_token: account.token },
  });
  // The edit must still carry the token of the first post, although the sign-in record was
  // replaced just before.
  await form.updateAdditionalInfo({ className: null });
  expect(sentTo(`/api/employer/jobposting/edit/${form.job_post_id}`)).toMatchObject([{ body: { job_post_token } }]);
  // Guards the check above, which would also pass if both requests had the same empty token.
  expect(job_post_token).toBeTruthy();
});

describe('after the phone number was verified at the sign-in', () => {
  beforeEach(() => {
    AppConstants.NEW_USER_VERIFIED_PHONE_NUMBER = NEW_PHONE;
    form = new FormController();
    fillIn(form, { phone_no: NEW_PHONE });
  });

  // The first attempt fails without being refused, so the number stays confirmed and the second
  // attempt skips the check of the number. The password dialog proves that the second one still
  // counted as verified.
  it('asks for no code, not even for a retry after a lost answer', async () => {
    marketplace.state.jobPostTokens.set(NEW_PHONE, 'jpt-1');
    marketplace.fail(ADD);
    await submit();
    marketplace.recover();
    marketplace.fail(WALLET);
    await submit();
    expect(form.showOtpVerificationDialog).toBe(false);
    // A failure to create the wallet is ignored.
    expect(form.showPassowordDialog).toBe(true);
  });

  // A refusal doesn't renew the confirmation. The first attempt therefore ends without a dialog,
  // and the next one starts over with the check of the number and a new code.
  it('asks for a code after the service has refused the job post', async () => {
    LoginModel.setJobPostToken('expired');
    await submit();
    expect(form).toMatchObject({ showOtpVerificationDialog: false, showPassowordDialog: false });
    await submit();
    expect(form.showOtpVerificationDialog).toBe(true);
    form.otp = marketplace.codeSentTo(NEW_PHONE)!;
    await form.callValidateOtp();
    expect(form.showPassowordDialog).toBe(true);
  });
});

// The number belongs to an account but wasn't verified here. Even an account without a password
// must lead to the sign-in, or else anyone who types the number could set its password.
it.each([
  ['with a password', 'quenvar123'],
  ['without a password, since the phone number isn’t verified', null],
])('opens the sign-in for the owner of an account %s', async (_, password) => {
  marketplace.state.employers.find(({ phone }) => phone === EMPLOYER)!.password = password;
  form.formInputJson.phone_no = EMPLOYER;
  await submit();
  expect(reset.mock.calls).toEqual([['EnterPasswordScreen', { userId: EMPLOYER }]]);
  expect(form.showPassowordDialog).toBe(false);
  expect(sentTo(WALLET)).toEqual([]);
});

// With `lost`, the marketplace adds the job but its answer doesn't arrive. In the first case the
// account is found right away, so the job counts as posted. In the second the check fails too, and
// only the next attempt finds the account. It can't tell whether the job is there as well, hence
// the more careful words.
it.each([
  ['and opens the sign-in', false, AppStrings.posted_sign_in],
  ['even if the account is found only at the next attempt', true, AppStrings.not_known_if_posted_for_account],
])('posts the first job only once if the answer gets lost, %s', async (_, isBlind, words) => {
  await submit();
  form.otp = marketplace.codeSentTo(NEW_PHONE)!;
  marketplace.fail(ADD, { lost: true });
  if (isBlind) marketplace.fail(CHECK);
  await form.callValidateOtp();
  if (isBlind) {
    expect(showToast.mock.calls).toEqual([[AppStrings.not_known_if_posted]]);
    expect(reset).not.toHaveBeenCalled();
    marketplace.recover();
    await submit();
  }
  expect(showToast).toHaveBeenLastCalledWith(words);
  // The event may arrive after the submission has ended, so it is waited for. Exactly one is
  // expected, even after two attempts.
  await waitFor(() => expect(eventsNamed('new_register_job_posted')).toHaveLength(1));
  expect(eventsNamed('job_post_data_saved')).toHaveLength(1);
  expect(reset.mock.calls).toEqual([['EnterPasswordScreen', { userId: NEW_PHONE }]]);
  // The second attempt must find the account instead of sending the job again.
  expect(sentTo(ADD)).toHaveLength(1);
});

// The code is used up by the first attempt, but the number stays confirmed because the job wasn't
// refused.
it('needs no new code for a retry after the first job post has failed', async () => {
  await submit();
  form.otp = marketplace.codeSentTo(NEW_PHONE)!;
  marketplace.fail(ADD);
  await form.callValidateOtp();
  expect(showToast.mock.calls).toEqual([[AppStrings.not_known_if_posted]]);
  marketplace.recover();
  await submit();
  expect(form).toMatchObject({ showOtpVerificationDialog: false, showPassowordDialog: true });
  // The empty toast hides the message of the failed attempt.
  expect(showToast).toHaveBeenLastCalledWith('');
});

// The code is emptied only after a job was posted, so a retry can send it again. The words are
// those for an existing account, since the number has one.
it('keeps the referral code if the job post fails', async () => {
  form.formInputJson.phone_no = EMPLOYER;
  marketplace.fail(ADD);
  await submit();
  expect(showToast.mock.calls).toEqual([[AppStrings.not_known_if_posted_for_account]]);
  expect(await storage.get(storageKeys.REF_CODE)).toBe('R1');
  marketplace.fail(CHECK, { drop: true });
  await submit();
  expect(showToast).toHaveBeenLastCalledWith('Internet connection seems missing, please try again later.');
});

// Two running timers would show 20 after five seconds instead of 25. The further minute is longer
// than the rest of the countdown and checks that it stops at 0.
it('counts down by one each second, even if it is started twice', () => {
  jest.useFakeTimers();
  form.startCounter();
  form.startCounter();
  jest.advanceTimersByTime(5000);
  expect(form.counter).toBe(25);
  jest.advanceTimersByTime(60_000);
  expect(form.counter).toBe(0);
  jest.useRealTimers();
});
