/** The three lists of a job post's candidates: the database, who has responded, and who was unlocked. */
export const CandidateTabType = {
  MATCHED_CANDIDATES: 1,
  CONTACTED_CANDIDATES: 2,
  UNLOCKED_CANDIDATES: 3,
} as const;

export type CandidateTab = (typeof CandidateTabType)[keyof typeof CandidateTabType];
