import { navigation } from '@/core/navigation/navigation';
import { LoginModel } from '@/core/session/LoginModel';
import { _rootStore } from '@/core/stores/rootStore';
import { EventTransfer } from '@/platform/eventTransfer';
import { AppStrings } from '@/core/strings/AppStrings';
import { useMarketplace } from '@marketplace/testing';
import { waitFor } from '../../../jest/waitFor';
import { EnterOtpScreenStore } from './EnterOtpScreenStore';
import { EnterPasswordScreenStore } from './EnterPasswordScreenStore';

const EMPLOYER = '9876543210';
const verifyUser = '/api/auth/employer/verify-username/';
const signIn = '/api/auth/employer/verify-username-secret/';
const sendPassword = '/api/employerapp/v3/auth/password/reset-password/';

const marketplace = useMarketplace();
const goHome = jest.spyOn(navigation, 'navigateAndReset').mockResolvedValue();
const navigate = jest.spyOn(navigation, 'navigate').mockReturnValue();
const listen = jest.spyOn(EventTransfer, 'setOtpAutoReadListener');

beforeEach(() => {
  jest.clearAllMocks();
  LoginModel.resetLogindata();
});

describe('the password screen', () => {
  let store: EnterPasswordScreenStore;
  beforeEach(() => {
    store = new EnterPasswordScreenStore();
    store.userId = EMPLOYER;
  });
  const error = () => (store.showPasswordError ? store.passwordError : null);

  it('signs in, and checks whether the account is restricted', async () => {
    for (const employer of marketplace.state.employers) employer.isRestricted = true;
    store.setPassword('quenvar123');
    const answered = store.callSignInUserAPI();
    expect(store).toMatchObject({ isIntrusiveLoading: true, loadingMessage: 'Signing up...' });
    await answered;
    expect(LoginModel.data.userId).toBe(4211);
    expect(goHome).toHaveBeenCalledWith('Drawer');
    expect(store.isIntrusiveLoading).toBe(false);
    await waitFor(() => expect(_rootStore.restrictUserModalContent).toMatchObject({ title: 'Account on hold' }));
  });

  it('shows an error until the password changes or the screen is opened again', async () => {
    await store.callSignInUserAPI();
    expect(error()).toBe('Please enter your password');
    expect(marketplace.requests).toHaveLength(0);

    store.setPassword('x');
    expect(error()).toBeNull();
    await store.callSignInUserAPI();
    expect(error()).toBe('Invalid password');

    store.resetValues();
    expect(error()).toBeNull();
  });

  it('opens the code screen after a code was sent, or else shows an error', async () => {
    marketplace.fail(verifyUser, { drop: true });
    await store.callLoginWithOtp();
    expect(error()).toBe('Network Error');
    expect(navigate).not.toHaveBeenCalled();

    marketplace.recover();
    await store.callLoginWithOtp();
    expect(error()).toBeNull();
    expect(listen).toHaveBeenCalledTimes(1);
    expect(navigate).toHaveBeenCalledWith('EnterOtpScreen', { userId: EMPLOYER, fromNewUser: true });
  });

  it('requests the forgotten password, and ignores a late answer for a closed dialog', async () => {
    marketplace.fail(sendPassword, { status: 500 });
    store.toggleFPDialog(true);
    store.toggleFPDialog(false);
    store.toggleFPDialog(true);
    expect(store.isApiMessage).toBe('Sending login credential\nplease wait...');
    await waitFor(() => expect(store).toMatchObject({ isApiLoadingDone: true, isApiSuccess: false }));
    expect(store.isApiMessage).toBe(AppStrings.not_known_if_done);

    marketplace.fail(sendPassword, { delay: 50 });
    const late = store.callForgotPasswordApi();
    store.toggleFPDialog(false);
    await late;
    expect(store.isApiLoadingDone).toBe(false);

    marketplace.recover();
    await store.callForgotPasswordApi();
    expect(store).toMatchObject({ isApiSuccess: true, isApiMessage: 'Password sent by SMS' });
  });
});

describe('the code screen', () => {
  let store: EnterOtpScreenStore;
  beforeEach(() => {
    store = new EnterOtpScreenStore();
    store.userId = EMPLOYER;
  });
  afterEach(() => {
    store.stopTimer();
    jest.useRealTimers();
  });

  it('signs in as soon as the code is complete', async () => {
    await store.callLoginWithOtp();
    const code = marketplace.codeSentTo(EMPLOYER) ?? '';
    await store.sendOtpToValidation(code.slice(0, 3));
    expect(marketplace.requests.some(({ path }) => path === signIn)).toBe(false);
    await store.callOtpValidationApi();
    expect(store).toMatchObject({ showOTPError: true, otpError: 'Please enter OTP' });

    await store.sendOtpToValidation('0000');
    expect(store.otpError).toBe('OTP is invalid or expired');
    // The code is typed, and read from the SMS at the same moment.
    await Promise.all([store.sendOtpToValidation(code), store.sendOtpToValidation(code)]);
    expect(store.showOTPError).toBe(false);
    expect(LoginModel.data.userId).toBe(4211);
  });

  it('says that a code may be used up after its answer got lost, and offers another at once', async () => {
    await store.callLoginWithOtp();
    const code = marketplace.codeSentTo(EMPLOYER) ?? '';
    marketplace.fail(signIn, { lost: true });
    const lost = store.sendOtpToValidation(code);
    // The SMS of another code comes meanwhile.
    await Promise.all([lost, store.sendOtpToValidation('0000')]);
    expect(store).toMatchObject({ otpError: 'Network Error', isResendShow: false });
    store.finalOtp = code;
    marketplace.recover();
    await store.callOtpValidationApi();
    expect(store).toMatchObject({ otpError: AppStrings.otp_may_be_used, isResendShow: true });
  });

  it('resets the phone number of the last code when it is opened for another one', async () => {
    await store.callLoginWithOtp();
    expect(store.authentication_phone_no).toBe(EMPLOYER);

    store.resetValues();
    store.userId = '9876543212';
    await store.callLoginWithOtp();
    await store.sendOtpToValidation(marketplace.codeSentTo(store.userId) ?? '');
    expect(LoginModel.data.userId).toBe(4213);
  });

  it('offers another code after 16 seconds, and counts anew each time it is opened', async () => {
    jest.useFakeTimers();
    store.startTimer();
    jest.advanceTimersByTime(5000);
    store.resetValues();
    store.startTimer();
    store.startTimer();
    jest.advanceTimersByTime(3000);
    expect(store).toMatchObject({ counter: 12, percentage: 80 });
    jest.advanceTimersByTime(12_000);
    expect(store).toMatchObject({ counter: 0, percentage: 0, isResendShow: false });
    jest.advanceTimersByTime(1000);
    expect(store.isResendShow).toBe(true);

    jest.useRealTimers();
    marketplace.fail(verifyUser, { status: 500 });
    await store.callLoginWithOtp();
    expect(store).toMatchObject({ isResendShow: true, otpError: 'Something went wrong' });
    marketplace.recover();
    await store.callLoginWithOtp();
    expect(store).toMatchObject({ isResendShow: false, counter: 15, percentage: 100, showOTPError: false });
  });
});
