/*
 * Signs in with a password and offers two other ways: a code that is entered on the next screen,
 * or a dialog through which the marketplace sends the password. The sign-in and the sending of the
 * code run in the parent store, which gets the credentials and callbacks from here. Opening the
 * dialog starts its request at once, and closing it, also by a reset, makes the answer irrelevant.
 */
import { callAPIs } from '@/api/callAPIs';
import { requestForgetPassword } from '@/api/endpoints/account';
import { STATUS } from '@/core/ApiResult';
import { AppConstants } from '@/core/AppConstants';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { navigation } from '@/core/navigation/navigation';
import { RouteNames } from '@/core/navigation/RouteNames';
import { Latest } from '@/core/session/Latest';
import { LoginModel } from '@/core/session/LoginModel';
import { observeFields } from '@/core/stores/observeFields';
import { AppStrings } from '@/core/strings/AppStrings';
import { PhoneSignInStore } from './PhoneSignInStore';

const SENDING = 'Sending login credential\nplease wait...';

/**
 * Store of the password screen, which opens after a first job was posted with the phone number of an existing account.
 */
export class EnterPasswordScreenStore extends PhoneSignInStore {
  password = '';
  isSecureEntry = true;
  showPasswordError = false;
  passwordError = '';
  /** Whether the dialog for a forgotten password is open. Opening it asks the marketplace to send the password. */
  showFPAlert = false;
  /**
   * Becomes true after a failure too; isApiSuccess tells the two apart.
   */
  isApiLoadingDone = false;
  isApiSuccess = false;
  isApiMessage = SENDING;
  /** Ignores answers that arrive after the dialog was closed. */
  readonly #openings = new Latest();

  constructor() {
    super();
    // The fields of this class exist only once super() has returned, so they can't be observed
    // earlier.
    observeFields(this);
  }

  override resetValues(): void {
    this.resetTextValues();
  }

  resetTextValues(): void {
    this.toggleFPDialog(false);
    this.isSecureEntry = true;
    this.setPassword('');
    // Has to be the parent's method, since this.resetValues() would lead back here without end.
    super.resetValues();
  }

  setPassword(password: string): void {
    this.password = password;
    // An error about the previous password no longer applies to the changed one.
    this.showError('');
  }

  protected showError(words: string): void {
    this.passwordError = words;
    this.showPasswordError = words !== '';
  }

  async callSignInUserAPI(): Promise<void> {
    const { userId, password } = this;
    if (!password) return this.showError('Please enter your password');
    await this.signIn(
      { username: userId, phone_no: userId, login_type: 'password', password },
      {
        onSignedIn: () => {
          AppAnalytics.logEvent(AnalyticsEvents.LOGGED_IN, { user_id: LoginModel.data.userId });
          AppAnalytics.sendEventToMetabase(AnalyticsEvents.LOGIN_SUCCESS_MB);
        },
      },
    );
  }

  callLoginWithOtp(): Promise<void> {
    // The code screen opens when sendCode runs this callback, not directly at the tap.
    return this.sendCode(() =>
      navigation.navigate(RouteNames.EnterOtpScreen, { userId: this.userId, fromNewUser: true }),
    );
  }

  toggleFPDialog(isShown: boolean): void {
    this.showFPAlert = isShown;
    this.isApiLoadingDone = false;
    this.isApiSuccess = false;
    this.isApiMessage = SENDING;
    // Has to come before the request, which begins a new opening at once and would lose its own
    // answer to a later drop.
    this.#openings.drop();
    if (isShown) void this.callForgotPasswordApi();
  }

  async callForgotPasswordApi(): Promise<void> {
    const isWanted = this.#openings.begin();
    const result = await callAPIs(
      requestForgetPassword({
        android_id: null,
        google_ads_id: null,
        login_type: 'password',
        mac_address: null,
        password: null,
        phone_no: this.userId,
        username: this.userId,
      }),
    );
    // The dialog was closed or opened again meanwhile, so its fields no longer belong to this
    // request.
    if (!isWanted()) return;
    this.isApiLoadingDone = true;
    this.isApiSuccess = result.status === STATUS.SUCCESS;
    // A failure with the outcome "unknown" gets its own text, since the password may have been
    // sent all the same.
    if (result.status === STATUS.SUCCESS) this.isApiMessage = result.data.message ?? '';
    else
      this.isApiMessage =
        result.outcome === 'unknown' ? AppStrings.not_known_if_done : AppConstants.SOMETHING_WENT_WRONG;
  }
}
