import { autorun, observableRef, when } from 'mobx';
import { AppState, Keyboard } from 'react-native';
import type { Id } from '@/api/endpoint';
import { type ApiResult, type Failure, failed, STATUS } from '@/core/ApiResult';
import { AppConstants } from '@/core/AppConstants';
import { codepushRestartConfig } from '@/core/codepushRestartConfig';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { FLAGSMITH_FEATURES, getFeatureValuesAsJson, isFeatureEnabled } from '@/core/flags/FlagSmithSetup';
import { navigation } from '@/core/navigation/navigation';
import { openNextPage } from '@/core/navigation/openNextPage';
import { RouteNames } from '@/core/navigation/RouteNames';
import type { RouteParameters } from '@/core/navigation/routeParams';
import { askEmployer } from '@/core/question';
import { Latest } from '@/core/session/Latest';
import { observeFields } from '@/core/stores/observeFields';
import { showToast } from '@/core/showToast';
import { putStore, type Visit } from '@/core/stores/useStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { onBackKey } from '@/platform/backKey';
import { captureException } from '@/platform/crashReports';
import { EventTransfer } from '@/platform/eventTransfer';
import { FormController } from '@/stores/jobForm/FormController';
import { type ClearedDescriptions, JobDescriptionSuggestions } from '@/stores/jobForm/JobDescriptionSuggestions';
import { isGone } from '@/stores/jobForm/sendDrafts';
import { screenWriting } from '@/stores/unfinishedPosts/unfinishedPosts';
import type { FormOrigin } from './fields/reportLanding';
import { TitleInput } from './jobDetails/TitleInput';

/** Shortest time (ms) between two saves of the written post on the phone. */
const SAVE_INTERVAL = 500;

/** The part of the form's screen that is needed here. */
interface Screen {
  isFocused(): boolean;
}

/** Runs a step of the start. If it fails, the error is reported and the other steps go on. */
async function attempt(step: () => unknown): Promise<void> {
  try {
    await step();
  } catch (error) {
    captureException(error);
  }
}

async function clearDescriptions(): Promise<void> {
  const feature = FLAGSMITH_FEATURES.JOB_DESCRIPTION_CLEARANCE;
  if (!(await isFeatureEnabled(feature))) return;
  JobDescriptionSuggestions.clear(await getFeatureValuesAsJson<ClearedDescriptions>({ feature }));
}

/**
 * Controls the form from its opening to its closing. Prepares the store for a new job post, an edit or a draft, saves
 * what is written, and handles the back key and the codes that the phone reads from an SMS.
 */
export class JobFormVisit {
  /** True until the form can be shown, while the job or draft is being loaded. */
  isPreparing = true;
  loadingMessage = '';
  /** Why the job or the draft couldn't be loaded. */
  failure: Failure | null = null;
  readonly form = new FormController();
  title = new TitleInput(this.form);

  readonly origin: FormOrigin;
  readonly #params: NonNullable<RouteParameters['FormMain']>;
  readonly #screen: Screen;
  readonly #starts = new Latest();
  /** Id or key of the unfinished post to continue. */
  #draftId: Id | undefined;

  constructor(params: RouteParameters['FormMain'], screen: Screen, visit?: Visit) {
    this.#params = params ?? {};
    this.#screen = screen;
    this.#draftId = params?.draft_id;
    this.form.screenKey = visit?.screenKey;
    putStore(FormController, this.form, visit);
    this.origin = {
      fromCreateUser: Boolean(params?.fromCreateUser),
      fromBottomBar: Boolean(params?.fromBottomBar),
      fromEdit: Boolean(params?.job_id),
    };
    observeFields(this, { title: observableRef, form: false, origin: false });
  }

  /** Call this when the form opens, and the returned function when it closes. */
  open(): () => void {
    const { screenKey } = this.form;
    // If another form has this draft open already, that one comes to the front in place of this one.
    const writing = this.#draftId && screenWriting(this.#draftId);
    if (screenKey && writing && navigation.returnTo(writing, screenKey)) return () => {};
    void attempt(codepushRestartConfig.JPF.onMount);
    AppConstants.PAYMENT_SOURCE = this.origin.fromCreateUser
      ? AppConstants.PAYMENT_FROM_JOB_POSTING_NEW_USER
      : AppConstants.PAYMENT_FROM_JOB_POSTING;
    void this.#begin();
    const keepDraft = () => !this.isPreparing && this.form.keepDraft(this.title.jobTitle);
    const appState = AppState.addEventListener('change', (state) => {
      if (state !== 'background' || this.isPreparing) return;
      this.title.commit();
      void this.form.keepInBackground();
    });
    const listeners = [
      onBackKey(() => this.#screen.isFocused() && this.goBack()),
      EventTransfer.addListener('AutoOtpDetect', ({ otp }) => this.#takeCode(String(otp))),
      () => appState.remove(),
      autorun(keepDraft, { delay: SAVE_INTERVAL }),
      when(
        () => this.form.role_category_collection && this.form.currentPosition === 1,
        () => this.title.takeRoles(),
      ),
      () => this.#starts.drop(),
      () => this.#end(),
    ];
    return () => listeners.forEach((remove) => remove());
  }

  get #isNew(): boolean {
    return !this.origin.fromEdit && !this.#draftId;
  }

  /** Whether the steps of the form are shown, rather than a loading indicator or a failure. */
  get #isShown(): boolean {
    return !this.isPreparing && !this.failure;
  }

