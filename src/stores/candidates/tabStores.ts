import { storageKeys } from '@/core/session/keys';
import { observeFields } from '@/core/stores/observeFields';
import { useStore } from '@/core/stores/useStore';
import { storage } from '@/platform/storage';
import { type CandidateTab, CandidateTabType } from './CandidateTabType';
import { ViewCandidatesBaseStore } from './ViewCandidatesBaseStore';

/** The Database tab: candidates that the marketplace has found for the job. */
export class MatchedCandidateStore extends ViewCandidatesBaseStore {
  /** Whether the video that explains the database is open. */
  showVideo = false;

  constructor() {
    super(CandidateTabType.MATCHED_CANDIDATES);
    observeFields(this);
  }

  /** Opens the video, but only once on each phone. */
  async checkForVideo(): Promise<void> {
    // Any stored value means that the video was shown.
    const shown = await storage.get(storageKeys.IS_VC_VIDEO_SHOWN).catch(() => null);
    this.showVideo = !shown;
    if (!shown) storage.keep(storageKeys.IS_VC_VIDEO_SHOWN, 'false');
  }
}

/** The Responses tab: candidates who have called or applied. */
export class ContactedCandidateStore extends ViewCandidatesBaseStore {
  constructor() {
    super(CandidateTabType.CONTACTED_CANDIDATES);
  }
}

/** The Unlocked tab: candidates whose numbers the employer has paid for. */
export class UnlockedCandidateStore extends ViewCandidatesBaseStore {
  constructor() {
    super(CandidateTabType.UNLOCKED_CANDIDATES);
  }
}

const stores = {
  [CandidateTabType.MATCHED_CANDIDATES]: MatchedCandidateStore,
  [CandidateTabType.CONTACTED_CANDIDATES]: ContactedCandidateStore,
  [CandidateTabType.UNLOCKED_CANDIDATES]: UnlockedCandidateStore,
};

/** The store of a tab, on the screen that a component belongs to. */
export const useListOf = (type: CandidateTab): ViewCandidatesBaseStore =>
  useStore<ViewCandidatesBaseStore>(stores[type]);
