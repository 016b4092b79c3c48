/** How an employer may not unlock a job post's candidates. */
const notVerified = new Set<string | undefined>([
  'required_document_check',
  'requested_document_check',
  'requested_document_check_panel',
  'invalid_document_check',
  'invalid_document_check_panel',
  'expired_document_check_panel',
  'cancelled_document_check_panel',
  'pending_document_validation',
  'pending_document_validation_reverification',
  'phone_not_picked_check_panel',
  'invalid_company_name_check_panel',
  'no_vacancy_check_panel',
  'other_reason_check_panel',
  'blacklisted_consultancy',
  'blacklisted_candidate',
  'uncertain',
  'not_paid',
]);

const mustRecharge = new Set<string | undefined>([
  'wallet_balance_low_check',
  'corporate_match_limit_exceed',
  'corporate_expiry_check',
  'corporate_expired_free_sector',
  'free_trial',
]);

/** How an employer stands for a job post, by the `verification_status` of its list of candidates. */
export const VerificationStatus = {
  /** The employer may unlock candidates. */
  isVerified: (status: string | undefined): boolean => !notVerified.has(status),
  /** Numbers are shown only after a payment. */
  mustRecharge: (status: string | undefined): boolean => mustRecharge.has(status),
};
