/*
 * Sends unlock requests for one or several candidates and carries the outcome into the list, the
 * selection, the toasts and the analytics. The public methods first look in `unlocking`: an id
 * found there makes the caller wait for that request, and only the remaining ids go to `#begin`,
 * which starts `#unlock` and registers its promise. `#unlock` takes what it needs from the page
 * before it awaits the answer, then reveals the unlocked candidates before it reports a refusal or
 * failure.
 */
import { observableShallow } from 'mobx';
import type { Id } from '@/api/endpoint';
import type { UnlockedDetails } from '@/api/endpoints/candidates';
import { type Failure, isSilent } from '@/core/ApiResult';
import { number, record } from '@/core/describe';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { navigation } from '@/core/navigation/navigation';
import { observeFields } from '@/core/stores/observeFields';
import { showToast } from '@/core/showToast';
import { AppStrings } from '@/core/strings/AppStrings';
import { formattedTime } from '@/core/utility/clock';
import { contactAfterUnlock } from '@/stores/candidates/contacting';
import { unlockCandidates, type UnlockOutcome } from '@/stores/candidates/unlocking';
import type { CandidateResults } from './CandidateResults';
import type { CandidateSearch } from './CandidateSearch';
import type { CandidateSelection } from './CandidateSelection';
import type { DatabasePlace } from './DatabasePlace';
import type { JobPreselection } from './JobPreselection';
import { offsetOf } from './searchPayload';
import { toastFailure } from '@/ui/failures';

const { database_page } = FeatureAnalyticsEvents;
const TOO_MANY_REQUESTS = 429;

/** Reads the waiting time (s) from the answer to too many unlocks. */
const waitTimeIn = record({ error: record({ wait_time: number }) });

interface UnlockParts {
  place: DatabasePlace;
  job: JobPreselection;
  results: CandidateResults;
  selection: CandidateSelection;
  search: CandidateSearch;
}

/** Unlocks candidates, which costs money. Never sends two unlocks for one candidate at the same time. */
export class CandidateUnlocks {
  /** The running unlocks by the ids of their candidates. */
  readonly unlocking = new Map<Id, Promise<UnlockOutcome>>();
  unlockLimitAlert = { showPopup: false, unlockLimitAlertTime: '' };
  readonly #page: UnlockParts;

  constructor(page: UnlockParts) {
    this.#page = page;
    // Shallow is enough: observers react when an entry is added or removed, while the promises are
    // stored as they are.
    observeFields(this, { unlocking: observableShallow });
  }

  closeUnlockLimitAlert(): void {
    this.unlockLimitAlert = { showPopup: false, unlockLimitAlertTime: '' };
  }

