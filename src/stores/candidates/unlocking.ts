import { callAPIs } from '@/api/callAPIs';
import { type Doubt, doubts } from '@/api/doubts';
import { type Id, isSameId } from '@/api/endpoint';
import { type CandidateRecord, unlockCandidate, type UnlockedDetails } from '@/api/endpoints/candidates';
import { LOOK_TIMEOUT } from '@/api/sendOnce';
import { type Failure, failed, STATUS } from '@/core/ApiResult';
import { AppConstants } from '@/core/AppConstants';
import { navigation } from '@/core/navigation/navigation';
import { PayloadCodec } from '@/core/PayloadCodec';
import { askEmployer } from '@/core/question';
import { getStore } from '@/core/stores/useStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { withTimeLimit } from '@/platform/withTimeLimit';
import { KnownCandidates } from './KnownCandidates';
import { type Look, lookAgain } from './lookAgain';
import { UnlockErrorCodes, type UnlockRefusal } from './UnlockErrorCodes';

export interface CandidateUnlockRequest {
  /** As their list shows them. */
  candidates: readonly CandidateRecord[];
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
  const ids = candidates.map(({ id }) => id);
  const request = {
    candidates: ids,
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
  if (!details.length && ids.length) return { details, failure: failed('The answer is empty', 'unreadable') };
  const only = ids.length === 1 ? ids[0] : undefined;
  return {
    details: details.map((one) => ({
      ...one,
      candidate_id: ids.find((id) => isSameId(id, one.candidate_id)) ?? only,
    })),
  };
}

/** By which an unlock is recognised: who had a number before has more to show or a later date since. */
const factsOf = ({ mobile_no, is_unlocked, candidate_resume, unlocked_timestamp }: CandidateRecord): string =>
  JSON.stringify([Boolean(is_unlocked), Boolean(mobile_no), Boolean(candidate_resume), unlocked_timestamp]);

/** Whom an unlock without an answer has reached, by what the list says of them now. */
async function findOut(lost: readonly { id: Id; doubt: Doubt }[], look: Look) {
  const seen = await lookAgain(
    lost.map(({ id }) => id),
    look,
  );
  const details: UnlockedDetails[] = [];
  const unseen: Id[] = [];
  for (const { id, doubt } of lost) {
    const now = seen.find((candidate) => isSameId(candidate.id, id));
    if (!now && !doubt.isDecided) unseen.push(id);
    if (!now || !(now.is_unlocked || now.mobile_no) || factsOf(now) === doubt.content) continue;
    await doubts.endAll(doubt.about);
    if (details.some(({ candidate_id }) => candidate_id === id)) continue;
    const { mobile_no, candidate_resume: resume, ctas } = now;
    details.push({ candidate_id: id, mobile_no, resume, ctas });
  }
  return { details, unseen };
}

/** By the time of the question, others may be on the screen: it says whom it is about. */
const askAbout = (candidates: readonly CandidateRecord[], screenKey?: string): Promise<boolean> => {
  const names = candidates.flatMap(({ full_name }) => full_name ?? []).join(', ');
  return askEmployer([names, AppStrings.may_be_unlocked].filter(Boolean).join(': '), screenKey);
};

const isIn = (details: UnlockedDetails[], { id }: CandidateRecord) =>
  details.some(({ candidate_id }) => candidate_id === id);

/**
 * Reveals the numbers of candidates, which costs money. It is sent once and never again by itself. When the answer
 * gets lost, `look` shows what has come of it. The next try begins with another look, and where nobody can tell, the
 * employer decides.
 */
export async function unlockCandidates(request: CandidateUnlockRequest, look: Look): Promise<UnlockOutcome> {
  const { candidates, job_post_id } = request;
  const screenKey = navigation.screenInFront();
  const aboutOf = (id: Id) => `unlock of ${id} for ${job_post_id}`;
  const noted = await doubts.of();
  const lost = candidates.flatMap(({ id }) =>
    noted.filter(({ about }) => about === aboutOf(id)).map((doubt) => ({ id, doubt })),
  );
  const { details, unseen } = lost.length ? await findOut(lost, look) : { details: [], unseen: [] };
  const isWanted =
    !unseen.length ||
    (await askAbout(
      candidates.filter(({ id }) => unseen.includes(id)),
      screenKey,
    ));
  if (isWanted) for (const id of unseen) await doubts.decide(aboutOf(id));
  const declined = isWanted ? undefined : failed('The employer has decided not to unlock', 'declined');
  const locked = candidates.filter((one) => !isIn(details, one) && (isWanted || !unseen.includes(one.id)));
  const known = getStore(KnownCandidates);
  if (details.length) known.noteUnlock(job_post_id);
  if (!locked.length && lost.length) return { details, failure: declined };

  const sent = await Promise.all(
    locked.map(async (one) => ({ id: one.id, doubt: await doubts.note(aboutOf(one.id), factsOf(one)) })),
  );
  const outcome = await send({ ...request, candidates: locked });
  const isLost = outcome.failure?.outcome === 'unknown';
  if (!isLost)
    for (const { doubt } of sent) await (outcome.details.length ? doubts.endAll(doubt.about) : doubts.end(doubt));
  else if (outcome.failure?.kind !== 'signedOut') {
    const lookBriefly = () => withTimeLimit(look(), LOOK_TIMEOUT).catch((error: unknown) => failed(error, 'late'));
    outcome.details = (await findOut(sent, lookBriefly)).details;
    if (locked.every((one) => isIn(outcome.details, one))) delete outcome.failure;
  }
  if (outcome.details.length || isLost) known.noteUnlock(job_post_id);
  return { ...outcome, details: [...details, ...outcome.details], failure: outcome.failure ?? declined };
}
