/** The tabs of a job post's candidates: Database, Responses and Unlocked. */
export const CandidateTabType = {
  MATCHED_CANDIDATES: 1,
  CONTACTED_CANDIDATES: 2,
  UNLOCKED_CANDIDATES: 3,
} as const;

export type CandidateTab = (typeof CandidateTabType)[keyof typeof CandidateTabType];
