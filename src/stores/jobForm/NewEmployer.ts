/*
 * Takes a signed-out employer from a filled-in form to a posted job and an account. The phone
 * number is checked first, unless it was confirmed before. An unknown number leads to the code
 * dialog, a known one straight to posting. After posting, a verified employer without a password
 * gets the password dialog, and the others go to the sign-in page. The parts of the form are
 * shared, so the posted job, the kept draft and the confirmed number are visible to them too.
 */
import { callAPIs } from '@/api/callAPIs';
import { checkIfUserExists, creatUserWallet } from '@/api/endpoints/account';
import type { AddedJob } from '@/api/endpoints/formRecords';
import { STATUS } from '@/core/ApiResult';
import { AppConstants } from '@/core/AppConstants';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { openNextPage } from '@/core/navigation/openNextPage';
import { RouteNames } from '@/core/navigation/RouteNames';
import { storageKeys } from '@/core/session/keys';
import { showToast } from '@/core/showToast';
import { observeFields } from '@/core/stores/observeFields';
import { AppStrings } from '@/core/strings/AppStrings';
import { EventTransfer } from '@/platform/eventTransfer';
import { storage } from '@/platform/storage';
import { toastFailure } from '@/ui/failures';
import type { CodeDialog } from './CodeDialog';
import type { Drafts } from './Drafts';
import type { FormLead } from './FormLead';
import type { FormVariant } from './FormVariant';
import type { FormWork } from './FormWork';
import type { JobPostRecord } from './JobPostRecord';
import { POSTED, postFirst } from './postOnce';
import { checkFailureWords } from './refusals';
import type { Body } from './requestBody';

interface Form {
  job: JobPostRecord;
  variant: FormVariant;
  work: FormWork;
  drafts: Drafts;
  codeDialog: CodeDialog;
  lead: FormLead;
  /**
   * A function, so that the body is built from the values at the time of posting.
   */
  requestBody: () => Body;
}

/** Posts the first job of a new employer, which also creates the account. */
export class NewEmployer {
  /** Whether the account has a password already. */
  isAlreadyLoggedIn = false;
  /**
   * Becomes true only for a verified number whose account has no password yet.
   */
  showPassowordDialog = false;

  readonly #form: Form;

  constructor(form: Form) {
    this.#form = form;
    observeFields(this);
  }

  /**
   * Posts the job if the phone number is verified or has an account already. Otherwise the service sends a code to the
   * number, and the dialog for the code opens.
   */
  callValidateUser(): Promise<void> {
    const { job, work, codeDialog } = this.#form;
    return work.whileLoading(async () => {
      codeDialog.isExistingUser = false;
      const { phone_no } = job.formInputJson;
      // This has to come before the check. An earlier attempt may have created the account without
      // its answer arriving. The check would then report a known user, and the employer would be
      // sent to the sign-in although the number is verified.
      if (codeDialog.takeConfirmed(phone_no)) return this.callCreatUserAPI();
      const result = await callAPIs(checkIfUserExists({ phone_no }));
      if (result.status === STATUS.ERROR) {
        AppAnalytics.logEvent(AnalyticsEvents.CHECK_USER_API_FAILURE, { error: String(result.error) });
        return toastFailure(result, checkFailureWords(result));
      }
      AppAnalytics.logEvent(AnalyticsEvents.CHECK_USER_API_SUCCESS, { response: result.data });
      // Having an account doesn't show that the number belongs to whoever filled in the form, so
      // it counts as unverified.
      if (result.data.is_user) return this.callCreatUserAPI({ isVerified: false });
      EventTransfer.setOtpAutoReadListener();
      codeDialog.openFor({ isExistingUser: false });
    });
  }

