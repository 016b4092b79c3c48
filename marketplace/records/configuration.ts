import { daysFromNow, monthDayYear, slashedDate } from './dates';
import type { Employer } from './employers';

const isCorporate = ({ kind }: Employer) => kind === 'corporate' || kind === 'corporate_expired';

const limitsOf = (employer: Employer) => {
  if (!isCorporate(employer)) return { unlock_limit: 100, no_of_jobs_live_limit: 5, monthly_response_commit: 50 };
  const expiryDays = employer.kind === 'corporate' ? 120 : -12;
  return {
    unlock_limit: 500,
    no_of_jobs_live_limit: 20,
    monthly_response_commit: 200,
    corporate_start: slashedDate(daysFromNow(expiryDays - 365)),
    corporate_expiry: slashedDate(daysFromNow(expiryDays)),
    is_corporate_expiry_near: false,
    corporate_expiry_days: Math.max(expiryDays, 0),
  };
};

/** What the account may do and has used. The free trial stands there for an employer on trial only. */
export const configurationOf = (employer: Employer) => ({
  user_id: employer.userId,
  plan: 0,
  employer_type: isCorporate(employer) ? employer.kind : 'wallet',
  employer_configuration: {
    ...limitsOf(employer),
    total_unlocked: 10,
    no_of_jobs_live: 2,
    total_response: 12,
    is_database_only_account: false,
    ...(employer.kind === 'trial' && {
      free_trial: {
        responses_received: 3,
        responses_limit: 10,
        expiry: monthDayYear(daysFromNow(5)),
        unlock_limit: 50,
        unlock_count: 2,
      },
    }),
  },
  free_trial_configuration: { is_free_trial_active: employer.kind === 'trial' },
  is_hired_plan_applicable: employer.kind === 'hired',
  has_paid_jobpost_for_hired_plan: employer.kind === 'hired',
  is_hired_plan_bought: employer.kind === 'hired',
  hired_requirements: employer.kind === 'hired' ? 3 : 0,
  has_user_paid_currently: employer.payments > 0,
  per_unlock_charges: 5,
  company_name: employer.companyName,
  form_data: {
    city: employer.city,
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
export const extraConfigurationOf = (employer: Employer) => ({
  wallet_balance: employer.walletBalance,
  last_purchased_plan_name: employer.lastPlan,
  no_of_free_jobs_live: 0,
});
