import { callAPIs } from '@/api/callAPIs';
import { getAdditionalDetailsFieldValues, type SuggestionItem } from '@/api/endpoints/jobForm';
import { STATUS } from '@/core/ApiResult';
import { observeFields } from '@/core/stores/observeFields';
import {
  ADDITIONAL_INFO_FIELDS_CONTEXT as CONTEXT,
  SECTION_KEYS_ARRAY,
  type SectionKey,
} from '@/stores/jobForm/AdditionalInfoConstants';
import type { FormController } from '@/stores/jobForm/FormController';
import type { AgeRange, JobPost } from '@/stores/jobForm/jobPost';
import {
  type ChoiceChip,
  copyOf,
  getAssetsStateFromForm,
  getCertificationsFromState,
  getChips,
  getChosenChips,
  getChosenOptions,
  getCourserAndSpecialisationFromForm,
  getCourserAndSpecialisationListForForm,
  getDTOFromCourseNSpecialisation,
  getLanguagesStateFromForm,
  getOptions,
  restoreOptions,
  type SelectionRow,
} from '@/stores/jobForm/optionLists';

/** The options of each section except the age, which is typed. */
interface Lists {
  language: ChoiceChip[];
  asset: ChoiceChip[];
  degree_and_specialization: SelectionRow[];
  work_industry: SelectionRow[];
  certification: SelectionRow[];
}
export type ListKey = keyof Lists;

/** In the order of the requests in `#loadLists`. */
const listKeys: readonly ListKey[] = [
  'asset',
  'certification',
  'work_industry',
  'language',
  'degree_and_specialization',
];

const noLists = (): Lists => ({
  language: [],
  asset: [],
  degree_and_specialization: [],
  work_industry: [],
  certification: [],
});

/** Jobs that require the 12th class can also ask for a graduate course. */
const getQualificationForCourseAndSpecialisation = (qualification: string) =>
  qualification === 'twelfth' ? 'twelfth,graduate' : qualification;

/** The options of a section, or undefined if the request failed. */
async function getFieldValues(context: string, { job_title, industry, qualification }: JobPost) {
  const result = await callAPIs(getAdditionalDetailsFieldValues(context, job_title, industry, qualification));
  return result.status === STATUS.SUCCESS ? result.data.data : undefined;
}

/** State of the page with optional requirements. Its job post is on the marketplace already. */
export class AdditionalInfoPage {
  isLoading = true;
  /** Sections whose options failed to load. */
  missing: readonly SectionKey[] = [];
  /** The order of the sections on the page. */
  order = [...SECTION_KEYS_ARRAY];
  lists = noLists();
  age: AgeRange | null;

  readonly #form: FormController;
  /** The options as they were loaded, to reset a section. */
  #loaded = noLists();

  constructor(form: FormController) {
    this.#form = form;
    this.age = form.formInputJson.age;
    observeFields(this);
  }

  get hasFailed(): boolean {
    return this.missing.length === listKeys.length;
  }

  async load(): Promise<void> {
    this.isLoading = true;
    await this.#loadLists();
    if (!this.hasFailed) {
      await this.#form.getAdditionalDetailsConfigFromApi();
      this.#markSectionAsOpenIfDataIsAlreadyOpen();
    }
    this.isLoading = false;
  }

  /** Reloads the options that failed to load. The other sections keep the employer's choices. */
  async loadMissing(): Promise<void> {
    const { missing, lists } = this;
    this.isLoading = true;
    await this.#loadLists();
    for (const key of listKeys) if (!missing.includes(key)) Object.assign(this.lists, { [key]: lists[key] });
    this.missing = missing.filter((key) => this.missing.includes(key));
    this.isLoading = false;
  }

