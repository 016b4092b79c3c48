/** The statuses with which an employer may not unlock a job post's candidates. */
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

/** The statuses with which phone numbers are shown only after a payment. */
const mustRecharge = new Set<string | undefined>([
  'wallet_balance_low_check',
  'corporate_match_limit_exceed',
  'corporate_expiry_check',
  'corporate_expired_free_sector',
  'free_trial',
]);

/** What the `verification_status` of a candidate list allows the employer to do. */
export const VerificationStatus = {
  /** Whether the employer may unlock candidates. */
  isVerified: (status: string | undefined): boolean => !notVerified.has(status),
  /** Whether the employer has to pay before phone numbers are shown. */
  mustRecharge: (status: string | undefined): boolean => mustRecharge.has(status),
};
