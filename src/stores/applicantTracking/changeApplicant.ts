import { callAPIs } from '@/api/callAPIs';
import { path, patiently } from '@/api/endpoint';
import { type Applicant, getATSList } from '@/api/endpoints/businessTools';
import { orFound } from '@/api/sendOnce';
import { type ApiResult, STATUS } from '@/core/ApiResult';

/** Waits for the answer to a change of an applicant. If it gets lost, the applicant's record is read instead. */
export const changeApplicant = (
  { ecs_id, job_id }: Applicant,
  change: Promise<ApiResult>,
  isMade: (applicant: Applicant) => boolean,
) =>
  orFound(change, async () => {
    const query = path`limit=999&offset=0&status=&jobs=${job_id ?? ''}`;
    const list = await callAPIs(getATSList(query, patiently.get));
    const now = list.status === STATUS.SUCCESS && list.data.results?.find((applicant) => applicant.ecs_id === ecs_id);
    if (!now) return 'unclear';
    return isMade(now) ? { found: now } : 'absent';
  });
