import { callAPIs } from '@/api/callAPIs';
import { quietly } from '@/api/endpoint';
import { generateOTP, verifyOtp } from '@/api/endpoints/account';
import { getJobById } from '@/api/endpoints/jobPosts';
import { STATUS } from '@/core/ApiResult';
import { AppConstants } from '@/core/AppConstants';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { RouteNames } from '@/core/navigation/RouteNames';
import { LoginModel } from '@/core/session/LoginModel';
import { showToast, toast } from '@/core/showToast';
import { AppStrings } from '@/core/strings/AppStrings';
import { mayBeUsedUp } from '@/core/utility/oneTimeCode';
import { EventTransfer } from '@/platform/eventTransfer';
import { toastFailure } from '@/ui/failures';
import type { CityOptions } from './CityOptions';
import type { CodeDialog } from './CodeDialog';
import type { Drafts } from './Drafts';
import type { FormExit } from './FormExit';
import type { FormLead } from './FormLead';
import type { FormSteps } from './FormSteps';
import type { FormVariant } from './FormVariant';
import type { FormWork } from './FormWork';
import type { JobPostRecord } from './JobPostRecord';
import type { NewEmployer } from './NewEmployer';
import { POSTED, postOnce } from './postOnce';
import { checkFailureWords, errorInAnswer } from './refusals';
import { type Body, type Edit, takeLatest } from './requestBody';
import { sendEdit } from './sendEdit';
import type { Validation } from './Validation';

interface Form {
  job: JobPostRecord;
  variant: FormVariant;
  steps: FormSteps;
  work: FormWork;
  cityOptions: CityOptions;
  validation: Validation;
  drafts: Drafts;
  codeDialog: CodeDialog;
  lead: FormLead;
  newEmployer: NewEmployer;
  exit: FormExit;
  requestBody: () => Body;
  editBody: () => Edit;
}

/** The value of `next` that submits the job post. The others are steps of the form. */
const SUBMIT = 4;

const CHECK_ERRORS = 'Please check the error message';

/** Moves the form from step to step, and submits the job post after the last one. */
export class Submission {
  readonly #form: Form;

  constructor(form: Form) {
    this.#form = form;
  }

  /** Goes to the step `next`, or submits the job post, if the present step is valid. */
  saveAndMoveNext(next = 1, isNewUser = false): void {
    const { job, steps, validation } = this.#form;
    if (!validation.validateData()) {
      showToast(CHECK_ERRORS);
    } else if (next !== SUBMIT) {
      job.resetError();
      if (toast.text === CHECK_ERRORS) showToast('');
      steps.togglePosition(next);
    } else {
      void this.#submit(isNewUser);
    }
  }

