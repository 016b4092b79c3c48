import type { CandidateRecord } from '@/api/endpoints/candidates';

/** For both versions of `CandidateProfileCard`, and for `CandidateFeedback`. */
export interface CandidateCardProps {
  candidate: CandidateRecord;
  isFirst: boolean;
}
