import { callAPIs } from '@/api/callAPIs';
import { boostJobPost, type BoostStatus, getBoostStatus } from '@/api/endpoints/jobPosts';
import { STATUS } from '@/core/ApiResult';
import { AppConstants } from '@/core/AppConstants';
import { whileSignedIn } from '@/core/session/whileSignedIn';
import { showToast } from '@/core/showToast';
import { observeFields } from '@/core/stores/observeFields';
import { toastFailure, toastUnsent } from '@/ui/failures';

/** Lifts a job post up in the candidates' lists, a few times in a plan. */
export class JobPostBoost {
  showBoostDialogue = false;
  /** A boost, or the question whether one is left, is under way. */
  statusLoading = false;
  boostData: BoostStatus | null = null;
  boostJobId: number | null = null;

  constructor() {
    observeFields(this);
  }

  /** Asks whether a boost is left, and shows the answer unless it is only wanted for later. */
  async getBoostStatus(id: number, show = true): Promise<void> {
    this.boostJobId = id;
    this.statusLoading = true;
    this.showBoostDialogue = show;
    this.boostData = null;
    const result = await whileSignedIn(callAPIs(getBoostStatus()));
    if (!result || this.boostJobId !== id) return;
    this.statusLoading = false;
    if (result.status === STATUS.SUCCESS) {
      this.boostData = result.data;
    } else {
      this.showBoostDialogue = false;
      if (show) showToast(AppConstants.SOMETHING_WENT_WRONG);
    }
  }

  async handleBoost(): Promise<void> {
    const id = this.boostJobId;
    if (id === null || this.statusLoading) return;
    const left = this.boostData?.boosts_left;
    this.statusLoading = true;
    const result = await whileSignedIn(callAPIs(boostJobPost(id, { source: 'manual_boost', channel: 'app' })));
    if (!result) return;
    const isDone = result.outcome === 'unknown' ? await whileSignedIn(this.#isUsed(left)) : result.outcome === 'done';
    if (isDone || result.status === STATUS.SUCCESS) showToast('Boosted successfully');
    else if (isDone === undefined) toastUnsent(result);
    else toastFailure(result.error);
    // The sheet may have been closed and opened for another job post.
    if (this.boostJobId !== id) return;
    this.showBoostDialogue = false;
    this.statusLoading = false;
    this.boostData = null;
    this.boostJobId = null;
  }

  /** Whether fewer boosts are left than before. Undefined: nobody can tell. */
  async #isUsed(before: number | undefined): Promise<boolean | undefined> {
    const result = await callAPIs(getBoostStatus());
    const left = result.status === STATUS.SUCCESS ? result.data.boosts_left : undefined;
    return left === undefined || before === undefined ? undefined : left < before;
  }
}
