import type { Id } from '@/api/endpoint';
import { AppConstants } from '@/core/AppConstants';

export interface Charges {
  /** Whether candidates pay a deposit. Undefined if that isn't answered. */
  selected?: boolean;
  amount?: string;
  purpose?: string;
}

export interface Bonus {
  amount?: string;
  purpose?: string;
}

/** Experience in months. 0 is a fresher. */
export interface WorkExperience {
  min_experience?: number;
  max_experience?: number;
}

export interface AgeRange {
  min_age?: string;
  max_age?: string;
}

export interface NamedValue {
  label: string;
  value: string;
}

export interface ChosenOption extends NamedValue {
  /** Typed by the employer. */
  is_custom: boolean;
}

export interface ChosenCourse extends NamedValue {
  /** The same as `specializations`, for programs that know only the older name. */
  children: ChosenOption[];
  specializations: ChosenOption[];
}

export interface SkillDTO extends NamedValue {
  selected: boolean;
  is_custom: boolean;
  is_must_have: boolean;
  contexts: string[];
}

export interface RequiredSkill {
  value: string;
  type: 'industry';
}

/** A question of the sector, with the titles of the selected answers. */
export interface PreferredQualifications {
  question: { name?: string; title?: string; [more: string]: unknown };
  values: string[];
}

/**
 * The job post in the form. `requestBody` makes the request from it. The service distinguishes between "", null and an
 * empty list, so an empty field has to keep its initial value.
 */
export interface JobPost {
  job_title: string;
  jobtitle_constant_value: string;
  city: string;
  location: string;
  /** In rupees per month, digits only. */
  min_salary: string;
  max_salary: string;
  device_fingerprint: string;
  no_of_openings: string;
  company_name: string;
  contact_person: string;
  email: string;
  phone_no: string;
  address: string;
  /** "less_than_tenth", "tenth", "twelfth" or "graduate" */
  qualification: string;
  jobSpecificQuestionError: string;
  added_from: string;
  contact_info_type: string;
  /** "1" to "4" */
  english_score: string;
  /** "0_6_months", "1_2_years" or "gt_2_years" */
  experience: string;
  /** "male", "female" or "both" */
  gender: string;
  geo_location: unknown;
  /** The sector. */
  industry: string;
  jobcategory_constant_value: string;
  jobcategory_display_value: string;
  rolecategory_constant_value: string;
  rolecategory_display_value: string;
  interview_timings: string;
  job_description: string;
  job_requirements: string;
  /** "everyday", "mon_fri", "mon_sat" or "custom" */
  employer_availability: string | null;
  employer_availability_days: string[] | '' | null;
  employer_availability_from: string | null;
  /** Hours of the 24-hour clock, as numbers or as texts. */
  employer_availability_from_time: number | string | null;
  employer_availability_to: string | null;
  employer_availability_to_time: number | string | null;
  job_timings: string;
  skills: unknown;
  /** Whether 20 calls a day are okay for the employer. */
  should_tap_off_job: boolean;
  terms: boolean;
  referrer: string;
  /** The key of a distance chip, or "1000" for the sub-city. */
  max_distance_allowed_in_km: string;
  /** The sub-city, if it was selected as the distance. */
  sub_city?: string | null;
  is_work_from_home_job: boolean | '' | null;
  additional_charges: Charges;
  salary_bonus: Bonus | '';
  /** "NOT_SELECTED" if the employer wants no messages by WhatsApp. */
  whatsapp_no: string | null;
  age: AgeRange | null;
  course_and_specialization: ChosenCourse[];
  preferred_industry: ChosenOption[];
  certification: ChosenOption[];
  preferred_language: NamedValue[];
  assets: NamedValue[];
  work_experience: WorkExperience | null;
  skills_v2: SkillDTO[];
  skills_required: RequiredSkill[];
  preferred_qualifications: PreferredQualifications | null;
}

/** A loaded job or draft. Only a posted job has an `id`. */
export interface LoadedJob extends Partial<Omit<JobPost, 'skills_required'>> {
  id?: Id;
  skills_required?: string[];
  salary_bonus_value?: string;
  salary_bonus_type?: string;
}

/** Fields that the form sets itself. They are never taken from a loaded job. */
export const ownFields: (keyof JobPost)[] = [
  'device_fingerprint',
  'added_from',
  'referrer',
  'jobSpecificQuestionError',
];

/** The fields of department and role, which only some variants of the form ask for. */
export const departmentAndRole = [
  'jobtitle_constant_value',
  'jobcategory_constant_value',
  'jobcategory_display_value',
  'rolecategory_constant_value',
  'rolecategory_display_value',
] as const;

/** The fields that belong to a job title. */
export const titleFields = ['industry', ...departmentAndRole, 'skills_required', 'skills_v2'] as const;

/** The initial values of the form. */
export const newJobPost = (): JobPost => ({
  job_title: '',
  jobtitle_constant_value: '',
  city: '',
  location: '',
  min_salary: '',
  max_salary: '',
  device_fingerprint: AppConstants.GAID,
  no_of_openings: '',
  company_name: '',
  contact_person: '',
  email: '',
  phone_no: '',
  address: '',
  qualification: '',
  jobSpecificQuestionError: '',
  added_from: 'app',
  contact_info_type: 'address',
  english_score: '',
  experience: '',
  gender: '',
  geo_location: '',
  industry: '',
  jobcategory_constant_value: '',
  jobcategory_display_value: '',
  rolecategory_constant_value: '',
  rolecategory_display_value: '',
  interview_timings: '11:00 am - 4:00pm | Monday to Saturday',
  job_description: '',
  job_requirements: '',
  employer_availability: '',
  employer_availability_days: '',
  employer_availability_from: 'AM',
  employer_availability_from_time: 9,
  employer_availability_to: 'PM',
  employer_availability_to_time: 20,
  job_timings: '09:30 am - 6:30pm | Monday to Saturday',
  skills: '',
  should_tap_off_job: false,
  terms: true,
  referrer: '',
  max_distance_allowed_in_km: '',
  sub_city: '',
  is_work_from_home_job: '',
  additional_charges: {},
  salary_bonus: '',
  whatsapp_no: '',
  age: null,
  course_and_specialization: [],
  preferred_industry: [],
  certification: [],
  preferred_language: [],
  assets: [],
  work_experience: null,
  skills_v2: [],
  skills_required: [],
  preferred_qualifications: null,
});

/** Converts a loaded job to the form's record. Missing fields get their initial values. */
export function recordOf(job: LoadedJob): JobPost {
  const record = newJobPost();
  const known = Object.entries(job).filter(([key]) => key in record && !ownFields.includes(key as keyof JobPost));
  return {
    ...record,
    ...Object.fromEntries(known),
    employer_availability_from: job.employer_availability_from || record.employer_availability_from,
    employer_availability_to: job.employer_availability_to || record.employer_availability_to,
    skills_required: (job.skills_required ?? []).map((value) => ({ value, type: 'industry' })),
  };
}
