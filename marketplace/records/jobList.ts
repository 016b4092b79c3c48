import { matchedOf, missedCallersOf, respondersOf } from './audience';
import { matchedCountOf } from './candidateSearch';
import { displayNameOf } from './cities';
import { DAY, dayMonthYear } from './dates';
import { type Employer, paysFromWallet } from './employers';
import { olderLists } from './experiments';
import { type JobForm, type JobPost, rejections } from './jobPosts';
import type { State } from './state';

const qualifications: Record<string, string> = {
  less_than_tenth: '< 10th Pass',
  tenth: '10th Pass',
  twelfth: '12th Pass',
  graduate: 'Graduate',
};
const experiences: Record<string, string> = {
  '0_6_months': 'Fresher',
  '1_2_years': '1-2 Years',
  gt_2_years: '2+ Years',
};
/** Required experience as text, such as "1-3 Years". */
function experienceOf({ work_experience, experience }: JobForm): string {
  if (!work_experience) return experiences[experience] ?? 'Any';
  const { min_experience: min, max_experience: max } = work_experience;
  if (max === 0) return 'Fresher';
  return min % 12 || max % 12 ? `${min}-${max} Months` : `${min / 12}-${max / 12} Years`;
}

const english = ['No English', 'Thoda English', 'Good English', 'Fluent English'];

/** Price (₹) of a candidate's call, if the wallet pays. */
const CHARGE_PER_CALL = 12;
/** Days after its posting for which a free job post stays live. */
const FREE_DAYS = 15;

type ActivateAction =
  'try_activate' | 'recharge_redirect' | 'corporate_plan_expired_popup' | 'free_live_limit_popup' | 'live_limit_popup';

/** What the app does when the employer activates a job post: send the request, or explain what prevents it. */
export function activateActionOf(job: JobPost, employer: Employer, all: JobPost[]): ActivateAction {
  const live = all.filter(({ state, isFree }) => state === 'active' && isFree === job.isFree).length;
  if (job.isFree) return live > 0 ? 'free_live_limit_popup' : 'try_activate';
  if (employer.hires) return 'try_activate';
  if (employer.kind === 'corporate_expired') return 'corporate_plan_expired_popup';
  if (employer.kind === 'corporate') return live < employer.liveLimit ? 'try_activate' : 'live_limit_popup';
  return paysFromWallet(employer) && employer.walletBalance < CHARGE_PER_CALL ? 'recharge_redirect' : 'try_activate';
}

/** Price (₹) of a candidate's call about a job post. 0 if the post is free or the wallet doesn't pay. */
export const chargePerCall = ({ isFree }: JobPost, employer: Employer): number =>
  paysFromWallet(employer) && !isFree ? CHARGE_PER_CALL : 0;

/**
 * Number of candidates that the Database tab lists when it opens. The older candidate lists have no preselected filters.
 * Employers with a hired plan always see those lists.
 */
const databaseCountOf = (state: State, job: JobPost, employer: Employer) =>
  employer.hires || olderLists.includes(employer.userId % 10)
    ? matchedOf(job).length
    : matchedCountOf(state, employer, job);

export const listItemOf = (state: State, job: JobPost, employer: Employer, all: JobPost[]) => {
  const { form } = job;
  const isFreeAndLive = job.isFree && job.state === 'active';
  const expiry = new Date(job.createdAt.getTime() + FREE_DAYS * DAY);
  return {
    id: job.id,
    job_title: form.job_title,
    company_name: form.company_name,
    phone_no: form.phone_no,
    address: form.address,
    location: form.location,
    city: displayNameOf(form.city),
    min_salary: Number(form.min_salary),
    max_salary: Number(form.max_salary),
    qualification: qualifications[form.qualification] ?? 'Any',
    experience: experienceOf(form),
    english: english[Number(form.english_score) - 1] ?? 'Any',
    created_at: dayMonthYear(job.createdAt),
    visibility: job.isHidden ? 0 : 1,
    plan: job.isFree ? 0 : 3,
    no_of_responses: job.state === 'Posted' ? 'N.A' : respondersOf(job).length,
    no_of_missed_calls: missedCallersOf(job).length,
    no_of_matched_candidates: databaseCountOf(state, job, employer),
    allow_boost: job.state === 'active',
    is_free_sector_job: job.isFree,
    job_expiry_date: isFreeAndLive ? dayMonthYear(expiry) : '',
    days_remaining: isFreeAndLive ? Math.round((expiry.getTime() - Date.now()) / DAY) : 0,
    should_override_redirect_to_recharge_on_activation: false,
    dashboard_verification_status: job.state,
    rejection_reason: job.rejection,
    rejection_reason_text: rejections[job.rejection] ?? '',
    on_activate_pressed_action: activateActionOf(job, employer, all),
    job_card: job.waitsForPlan
      ? { type: 'draft', cta: { primary: { on_click: 'recharge_redirect' } } }
      : { type: 'default', cta: { primary: { on_click: '' } } },
  };
};

interface JobFilter {
  display: string;
  shows: (job: JobPost) => boolean;
}

const all: JobFilter = { display: 'All Jobs', shows: ({ isHidden }) => !isHidden };

/** The filters of the job list, by the value of the query parameter `f`. */
export const jobFilters: Record<string, JobFilter> = {
  all,
  active: { display: 'Active Jobs', shows: ({ isHidden, state }) => !isHidden && state === 'active' },
  not_active: { display: 'Inactive Jobs', shows: ({ isHidden, state }) => !isHidden && state === 'not_active' },
  under_review: {
    display: 'Under Review',
    shows: ({ isHidden, state }) => !isHidden && (state === 'under_review' || state === 'Posted'),
  },
  rejected: { display: 'Rejected Jobs', shows: ({ isHidden, state }) => !isHidden && state.startsWith('rejected') },
  hidden: { display: 'Hidden Jobs', shows: ({ isHidden }) => isHidden },
};

export const filterNamed = (name: string): JobFilter => jobFilters[name] ?? all;