  async #loadLists(): Promise<void> {
    const record = this.#form.formInputJson;
    const forCourses = { ...record, qualification: getQualificationForCourseAndSpecialisation(record.qualification) };
    const answers = await Promise.all([
      getFieldValues(CONTEXT.KEY_ASSET, record),
      getFieldValues(CONTEXT.KEY_CERTIFICATION, record),
      getFieldValues(CONTEXT.KEY_WORK_INDUSTRY, record),
      getFieldValues(CONTEXT.KEY_LANGUAGE, record),
      getFieldValues(CONTEXT.KEY_COURSE_AND_SPCIALISATION, forCourses),
    ]);
    this.missing = listKeys.filter((_, list) => !answers[list]);
    // After a failure, the job post's own choices are the only options, so that saving the page doesn't remove them.
    // For certifications, `getCertificationsFromState` adds them.
    const { assets, preferred_industry, preferred_language, course_and_specialization } = record;
    const own = [assets, [], preferred_industry, preferred_language, course_and_specialization];
    this.#showOptions(answers.map((answer, list) => this.#unselectPreselectionsInEditFlow(answer ?? own[list] ?? [])));
  }

  /** Preselected options would change an edited job without the employer noticing. */
  #unselectPreselectionsInEditFlow(items: SuggestionItem[]): SuggestionItem[] {
    return this.#form.isEdit ? items.map((item) => ({ ...item, default_is_selected: false })) : items;
  }

  #showOptions([asset = [], certification = [], industry = [], language = [], courses = []]: SuggestionItem[][]): void {
    const record = this.#form.formInputJson;
    const assets = getChips(asset);
    const languages = getChips(language);
    const certifications = getOptions(certification);
    const industries = getOptions(industry);
    const degrees = getDTOFromCourseNSpecialisation(courses);
    this.#loaded = {
      asset: assets,
      language: languages,
      certification: certifications,
      work_industry: industries,
      degree_and_specialization: degrees,
    };
    this.lists = copyOf({
      asset: getAssetsStateFromForm(record.assets, assets),
      language: getLanguagesStateFromForm(record.preferred_language, languages),
      certification: getCertificationsFromState(record.certification, certifications),
      work_industry: restoreOptions(record.preferred_industry, industries),
      degree_and_specialization: getCourserAndSpecialisationFromForm(record.course_and_specialization, degrees),
    });
  }

  /** Opens the sections that have values in the job post. When a job is edited, all others start closed. */
  #markSectionAsOpenIfDataIsAlreadyOpen(): void {
    const { formInputJson: record, additionalDetailsConfig: sections, isEdit } = this.#form;
    const hasValues: Record<SectionKey, boolean> = {
      age: Boolean(record.age?.min_age && record.age.max_age),
      language: record.preferred_language.length > 0,
      asset: record.assets.length > 0,
      degree_and_specialization: record.course_and_specialization.length > 0,
      work_industry: record.preferred_industry.length > 0,
      certification: record.certification.length > 0,
    };
    for (const key of SECTION_KEYS_ARRAY) {
      if (isEdit || hasValues[key]) sections[key].selected = hasValues[key];
    }
  }

  /** Opens or closes a section, resets it and moves it to the top. */
  toggle(key: SectionKey): void {
    const section = this.#form.additionalDetailsConfig[key];
    section.selected = !section.selected;
    this.#resetStateByKey(key);
    this.order = [key, ...this.order.filter((other) => other !== key)];
  }

  close(key: SectionKey): void {
    this.#form.additionalDetailsConfig[key].selected = false;
    this.#resetStateByKey(key);
  }

  /** Also ends an error, which was about the former age. */
  setAge(age: AgeRange | null): void {
    this.age = age;
    this.#form.formInputError.ageError = '';
  }

  #resetStateByKey(key: SectionKey): void {
    if (key === 'age') this.setAge(null);
    else this.lists = { ...this.lists, [key]: copyOf(this.#loaded[key]) };
  }

  /** Copies the choices of all sections into the job post, including closed ones. */
  saveChoices(): void {
    const { lists } = this;
    Object.assign(this.#form.formInputJson, {
      age: this.age,
      course_and_specialization: getCourserAndSpecialisationListForForm(lists.degree_and_specialization),
      preferred_industry: getChosenOptions(lists.work_industry),
      certification: getChosenOptions(lists.certification),
      preferred_language: getChosenChips(lists.language),
      assets: getChosenChips(lists.asset),
    } satisfies Partial<JobPost>);
  }
}
