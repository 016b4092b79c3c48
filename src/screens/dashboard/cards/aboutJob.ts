import type { JobItemProps } from '../types';

/** Names the job post for its card's buttons. */
export const aboutJob = ({ id, job_title = '' }: JobItemProps['item']) => ({ id: `job-${id}`, text: job_title });
