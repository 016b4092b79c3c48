/*
 * Turns an employer and their job posts into the account limits and usage that the app reads.
 * Usage is counted from the posts on each call, while limits and unlock counts come from the
 * employer record. Sections for the corporate period, the free trial and the unlock price are
 * spread in conditionally, so their keys are absent when they don't apply.
 */
import { respondersOf } from './audience';
import { DAY, monthDayYear, slashedDate } from './dates';
import { type Employer, type FreeTrial, paysFromWallet, TRIAL_RESPONSES } from './employers';
import type { JobPost } from './jobPosts';
import { plans } from './plans';
import { CHARGE_PER_UNLOCK } from './unlockRefusal';

/**
 * Includes `corporate_expired`, so an expired account still gets its corporate period and the
 * higher response commitment.
 */
const isCorporate = ({ kind }: Employer) => kind !== 'wallet';

/**
 * Counts either paid or free active posts, never both together, because each group is reported in
 * a field of its own.
 */
const liveCount = (jobPosts: JobPost[], isFree: boolean) =>
  jobPosts.filter((job) => job.state === 'active' && job.isFree === isFree).length;

/**
 * Adds up the responders post by post, without merging people who appear under several posts.
 */
const responseCount = (jobPosts: JobPost[]) => jobPosts.reduce((sum, job) => sum + respondersOf(job).length, 0);

/**
 * Without an end date the plan counts as ending now, which reports 0 days left and a near expiry.
 */
function corporatePeriodOf({ lastPlan, planEndsAt = new Date() }: Employer) {
  // A plan name that isn't in the list gives 0 days, so start and expiry fall on the same date.
  const days = plans.find(({ name }) => name === lastPlan)?.days ?? 0;
  // Rounded to whole days, and negative after the expiry. A plan that ended 12 days ago gives -12:
  // that is below 15, so the expiry counts as near, while the reported number of days is held at
  // 0.
  const daysLeft = Math.round((planEndsAt.getTime() - Date.now()) / DAY);
  return {
    corporate_start: slashedDate(new Date(planEndsAt.getTime() - days * DAY)),
    corporate_expiry: slashedDate(planEndsAt),
    is_corporate_expiry_near: daysLeft < 15,
    corporate_expiry_days: Math.max(daysLeft, 0),
  };
}

/**
 * Both unlock fields stay undefined for a trial that doesn't include the candidate database.
 */
const trialOf = ({ endsAt, unlocks, unlockLimit }: FreeTrial, responses: number) => ({
  responses_received: responses,
  responses_limit: TRIAL_RESPONSES,
  expiry: monthDayYear(endsAt),
  unlock_limit: unlockLimit,
  unlock_count: unlocks,
});

/** The limits of an account and what it has used of them. `free_trial` is only there during a free trial. */
export const configurationOf = (employer: Employer, jobPosts: JobPost[]) => ({
  user_id: employer.userId,
  plan: 0,
  employer_type: employer.kind,
  employer_configuration: {
    unlock_limit: employer.unlockLimit,
    total_unlocked: employer.unlocked,
    no_of_jobs_live_limit: employer.liveLimit,
    no_of_jobs_live: liveCount(jobPosts, false),
    monthly_response_commit: isCorporate(employer) ? 200 : 50,
    total_response: responseCount(jobPosts),
    is_database_only_account: false,
    ...(isCorporate(employer) && corporatePeriodOf(employer)),
    ...(employer.trial && { free_trial: trialOf(employer.trial, responseCount(jobPosts)) }),
  },
  free_trial_configuration: { is_free_trial_active: Boolean(employer.trial) },
  is_hired_plan_applicable: Boolean(employer.hires),
  has_paid_jobpost_for_hired_plan: Boolean(employer.hires),
  is_hired_plan_bought: Boolean(employer.hires),
  hired_requirements: employer.hires ?? 0,
  has_user_paid_currently: employer.paymentCount > 0,
  ...(paysFromWallet(employer) && { per_unlock_charges: CHARGE_PER_UNLOCK }),
  company_name: employer.companyName,
  form_data: {
    city: employer.city.toLowerCase(),
    location: employer.location,
    address: employer.address,
    email: employer.email,
    phone_no: employer.phone,
    company_name: employer.companyName,
    contact_person: employer.contactPerson,
  },
  zendesk_data: {},
  total_payments_done: employer.paymentCount,
});

/** Further fields, which the app merges into `employer_configuration`. */
export const extraConfigurationOf = (employer: Employer, jobPosts: JobPost[]) => ({
  wallet_balance: employer.walletBalance,
  last_purchased_plan_name: employer.lastPlan,
  no_of_free_jobs_live: liveCount(jobPosts, true),
  is_wallet_user: !isCorporate(employer),
});
