import { callAPIs } from '@/api/callAPIs';
import type { Id } from '@/api/endpoint';
import { unlockCandidate, type UnlockedDetails } from '@/api/endpoints/candidates';
import { type Failure, failed, STATUS } from '@/core/ApiResult';
import { AppConstants } from '@/core/AppConstants';
import { PayloadCodec } from '@/core/PayloadCodec';
import { getStore } from '@/core/stores/useStore';
import { KnownCandidates } from './KnownCandidates';
import { type Look, lookAgain } from './lookAgain';
import { UnlockErrorCodes, type UnlockRefusal } from './UnlockErrorCodes';

export interface CandidateUnlockRequest {
  candidates: Id[];
  job_post_id: Id;
  /** The tab in which the candidates are listed. */
  tab_type: string;
  /** Of the candidate database. */
  page_no?: number;
}

export interface UnlockOutcome {
  /** Who is unlocked now. */
  details: UnlockedDetails[];
  /** Why the service hasn't unlocked the others. */
  refusal?: UnlockRefusal;
  /** What went wrong with the others. Its outcome "unknown": they may be unlocked, and paid for, all the same. */
  failure?: Failure;
}

async function send({ candidates, job_post_id, tab_type, page_no }: CandidateUnlockRequest): Promise<UnlockOutcome> {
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
  if (result.status === STATUS.ERROR) return { details: [], failure: result };
  const { verification_status, candidate_details: details = [] } = result.data;
  const refusal = UnlockErrorCodes.get(verification_status);
  if (refusal) return { details: [], refusal };
  const isEmpty = !details.length && candidates.length > 0;
  return isEmpty ? { details, failure: failed('The answer is empty', 'unreadable') } : { details };
}

/** After an unlock without an answer: what the list says of the candidates. */
async function findOut(ids: Id[], job_post_id: Id, lost: Failure, look: Look): Promise<UnlockOutcome> {
  const known = getStore(KnownCandidates);
  const seen = await lookAgain(ids, look);
  const details = seen
    .filter(({ is_unlocked, mobile_no }) => is_unlocked || mobile_no)
    .map(({ id, mobile_no, candidate_resume, ctas }) => ({
      candidate_id: id,
      mobile_no,
      resume: candidate_resume,
      ctas,
    }));
  // Who is locked now may be unlocked in a moment: a slow service is still at it.
  for (const id of ids) known.setDoubtful(job_post_id, id, !details.some(({ candidate_id }) => candidate_id === id));
  if (details.length === ids.length) return { details };
  return { details, failure: { ...lost, outcome: seen.length === ids.length ? 'refused' : 'unknown' } };
}

async function unlock(request: CandidateUnlockRequest, look: Look): Promise<UnlockOutcome> {
  const { candidates, job_post_id } = request;
  const known = getStore(KnownCandidates);
  const doubtful = candidates.filter((id) => known.isDoubtful(job_post_id, id));
  const before: UnlockOutcome = doubtful.length
    ? await findOut(doubtful, job_post_id, failed('The answer was lost', 'late'), look)
    : { details: [] };
  const locked = candidates.filter((id) => !before.details.some(({ candidate_id }) => candidate_id === id));
  if (before.failure?.outcome === 'unknown' || (doubtful.length && !locked.length)) return before;

  for (const id of doubtful) known.setDoubtful(job_post_id, id, false);
  const sent = await send({ ...request, candidates: locked });
  const isLost = sent.failure?.outcome === 'unknown' && sent.failure.kind !== 'signedOut';
  const outcome = isLost ? await findOut(locked, job_post_id, sent.failure!, look) : sent;
  return { ...outcome, details: [...before.details, ...outcome.details] };
}

/**
 * Reveals the numbers of candidates, which costs money. It is sent once and never again by itself. When the answer
 * gets lost, `look` shows what has come of it; as long as that isn't known, the next try begins with another look.
 */
export async function unlockCandidates(request: CandidateUnlockRequest, look: Look): Promise<UnlockOutcome> {
  const outcome = await unlock(request, look);
  const { details, failure } = outcome;
  if (details.length || failure?.outcome === 'unknown') AppConstants.IS_CANDIDATE_UNLOCKED = true;
  return outcome;
}