  /** Submits the job post once the questions of its city are loaded. They may have appeared after step 2 was left. */
  async #submit(isNewUser: boolean): Promise<void> {
    const { job, steps, work, cityOptions, validation, newEmployer } = this.#form;
    const { cityLoads } = cityOptions;
    if (cityLoads) {
      const { userId } = LoginModel.data;
      await work.whileLoading(() => cityLoads);
      if (userId !== LoginModel.data.userId) return;
    }
    if (cityOptions.showEmployerTimings && !job.formInputJson.employer_availability) steps.togglePosition(2);
    if (!validation.validateData()) return showToast(CHECK_ERRORS);
    await (isNewUser ? newEmployer.callValidateUser() : this.callSendOTP());
  }

  /**
   * Posts or edits the job. If its phone number has to be verified first, the service sends a code to the number, and
   * the dialog for the code opens.
   */
  callSendOTP(): Promise<void> {
    const { job, work, codeDialog } = this.#form;
    return work.whileLoading(async () => {
      const { phone_no, city } = job.formInputJson;
      if (codeDialog.takeConfirmed(phone_no)) return this.#callAddJobAPI();
      const result = await callAPIs(generateOTP({ phone_no, city }));
      if (result.status === STATUS.ERROR) return toastFailure(result, checkFailureWords(result));
      this.#takeToken(result.data);
      if (result.data.show_otp) codeDialog.openFor({ isExistingUser: true });
      else await this.#callAddJobAPI();
    });
  }

  callValidateOtp(): Promise<void> {
    const { job, work, codeDialog, newEmployer } = this.#form;
    return work.whileLoading(async () => {
      const { phone_no } = job.formInputJson;
      const { isExistingUser, otp } = codeDialog;
      // Hides the message about the previous code.
      codeDialog.showOTPError = false;
      const result = await callAPIs(verifyOtp({ phone_no, otp }));
      const isUsedUp = mayBeUsedUp(otp, result);
      if (result.status === STATUS.ERROR) {
        const { VERIFY_OTP_API_FAILURE_EXISTING_USER, VERIFY_OTP_API_FAILURE_NEW_USER } = AnalyticsEvents;
        const event = isExistingUser ? VERIFY_OTP_API_FAILURE_EXISTING_USER : VERIFY_OTP_API_FAILURE_NEW_USER;
        AppAnalytics.logEvent(event, { error: String(result.error) });
        return isUsedUp ? codeDialog.refuseUsedUp() : toastFailure(result, checkFailureWords(result));
      }
      const attributes = { phone_no, userType: isExistingUser ? 'existing' : 'new' };
      AppAnalytics.logEvent(AnalyticsEvents.JP_OTP_SUCCESS, attributes);
      if (!result.data.is_verified) {
        AppAnalytics.logEvent(AnalyticsEvents.JP_OTP_FAILURE, attributes);
        return isUsedUp ? codeDialog.refuseUsedUp() : codeDialog.refuse('Please enter valid OTP');
      }
      this.#takeToken(result.data);
      codeDialog.keepConfirmed(phone_no);
      if (isExistingUser) {
        codeDialog.showOtpVerificationDialog = false;
        AppAnalytics.logEvent(AnalyticsEvents.VERIFY_OTP_API_SUCCESS_EXISTING_USER);
        await this.#callAddJobAPI();
      } else {
        AppAnalytics.logEvent(AnalyticsEvents.VERIFY_OTP_API_SUCCESS_NEW_USER);
        await newEmployer.callCreatUserAPI();
      }
    });
  }

  /** Stores the token that authorises the job post. */
  #takeToken({ job_post_token }: { job_post_token?: string }): void {
    if (job_post_token) LoginModel.setJobPostToken(job_post_token);
  }

  #callAddJobAPI(): Promise<void> {
    return this.#form.job.isEdit ? this.#edit() : this.#add();
  }

  async #edit(): Promise<void> {
    const { job, variant, exit, editBody } = this.#form;
    const id = job.editData?.id ?? '';
    const praise = 'Job edited successfully';
    // Another device may have changed the job since it was loaded.
    const latest = await callAPIs(getJobById(id, quietly.get));
    if (latest.kind === 'signedOut') return;
    if (latest.status === STATUS.SUCCESS) takeLatest(job, latest.data.sent);
    const outcome = await sendEdit(id, editBody(), variant.jobPostSessionId, praise);
    if (outcome === 'unknown') job.fieldsInDoubt = job.changedFields;
    if (outcome !== 'done') return;
    job.markPosted(id);
    exit.checkForNavigation({ className: null }, praise);
  }

  async #add(): Promise<void> {
    const { job, variant, drafts, lead, exit, codeDialog, requestBody } = this.#form;
    const { jobPostSessionId, job_posted_event } = variant;
    const record = job.formInputJson;
    AppAnalytics.logEvent(AnalyticsEvents.JP_DATA_SENT);
    drafts.keepDraft();
    const result = await postOnce(drafts.draftKey, requestBody(), variant.screenKey);
    // Makes the home reload its jobs, also after a lost answer: the employer is asked to check there.
    if (result.outcome !== 'refused') AppConstants.IS_JOB_ADDED_EDITED = true;
    if (result.status === STATUS.ERROR) {
      // The event is logged for every answer, also for a refusal.
      if (errorInAnswer(result) !== null) {
        AppAnalytics.logEvent(AnalyticsEvents.JP_DATA_SUCCESS, { jobPostSessionId, isUserSignedIn: true });
      }
      if (result.kind !== 'refused') codeDialog.keepConfirmed(record.phone_no);
      const refused = result.kind === 'offline' ? undefined : 'Something went wrong.';
      return toastFailure(result, { refused, notKnown: AppStrings.not_known_if_posted });
    }
    const job_post_id = result.data.data.id;
    const attributes = { job_post_id, jobPostSessionId, isUserSignedIn: true };
    AppAnalytics.logEvent(AnalyticsEvents.JP_DATA_SUCCESS, attributes);
    lead.callSaveFormLead(true);
    EventTransfer.clearCampaignData();
    const news = result.isFirstVersion ? AppStrings.first_version_stands : POSTED;
    // In the newer form, the next page reports the success. The empty toast hides the toast of an earlier attempt.
    showToast(variant.newSkillsForm && !result.isFirstVersion ? '' : news);
    if (job_posted_event) AppAnalytics.logEvent(job_posted_event, attributes);
    AppAnalytics.trackSingularEvent(AnalyticsEvents.JOB_POSTED, { job_post_id });
    job.markPosted(job_post_id);
    AppConstants.PAYMENT_SOURCE = AppConstants.PAYMENT_FROM_JOB_POSTING;
    const pageParams = { showBack: false, jobId: job_post_id };
    exit.checkForNavigation({ className: RouteNames.JobPostInfo, pageParams }, news);
  }
}
