import { callAPIs } from '@/api/callAPIs';
import { checkIfPhoneRegisteredAsCandidate, checkIfUserExists, verifyOtp } from '@/api/endpoints/account';
import { STATUS } from '@/core/ApiResult';
import { AppConstants } from '@/core/AppConstants';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { navigation } from '@/core/navigation/navigation';
import { RouteNames } from '@/core/navigation/RouteNames';
import { LoginModel } from '@/core/session/LoginModel';
import { showToast } from '@/core/showToast';
import { observeFields } from '@/core/stores/observeFields';
import { AppStrings } from '@/core/strings/AppStrings';
import { type LatestCode, mayBeUsedUp } from '@/core/utility/oneTimeCode';
import { openUrl } from '@/core/utility/outsideApps';
import { captureException } from '@/platform/crashReports';
import { EventTransfer } from '@/platform/eventTransfer';
import { failureWords } from '@/ui/failures';
import { productText } from '@/ui/language/languageAndContent';
import { completeSignIn } from './completeSignIn';
import { logAndTrack } from './logAndTrack';
import { requestCode, requestSignIn } from './signInRequests';

const events = FeatureAnalyticsEvents.signup_flow;
const logEvent = (name: string, attributes?: object) => AppAnalytics.logEvent(name, attributes);

/** A "submission" signs in or verifies a new phone number. A "question" only prepares that. */
type Kind = 'submission' | 'question';
type IsCurrent = () => boolean;

/**
 * State of the sign-in screen. It leads from the phone number to the home, or to the first job post of a new employer.
 * A new instance is created each time the screen opens.
 */
export class SignInFlow {
  step: 'phone' | 'password' | 'code' = 'phone';
  phoneNumber = '';
  /** Whether the phone number belongs to an employer with an account. */
  isRegistered = false;
  password = '';
  passwordError: string | undefined = undefined;
  code = '';
  codeError: string | undefined = undefined;
  latestCode: LatestCode = 'asked';
  /**
   * Whether to ask if somebody is looking for a job, since their phone number is registered in the app for job seekers.
   */
  asksForIntent = false;
  /** The kinds of requests that are running. Replacing the set makes the app ignore their answers. */
  private running = new Set<Kind>();

  constructor() {
    observeFields(this);
  }

  get isBusy(): boolean {
    return this.running.size > 0;
  }

  /** Whether a password or a code is being checked. */
  get isChecking(): boolean {
    return this.running.has('submission');
  }

  private get userType() {
    return this.isRegistered ? 'old' : 'new';
  }

  setPhoneNumber(phoneNumber: string): void {
    if (phoneNumber === this.phoneNumber) return;
    this.phoneNumber = phoneNumber;
    this.dropAnswers();
  }

  setPassword(password: string): void {
    this.password = password;
    this.passwordError = undefined;
  }

  setCode(code: string): void {
    this.code = code;
  }

  setCodeError(error: string | undefined): void {
    this.codeError = error;
  }

  /** Ignores the answers to all running requests. */
  dropAnswers(): void {
    this.running = new Set();
  }

  private startOver(): void {
    this.dropAnswers();
    this.step = 'phone';
    this.phoneNumber = '';
    this.isRegistered = false;
    this.password = '';
    this.setCode('');
    this.forgetErrors();
  }

  private forgetErrors(): void {
    this.passwordError = undefined;
    this.setCodeError(undefined);
  }

  private enterCodeStep(): void {
    if (this.step === 'code') return;
    this.step = 'code';
    this.setCode('');
  }

  /** Runs one request of each kind at a time, so that a second tap is ignored. */
  private async run(kind: Kind, work: (isCurrent: IsCurrent) => Promise<void>): Promise<void> {
    const { running } = this;
    if (running.has(kind)) return;
    running.add(kind);
    this.forgetErrors();
    const isCurrent = () => this.running === running;
    try {
      await work(isCurrent);
    } catch (error) {
      captureException(error);
      if (isCurrent()) showToast(productText('Something went wrong'));
    } finally {
      running.delete(kind);
    }
  }

