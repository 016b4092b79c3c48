import { callAPIs } from '@/api/callAPIs';
import type { Id } from '@/api/endpoint';
import { markCandidateStatus, saveCandidateStatusFeedbck, type StatusAnswer } from '@/api/endpoints/candidates';
import type { ApiResult } from '@/core/ApiResult';
import { PayloadCodec } from '@/core/PayloadCodec';
import { type ReloadCandidates, orFoundInList } from './candidateReload';

interface StatusChange {
  job_post_id: Id;
  candidate_id: Id;
  /** Usually a key of `CandidateStatus`. In the candidate database, the service defines the statuses. */
  current_status: string;
  /** The tab in which the status was chosen. */
  source: string;
}

/** Saves a candidate's status. The answer may contain a question about the reason. */
export function markStatus(
  { job_post_id, candidate_id, current_status, source }: StatusChange,
  reload: ReloadCandidates,
): Promise<ApiResult<StatusAnswer>> {
  const data = PayloadCodec.getEncryptedData({
    job_post_id,
    candidate_id,
    current_status,
    moved_to_state_by: 'employer',
    source,
    channel: 'app',
  });
  return orFoundInList(callAPIs(markCandidateStatus({ data })), candidate_id, reload, ({ candidate_status }) =>
    candidate_status === current_status ? { success: true } : undefined,
  );
}

/** Saves the reasons for a status. */
export const saveStatusFeedback = (status_history_id: Id, response_array: string[]) =>
  callAPIs(saveCandidateStatusFeedbck({ data: PayloadCodec.getEncryptedData({ status_history_id, response_array }) }));
