import { daysFromNow, monthDayYear, slashedDate } from './dates';
import type { Employer, FreeTrial } from './employers';
import type { JobPost } from './jobPosts';

export const CHARGE_PER_UNLOCK = 5;
/** How many candidates a corporate plan unlocks. */
export const CORPORATE_UNLOCKS = 500;

const isCorporate = ({ kind }: Employer) => kind === 'corporate' || kind === 'corporate_expired';

const liveOnes = (jobPosts: JobPost[], isFree: boolean) =>
  jobPosts.filter((job) => job.state === 'active' && job.isFree === isFree).length;

function corporatePeriodOf({ kind }: Employer) {
  const daysLeft = kind === 'corporate' ? 120 : -12;
  return {
    corporate_start: slashedDate(daysFromNow(daysLeft - 365)),
    corporate_expiry: slashedDate(daysFromNow(daysLeft)),
    is_corporate_expiry_near: false,
    corporate_expiry_days: Math.max(daysLeft, 0),
  };
}

const trialOf = ({ responses, responseLimit, endsAt, unlocks, unlockLimit }: FreeTrial) => ({
  responses_received: responses,
  responses_limit: responseLimit,
  expiry: monthDayYear(endsAt),
  unlock_limit: unlockLimit,
  unlock_count: unlocks,
});

/** What the account may do and has used. `free_trial` stands there for an employer on trial only. */
export const configurationOf = (employer: Employer, jobPosts: JobPost[]) => ({
  user_id: employer.userId,
  plan: 0,
  employer_type: isCorporate(employer) ? employer.kind : 'wallet',
  employer_configuration: {
    unlock_limit: isCorporate(employer) ? CORPORATE_UNLOCKS : 100,
    total_unlocked: employer.unlocked,
    no_of_jobs_live_limit: employer.liveLimit,
    no_of_jobs_live: liveOnes(jobPosts, false),
    monthly_response_commit: isCorporate(employer) ? 200 : 50,
    total_response: 12,
    is_database_only_account: false,
    ...(isCorporate(employer) && corporatePeriodOf(employer)),
    ...(employer.trial && { free_trial: trialOf(employer.trial) }),
  },
  free_trial_configuration: { is_free_trial_active: Boolean(employer.trial) },
  is_hired_plan_applicable: employer.kind === 'hired',
  has_paid_jobpost_for_hired_plan: employer.kind === 'hired',
  is_hired_plan_bought: employer.kind === 'hired',
  hired_requirements: employer.kind === 'hired' ? employer.hires : 0,
  has_user_paid_currently: employer.payments > 0,
  per_unlock_charges: CHARGE_PER_UNLOCK,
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
  total_payments_done: employer.payments,
});

/** The fields that the app lays over `employer_configuration`. */
export const extraConfigurationOf = (employer: Employer, jobPosts: JobPost[]) => ({
  wallet_balance: employer.walletBalance,
  last_purchased_plan_name: employer.lastPlan,
  no_of_free_jobs_live: liveOnes(jobPosts, true),
  is_wallet_user: !isCorporate(employer),
});
