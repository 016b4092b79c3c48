import { daysFromNow } from './dates';
import type { Employer } from './employers';
import { catalogue, constantOf } from './jobCatalogue';
import { pick } from './pick';

/** The app shows "Posted" in the same way as "under_review". */
type JobState = 'active' | 'not_active' | 'rejected' | 'rejected_wallet' | 'under_review' | 'Posted';

/** The fields of a job post, as the job form sends them. Many more than these exist. */
export interface JobForm {
  job_title: string;
  industry: string;
  company_name: string;
  contact_person: string;
  phone_no: string;
  email: string;
  address: string;
  location: string;
  city: string;
  min_salary: number | string;
  max_salary: number | string;
  qualification: string;
  experience: string;
  english_score: number | string;
  /** Required experience in months. The older form only sends `experience`. */
  work_experience?: { min_experience: number; max_experience: number } | null;
  [field: string]: unknown;
}

export interface JobPost {
  id: number;
  employerId: number;
  form: JobForm;
  state: JobState;
  /** Reason of the rejection, a key of `rejections`. Empty unless the post was rejected. */
  rejection: string;
  /** End of the running review, in milliseconds since 1970. */
  reviewEndsAt?: number;
  createdAt: Date;
  isHidden: boolean;
  isFree: boolean;
  /** Whether the employer still has to buy a plan for this post. Until then, the job list shows it as a draft. */
  waitsForPlan: boolean;
  /** Whether the post has ever been live. Only then can candidates have responded. */
  hasBeenLive: boolean;
  missedCalls: number;
  hasSuggestion: boolean;
  /** Whether the post matches all candidates of its city, enough for many pages. */
  reachesEverybody?: boolean;
}

export const rejections: Record<string, string> = {
  wallet_balance_low_check: 'Your wallet balance is too low for this job post. Please recharge and activate it again.',
  corporate_limit_exceed_check: 'Your plan allows no further live job post.',
  salary_check: 'The salary is far below what others pay for this work. Please correct it.',
  consultancy_new_check: 'This job post seems to come from a consultancy. Please send us your company documents.',
};

export const takesFreshers = ({ work_experience, experience }: JobForm): boolean =>
  work_experience ? work_experience.min_experience === 0 : !['1_2_years', 'gt_2_years'].includes(experience);

export const createJobPost = (details: Pick<JobPost, 'id' | 'employerId' | 'form'> & Partial<JobPost>): JobPost => ({
  state: 'under_review',
  rejection: '',
  createdAt: new Date(),
  isHidden: false,
  isFree: false,
  waitsForPlan: false,
  hasBeenLive: false,
  missedCalls: 0,
  hasSuggestion: false,
  ...details,
});

const localities = ['Andheri West', 'Bandra', 'Powai', 'Dadar', 'Kurla'];
const qualifications = ['tenth', 'twelfth', 'less_than_tenth', 'graduate'];
const experiences = ['0_6_months', '1_2_years', 'gt_2_years'];

function formFor(employer: Employer, index: number): JobForm {
  const { title, sector, department, role, skills, salary } = pick(catalogue, index);
  return {
    job_title: title,
    industry: sector,
    // Every other sample lacks these fields, like job posts from before the form had them.
    ...(index % 2 === 0 && {
      jobcategory_constant_value: constantOf(department),
      jobcategory_display_value: department,
      rolecategory_constant_value: constantOf(role),
      rolecategory_display_value: role,
    }),
    company_name: employer.companyName,
    contact_person: employer.contactPerson,
    phone_no: employer.phone,
    email: employer.email,
    address: employer.address,
    location: pick(localities, index),
    city: employer.city.toLowerCase(),
    min_salary: salary[0],
    max_salary: salary[1],
    no_of_openings: 1 + (index % 4),
    qualification: pick(qualifications, index),
    experience: pick(experiences, index),
    english_score: String(1 + (index % 4)),
    gender: 'both',
    job_description: `${employer.companyName} looks for a ${title.toLowerCase()} in ${pick(localities, index)}.`,
    job_timings: '09:30 am - 6:30pm | Monday to Saturday',
    employer_availability: 'everyday',
    interview_timings: '11:00 am - 4:00pm | Monday to Saturday',
    skills_required: skills.map((value) => ({ value, type: 'industry' })),
    is_work_from_home_job: false,
  };
}

