import { callAPIs } from '@/api/callAPIs';
import type { Id } from '@/api/endpoint';
import { markCandidateStatus, saveCandidateStatusFeedbck, type StatusAnswer } from '@/api/endpoints/candidates';
import type { ApiResult } from '@/core/ApiResult';
import { PayloadCodec } from '@/core/PayloadCodec';
import { type Look, orLookAgain } from './lookAgain';

interface StatusChange {
  job_post_id: Id;
  candidate_id: Id;
  /** Mostly a key of `CandidateStatus`. */
  current_status: string;
  /** The tab in which the status was chosen. */
  source: string;
}

/** Notes how far a candidate has come. The answer may ask why. */
export function markStatus(
  { job_post_id, candidate_id, current_status, source }: StatusChange,
  look: Look,
): Promise<ApiResult<StatusAnswer>> {
  const data = PayloadCodec.getEncryptedData({
    job_post_id,
    candidate_id,
    current_status,
    moved_to_state_by: 'employer',
    source,
    channel: 'app',
  });
  return orLookAgain(callAPIs(markCandidateStatus({ data })), candidate_id, look, ({ candidate_status }) =>
    candidate_status === current_status ? { success: true } : undefined,
  );
}

/** Tells why a status was chosen. */
export const saveStatusFeedback = (status_history_id: Id, response_array: string[]) =>
  callAPIs(saveCandidateStatusFeedbck({ data: PayloadCodec.getEncryptedData({ status_history_id, response_array }) }));
