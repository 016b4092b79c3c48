/*
 * Loads a job post with its current and suggested requirements, marks the suggested options in
 * four lists, and sends the marked options as an edit of the post. Loading takes two requests in a
 * row, the second started by the first, and `isLoading` covers both. The lists carry the state
 * between loading and updating: whatever is selected in them when the update starts is what gets
 * sent. The salary and the captcha response of the edit come from the first answer.
 */
import { observableRef } from 'mobx';
import { callAPIs } from '@/api/callAPIs';
import { callEditJob } from '@/api/callEditJob';
import type { Id } from '@/api/endpoint';
import type { ConfirmedPost, JobRequirementConfig } from '@/api/endpoints/confirmationRecords';
import { getSuggestionConfig } from '@/api/endpoints/jobForm';
import { confirmDetail } from '@/api/endpoints/jobPosts';
import { STATUS } from '@/core/ApiResult';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { navigation } from '@/core/navigation/navigation';
import { RouteNames } from '@/core/navigation/RouteNames';
import { Latest } from '@/core/session/Latest';
import { whileSignedIn } from '@/core/session/whileSignedIn';
import { BaseStore } from '@/core/stores/BaseStore';
import { observeFields } from '@/core/stores/observeFields';
import { AppStrings } from '@/core/strings/AppStrings';
import { toastFailure } from '@/ui/failures';
import type { ChipItem } from '@/ui/widgets/choiceRecords';

/**
 * The keys always end up as strings, also the numeric ones of the English levels. JavaScript lists
 * integer keys in ascending order, so these would ignore another order in the source.
 */
const itemsOf = (titles: Record<string, string>): ChipItem[] =>
  Object.entries(titles).map(([key, title]) => ({ key, title, isSelected: false }));

/**
 * The service may give a level as 4 or '4'; `String` makes both match the key '4'. A missing value
 * becomes 'undefined', which is no key, so nothing is found.
 */
const itemFor = (items: ChipItem[], value?: Id) => items.find(({ key }) => key === String(value));

/** Key of the selected item; of the last one if there are several. */
const selectedIn = (items: ChipItem[]) => items.findLast(({ isSelected }) => isSelected)?.key;

/** Suggested requirements as lists of options. No screen uses this store yet. Set `jpId` before loading. */
export class IQTSuggestionsStore extends BaseStore {
  jpId: Id = '';
  /**
   * Needed again by `updateSuggestion`, which takes the salary and the captcha response from it.
   */
  confirmDetailData: ConfirmedPost | null = null;
  isUpdateLoading = false;
  jobTitle = '';
  /**
   * The titles of the current requirements. One stays undefined if the config has no value for it,
   * or a value that isn't in its list.
   */
  preselectedQualification: string | undefined = undefined;
  preselectedExperience: string | undefined = undefined;
  preselectedEnglish: string | undefined = undefined;
  preselectedGender: string | undefined = undefined;
  suggestedQualification: string | undefined = undefined;
  suggestedExperience: string | undefined = undefined;
  suggestedEnglish: string | undefined = undefined;
  suggestedGender: string | undefined = undefined;
  qualificationArray = itemsOf({
    less_than_tenth: '< 10th pass',
    tenth: '10th pass or above',
    twelfth: '12th pass or above',
    graduate: 'Graduate / Post Graduate',
  });
  englishArray = itemsOf({
    1: 'Does not speak english',
    2: 'Speaks Thoda English',
    3: 'Speaks Good English',
    4: 'Speaks Fluent English',
  });
  genderArray = itemsOf({ male: 'Male', female: 'Female', both: 'Both genders allowed' });
  experienceArray = itemsOf({
    '0_6_months': '0 - 6 months',
    '1_2_years': '1 - 2 years',
    gt_2_years: 'More than 2 years',
  });
  /**
   * Shared by both loading methods. Each checks its `isWanted` after its request, before it
   * touches any field.
   */
  readonly #loads = new Latest();

  constructor() {
    super();
    observeFields(this, { jpId: false, confirmDetailData: observableRef });
  }

  resetValues(): void {
    this.resetAll();
  }

