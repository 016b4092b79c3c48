import type { JobItemProps } from '../types';

/** The `about` property of a card's buttons, so that screen readers also say which job post they belong to. */
export const aboutJob = ({ id, job_title = '' }: JobItemProps['item']) => ({ id: `job-${id}`, text: job_title });
