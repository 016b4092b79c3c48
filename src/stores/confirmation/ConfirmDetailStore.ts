import { flag, id } from '@/core/describe';
import { navigation } from '@/core/navigation/navigation';
import { RouteNames } from '@/core/navigation/RouteNames';
import type { ParamsOf } from '@/core/navigation/useRouteParams';
import { UserConfigurationModel } from '@/core/session/UserConfigurationModel';
import { BaseStore } from '@/core/stores/BaseStore';
import { facadeOf } from '@/core/stores/facadeOf';
import { getStore } from '@/core/stores/useStore';
import { withTimeLimit } from '@/platform/withTimeLimit';
import { ConfirmationPage } from './ConfirmationPage';
import { ConfirmedJob } from './ConfirmedJob';
import { FreeTrialOffer } from './FreeTrialOffer';
import { IndustryQuestions } from './IndustryQuestions';
import { SalarySuggestion } from './SalarySuggestion';

/** `showSkip`: a new employer has just posted their first job. */
export const confirmationParams = { showBack: flag, jobId: id, showSkip: flag };

declare module '@/core/navigation/routeParams' {
  interface RouteParameters {
    JobPostInfo: ParamsOf<typeof confirmationParams> | undefined;
  }
}

/** Delay (ms) before the page appears, so that the suggestions can arrive first. */
const SHOW_DELAY = 5000;
/** How long (ms) a success message is shown before the page closes. */
const READING_TIME = 300;

function createParts() {
  const frame = new BaseStore();
  frame.isLoading = true;
  const page = new ConfirmationPage();
  const job = new ConfirmedJob(page);
  const salary = new SalarySuggestion(page, job);
  const questions = new IndustryQuestions(page, job);
  return { frame, page, job, salary, questions, trial: getStore(FreeTrialOffer) };
}

/** Store of the page after a new job post. It suggests improvements, and then leads to the plans or the home. */
export class ConfirmDetailStore extends facadeOf<ReturnType<typeof createParts>>() {
  static readonly isOfVisit = true;

  constructor() {
    super(createParts());
  }

  /**
   * Starts a visit for `jobPostId`. Resolves once the job post is confirmed, or after 4 s. The page appears after
   * `SHOW_DELAY`, with what has arrived by then.
   */
  async fetchAllData(): Promise<void> {
    this.begin();
    this.isLoading = true;
    const { isHere } = this;
    const jobPostId = this.jobPostId ?? '';
    void this.getFreeTrialData();
    void this.getSuggestions(jobPostId);
    await withTimeLimit(this.getConfirmDetail(jobPostId)).catch(() => {});
    if (isHere()) this.goOnAfter(SHOW_DELAY, () => void this.#show());
  }

  get #hasSomethingToShow(): boolean {
    return (
      this.showJobSuggestions ||
      this.isOffProfile ||
      this.isNewUserBonus ||
      this.isNewUser ||
      this.isPaidProfile ||
      this.industrySpecificDetails !== null ||
      Boolean(UserConfigurationModel.response.is_hired_plan_applicable) ||
      Boolean(this.confirmDetailData?.employer_availability_communication_messages?.length)
    );
  }

  /** Shows the page, or goes straight to the next one if it would be empty. */
  async #show(): Promise<void> {
    const { isHere } = this;
    if (!this.#hasSomethingToShow) {
      await (this.isCorporate ? this.corporateUserRedirect() : this.walletUserRedirect());
    }
    if (isHere()) this.isLoading = false;
  }

  async updateSuggestion(showSkip = false): Promise<void> {
    await this.saveSalary();
    if (this.isSalarySaved) this.#leaveWhenDone(showSkip);
  }

  async handleIndustrySpecificSubmit(showSkip = false): Promise<void> {
    await this.saveAnswers();
    if (this.areAnswersSaved) this.#leaveWhenDone(showSkip);
  }

  #leaveWhenDone(showSkip: boolean): void {
    if (!this.isHere()) return;
    this.goOnAfter(READING_TIME, () => {
      const isSalaryDone = this.isSalarySaved || !this.showJobSuggestions;
      const areQuestionsDone = this.areAnswersSaved || this.industrySpecificDetails === null;
      if (isSalaryDone && areQuestionsDone) void this.redirectToNextPage(showSkip);
    });
  }

  redirectToNextPage(showSkip = false): Promise<void> {
    return this.isCorporate ? this.corporateUserRedirect() : this.walletUserRedirect(showSkip);
  }

  corporateUserRedirect(): Promise<void> {
    return navigation.navigateAndReset(RouteNames.HomeNew);
  }

  /** Leads to the plans if the job post isn't free and the employer has no free trial, otherwise to the home. */
  walletUserRedirect(showSkip?: boolean): Promise<void> {
    const isWithoutTrial = this.freeTrialData.data === null;
    if (this.confirmDetailData?.is_free_sector_job || !isWithoutTrial) return this.corporateUserRedirect();
    const params = { showHome: true, showBack: true, fromJpInfo: true, showSkip };
    return navigation.navigateAndReset(RouteNames.PackageList, params);
  }
}
