/*
 * Describes the account configuration, with its limits and wallet balance, and supplies the empty
 * one that is held before loading and after a logout. The descriptions serve at run time as well
 * as for the types: `UserConfigurationModel` passes the stored text through `userConfig` when it
 * restores it.
 */
import { type Described, type Description, flag, id, mapOf, number, record, text } from '../describe';

/** An amount in rupees as it was sent, so that the text "250.50" keeps its last digit. */
export const amount: Description<string | number> = (value) => (number(value) === undefined ? undefined : id(value));
/**
 * May be a text or a number, so convert it before calculating. What `number` can't read becomes
 * undefined.
 */
export type Amount = Described<typeof amount>;

const freeTrial = record(
  {},
  { responses_received: number, responses_limit: number, expiry: text, unlock_limit: number, unlock_count: number },
);

/** Limits, counters and the balance of an employer's account. */
export const employerConfiguration = record(
  {},
  {
    unlock_limit: number,
    total_unlocked: number,
    no_of_jobs_live_limit: number,
    no_of_jobs_live: number,
    monthly_response_commit: number,
    total_response: number,
    corporate_start: text,
    /** "DD/MM/YYYY" */
    corporate_expiry: text,
    is_corporate_expiry_near: flag,
    corporate_expiry_days: number,
    is_database_only_account: flag,
    /** Only present during a free trial. */
    free_trial: freeTrial,
    wallet_balance: amount,
    last_purchased_plan_name: text,
    no_of_free_jobs_live: number,
    is_wallet_user: flag,
  },
);
/**
 * `setBalance` relies on these fields being optional: it can build a configuration that holds
 * nothing but `wallet_balance`.
 */
export type EmployerConfiguration = Described<typeof employerConfiguration>;

/**
 * `user_id` is 0 until a configuration is loaded. While it is 0, `restore` looks in the secure
 * storage and `setBalance` changes only the memory, so that no record without an employer is
 * stored.
 */
export const userConfig = record(
  { user_id: number },
  {
    plan: number,
    /** "wallet", "corporate" or "corporate_expired" */
    employer_type: text,
    is_wallet_user: flag,
    employer_configuration: employerConfiguration,
    free_trial_configuration: record({}, { is_free_trial_active: flag }),
    is_hired_plan_applicable: flag,
    has_paid_jobpost_for_hired_plan: flag,
    has_user_paid_currently: flag,
    is_hired_plan_bought: flag,
    hired_requirements: number,
    per_unlock_charges: number,
    company_name: text,
    /** Prefilled answers of a new job post: city, location, address, email, phone_no, company_name, contact_person. */
    form_data: mapOf(text),
    zendesk_data: mapOf(text),
    total_payments_done: number,
  },
);
/** The account configuration of the signed-in employer. */
export type UserConfig = Described<typeof userConfig>;

/**
 * Has to return a new object each time. `restore` compares the held object with the one it saw
 * before reading; after a logout in between, the two differ although both are empty, and the
 * stored configuration is dropped. `wallet_balance` is left out on purpose: `balance` then gives
 * an empty text, whereas 0 would be shown as an amount.
 */
export const emptyUserConfig = (): UserConfig => ({
  user_id: 0,
  plan: 0,
  employer_type: '',
  employer_configuration: {
    unlock_limit: 0,
    total_unlocked: 0,
    no_of_jobs_live_limit: 0,
    no_of_jobs_live: 0,
    monthly_response_commit: 0,
    total_response: 0,
    corporate_start: '',
    corporate_expiry: '',
    is_corporate_expiry_near: false,
    corporate_expiry_days: 0,
    is_database_only_account: false,
    free_trial: { responses_received: 0, responses_limit: 0, expiry: '' },
  },
  is_hired_plan_applicable: false,
  has_paid_jobpost_for_hired_plan: false,
  has_user_paid_currently: false,
  is_hired_plan_bought: false,
  company_name: '',
  form_data: { city: '', location: '', address: '', email: '', phone_no: '', company_name: '', contact_person: '' },
  zendesk_data: {
    send_to_zendesk_name: '',
    send_to_zendesk_email_id: '',
    send_to_zendesk_phone_no: '',
    send_to_zendesk_department: '',
    zendesk_support_type: '',
  },
  total_payments_done: 0,
});
