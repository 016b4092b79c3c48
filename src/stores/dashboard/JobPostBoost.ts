import { callAPIs } from '@/api/callAPIs';
import { boostJobPost, type BoostStatus, getBoostStatus } from '@/api/endpoints/jobPosts';
import { patiently } from '@/api/endpoint';
import { sendOnce, type Sight } from '@/api/sendOnce';
import { type ApiResult, STATUS, success } from '@/core/ApiResult';
import { AppConstants } from '@/core/AppConstants';
import { Latest } from '@/core/session/Latest';
import { whileSignedIn } from '@/core/session/whileSignedIn';
import { showToast } from '@/core/showToast';
import { observeFields } from '@/core/stores/observeFields';
import { AppStrings } from '@/core/strings/AppStrings';
import { toastFailure } from '@/ui/failures';

interface SentBoost {
  id: number;
  /** Number of boosts left before this one, for all job posts. */
  before?: number;
}

/**
 * Finds out whether a boost was made although its answer was lost. If that can't be found out, only a boost of the job
 * post `wanted` counts as unclear: the employer isn't asked about other job posts.
 */
async function lookFor({ id, before }: SentBoost, wanted: number): Promise<Sight<SentBoost>> {
  const result = await callAPIs(getBoostStatus(patiently.get));
  const left = result.status === STATUS.SUCCESS ? result.data.boosts_left : undefined;
  if (left === undefined || before === undefined) return id === wanted ? 'unclear' : 'absent';
  return left < before ? { found: { id, before: left } } : 'absent';
}

async function boost(id: number, before?: number): Promise<ApiResult<SentBoost>> {
  const send = async () => {
    const result = await callAPIs(boostJobPost(id, { source: 'manual_boost', channel: 'app' }));
    return result.status === STATUS.SUCCESS ? success<SentBoost>({ id }) : result;
  };
  const look = (sent: SentBoost) => lookFor(sent, id);
  const result = await sendOnce({ about: 'boost', canRecur: true, content: { id, before }, send, look });
  // The boost that was found may be an earlier one of another job post.
  const isOther = result.status === STATUS.SUCCESS && result.data.id !== id;
  return isOther ? boost(id, result.data.before) : result;
}

/** Boosts a job post, which moves it up in the candidates' lists. Each plan has a few boosts. */
export class JobPostBoost {
  showBoostDialogue = false;
  /** Whether a boost, or the request for the number of boosts left, is running. */
  statusLoading = false;
  boostData: BoostStatus | null = null;
  boostJobId: number | null = null;
  readonly #statusRequests = new Latest();

  constructor() {
    observeFields(this);
  }

  /** Loads whether a boost is left. `show`: whether to open the sheet with the answer. */
  async getBoostStatus(id: number, show = true): Promise<void> {
    this.boostJobId = id;
    this.statusLoading = true;
    this.showBoostDialogue = show;
    this.boostData = null;
    const isWanted = this.#statusRequests.begin();
    const result = await callAPIs(getBoostStatus());
    if (!isWanted()) return;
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
    this.statusLoading = true;
    const result = await whileSignedIn(boost(id, this.boostData?.boosts_left));
    if (!result) return;
    if (result.status === STATUS.SUCCESS) showToast('Boosted successfully');
    else toastFailure(result, { notKnown: AppStrings.not_known_if_done });
    // Meanwhile the sheet may have been opened for another job post.
    if (this.boostJobId !== id) return;
    this.showBoostDialogue = false;
    this.statusLoading = false;
    this.boostData = null;
    this.boostJobId = null;
  }
}