  proceed(): Promise<void> {
    const phone = this.phoneNumber;
    logEvent(events.clicked_on_proceed, { phone_number: phone });
    return this.run('question', async (isCurrent) => {
      const result = await callAPIs(checkIfPhoneRegisteredAsCandidate({ phone }));
      const answer = result.status === STATUS.SUCCESS ? result.data : undefined;
      logEvent(events.check_if_phone_registered_as_candidate_call, {
        phone,
        ...(answer
          ? { status: 'successful', is_registered_as_candidate: answer.is_registered_in_candidate_app }
          : { status: 'failed' }),
      });
      if (!isCurrent()) return;
      if (answer?.is_registered_in_candidate_app) this.asksForIntent = true;
      else await this.checkUser(isCurrent);
    });
  }

  confirmCandidate(): void {
    logAndTrack(events.user_confirmed_is_candidate, { phone: this.phoneNumber });
    openUrl(AppConstants.CANDIDATE_FRICTION_LINK);
    this.asksForIntent = false;
    this.setPhoneNumber('');
  }

  confirmEmployer(): Promise<void> {
    logAndTrack(events.user_confirmed_is_employer, { phone: this.phoneNumber });
    this.asksForIntent = false;
    return this.run('question', (isCurrent) => this.checkUser(isCurrent));
  }

  openCandidateApp(): void {
    logAndTrack(events.clicked_on_want_a_job_on_login_screen);
    openUrl(AppConstants.CANDIDATE_FRICTION_LINK);
  }

  /** Checks whether the phone number has an account. If it has none, the service also sends a code to it. */
  private async checkUser(isCurrent: IsCurrent): Promise<void> {
    const phone_number = this.phoneNumber;
    this.latestCode = 'asked';
    const result = await callAPIs(checkIfUserExists({ phone_no: phone_number }));
    if (result.status === STATUS.ERROR) {
      logEvent(events.api_check_user, { status: 'failed', phone_number });
      if (isCurrent()) this.onCodeFailed(failureWords(result.error));
      return;
    }
    const isUser = result.data.is_user;
    logEvent(events.api_check_user, { status: 'successful', phone_number, user_type: isUser ? 'old' : 'new' });
    if (!isCurrent()) return;
    this.isRegistered = isUser;
    if (isUser) {
      this.step = 'password';
    } else {
      this.onCodeSent();
      this.enterCodeStep();
    }
  }

  changeNumber(): void {
    logEvent(events.clicked_on_change_number, {
      current_phone_number: this.phoneNumber,
      current_screen: this.step === 'code' ? 'otp' : 'password',
    });
    this.startOver();
  }

  generateCode(): Promise<void> {
    logEvent(events.clicked_on_generate_otp, { phone_number: this.phoneNumber });
    this.enterCodeStep();
    return this.sendCode();
  }

  resendCode(): Promise<void> {
    logEvent(events.clicked_on_resend_otp, { phone_number: this.phoneNumber, user_type: this.userType });
    return this.isRegistered ? this.sendCode() : this.run('question', (isCurrent) => this.checkUser(isCurrent));
  }

  private sendCode(): Promise<void> {
    return this.run('question', async (isCurrent) => {
      this.latestCode = 'asked';
      const { status } = await requestCode(this.phoneNumber);
      const isSent = status === STATUS.SUCCESS;
      logEvent(events.api_send_otp_to_existing_user, { status: isSent ? 'successful' : 'failure' });
      if (!isCurrent()) return;
      if (isSent) this.onCodeSent();
      else this.onCodeFailed(productText('Something went wrong'));
    });
  }

  private onCodeFailed(words: string): void {
    this.latestCode = 'useless';
    // If the check succeeds, the home opens, and the message would stand above it.
    if (!this.isChecking) showToast(words);
  }

  private onCodeSent(): void {
    this.latestCode = 'sent';
    EventTransfer.setOtpAutoReadListener();
  }

  enterPassword(): void {
    if (!this.isRegistered) return;
    logEvent(events.clicked_on_login_via_password, { phone_number: this.phoneNumber });
    this.step = 'password';
  }

  forgotPassword(): void {
    logEvent(events.clicked_on_forgot_password, { phone_number: this.phoneNumber, version: 2 });
    navigation.navigate('ForgotPassword', { phoneNumber: this.phoneNumber });
  }

