import { type Id, isSameId } from '@/api/endpoint';
import type { CandidateListResponse, CandidateRecord } from '@/api/endpoints/candidates';
import { orFound } from '@/api/sendOnce';
import { type ApiResult, STATUS } from '@/core/ApiResult';

/**
 * Requests the page again on which candidates are listed, without changing the list on the screen. After a request
 * whose answer was lost, this page shows whether the request has succeeded.
 */
export type ReloadCandidates = () => Promise<ApiResult<CandidateListResponse>>;

/** The candidates as the reloaded page shows them. Empty if the page can't be loaded. */
export async function findAgain(ids: readonly Id[], reload: ReloadCandidates): Promise<CandidateRecord[]> {
  const result = await reload();
  const listed = result.status === STATUS.SUCCESS ? result.data.candidates_data.data : [];
  return ids.flatMap((id) => listed.find((candidate) => isSameId(candidate.id, id)) ?? []);
}

/**
 * The result of a request about a candidate. If its answer was lost, the candidate is reloaded: `answerIn` returns the
 * answer that the reloaded record stands for, or undefined if the request hasn't arrived.
 */
export const orFoundInList = <T>(
  sent: Promise<ApiResult<T>>,
  id: Id,
  reload: ReloadCandidates,
  answerIn: (candidate: CandidateRecord) => T | undefined,
): Promise<ApiResult<T>> =>
  orFound(sent, async () => {
    const [candidate] = await findAgain([id], reload);
    if (!candidate) return 'unclear';
    const answer = answerIn(candidate);
    return answer ? { found: answer } : 'absent';
  });

type Search = Readonly<Record<string, unknown>>;

/** Whether a search leaves out unlocked candidates, so that each unlock removes one from the service's list. */
export const hidesUnlocked = ({ exclude_unlocked, exclude_unlocked_duration }: Search): boolean =>
  exclude_unlocked === true || Boolean(exclude_unlocked_duration);

/** Whether the status filter of a search includes this status. An empty filter includes all of them. */
export const findsStatus = ({ candidate_status }: Search, status: string | undefined): boolean => {
  const chosen: unknown[] = [candidate_status ?? []].flat();
  return !chosen.length || chosen.includes(status);
};

/** The same search, but with unlocked candidates. */
export const includeUnlocked = ({ exclude_unlocked, exclude_unlocked_duration, ...search }: Search): Search => search;
