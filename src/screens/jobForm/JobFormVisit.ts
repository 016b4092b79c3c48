import { observableRef } from 'mobx';
import { AppState, Keyboard } from 'react-native';
import { callAPIs } from '@/api/callAPIs';
import type { Id } from '@/api/endpoint';
import { draftInit } from '@/api/endpoints/jobPosts';
import { STATUS } from '@/core/ApiResult';
import { AppConstants } from '@/core/AppConstants';
import { codepushRestartConfig } from '@/core/codepushRestartConfig';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import {
  FLAGSMITH_FEATURES,
  getFeatureValuesAsJson,
  initialiseFlagSmith,
  isFeatureEnabled,
} from '@/core/flags/FlagSmithSetup';
import { navigation } from '@/core/navigation/navigation';
import { RouteNames } from '@/core/navigation/RouteNames';
import type { RouteParameters } from '@/core/navigation/routeParams';
import { storageKeys } from '@/core/session/keys';
import { Latest } from '@/core/session/Latest';
import { LoginModel } from '@/core/session/LoginModel';
import { observeFields } from '@/core/stores/observeFields';
import { putStore } from '@/core/stores/useStore';
import { networkCheck } from '@/core/utility/connection';
import { onBackKey } from '@/platform/backKey';
import { captureException } from '@/platform/crashReports';
import { EventTransfer } from '@/platform/eventTransfer';
import { featureFlags } from '@/platform/featureFlags';
import { storage } from '@/platform/storage';
import { FormController } from '@/stores/jobForm/FormController';
import { type ClearedDescriptions, JobDescriptionSuggestions } from '@/stores/jobForm/JobDescriptionSuggestions';
import { keptDraft } from '@/stores/jobForm/keptDraft';
import { toastFailure } from '@/ui/failures';
import type { FormOrigin } from './fields/reportOnForm';
import { TitleInput } from './jobDetails/TitleInput';

/** For how long the home is told to read its list anew. */
const REFETCH_FOR = 3000;

/** What the visit asks of the screen that it belongs to. */
interface Screen {
  isFocused(): boolean;
  getState(): { routes: { name: string }[] };
  addListener(event: 'focus', listener: () => void): () => void;
}

/** A step that fails costs nothing but itself. */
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
 * One visit of the form, with a store of its own: a link can open another form above this one. It makes the store
 * ready for a new job post, an edit or a draft, keeps an unfinished draft, and answers the back key and the codes that
 * the phone reads.
 */
export class JobFormVisit {
  /** There is nothing to show yet: what is to be edited is on its way. */
  isPreparing = true;
  loadingMessage = '';
  readonly form = new FormController();
  title = new TitleInput(this.form);

  readonly origin: FormOrigin;
  readonly #params: NonNullable<RouteParameters['FormMain']>;
  readonly #screen: Screen;
  readonly #starts = new Latest();
  /** The one to continue, or the one that was made for this visit. */
  #draftId: Id | undefined;
  /** The ready-made description that was filled in last. */
  #suggestion = '';

  constructor(params: RouteParameters['FormMain'], screen: Screen) {
    this.#params = params ?? {};
    this.#screen = screen;
    this.#draftId = params?.draft_id;
    this.origin = {
      fromCreateUser: Boolean(params?.fromCreateUser),
      fromBottomBar: Boolean(params?.fromBottomBar),
      fromEdit: Boolean(params?.job_id),
    };
    observeFields(this, { title: observableRef, form: false, origin: false });
  }

