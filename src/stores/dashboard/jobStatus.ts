/** How far the review of a job post is: the values of its `dashboard_verification_status`. */
export const JOB_STATUS_ACTIVE = 'active';
export const JOB_STATUS_DE_ACTIVE = 'not_active';
export const JOB_STATUS_REJECTED = 'rejected';
/** Rejected for the employer's balance: the job post may be activated again. */
export const JOB_STATUS_REJECTED_WALLET = 'rejected_wallet';
export const JOB_STATUS_UNDER_REVIEW = 'under_review';
/** The review hasn't begun. */
export const JOB_STATUS_POSTED = 'Posted';
