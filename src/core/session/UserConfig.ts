export interface FreeTrial {
  responses_received: number;
  responses_limit: number;
  expiry: string;
  unlock_limit?: number;
  unlock_count?: number;
}

/** Limits, counters and the balance of an employer's account. */
export interface EmployerConfiguration {
  unlock_limit?: number;
  total_unlocked?: number;
  no_of_jobs_live_limit?: number;
  no_of_jobs_live?: number;
  monthly_response_commit?: number;
  total_response?: number;
  corporate_start?: string;
  /** "DD/MM/YYYY" */
  corporate_expiry?: string;
  is_corporate_expiry_near?: boolean;
  corporate_expiry_days?: number;
  is_database_only_account?: boolean;
  /** Present for an employer on trial only. */
  free_trial?: FreeTrial;
  wallet_balance?: number;
  last_purchased_plan_name?: string;
  no_of_free_jobs_live?: number;
  is_wallet_user?: boolean;
}

/** What the marketplace keeps on the account level for the signed-in employer. */
export interface UserConfig {
  user_id: number;
  plan?: number;
  /** "wallet", "corporate" or "corporate_expired" */
  employer_type?: string;
  is_wallet_user?: boolean;
  employer_configuration?: EmployerConfiguration;
  free_trial_configuration?: { is_free_trial_active?: boolean };
  is_hired_plan_applicable?: boolean;
  has_paid_jobpost_for_hired_plan?: boolean;
  has_user_paid_currently?: boolean;
  is_hired_plan_bought?: boolean;
  hired_requirements?: number;
  per_unlock_charges?: number;
  company_name?: string;
  form_data?: Partial<
    Record<'city' | 'location' | 'address' | 'email' | 'phone_no' | 'company_name' | 'contact_person', string>
  >;
  zendesk_data?: Record<string, string>;
  total_payments_done?: number;
}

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
