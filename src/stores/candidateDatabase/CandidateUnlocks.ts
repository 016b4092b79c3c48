import { observableShallow } from 'mobx';
import type { Id } from '@/api/endpoint';
import type { UnlockedDetails } from '@/api/endpoints/candidates';
import { type Failure, SIGNED_OUT } from '@/core/ApiResult';
import { AppConstants } from '@/core/AppConstants';
import { number, record } from '@/core/describe';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { whileSignedIn } from '@/core/session/whileSignedIn';
import { observeFields } from '@/core/stores/observeFields';
import { showToast } from '@/core/showToast';
import { formattedTime } from '@/core/utility/clock';
import { unlockCandidates } from '@/stores/candidates/unlocking';
import type { CandidateResults } from './CandidateResults';
import type { CandidateSearch } from './CandidateSearch';
import type { CandidateSelection } from './CandidateSelection';
import type { DatabasePlace } from './DatabasePlace';
import type { JobPreselection } from './JobPreselection';
import { offsetOf } from './searchPayload';

const { database_page } = FeatureAnalyticsEvents;
const TOO_FAST = 429;
const COULD_NOT_UNLOCK = 'Could not unlock candidate(s)';

/** Seconds until unlocking may go on. */
const waitTimeIn = record({ error: record({ wait_time: number }) });

interface UnlockParts {
  place: DatabasePlace;
  job: JobPreselection;
  results: CandidateResults;
  selection: CandidateSelection;
  search: CandidateSearch;
}

/** Reveals candidates, which costs money: nobody is asked for twice at once. */
export class CandidateUnlocks {
  /** The unlocks that are under way, by candidate. Each is observed by itself. */
  readonly unlocking = new Map<Id, Promise<boolean>>();
  unlockLimitAlert = { showPopup: false, unlockLimitAlertTime: '' };
  readonly #page: UnlockParts;

  constructor(page: UnlockParts) {
    this.#page = page;
    observeFields(this, { unlocking: observableShallow });
  }

  closeUnlockLimitAlert(): void {
    this.unlockLimitAlert = { showPopup: false, unlockLimitAlertTime: '' };
  }

  /** Unlocks one candidate, from the card or to get in touch: then `contact` gets the number. */
  async unlockCandidate(id: Id, contact?: (number: string) => void): Promise<void> {
    const underWay = this.unlocking.get(id);
    if (!underWay) {
      await this.#begin([id], false, contact);
    } else if (contact && (await underWay)) {
      const number = this.#page.results.findCandidate(id)?.mobile_no;
      if (number) contact(number);
    }
  }

  /** Tells whether all of them are unlocked now. */
  async unlockCandidates(ids: readonly Id[]): Promise<boolean> {
    const underWay = ids.map((id) => this.unlocking.get(id));
    const others = ids.filter((id) => !this.unlocking.has(id));
    const outcomes = await Promise.all([...underWay, others.length ? this.#begin(others, true) : true]);
    return !outcomes.includes(false);
  }

  /** Unlocks the selected candidates. They are ready for another choice at once. */
  async onClickBulkUnlock(): Promise<void> {
    const { place, selection } = this.#page;
    const selected = selection.selectedCandidates;
    AppAnalytics.logEvent(database_page.database_page_click_on_bulk_unlock, {
      ...place.onPage(),
      candidates: selected.map(({ id, is_unlocked, is_repeat_unlock }) => ({
        candidateId: id,
        is_unlocked,
        is_repeat_unlock,
      })),
    });
    selection.clearSelection();
    await this.unlockCandidates(selected.flatMap(({ id, is_unlocked }) => (is_unlocked ? [] : id)));
  }

  #begin(ids: Id[], isBulkUnlock: boolean, contact?: (number: string) => void): Promise<boolean> {
    const unlock = this.#unlock(ids, isBulkUnlock, contact).finally(() =>
      ids.forEach((id) => this.unlocking.delete(id)),
    );
    for (const id of ids) this.unlocking.set(id, unlock);
    return unlock;
  }

  async #unlock(ids: Id[], isBulkUnlock: boolean, contact?: (number: string) => void): Promise<boolean> {
    const { place } = this.#page;
    const { jobpost_id: job_post_id, tabName, page_no, filter_session_id } = place;
    const event = { filter_session_id, ...this.#attributes(ids, isBulkUnlock) };
    const log = (status: string) =>
      AppAnalytics.logEvent(database_page.database_page_candidate_unlock, { status, ...event });

    const outcome = await unlockCandidates({ candidates: ids, job_post_id, tab_type: tabName, page_no });
    if (outcome.kind === 'unlocked') {
      this.#reveal(outcome.details);
      const [only, ...others] = outcome.details;
      if (only?.mobile_no && !others.length) contact?.(only.mobile_no);
      log('successful');
      return true;
    }
    if (outcome.kind === 'refused') {
      showToast(outcome.refusal.msg);
      log('failed');
      return false;
    }
    const { failure } = outcome;
    if (failure.error === SIGNED_OUT) return false;
    if (failure.statusCode === TOO_FAST) {
      this.#showLimit(failure);
      AppAnalytics.logEvent(database_page.database_page_unlock_limit_alert, { filter_session_id, job_post_id });
      return false;
    }
    log('failed');
    if (failure.outcome === 'unknown') return this.#lookAgain(ids, contact);
    showToast(COULD_NOT_UNLOCK);
    return false;
  }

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
    const { job, results, selection } = this.#page;
    for (const { candidate_id, mobile_no, ctas, resume } of details) {
      if (candidate_id === undefined) continue;
      results.changeCandidate(candidate_id, {
        mobile_no,
        ctas,
        candidate_resume: resume,
        is_unlocked: true,
        is_repeat_unlock: false,
        unlocked_timestamp: Date.now(),
        unlocked_job_title: job.jobTitle,
      });
      selection.deselectCandidates([candidate_id]);
    }
    results.countUnlocked(details.length);
    AppConstants.IS_CANDIDATE_UNLOCKED = true;
  }

  #showLimit({ data }: Failure): void {
    const seconds = waitTimeIn(data)?.error.wait_time ?? 0;
    this.unlockLimitAlert = {
      showPopup: true,
      unlockLimitAlertTime: formattedTime(Date.now() + seconds * 1000, true),
    };
  }

  /**
   * An unlock without an answer may have been carried out, and paid: the cards show what is known of it now. Without
   * a new list there are none, so that nobody is paid for once more. Tells whether all are unlocked.
   */
  async #lookAgain(ids: Id[], contact?: (number: string) => void): Promise<boolean> {
    const { results, search } = this.#page;
    const hasList = await whileSignedIn(search.fetchCandidates({ keepsList: true }));
    // A load that has failed says so itself.
    if (hasList === undefined || search.listError) return false;
    const unlocked = ids.flatMap((id) => results.findCandidate(id) ?? []).filter(({ is_unlocked }) => is_unlocked);
    if (unlocked.length) {
      results.countUnlocked(unlocked.length);
      AppConstants.IS_CANDIDATE_UNLOCKED = true;
    }
    if (unlocked.length < ids.length) {
      showToast(COULD_NOT_UNLOCK);
      return false;
    }
    const [first] = unlocked;
    if (first?.mobile_no) contact?.(first.mobile_no);
    return true;
  }
}
