import { anything, type Described, type Description, flag, id, listOf, number, record, text } from '@/core/describe';

// The records of posted jobs and drafts, as the job-post form reads them.

const isTrue: Description<boolean> = (value) => value === true;
const listOrEmpty =
  <T>(entry: Description<T>): Description<T[]> =>
  (value) =>
    listOf(entry)(value) ?? [];

const named = record({ label: text, value: text });
const option = record({ label: text, value: text, is_custom: isTrue });
const course = record({
  label: text,
  value: text,
  children: listOrEmpty(option),
  specializations: listOrEmpty(option),
});
const skill = record({
  label: text,
  value: text,
  is_custom: isTrue,
  is_must_have: isTrue,
  contexts: listOrEmpty(text),
  // A job post contains only selected skills.
  selected: () => true,
});

const answer = record({ question: record({}, { name: text, title: text }), values: listOrEmpty(text) });
/** Some drafts have a list of answers, of which the last one counts. */
const lastAnswer: typeof answer = (value) => answer(Array.isArray(value) ? value.at(-1) : value);

const jobFields = {
  job_title: text,
  jobtitle_constant_value: text,
  city: text,
  location: text,
  min_salary: text,
  max_salary: text,
  no_of_openings: text,
  company_name: text,
  contact_person: text,
  email: text,
  phone_no: text,
  address: text,
  qualification: text,
  contact_info_type: text,
  english_score: text,
  experience: text,
  gender: text,
  geo_location: anything,
  industry: text,
  jobcategory_constant_value: text,
  jobcategory_display_value: text,
  rolecategory_constant_value: text,
  rolecategory_display_value: text,
  interview_timings: text,
  job_description: text,
  job_requirements: text,
  employer_availability: text,
  employer_availability_days: listOf(text),
  employer_availability_from: text,
  employer_availability_from_time: id,
  employer_availability_to: text,
  employer_availability_to_time: id,
  job_timings: text,
  skills: anything,
  should_tap_off_job: flag,
  terms: flag,
  max_distance_allowed_in_km: text,
  sub_city: text,
  is_work_from_home_job: flag,
  additional_charges: record({}, { amount: text, purpose: text }),
  salary_bonus: record({}, { amount: text, purpose: text }),
  salary_bonus_value: text,
  salary_bonus_type: text,
  whatsapp_no: text,
  age: record({}, { min_age: text, max_age: text }),
  course_and_specialization: listOf(course),
  preferred_industry: listOf(option),
  certification: listOf(option),
  preferred_language: listOf(named),
  assets: listOf(named),
  work_experience: record({}, { min_experience: number, max_experience: number }),
  skills_v2: listOf(skill),
  preferred_qualifications: lastAnswer,
};

export const postedJob = record({ id }, { ...jobFields, skills_required: listOf(record({ value: text })) });

/** A list of texts, or a single text, which is read as a list of one. */
const texts: Description<string[]> = (value) => listOf(text)(Array.isArray(value) ? value : [value]);

/** An unfinished job post. Fields that the employer hasn't filled in are absent. */
export const draftData = record(
  {},
  {
    jobAddress: text,
    city: text,
    companyName: text,
    contactPersonName: text,
    companyEmailId: text,
    companyPhoneNumber: text,
    noOfOpenings: text,
    maxSalary: text,
    minSalary: text,
    location: text,
    jobTitle: text,
    jobDescription: text,
    jobIndustry: text,
    okayWith20calls: flag,
    isWorkFromHome: flag,
    candidateCallTime: text,
    candidateCallDayCustom: listOf(text),
    candidateCallDistance: text,
    preferred_qualifications: lastAnswer,
    interviewDetails: text,
    jobTimings: text,
    jobEnglish: text,
    jobExperience: text,
    jobGender: text,
    jobQualification: text,
    salary_bonus_value: text,
    salary_bonus_type: text,
    /** Whether a bonus is paid. */
    salary_bonus: flag,
    /** "yes" or "no" */
    additionalCharges: text,
    additionalChargeAmount: text,
    additionalChargePurpose: text,
    requiredExperiences: texts,
    compulsoryRequirements: texts,
    preferredExperience: texts,
    preferredRequirements: texts,
    preferredLanguage: texts,
    preferredSkills: texts,
    workExperience: texts,
    mustHaveDegree: texts,
    mustHaveCertifications: texts,
    mustHaveSkillSets: texts,
    specialityIn: texts,
  },
);
export type DraftData = Described<typeof draftData>;

const answers = record({}, { id, ...jobFields, skills_required: listOf(text) });

/**
 * A part of a job post, as it is stored on the phone. Unlike in other records, null stays: it stands for a removed
 * answer.
 */
export const partOfJob: typeof answers = (value) => {
  const read = answers(value);
  return read && { ...Object.fromEntries(Object.entries(Object(value)).filter(([, one]) => one === null)), ...read };
};
export type PartOfJob = Described<typeof partOfJob>;

/** The answer to a new job post, in which `data` is the job. */
export const addedJob = record(
  { data: record({ id }, { employer_data: record({}, { user_association: text }) }) },
  {
    // Only for a new employer:
    userId: id,
    token: record({}, { access_token: text }),
    is_personal_password_generated: flag,
  },
);
export type AddedJob = Described<typeof addedJob>;
