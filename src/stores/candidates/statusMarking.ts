import { callAPIs } from '@/api/callAPIs';
import type { Id } from '@/api/endpoint';
import { markCandidateStatus, saveCandidateStatusFeedbck } from '@/api/endpoints/candidates';
import { PayloadCodec } from '@/core/PayloadCodec';

interface StatusChange {
  job_post_id: Id;
  candidate_id: Id;
  /** Mostly a key of `CandidateStatus`. */
  current_status: string;
  /** The tab in which the status was chosen. */
  source: string;
}

/** Notes how far a candidate has come. The answer may ask why. */
export const markStatus = ({ job_post_id, candidate_id, current_status, source }: StatusChange) =>
  callAPIs(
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

/** Tells why a status was chosen. */
export const saveStatusFeedback = (status_history_id: Id, response_array: string[]) =>
  callAPIs(saveCandidateStatusFeedbck({ data: PayloadCodec.getEncryptedData({ status_history_id, response_array }) }));
