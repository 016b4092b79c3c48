import type { Id } from '@/api/endpoint';
import type { UnlockedDetails } from '@/api/endpoints/candidates';
import { isSilent, STATUS } from '@/core/ApiResult';
import { AppConstants } from '@/core/AppConstants';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { navigation } from '@/core/navigation/navigation';
import { whileSignedIn } from '@/core/session/whileSignedIn';
import { showToast } from '@/core/showToast';
import { observeFields } from '@/core/stores/observeFields';
import { AppStrings } from '@/core/strings/AppStrings';
import { RatingSurvey } from '@/stores/feedback/RatingSurvey';
import { toastFailure } from '@/ui/failures';
import { CandidateListStore, type ListedCandidate } from './CandidateListStore';
import type { CandidateStatusKey } from './CandidateStatus';
import { type CandidateTab, CandidateTabType } from './CandidateTabType';
import { contactAfterUnlock, generateMessage, openDialer, openResume, openSMS, openWhatsapp } from './contacting';
import { markStatus } from './statusMarking';
import { unlockCandidates } from './unlocking';

export type CandidateContactAction = 'CALL' | 'WHATSAPP' | 'SMS' | 'RESUME';

const noRefusal = { show: false, msg: '', showPayment: false };

/** One tab of a job post's candidates: its list, and how the employer contacts them and sets their status. */
export class ViewCandidatesBaseStore extends CandidateListStore {
  static readonly isOfVisit = true;
  /** Why the last unlock was refused. */
  showUnlockCandidateError = noRefusal;
  readonly rating = new RatingSurvey();
  #isUnlocking = false;

  constructor(type: CandidateTab) {
    super(type);
    observeFields(this, { rating: false });
  }

  /** Calls a candidate, writes to them or opens their resume. This first unlocks a locked candidate, for money. */
  async callGetCandidateDetailAPI(id: Id, action: CandidateContactAction): Promise<void> {
    const candidate = this.pages.items.find((item) => item.id === id);
    if (!candidate || this.#isUnlocking) return;
    const isKnown = action === 'RESUME' ? candidate.candidate_resume : candidate.mobile_no;
    if (isKnown) return this.#contact(candidate, action);

    const screenKey = navigation.screenInFront();
    this.#isUnlocking = true;
    this.loadingMessage = AppConstants.PLEASE_WAIT;
    this.isIntrusiveLoading = true;
    const details = await this.#unlock(candidate, action);
    this.#isUnlocking = false;
    this.isIntrusiveLoading = false;
    if (!details) return;
    const revealed = { mobile_no: details.mobile_no, candidate_resume: details.resume, is_unlocked: true };
    this.known.reveal(this.jobPostId, id, revealed);
    this.adjustOffset();
    await contactAfterUnlock(screenKey, candidate.full_name, (unlocked) =>
      this.#contact({ ...candidate, ...revealed }, action, unlocked),
    );
  }

  /** Returns undefined if the candidate stays locked. The employer has been told why by then. */
  async #unlock(candidate: ListedCandidate, actionType: CandidateContactAction): Promise<UnlockedDetails | undefined> {
    const { id } = candidate;
    const { jobPostId } = this;
    const told = {
      jobPostId,
      rank: this.candidates.items.findIndex((item) => item.id === id),
      candidateId: id,
      actionType,
    };
    const request = {
      candidates: [candidate],
      job_post_id: String(jobPostId),
      tab_type: this.type === CandidateTabType.MATCHED_CANDIDATES ? 'matched' : 'contacted',
    };
    const { details, refusal, failure } = await unlockCandidates(request, this.pageOf(id));
    if (refusal) {
      this.showUnlockCandidateError = { show: true, ...refusal };
      return undefined;
    }
    if (failure && !isSilent(failure)) {
      // As after a new status, the candidate may have left the service's list.
      if (failure.outcome === 'unknown') this.candidates.shorten(1);
      AppAnalytics.logEvent(AnalyticsEvents.API_CANDIDATE_DETAILS_FAILURE, { error: String(failure.error), ...told });
      toastFailure(failure, { notKnown: AppStrings.not_known_if_unlocked });
    }
    if (details.length) AppAnalytics.logEvent(AnalyticsEvents.API_UNLOCK_MOBILE_NUMBER_SUCCESS, told);
    return details[0];
  }

  /** `blocked` is the toast for a browser that refuses to open a new window. */
  #contact(candidate: ListedCandidate, action: CandidateContactAction, blocked?: string) {
    const { mobile_no, candidate_resume, full_name = '' } = candidate;
    if (action === 'RESUME') return openResume(candidate_resume, blocked);
    if (!mobile_no) return showToast(AppConstants.SOMETHING_WENT_WRONG);
    const message = generateMessage(this.smsText, full_name);
    if (action === 'WHATSAPP') return openWhatsapp(mobile_no, message, blocked);
    return action === 'SMS' ? openSMS(mobile_no, message) : openDialer(mobile_no);
  }

  closeUnlockCandidateError(): void {
    this.showUnlockCandidateError = noRefusal;
  }

  /** Shows a candidate's skills in full, or shortened again. */
  onReadMoreClick(id: Id): void {
    this.candidates.change(id, { showLess: !this.candidates.find(id)?.showLess });
  }

  /** Saves a candidate's status. Returns the id of the change, or undefined if it failed: a toast has said so then. */
  async changeCandidateStatus(id: Id, status: CandidateStatusKey): Promise<{ historyId?: Id } | undefined> {
    const result = await whileSignedIn(
      markStatus(
        {
          job_post_id: this.jobPostId,
          candidate_id: id,
          current_status: status,
          source: this.type === CandidateTabType.CONTACTED_CANDIDATES ? 'contacted' : 'unlocked',
        },
        this.pageOf(id),
      ),
    );
    if (!result) return undefined;
    const isMarked = result.status === STATUS.SUCCESS && result.data.success === true;
    if (isMarked) {
      this.known.setStatus(this.jobPostId, id, status);
      this.adjustOffset();
    }
    if (result.outcome === 'unknown') {
      // The candidate may have left the service's list. If not, the next page repeats one, which isn't listed twice.
      this.candidates.shorten(1);
      toastFailure(result, { notKnown: AppStrings.not_known_if_done });
    } else showToast(isMarked ? 'Updated Status successfully' : AppConstants.api_erro_message);
    if (result.status === STATUS.SUCCESS) {
      AppAnalytics.logEvent(AnalyticsEvents.CLICK_ON_VC_STATUS_OPTION, { option: status });
    }
    return isMarked ? { historyId: result.data.status_history_id } : undefined;
  }
}
