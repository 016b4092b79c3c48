/** Values of a job post's `dashboard_verification_status`. */
export const JOB_STATUS_ACTIVE = 'active';
export const JOB_STATUS_DE_ACTIVE = 'not_active';
export const JOB_STATUS_REJECTED = 'rejected';
/** Rejected because of a low balance. The job post can be activated again. */
export const JOB_STATUS_REJECTED_WALLET = 'rejected_wallet';
export const JOB_STATUS_UNDER_REVIEW = 'under_review';
/** Posted, but the review hasn't started yet. */
export const JOB_STATUS_POSTED = 'Posted';

export const isUnderReview = (status = ''): boolean => [JOB_STATUS_UNDER_REVIEW, JOB_STATUS_POSTED].includes(status);