  /** Begins the visit. The result ends it. */
  open(): () => void {
    putStore(FormController, this.form);
    void attempt(codepushRestartConfig.JPF.onMount);
    AppConstants.PAYMENT_SOURCE = this.origin.fromCreateUser
      ? AppConstants.PAYMENT_FROM_JOB_POSTING_NEW_USER
      : AppConstants.PAYMENT_FROM_JOB_POSTING;
    void this.begin();
    const appState = AppState.addEventListener('change', (state) => this.#keepDraft(state));
    const listeners = [
      // Another form may have been above this one.
      this.#screen.addListener('focus', () => putStore(FormController, this.form)),
      onBackKey(() => this.#screen.isFocused() && this.goBack()),
      EventTransfer.addListener('AutoOtpDetect', ({ otp }) => this.#takeCode(String(otp))),
      () => appState.remove(),
      () => this.#starts.drop(),
    ];
    return () => listeners.forEach((remove) => remove());
  }

  /** Makes the store this visit's, and loads what is to be edited once the tables of the form are there. */
  async begin(): Promise<void> {
    const isWanted = this.#starts.begin();
    const { form, origin } = this;
    const { job_id } = this.#params;
    const isNew = !job_id && !this.#draftId;
    this.isPreparing = !isNew;
    this.loadingMessage = job_id ? 'Editing Job...' : origin.fromCreateUser ? 'Signing Up...' : 'Posting Job...';

    form.resetAll(isNew && !origin.fromCreateUser);
    form.generateJobPostSessionId();
    form.fromCreateUserGlobal = origin.fromCreateUser;
    form.resetExperiments();
    this.title = new TitleInput(form);

    if (job_id) networkCheck();
    if (!featureFlags.isStarted) await attempt(initialiseFlagSmith);
    if (!isWanted()) return;
    void attempt(() => form.checkForExperiments(origin.fromEdit));
    void attempt(() => form.fetchDefaultTitleList());
    void attempt(clearDescriptions);
    const tables = attempt(() => form.loadDocuments());
    if (isNew) {
      await attempt(() => this.#createDraft(isWanted));
      return;
    }
    await tables;
    if (!isWanted()) return;
    await attempt(() => (job_id ? form.callGetJobByIdAPI(job_id, isWanted) : this.#loadDraft(isWanted)));
    if (!isWanted()) return;
    this.title = new TitleInput(form);
    this.isPreparing = false;
  }

  /** An experiment: employers with an even id can continue what they haven't finished. */
  async #createDraft(isWanted: () => boolean): Promise<void> {
    const { userId, employer_id, contact_person, username, email, address } = LoginModel.data;
    if (!userId || userId % 2) return;
    const { city, location } = this.form.formInputJson;
    const result = await callAPIs(
      draftInit({
        city,
        location,
        companyName: employer_id,
        contactPersonName: contact_person,
        companyPhoneNumber: username,
        companyEmailId: email,
        jobAddress: address,
      }),
    );
    if (!isWanted() || result.status === STATUS.ERROR || !result.data.draft_id) return;
    this.#draftId = this.form.draft_id = result.data.draft_id;
  }

  async #loadDraft(isWanted: () => boolean): Promise<void> {
    const draftId = this.#draftId ?? '';
    const result = await this.form.findDraft(draftId);
    if (!isWanted()) return;
    if (result.status === STATUS.ERROR) {
      // The visit goes on as a new post: an empty form is never saved over the stored draft.
      toastFailure(result.error);
      return;
    }
    this.form.LoadFromDraft(result.data);
    this.form.draft_id = draftId;
  }

  /** Fills in a ready-made description, but never over the employer's own words. */
  suggestDescription(): void {
    const { formInputJson: record, isEdit } = this.form;
    if (isEdit || (record.job_description && record.job_description !== this.#suggestion)) return;
    this.#suggestion = JobDescriptionSuggestions.descriptionFor(record.job_title, record.industry);
    record.job_description = this.#suggestion;
  }

  /** The phone may end the app while it is in the background: the home sends what is found then. */
  #keepDraft(state: string): void {
    const { draft_id } = this.form;
    if (draft_id === '') return;
    if (state === 'background') {
      keptDraft.keep(draft_id, this.form.parseToDraft());
    } else if (state === 'active') {
      void keptDraft.forget(draft_id);
    }
  }

  #takeCode(otp: string): void {
    if (!this.#screen.isFocused()) return;
    AppAnalytics.logEvent(AnalyticsEvents.AUTO_OTP_DETECT_NEW_USER);
    this.form.otp = otp;
    if (!this.form.showOtpVerificationDialog) return;
    Keyboard.dismiss();
    void this.form.callValidateOtp();
  }

  /** One step back, or out of the form. False: whatever lies below comes to the front. */
  goBack(): boolean {
    const { form } = this;
    if (form.isLoading) return true;
    if (form.currentPosition > 1) {
      form.togglePosition(form.currentPosition - 1);
      return true;
    }
    this.#saveDraft();
    return this.#leave();
  }

  #saveDraft(): void {
    this.title.commit();
    const { form } = this;
    if (form.draft_id === '' || !form.formInputJson.job_title) return;
    void form.SaveDraft();
    storage.keep(storageKeys.REFETCH_JOBPOST_HOME, 'true');
    setTimeout(() => void storage.remove(storageKeys.REFETCH_JOBPOST_HOME).catch(() => {}), REFETCH_FOR);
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
    if (AppConstants.FROM_DEEPLINK && this.#isAboveTheStart()) {
      AppConstants.FROM_DEEPLINK = null;
      void navigation.navigateAndReset(RouteNames.HomeNew);
      return true;
    }
    return false;
  }

  /** A link has opened the form on top of the app's first screen, to which there is no way back. */
  #isAboveTheStart(): boolean {
    const { routes } = this.#screen.getState();
    const starts: (string | undefined)[] = [RouteNames.SplashScreen, RouteNames.Login];
    return routes.length === 2 && starts.includes(routes[0]?.name);
  }
}
