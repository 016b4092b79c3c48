import { type Id, isSameId } from '@/api/endpoint';
import type { CandidateListResponse, CandidateRecord } from '@/api/endpoints/candidates';
import { orFound } from '@/api/sendOnce';
import { type ApiResult, STATUS } from '@/core/ApiResult';

/**
 * Asks once more for the list in which candidates were found, beside the one on the screen. It tells what has come of
 * something that was sent and got no answer.
 */
export type Look = () => Promise<ApiResult<CandidateListResponse>>;

/** The candidates as their list shows them now. Nobody when it can't be asked. */
export async function lookAgain(ids: readonly Id[], look: Look): Promise<CandidateRecord[]> {
  const result = await look();
  const listed = result.status === STATUS.SUCCESS ? result.data.candidates_data.data : [];
  return ids.flatMap((id) => listed.find((candidate) => isSameId(candidate.id, id)) ?? []);
}

/**
 * What has come of something that was sent about a candidate. When its answer got lost, `answerIn` finds one in what
 * the list says of the candidate, if it has arrived.
 */
export const orLookAgain = <T>(
  sent: Promise<ApiResult<T>>,
  id: Id,
  look: Look,
  answerIn: (candidate: CandidateRecord) => T | undefined,
): Promise<ApiResult<T>> =>
  orFound(sent, async () => {
    const [candidate] = await lookAgain([id], look);
    if (!candidate) return 'unclear';
    const answer = answerIn(candidate);
    return answer ? { found: answer } : 'absent';
  });

type Search = Readonly<Record<string, unknown>>;

/** Whether who is unlocked leaves the list of a search. */
export const hidesUnlocked = ({ exclude_unlocked, exclude_unlocked_duration }: Search): boolean =>
  exclude_unlocked === true || Boolean(exclude_unlocked_duration);

/** A search that hides nobody because he or she is unlocked. */
export const withUnlocked = ({ exclude_unlocked, exclude_unlocked_duration, ...search }: Search): Search => search;
