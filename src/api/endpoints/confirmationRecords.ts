import { anything, type Described, flag, id, listOf, mapOf, number, record, text } from '@/core/describe';

// What the services tell of a job post that has just been sent, and of better requirements for a posted one.

const segment = record({ value: text }, { action: text, action_value: text });
/** Some words on the job post; "call" segments dial their `action_value`. */
export type PointSegment = Described<typeof segment>;

const point = record({}, { text: listOf(segment), sub_text: listOf(segment) });
export type Point = Described<typeof point>;

const option = record({}, { display: text, value: anything, selected: flag });
export type IndustryOption = Described<typeof option>;

const question = record(
  { name: text },
  {
    /** "input", "radio" or "checkbox" */
    type: text,
    /** "number": digits only. */
    input_type: text,
    value: text,
    placeholder: text,
    options: listOf(option),
    /** In the order in which the rules apply. */
    validation: record(
      {},
      { required: anything, max_length: number, min_length: number, max_value: number, min_value: number },
    ),
  },
);
export type IndustryQuestion = Described<typeof question>;

const questionGroup = record({ inputs: listOf(question) }, { label: text, description: text, errorMessage: text });
/** Questions that belong together. `errorMessage` is the app's own. */
export type IndustryQuestionGroup = Described<typeof questionGroup>;

const confirmation = {
  points: listOf(point),
  industry_specific_details: listOf(questionGroup),
  employer: record({}, { employer_payment_type: text, is_new_wallet_user: flag, new_user_bonus: number }),
  is_off_profile: flag,
  is_paid_profile: flag,
  is_free_sector_job: flag,
  employer_availability_communication_messages: listOf(text),
  /** Goes back with an edit that is made from the confirmation. */
  proxy_captcha_response: text,
  job_post: record({}, { experience: anything, qualification: anything, english_score: anything }),
};
/** May tell any of it anew. */
export const walletDetails = record({}, confirmation);
export const confirmDetailData = record({}, { ...confirmation, wallet_configuration: walletDetails });
export type ConfirmDetailData = Described<typeof confirmDetailData>;

export const confirmedPost = record(
  {},
  { proxy_captcha_response: text, job_post: record({}, { min_salary: anything, max_salary: anything }) },
);
export type ConfirmedPost = Described<typeof confirmedPost>;

const shownAmount = record({}, { display: text });
const salarySuggestion = record({}, { min_salary: shownAmount, max_salary: shownAmount });
export type SalarySuggestionRecord = Described<typeof salarySuggestion>;
/** By the id of the job post. */
export const salarySuggestions = mapOf(salarySuggestion);

const jobRequirements = record(
  {},
  {
    jobTitle: text,
    jobSalary: record({}, { min_salary: number, max_salary: number }),
    jobQualification: id,
    jobEnglish: id,
    jobExperience: id,
    jobGender: id,
    /** In kilometres. */
    jobLocationFilter: id,
  },
);
export type JobRequirementConfig = Described<typeof jobRequirements>;

export const suggestionConfig = record(
  {},
  {
    should_show_suggestion: flag,
    existing_config: jobRequirements,
    /** Only what would be changed. */
    suggestion_config: jobRequirements,
  },
);
export type IQTSuggestionConfig = Described<typeof suggestionConfig>;