  /**
   * Unlocks one candidate, then calls `contact` with the phone number and the text of a toast. The toast is shown if
   * the browser blocks the new window.
   */
  async unlockCandidate(id: Id, contact?: (number: string, unlocked: string) => void): Promise<void> {
    // Read before the wait, so that it names the screen on which the unlock was asked for, even if
    // another one is in front when the answer comes.
    const screenKey = navigation.screenInFront();
    // The running request may be a bulk unlock that includes this id, so `details` can list
    // several candidates. If this one isn't among them, it stays selected and `contact` isn't
    // called.
    const { details } = await (this.unlocking.get(id) ?? this.#begin([id], false));
    const unlocked = details.find(({ candidate_id }) => candidate_id === id);
    if (!unlocked) return;
    this.#page.selection.deselectCandidates([id]);
    const { mobile_no } = unlocked;
    const name = this.#page.results.findCandidate(id)?.full_name;
    if (mobile_no && contact) await contactAfterUnlock(screenKey, name, (unlocked) => contact(mobile_no, unlocked));
  }

  /** Returns whether all these candidates are unlocked now. */
  async unlockCandidates(ids: readonly Id[]): Promise<boolean> {
    // `flatMap` keeps a promise as one element and drops an empty array. For ids 1, 2 and 3 with
    // an unlock of 1 running, `underWay` holds one promise and `others` is [2, 3]. Two ids of one
    // bulk unlock yield the same promise twice, which `Promise.all` accepts.
    const underWay = ids.flatMap((id) => this.unlocking.get(id) ?? []);
    const others = ids.filter((id) => !this.unlocking.has(id));
    const outcomes = await Promise.all([...underWay, ...(others.length ? [this.#begin(others, true)] : [])]);
    return outcomes.every(({ refusal, failure }) => !refusal && !failure);
  }

  /** Unlocks the selected candidates. Those who are still locked afterwards stay selected. */
  async onClickBulkUnlock(): Promise<void> {
    const { place, selection, results } = this.#page;
    const selected = selection.selectedCandidates;
    AppAnalytics.logEvent(database_page.database_page_click_on_bulk_unlock, {
      ...place.onPage(),
      candidates: selected.map(({ id, is_unlocked, is_repeat_unlock }) => ({
        candidateId: id,
        is_unlocked,
        is_repeat_unlock,
      })),
    });
    await this.unlockCandidates(selected.flatMap(({ id, is_unlocked }) => (is_unlocked ? [] : id)));
    // Looks up each candidate again, because the answer has changed the results since `selected`
    // was read. Someone no longer found there counts as locked and stays selected.
    selection.deselectCandidates(selected.flatMap(({ id }) => (results.findCandidate(id)?.is_unlocked ? id : [])));
  }

  /**
   * Registers the promise that `finally` returns, so the entries are already gone when a waiting
   * caller resumes, whether the unlock succeeded or threw. The callback of `finally` can't run
   * before the loop below has set the entries, as it waits for the current synchronous code to
   * end.
   */
  #begin(ids: Id[], isBulkUnlock: boolean): Promise<UnlockOutcome> {
    const unlock = this.#unlock(ids, isBulkUnlock).finally(() => ids.forEach((id) => this.unlocking.delete(id)));
    for (const id of ids) this.unlocking.set(id, unlock);
    return unlock;
  }

  async #unlock(ids: Id[], isBulkUnlock: boolean): Promise<UnlockOutcome> {
    const { place, results, search } = this.#page;
    const { jobpost_id: job_post_id, tabName, page_no, filter_session_id } = place;
    // Collected before the request, because `#reveal` overwrites `is_repeat_unlock` and the user
    // may move to another page in the meantime.
    const event = { filter_session_id, ...this.#attributes(ids, isBulkUnlock) };
    const candidates = ids.map((id) => results.findCandidate(id) ?? { id, english: 0 });
    const request = { candidates, job_post_id, tab_type: tabName, page_no };
    // Entered for all ids before the answer is known. Those still locked are taken out again
    // below: if 7 and 8 were sent and `details` names only 7, the entry of 8 goes.
    for (const id of ids) search.unlockedOn.set(id, page_no);
    const outcome = await unlockCandidates(request, search.pageOnScreen());
    const { details, refusal, failure } = outcome;
    const isLocked = (id: Id) => !details.some(({ candidate_id }) => candidate_id === id);
    // If the answer was lost, the candidates may be unlocked and missing from the list, so their entries stay.
    if (failure?.outcome !== 'unknown') for (const id of ids.filter(isLocked)) search.unlockedOn.delete(id);
    // A silent failure ends here without toast or event, but only if nothing was unlocked. A
    // partly successful unlock must still be revealed.
    if (failure && isSilent(failure) && !details.length) return outcome;
    if (details.length) this.#reveal(details);
    // Comes after `#reveal`, so candidates unlocked before the limit was reached are shown too.
    // The popup and its own event replace the toast and the event for the unlock.
    if (failure?.statusCode === TOO_MANY_REQUESTS) {
      this.#showLimit(failure);
      AppAnalytics.logEvent(database_page.database_page_unlock_limit_alert, { filter_session_id, job_post_id });
      return outcome;
    }
    if (refusal) showToast(refusal.msg);
    if (failure)
      toastFailure(failure, { refused: 'Could not unlock candidate(s)', notKnown: AppStrings.not_known_if_unlocked });
    const status = refusal || failure ? 'failed' : 'successful';
    AppAnalytics.logEvent(database_page.database_page_candidate_unlock, { status, ...event });
    return outcome;
  }

  /**
   * Describes the unlock for analytics. Only candidates in the loaded list appear in `unlocks`, in
   * list order rather than the order of `ids`. The rank counts from 0 across pages: where
   * `offsetOf` gives 20, the fifth card has rank 24.
   */
  #attributes(ids: Id[], isBulkUnlock: boolean) {
    const { place, job, results } = this.#page;
    const listed = results.candidatesData ?? [];
    return {
      cardVersion: place.cardVersion,
      unlocks: listed.flatMap(({ id, is_repeat_unlock, last_active, matched_queries }, position) =>
        ids.includes(id)
          ? {
              candidateId: id,
              rank: offsetOf(place.page_no) + position,
              is_repeat_unlock,
              lastActive: last_active,
              matched_queries,
            }
          : [],
      ),
      isBulkUnlock,
      jobpost_id: place.jobpost_id,
      sortBy: job.sort,
    };
  }

  #reveal(details: UnlockedDetails[]): void {
    const { job, results } = this.#page;
    for (const { candidate_id, mobile_no, ctas, resume } of details) {
      if (candidate_id === undefined) continue;
      results.reveal(candidate_id, {
        mobile_no,
        ctas,
        candidate_resume: resume,
        is_unlocked: true,
        is_repeat_unlock: false,
        unlocked_timestamp: Date.now(),
        unlocked_job_title: job.jobTitle,
      });
    }
    results.countUnlocked(details.length);
  }

  #showLimit({ data }: Failure): void {
    // An answer without a readable waiting time counts as 0 seconds, so the popup then names the
    // current time. A wait of 90 seconds adds 90,000 ms.
    const seconds = waitTimeIn(data)?.error.wait_time ?? 0;
    this.unlockLimitAlert = {
      showPopup: true,
      unlockLimitAlertTime: formattedTime(Date.now() + seconds * 1000, true),
    };
  }
}