  async getConfirmDetail(): Promise<void> {
    const isWanted = this.#loads.begin();
    this.isLoading = true;
    const result = await callAPIs(confirmDetail({ jobpost_id: this.jpId }));
    // Returns without clearing `isLoading`, which would end the loading state of a newer load.
    if (!isWanted()) return;
    if (result.status === STATUS.SUCCESS) {
      this.confirmDetailData = result.data;
      // `isLoading` stays true here, because `getSuggestions` clears it. Awaiting it lets callers
      // of this method wait for both requests.
      await this.getSuggestions();
    } else {
      this.isLoading = false;
    }
  }

  async getSuggestions(): Promise<void> {
    // Begins anew, so the caller's own `isWanted` must have been checked before this call.
    const isWanted = this.#loads.begin();
    const result = await callAPIs(getSuggestionConfig(this.jpId));
    if (!isWanted()) return;
    if (result.status === STATUS.SUCCESS) {
      // A config missing from the answer counts as empty: its titles become undefined, and without
      // suggestions no option stays selected. After a failed request the earlier values remain.
      this.getPreselectedText(result.data.existing_config ?? {});
      this.getSuggestedData(result.data.suggestion_config ?? {});
    }
    this.isLoading = false;
  }

  /**
   * Returns the very items of the lists, not copies. `getSuggestedData` relies on this when it
   * compares them by identity.
   */
  #itemsFor({ jobQualification, jobExperience, jobEnglish, jobGender }: JobRequirementConfig) {
    return {
      qualification: itemFor(this.qualificationArray, jobQualification),
      experience: itemFor(this.experienceArray, jobExperience),
      english: itemFor(this.englishArray, jobEnglish),
      gender: itemFor(this.genderArray, jobGender),
    };
  }

  /** Reads the current requirements of the job post. */
  getPreselectedText(config: JobRequirementConfig): void {
    const { qualification, experience, english, gender } = this.#itemsFor(config);
    this.jobTitle = config.jobTitle ?? '';
    this.preselectedQualification = qualification?.title;
    this.preselectedExperience = experience?.title;
    this.preselectedEnglish = english?.title;
    // Only the title for `both` contains this word; the others stay as they are.
    this.preselectedGender = gender?.title.replace('allowed', '');
  }

  /** Reads the suggested requirements and selects them in the lists. */
  getSuggestedData(config: JobRequirementConfig): void {
    const { qualification, experience, english, gender } = this.#itemsFor(config);
    this.suggestedQualification = qualification?.title;
    this.suggestedExperience = experience?.title;
    this.suggestedEnglish = english?.title;
    this.suggestedGender = gender?.title;
    const suggested = [qualification, experience, english, gender];
    for (const items of [this.qualificationArray, this.experienceArray, this.englishArray, this.genderArray]) {
      // Sets every item, not just the suggested ones, so that selections of an earlier load
      // disappear. If 'male' was suggested first and 'both' now, only 'both' remains selected. A
      // list without a suggestion has no selected item.
      for (const item of items) item.isSelected = suggested.includes(item);
    }
  }

  async updateSuggestion(): Promise<void> {
    if (this.isUpdateLoading) return;
    const event = { job_post_id: this.jpId };
    AppAnalytics.logEvent(AnalyticsEvents.IQT_SUGGESTIONS_UPDATE_CLICK, event);
    this.isUpdateLoading = true;
    const { job_post, proxy_captcha_response } = this.confirmDetailData ?? {};
    // The key is a string, but the score is sent as a number: '2' becomes 2. The `&&` below keeps
    // undefined if nothing is selected, where `Number` alone would give NaN.
    const english = selectedIn(this.englishArray);
    const changes = {
      min_salary: job_post?.min_salary,
      max_salary: job_post?.max_salary,
      experience: selectedIn(this.experienceArray),
      english_score: english && Number(english),
      qualification: selectedIn(this.qualificationArray),
      gender: selectedIn(this.genderArray),
    };
    // `added_from` belongs to the body only; `changes` is also passed on its own, without it.
    const body = { ...changes, added_from: 'suggestions' };
    const result = await whileSignedIn(callEditJob(this.jpId, body, changes, proxy_captcha_response));
    // Without a result, there is no toast, success event or navigation.
    if (!result) return;
    this.isUpdateLoading = false;
    // The page stays open with its selections, so the employer can try again.
    if (result.status === STATUS.ERROR) return toastFailure(result, { notKnown: AppStrings.not_known_if_done });
    AppAnalytics.logEvent(AnalyticsEvents.IQT_SUGGESTIONS_UPDATE_SUCCESS, event);
    await navigation.navigateAndReset(RouteNames.HomeNew);
  }
}
