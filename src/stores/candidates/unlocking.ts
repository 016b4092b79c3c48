import { callAPIs } from '@/api/callAPIs';
import { type Doubt, doubts, isDecided } from '@/api/doubts';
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
import { type ReloadCandidates, findAgain } from './candidateReload';
import { UnlockErrorCodes, type UnlockRefusal } from './UnlockErrorCodes';

export interface CandidateUnlockRequest {
  /** The records from their list. */
  candidates: readonly CandidateRecord[];
  job_post_id: Id;
  /** The tab in which the candidates are listed. */
  tab_type: string;
  /** The page on which they are listed, in the candidate database only. */
  page_no?: number;
}

export interface UnlockOutcome {
  /** The candidates who are unlocked now, with their numbers. */
  details: UnlockedDetails[];
  /** Why the service has refused to unlock the remaining candidates. */
  refusal?: UnlockRefusal;
  /** What went wrong with the remaining ones. If the outcome is "unknown", they may be unlocked and paid for. */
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
  if (!refusal && !details.length) return { details, failure: failed('The answer is empty', 'unreadable') };
  const only = ids.length === 1 ? ids[0] : undefined;
  return {
    refusal,
    details: details.map((one) => ({
      ...one,
      candidate_id: ids.find((id) => isSameId(id, one.candidate_id)) ?? only,
    })),
  };
}

/**
 * What an unlock changes in a candidate's record. Comparing it from before and after shows whether an unlock without an
 * answer has arrived, even for candidates whose number was known before.
 */
const unlockStateOf = ({ mobile_no, is_unlocked, candidate_resume, unlocked_timestamp }: CandidateRecord): string =>
  JSON.stringify([Boolean(is_unlocked), Boolean(mobile_no), Boolean(candidate_resume), unlocked_timestamp]);

/**
 * Checks which unlocks without an answer have arrived, by reloading the candidates. `details` are those who are
 * unlocked, `unseen` those whom the reload doesn't show, so that nobody can tell.
 */
async function settleLost(lost: readonly { id: Id; doubt: Doubt }[], reload: ReloadCandidates) {
  const ids = lost.map(({ id }) => id);
  const seen = ids.length ? await findAgain(ids, reload) : [];
  const details: UnlockedDetails[] = [];
  const unseen: Id[] = [];
  for (const { id, doubt } of lost) {
    const now = seen.find((candidate) => isSameId(candidate.id, id));
    if (!now && !isDecided(doubt)) unseen.push(id);
    if (!now || !(now.is_unlocked || now.mobile_no) || unlockStateOf(now) === doubt.content) continue;
    await doubts.endAll(doubt.about);
    if (details.some(({ candidate_id }) => candidate_id === id)) continue;
    const { mobile_no, candidate_resume: resume, ctas } = now;
    details.push({ candidate_id: id, mobile_no, resume, ctas });
  }
  return { details, unseen };
}

/** Asks whether to unlock again. The question names the candidates, since the list on the screen may have changed. */
const askAbout = (candidates: readonly CandidateRecord[], screenKey?: string): Promise<boolean> => {
  const names = candidates.flatMap(({ full_name }) => full_name ?? []).join(', ');
  return askEmployer([names, AppStrings.may_be_unlocked].filter(Boolean).join(': '), screenKey);
};

const isIn = (details: UnlockedDetails[], { id }: { id: Id }) =>
  details.some(({ candidate_id }) => candidate_id === id);

/**
 * Unlocks candidates, which costs money, and reveals their numbers. The request is never retried automatically. If its
 * answer is lost, `reload` shows whether the request has arrived. If `reload` can't tell, the next attempt calls it
 * again first. If it still can't tell, the employer is asked before anything is sent.
 */
export async function unlockCandidates(
  request: CandidateUnlockRequest,
  reload: ReloadCandidates,
): Promise<UnlockOutcome> {
  const { candidates, job_post_id } = request;
  const screenKey = navigation.screenInFront();
  const aboutOf = (id: Id) => `unlock of ${id} for ${job_post_id}`;
  const noted = await doubts.of();
  // Earlier unlocks of these candidates whose answers were lost.
  const lost = candidates.flatMap(({ id }) =>
    noted.filter(({ about }) => about === aboutOf(id)).map((doubt) => ({ id, doubt })),
  );
  const { details, unseen } = await settleLost(lost, reload);
  const isWanted =
    !unseen.length ||
    (await askAbout(
      candidates.filter(({ id }) => unseen.includes(id)),
      screenKey,
    ));
  if (isWanted) for (const id of unseen) await doubts.decide(aboutOf(id));
  const declined = isWanted ? undefined : failed('The employer has decided not to unlock', 'declined');
  const isToUnlock = (one: { id: Id }) => !isIn(details, one) && (isWanted || !unseen.includes(one.id));
  // Unlocks may also have arrived while the question was open.
  if (unseen.length) details.push(...(await settleLost(lost.filter(isToUnlock), reload)).details);
  const locked = candidates.filter(isToUnlock);
  const known = getStore(KnownCandidates);
  if (details.length) known.noteUnlock(job_post_id);
  if (!locked.length) return { details, failure: declined };

  const sent = await Promise.all(
    locked.map(async (one) => ({ id: one.id, doubt: await doubts.note(aboutOf(one.id), unlockStateOf(one)) })),
  );
  const outcome = await send({ ...request, candidates: locked });
  const isLost = outcome.failure?.outcome === 'unknown';
  if (!isLost)
    for (const { id, doubt } of sent)
      await (isIn(outcome.details, { id }) ? doubts.endAll(doubt.about) : doubts.end(doubt));
  else if (outcome.failure?.kind !== 'signedOut') {
    const reloadBriefly = () => withTimeLimit(reload(), LOOK_TIMEOUT).catch((error: unknown) => failed(error, 'late'));
    outcome.details = (await settleLost(sent, reloadBriefly)).details;
    if (locked.every((one) => isIn(outcome.details, one))) delete outcome.failure;
  }
  if (outcome.details.length || isLost) known.noteUnlock(job_post_id);
  return { ...outcome, details: [...details, ...outcome.details], failure: outcome.failure ?? declined };
}
