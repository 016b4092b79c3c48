import { storageKeys } from '@/core/session/keys';
import { observeFields } from '@/core/stores/observeFields';
import { useStore } from '@/core/stores/useStore';
import { storage } from '@/platform/storage';
import { type CandidateTab, CandidateTabType } from './CandidateTabType';
import { ViewCandidatesBaseStore } from './ViewCandidatesBaseStore';

/** Whom the marketplace has found for the job. */
export class MatchedCandidateStore extends ViewCandidatesBaseStore {
  /** The video that explains the database. */
  showVideo = false;

  constructor() {
    super(CandidateTabType.MATCHED_CANDIDATES);
    observeFields(this);
  }

  /** The video opens once on a phone, whoever signs in. */
  async checkForVideo(): Promise<void> {
    const shown = await storage.get(storageKeys.IS_VC_VIDEO_SHOWN).catch(() => null);
    this.showVideo = !shown;
    if (!shown) storage.keep(storageKeys.IS_VC_VIDEO_SHOWN, 'false');
  }
}

/** Who has called or applied. */
export class ContactedCandidateStore extends ViewCandidatesBaseStore {
  constructor() {
    super(CandidateTabType.CONTACTED_CANDIDATES);
  }
}

/** Whose numbers the employer has paid for. */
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

/** The list of the visit that a component is drawn for. */
export const useListOf = (type: CandidateTab): ViewCandidatesBaseStore =>
  useStore<ViewCandidatesBaseStore>(stores[type]);