const tooLowSalary = (index: number) => {
  const [min] = pick(catalogue, index).salary;
  return { min_salary: min * 0.3, max_salary: min * 0.4 };
};

/** A job post as the form loads it for editing. Work from home is part of `job_post_type` there. */
export const editableOf = ({ id, form: { is_work_from_home_job, ...form } }: JobPost) => ({
  id,
  max_distance_allowed_in_km: 999,
  salary_bonus_value: null,
  salary_bonus_type: null,
  ...form,
  job_post_type: { is_work_from_home: is_work_from_home_job === true },
  additional_charges: form.additional_charges ?? { amount: 0, purpose: 'NO_CHARGES' },
});

type Details = Partial<JobPost>;

/** Job posts of the first test employer. They cover every state, and the other things that a job card can show. */
const allKinds: Details[] = [
  { state: 'active', missedCalls: 2, hasSuggestion: true },
  { state: 'active' },
  { state: 'not_active' },
  { state: 'under_review' },
  { state: 'rejected', rejection: 'salary_check' },
  { state: 'rejected_wallet', rejection: 'wallet_balance_low_check' },
  { state: 'active', isFree: true },
  { state: 'Posted' },
  { state: 'not_active' },
  { state: 'rejected', rejection: 'consultancy_new_check' },
  { state: 'not_active', isFree: true },
  { state: 'active', missedCalls: 1 },
  { state: 'not_active' },
  { state: 'rejected_wallet', rejection: 'wallet_balance_low_check', isFree: true },
  { state: 'not_active' },
  { state: 'under_review' },
  { state: 'active' },
  { state: 'not_active' },
  { state: 'not_active', isHidden: true },
  { state: 'rejected', rejection: 'salary_check' },
  { state: 'not_active' },
  { state: 'active' },
  { state: 'not_active' },
  { state: 'not_active', isHidden: true },
  { state: 'rejected_wallet', rejection: 'wallet_balance_low_check' },
];

const repeated = (count: number, ...details: Details[]) =>
  Array.from({ length: count }, (_, index) => pick(details, index));

const seeds: Record<number, Details[]> = {
  4211: allKinds,
  4212: [{ state: 'active' }, { state: 'not_active' }],
  4213: [
    { state: 'active', reachesEverybody: true },
    { state: 'not_active' },
    { state: 'active', isFree: true },
    ...repeated(9, { state: 'active' }, { state: 'not_active' }, { state: 'not_active' }),
  ],
  4214: repeated(6, { state: 'not_active' }),
  4215: repeated(4, { state: 'active', missedCalls: 1 }, { state: 'active', isFree: true }, { state: 'under_review' }),
  4216: [{ state: 'rejected', rejection: 'consultancy_new_check' }, { state: 'not_active' }],
  4217: repeated(500, { state: 'active' }, { state: 'not_active' }, { state: 'active', missedCalls: 3 }),
  4218: [
    { waitsForPlan: true },
    { state: 'not_active' },
    { state: 'rejected_wallet', rejection: 'wallet_balance_low_check' },
  ],
  4219: [{ state: 'active' }],
};

/** Sample job posts, newest first. Ids start at 1001 for the first employer, at 2001 for the second, and so on. */
export const seedJobPosts = (employers: Employer[]): JobPost[] =>
  employers.flatMap((employer, position) =>
    (seeds[employer.userId] ?? []).map((details, index) =>
      createJobPost({
        id: 1000 * (position + 1) + index + 1,
        employerId: employer.userId,
        form: { ...formFor(employer, index), ...(details.rejection === 'salary_check' && tooLowSalary(index)) },
        createdAt: daysFromNow(-1 - index),
        hasBeenLive: ['active', 'not_active', 'rejected_wallet'].includes(details.state ?? ''),
        ...details,
      }),
    ),
  );
