import { callAPIs } from '@/api/callAPIs';
import type { Id } from '@/api/endpoint';
import { unlockCandidate, type UnlockedDetails } from '@/api/endpoints/candidates';
import { type Failure, failed, STATUS } from '@/core/ApiResult';
import { AppConstants } from '@/core/AppConstants';
import { PayloadCodec } from '@/core/PayloadCodec';
import { UnlockErrorCodes, type UnlockRefusal } from './UnlockErrorCodes';

export interface CandidateUnlockRequest {
  candidates: Id[];
  job_post_id: Id;
  /** The tab in which the candidates are listed. */
  tab_type: string;
  /** Of the candidate database. */
  page_no?: number;
}

export type UnlockOutcome =
  | { kind: 'unlocked'; details: UnlockedDetails[] }
  | { kind: 'refused'; refusal: UnlockRefusal }
  /** Without an answer (`failure.kind` "late") the candidates may be unlocked and paid for all the same. */
  | { kind: 'failed'; failure: Failure };

/** Reveals the numbers of candidates, which costs money. It is asked once and never again by itself. */
export async function unlockCandidates({
  candidates,
  job_post_id,
  tab_type,
  page_no,
}: CandidateUnlockRequest): Promise<UnlockOutcome> {
  const request = {
    candidates,
    job_post_id,
    request_source: 'view_candidates',
    tab_type,
    source: 'app',
    session_id: AppConstants.SESSION_ID,
    page_no,
  };
  const result = await callAPIs(unlockCandidate(PayloadCodec.getEncryptedData(request)));
  if (result.status === STATUS.ERROR) return { kind: 'failed', failure: result };
  const { verification_status, candidate_details = [] } = result.data;
  const refusal = UnlockErrorCodes.get(verification_status);
  if (refusal) return { kind: 'refused', refusal };
  if (!candidate_details.length && candidates.length) {
    return { kind: 'failed', failure: failed('The answer is empty', 'unreadable') };
  }
  return { kind: 'unlocked', details: candidate_details };
}
