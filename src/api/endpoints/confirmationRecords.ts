import { anything, type Described, flag, id, listOf, mapOf, number, record, text } from '@/core/describe';

// Records for the confirmation of a new job post, and for suggested changes to the requirements of a posted one.

const segment = record({ value: text }, { action: text, action_value: text });
/** A part of a sentence about the job post. A tap on one whose `action` is "call" dials its `action_value`. */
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
    /** "number" allows only digits. */
    input_type: text,
    value: text,
    placeholder: text,
    options: listOf(option),
    /** The rules are checked in this order. */
    validation: record(
      {},
      { required: anything, max_length: number, min_length: number, max_value: number, min_value: number },
    ),
  },
);
export type IndustryQuestion = Described<typeof question>;

const questionGroup = record({ inputs: listOf(question) }, { label: text, description: text, errorMessage: text });
/** Questions that belong together. `errorMessage` is set by the app, not by the service. */
export type IndustryQuestionGroup = Described<typeof questionGroup>;

const confirmation = {
  points: listOf(point),
  industry_specific_details: listOf(questionGroup),
  employer: record({}, { employer_payment_type: text, is_new_wallet_user: flag, new_user_bonus: number }),
  is_off_profile: flag,
  is_paid_profile: flag,
  is_free_sector_job: flag,
  employer_availability_communication_messages: listOf(text),
  /** Sent back with edits that are made on the confirmation page. */
  proxy_captcha_response: text,
  job_post: record({}, { experience: anything, qualification: anything, english_score: anything }),
};
/** The wallet's part of the confirmation. Its fields replace those of the same name in the confirmation. */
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
/** By job post id. */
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
    /** Only the requirements for which a change is suggested. */
    suggestion_config: jobRequirements,
  },
);
export type IQTSuggestionConfig = Described<typeof suggestionConfig>;
