/*
 * Turns the status in the answer to an unlock into the words of a refusal. Each row of `refusals`
 * groups the codes that share a text, and the export flattens the rows into a map with one entry
 * per code. A row without a third value gets `showPayment: false`. A code that is missing from the
 * rows isn't recognised as a refusal, and if a code stood in two rows, the later one would win.
 */
import { Settings } from '@/settings';

/** Why the service refuses to unlock a candidate. */
export interface UnlockRefusal {
  /**
   * Complete words for the dialog: the candidate store copies them unchanged into
   * `showUnlockCandidateError`.
   */
  msg: string;
  /** Whether buying a plan would help. The dialog then leads to the plans. */
  showPayment: boolean;
}

/**
 * The reason has to read on after "As", and no full stop is added: `because('Your Job Post Was
 * Rejected')` gives "This Feature Is Not Available As Your Job Post Was Rejected".
 */
const because = (reason: string) => `This Feature Is Not Available As ${reason}`;

// Built once, when the module loads: texts from `AppStrings` would stay in the language of that moment.
const refusals: [codes: string[], msg: string, showPayment?: boolean][] = [
  [['not_verified'], 'Your Job Post Is Not Verified Yet.'],
  [['not_paid', 'free'], 'Candidate Phone Numbers Are Only Shown In Paid Plans.', true],
  [['not_published'], 'Your Job Post Is Not Active.', true],
  [
    ['payment_pending'],
    `Payment Not Received Yet.If You Have Already Paid, Please Try Again Later or Contact Support (${Settings.SUPPORT_EMAIL}).`,
  ],
  [['matched_limit_exceeded', 'corporate_match_limit_exceeded'], 'Your Candidate Unlock Limit Is Exceeded.', true],
  [['free_trial_limit_exceeded'], 'Your Free trial Unlock Limit Is Exceeded.', true],
  [['post_paid'], 'This Feature Is Not Available For Your Plan.'],
  [['paid_deactivated'], 'Your Plan Has Expired.', true],
  [['wallet_balance_zero', 'wallet_balance_low'], 'Your Wallet Balance Is Insufficient.', true],
  [
    ['wallet_paid_balance_zero', 'wallet_paid_balance_low'],
    'Zentrovia Bonus Balance Cannot Be Used For This Feature',
    true,
  ],
  [['address_invalid'], because('Your Job Address Is Invalid')],
  [
    ['back_office_mismatch', 'receptionist_mismatch', 'field_sales', 'free_industry_not_allowed'],
    because('This Job Post Was Added In Wrong Industry'),
  ],
  [['blacklisted_candidate', 'blacklist_candidate'], because('Our System Detected That You May Be A Candidate')],
  [
    [
      'blacklisted_consultancy',
      'blacklist_consultancy',
      'blacklist_consultancy_by_review',
      'blacklist_consultant',
      'company_name_invalid',
      'consultancy_doubt',
    ],
    because('Our System Detected Your Company As Consultancy'),
  ],
  [['previously_rejected', 'no_of_openings_threshold'], because('Some Issue Was Found With Your Job')],
  [
    [
      'blacklist_not_paying',
      'denied_payment',
      'always_free_payment_intimation_sent',
      'repeat_free_trial_over',
      'telecalling',
    ],
    because('Your Free Job Limit Is Exhausted'),
  ],
  [['blacklist_work_from_home', 'work_from_home_job'], because("Our System Detected Your Job As 'Work From Home' Job")],
  [['complaince_issue', 'compliance_issue'], because('This Job Post Was Rejected')],
  [['corporate_job_limit_exceeded'], because('You Have Crossed Your Active Job Limit')],
  [['duplicate'], because('Your Job Post Was Rejected')],
  [['location_error'], because('Your Job Post Has An Invalid Job Location')],
  [['non_fit_profile'], because('Our Platform Does Not Provide Candidates Of This Profile')],
  [['offline_pending'], because('Your CASH / CHEQUE Payment Is Pending')],
  [['wrong_phone_number'], because('The Phone Number Mentioned In Your Job Posting Is Incorrect')],
  [['blacklisted'], 'This Feature Is Not Available For You As Of Now'],
];

/** The refusals by the `verification_status` in the answer to an unlock. Any other status means success. */
export const UnlockErrorCodes: ReadonlyMap<string | undefined, UnlockRefusal> = new Map(
  refusals.flatMap(([codes, msg, showPayment = false]) => codes.map((code) => [code, { msg, showPayment }] as const)),
);
