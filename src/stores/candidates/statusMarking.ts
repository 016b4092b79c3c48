import { callAPIs } from '@/api/callAPIs';
import type { Id } from '@/api/endpoint';
import { markCandidateStatus, saveCandidateStatusFeedbck, type StatusAnswer } from '@/api/endpoints/candidates';
import { type ApiResult, success } from '@/core/ApiResult';
import { PayloadCodec } from '@/core/PayloadCodec';
import { type Look, lookAgain } from './lookAgain';

interface StatusChange {
  job_post_id: Id;
  candidate_id: Id;
  /** Mostly a key of `CandidateStatus`. */
  current_status: string;
  /** The tab in which the status was chosen. */
  source: string;
}

/** Notes how far a candidate has come. The answer may ask why. When it gets lost, `look` shows what has come of it. */
export async function markStatus(
  { job_post_id, candidate_id, current_status, source }: StatusChange,
  look: Look,
): Promise<ApiResult<StatusAnswer>> {
  const result = await callAPIs(
    markCandidateStatus({
      data: PayloadCodec.getEncryptedData({
        job_post_id,
        candidate_id,
        current_status,
        moved_to_state_by: 'employer',
        source,
        channel: 'app',
      }),
    }),
  );
  if (result.outcome !== 'unknown' || result.kind === 'signedOut') return result;
  const [candidate] = await lookAgain([candidate_id], look);
  if (!candidate) return result;
  return candidate.candidate_status === current_status ? success({ success: true }) : { ...result, outcome: 'refused' };
}

/** Tells why a status was chosen. */
export const saveStatusFeedback = (status_history_id: Id, response_array: string[]) =>
  callAPIs(saveCandidateStatusFeedbck({ data: PayloadCodec.getEncryptedData({ status_history_id, response_array }) }));