  async #begin(): Promise<void> {
    const { form, origin } = this;
    this.loadingMessage = origin.fromEdit
      ? 'Editing Job...'
      : origin.fromCreateUser
        ? 'Signing Up...'
        : 'Posting Job...';
    form.generateJobPostSessionId();
    form.fromCreateUserGlobal = origin.fromCreateUser;
    void form.takeReferrer();
    const isWanted = this.#starts.begin();
    if (this.#isNew) {
      this.#draftId = await form.findInterrupted();
      if (!isWanted()) return;
      if (this.#isNew) this.#beginNew();
    }
    void attempt(() => form.checkForExperiments(origin.fromEdit));
    void attempt(() => form.fetchDefaultTitleList());
    void attempt(clearDescriptions);
    await this.load();
  }

  #beginNew(): void {
    void attempt(() => this.form.beginDraft());
    this.isPreparing = false;
  }

  /** Loads the form's lookup tables, and then the job to edit or the draft to continue. */
  async load(): Promise<void> {
    const isWanted = this.#starts.begin();
    this.failure = null;
    const tables = attempt(() => this.form.loadDocuments());
    if (this.#isNew) return;
    this.isPreparing = true;
    await tables;
    if (!isWanted()) return;
    const result = await this.#loadRecord(isWanted).catch((error) => {
      captureException(error);
      return failed(String(error), 'unreadable');
    });
    if (!isWanted()) return;
    if (result.status === STATUS.SUCCESS) {
      this.title = new TitleInput(this.form);
    } else if (this.#draftId && isGone(result)) {
      // Another device has posted or deleted the draft. The home has to reload its list, which still shows it.
      AppConstants.REFETCH_JOBPOST_HOME = true;
      openNextPage(this.form.screenKey, { className: null });
      return showToast(AppStrings.already_posted_or_deleted);
    } else this.failure = result;
    this.isPreparing = false;
  }

  #loadRecord(isWanted: () => boolean): Promise<ApiResult> {
    const { job_id } = this.#params;
    const { form } = this;
    return job_id ? form.continueEdit(job_id, isWanted) : form.continueDraft(this.#draftId ?? '', isWanted);
  }

  /** Fills in a ready-made description, but never over the employer's own words. */
  suggestDescription(): void {
    const { formInputJson: record, isEdit } = this.form;
    if (isEdit || (record.job_description && !JobDescriptionSuggestions.isReadyMade(record.job_description))) return;
    record.job_description = JobDescriptionSuggestions.descriptionFor(record.job_title, record.industry);
  }

  #end(): void {
    this.form.isClosed = true;
    this.title.commit();
    void this.form.endDraft();
  }

  #takeCode(otp: string): void {
    if (!this.#screen.isFocused()) return;
    AppAnalytics.logEvent(AnalyticsEvents.AUTO_OTP_DETECT_NEW_USER);
    this.form.otp = otp;
    if (!this.form.showOtpVerificationDialog) return;
    Keyboard.dismiss();
    void this.form.callValidateOtp();
  }

  /** Goes back one step, or leaves the form. Returns false if the caller has to go back to the screen below. */
  goBack(): boolean {
    const { form } = this;
    if (form.isLoading) return true;
    if (form.currentPosition > 1 && this.#isShown) {
      form.togglePosition(form.currentPosition - 1);
      return true;
    }
    if (form.isEdit && form.changedFields.length && !form.fieldsInDoubt.length) {
      void this.#leaveEdit();
      return true;
    }
    this.title.commit();
    void form.SaveDraft();
    return this.#leave();
  }

  /**
   * Asks for confirmation, and then discards the changes to a posted job: unlike new posts, they aren't saved as a
   * draft.
   */
  async #leaveEdit(): Promise<void> {
    if (!(await askEmployer(AppStrings.leave_without_saving, this.form.screenKey))) return;
    this.form.dropDraft();
    if (!this.#leave()) navigation.goBack();
  }

  #leave(): boolean {
    const { fromCreateUser } = this.origin;
    const { showHome, normalBack } = this.#params;
    AppAnalytics.logEvent(
      fromCreateUser ? AnalyticsEvents.CLICK_BACK_BUTTON_ON_FORM_NEW_USER : AnalyticsEvents.CLICK_BACK_BUTTON_ON_FORM,
    );
    if (showHome) {
      void navigation.navigateAndReset(RouteNames.HomeNew);
      return true;
    }
    if (fromCreateUser && !normalBack) {
      void navigation.navigateAndReset(RouteNames.Login);
      return true;
    }
    return false;
  }
}
