import type { ListedCandidate } from '@/stores/candidates/CandidateListStore';
import type { CandidateTaps } from './CandidateTaps';

/** For `CandidateItem` and its parts. */
export interface CandidateCardProps {
  item: ListedCandidate;
  taps: CandidateTaps;
}