  /** Handles the main button after the step for the phone number. */
  submit(): Promise<void> {
    const withPassword = this.step === 'password';
    logEvent(events.clicked_on_login_as_recruiter, {
      user_type: this.userType,
      login_type: withPassword ? 'password' : 'otp',
      phone_number: this.phoneNumber,
    });
    return withPassword ? this.signIn('password', this.password) : this.submitCode();
  }

  /**
   * Handles a code that the phone has read from an SMS. It is ignored while a phone number is typed, since no code was
   * requested for that.
   */
  async takeDetectedCode(code: string): Promise<void> {
    if (this.step === 'phone') return;
    this.setCode(code);
    logEvent(events.auto_otp_detected, { user_type: this.userType, phone_number: this.phoneNumber });
    await this.submitCode();
  }

  private submitCode(): Promise<void> {
    return this.isRegistered ? this.signIn('otp', this.code) : this.verifyNewPhone();
  }

  private signIn(login_type: 'password' | 'otp', password: string): Promise<void> {
    return this.run('submission', async (isCurrent) => {
      const phone_number = this.phoneNumber;
      const result = await requestSignIn({ username: phone_number, phone_no: phone_number, login_type, password });
      const isUsedUp = login_type === 'otp' && mayBeUsedUp(password, result);
      if (!isCurrent()) return;
      const status = result.status === STATUS.SUCCESS ? 'successful' : 'failed';
      logEvent(events.api_login_user, { status, phone_number });
      logEvent(events.user_authentication, { status, login_type, user_type: 'old', phone_number, error: result.error });
      if (result.status === STATUS.SUCCESS) return completeSignIn(result.data);
      const words = failureWords(result.error);
      if (login_type === 'password') this.showError('password', words);
      else if (result.kind === 'refused') this.refuseCode(password, words, isUsedUp);
      else this.showError('code', words);
    });
  }

  private verifyNewPhone(): Promise<void> {
    return this.run('submission', async (isCurrent) => {
      const phone_number = this.phoneNumber;
      const { code: otp } = this;
      const { userId } = LoginModel.data;
      const result = await callAPIs(verifyOtp({ phone_no: phone_number, otp }));
      const isUsedUp = mayBeUsedUp(otp, result);
      const isAnswered = result.status === STATUS.SUCCESS;
      logEvent(events.api_verify_otp_for_new_user, { status: isAnswered ? 'successful' : 'failed', phone_number });
      // Meanwhile a link may have signed in an employer, whose job form must not get this number.
      if (!isCurrent() || LoginModel.data.userId !== userId) return;
      if (!isAnswered) {
        const words = failureWords(result.error);
        return result.kind === 'refused' ? this.refuseCode(otp, words, isUsedUp) : showToast(words);
      }
      const { is_verified, job_post_token } = result.data;
      logEvent(events.user_authentication, {
        status: is_verified ? 'successful' : 'failed',
        login_type: 'otp',
        user_type: 'new',
        phone_number,
        error: is_verified ? null : 'OTP is invalid or expired',
      });
      if (!is_verified) return this.refuseCode(otp, productText('OTP is Invalid or Expired'), isUsedUp);
      AppConstants.NEW_USER_VERIFIED_PHONE_NUMBER = phone_number;
      LoginModel.setJobPostToken(job_post_token ?? '');
      navigation.navigate(RouteNames.FormMain, { fromCreateUser: true, normalBack: true });
      this.startOver();
    });
  }

  private refuseCode(code: string, words: string, isUsedUp: boolean): void {
    // Masked digits can't be corrected, so the boxes are emptied, unless they already hold the next code.
    if (this.code === code) this.setCode('');
    if (isUsedUp) this.latestCode = 'useless';
    this.showError('code', isUsedUp ? AppStrings.otp_may_be_used : words);
  }

  /** Shows an error under its field, or as a toast if that field is no longer on the screen. */
  private showError(field: 'password' | 'code', words: string): void {
    if (this.step !== field) showToast(words);
    else if (field === 'code') this.setCodeError(words);
    else this.passwordError = words;
  }
}
