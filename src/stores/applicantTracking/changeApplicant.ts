import { callAPIs } from '@/api/callAPIs';
import { path } from '@/api/endpoint';
import { type Applicant, getATSList } from '@/api/endpoints/businessTools';
import { SentOnce } from '@/api/SentOnce';
import { type ApiResult, STATUS } from '@/core/ApiResult';

/** Waits for a change to an applicant. When its answer gets lost, the applicant's record tells whether it has been made. */
export const changeApplicant = (
  { ecs_id, job_id }: Applicant,
  change: Promise<ApiResult>,
  isMade: (applicant: Applicant) => boolean,
) =>
  new SentOnce().send(
    () => change,
    async () => {
      const list = await callAPIs(getATSList(path`limit=999&offset=0&status=&jobs=${job_id ?? ''}`));
      const now = list.status === STATUS.SUCCESS && list.data.results?.find((applicant) => applicant.ecs_id === ecs_id);
      return now ? isMade(now) : undefined;
    },
  );