  /** Posts the job, which creates the account. Its password can be set only if the phone number is verified. */
  async callCreatUserAPI({ isVerified = true } = {}): Promise<void> {
    // A call without arguments vouches for the number, so make one only after it was confirmed.
    const { job, variant, drafts, codeDialog, lead } = this.#form;
    AppAnalytics.sendEventToMetabase(AnalyticsEvents.JP_DATA_SENT);
    const ref_code = await storage.read(storageKeys.REF_CODE);
    // Without a stored referral code, the body has no `ref_code` at all.
    const body = { ...this.#form.requestBody(), ...(ref_code && { ref_code }) };
    const { phone_no } = job.formInputJson;
    // If no number was verified at the sign-in, any verified number counts as new. If 8123456789
    // was verified there and the form now has 9876543210, `isNew` is false. It also decides which
    // words are shown if the outcome is unknown.
    const isNew = isVerified && (AppConstants.NEW_USER_VERIFIED_PHONE_NUMBER ?? phone_no) === phone_no;
    drafts.keepDraft();
    const result = await postFirst(drafts.draftKey, body, isNew, variant.screenKey);
    // The dialog closes after a failure too. A retry then depends on the confirmation kept below,
    // not on the code typed before.
    codeDialog.showOtpVerificationDialog = false;
    if (result.status === STATUS.ERROR) {
      // After a refusal the number isn't kept, so the next attempt checks it again. An unverified
      // number is never kept.
      if (isVerified && result.kind !== 'refused') codeDialog.keepConfirmed(phone_no);
      const { not_known_if_posted, not_known_if_posted_for_account } = AppStrings;
      return toastFailure(result, { notKnown: isNew ? not_known_if_posted : not_known_if_posted_for_account });
    }

    const { data: answer } = result;
    // Hides the toast of an earlier attempt.
    showToast('');
    // `markPosted` takes the form's present values as those on the marketplace. A job from an
    // earlier attempt may have been posted with other values, so it isn't marked. If only the
    // answer got lost, the job is marked with an empty id.
    if (!result.earlier) job.markPosted(answer?.data.id ?? '');
    job.token = body.job_post_token;
    AppAnalytics.logEvent(AnalyticsEvents.JP_DATA_SUCCESS, this.#attributesOf(answer));
    // Emptied only now, so that a retry after a failure still sends the referral code.
    storage.keep(storageKeys.REF_CODE, '');
    EventTransfer.clearCampaignData();
    lead.callSaveFormLead(true);
    // Without an answer there is neither a job id nor a token, so no wallet can be created here
    // and no password dialog is opened. The sign-in is the way on.
    if (!answer) {
      this.#reportNewRegister();
      const news = result.earlier ? AppStrings.not_known_if_posted_for_account : AppStrings.posted_sign_in;
      showToast(news);
      return this.#openSignIn(news);
    }
    const { is_personal_password_generated: hasPassword = false } = answer;
    this.isAlreadyLoggedIn = hasPassword;
    // An account without a password still leads to the sign-in if the number is unverified. Only a
    // verified number without a password goes on to `#welcome`.
    if (hasPassword || !isVerified) this.#askForPassword(answer);
    else await this.#welcome(answer);
  }

  #openSignIn(news: string): void {
    const { job, variant } = this.#form;
    const pageParams = { userId: job.formInputJson.phone_no };
    openNextPage(variant.screenKey, { className: RouteNames.EnterPasswordScreen, pageParams }, news);
  }

  /** `answer` is undefined if it got lost and the job was found on the marketplace instead. */
  #attributesOf(answer?: AddedJob) {
    // After a lost answer the ids are undefined, but the events are sent all the same.
    const { jobPostSessionId } = this.#form.variant;
    return { job_post_id: answer?.data.id, userId: answer?.userId, jobPostSessionId, isUserSignedIn: false };
  }

  #askForPassword(answer: AddedJob): void {
    AppAnalytics.logEvent(AnalyticsEvents.JOB_POSTED, this.#attributesOf(answer));
    AppAnalytics.trackSingularEvent(AnalyticsEvents.JOB_POSTED, { job_post_id: answer.data.id });
    this.#openSignIn(POSTED);
  }

  /**
   * Called without an answer when the job was found on the marketplace. The kind of employer is
   * unknown then, so the test for "New-New" in `#welcome` doesn't apply.
   */
  #reportNewRegister(answer?: AddedJob): void {
    const event = AnalyticsEvents.JOB_POSTED_NEW_REGISTER;
    const job_post_id = answer?.data.id;
    AppAnalytics.logEvent(event, this.#attributesOf(answer));
    AppAnalytics.trackSingularEvent(event, { job_post_id });
    AppAnalytics.logEventsToFirebase(event, { job_post_id });
  }

  async #welcome(answer: AddedJob): Promise<void> {
    const { id, employer_data } = answer.data;
    if (employer_data?.user_association === 'New-New') this.#reportNewRegister(answer);
    // The employer isn't signed in yet, so the token from the answer is passed on explicitly.
    // Without one, the wallet is skipped and the dialog still opens.
    const token = answer.token?.access_token;
    // A failure is ignored, since the service creates a missing wallet when it is needed.
    if (token) await callAPIs(creatUserWallet(`{"jobpost" : ${JSON.stringify(id)}}`, token));
    this.showPassowordDialog = true;
  }
}
