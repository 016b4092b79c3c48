import { type CandidateTab, CandidateTabType } from './CandidateTabType';

/** A candidate's status for a job post, with its label. The labels are the same in every language. */
export const CandidateStatus = {
  talked: 'Talked',
  unlocked: 'Unlocked',
  called_for_interview: 'Called For Interview',
  interviewed: 'Interviewed',
  hired: 'Hired',
  rejected: 'Rejected',
  have_not_talked: 'Have Not Talked',
} as const;

export type CandidateStatusKey = keyof typeof CandidateStatus;

/** Undefined for a status that the app doesn't know. */
export const statusLabel = (key: string | undefined): string | undefined =>
  key !== undefined && Object.hasOwn(CandidateStatus, key) ? CandidateStatus[key as CandidateStatusKey] : undefined;

/** The status of candidates until the employer sets one. It depends on the tab in which they are listed. */
const initialStatus = (tab: CandidateTab): CandidateStatusKey =>
  tab === CandidateTabType.CONTACTED_CANDIDATES ? 'talked' : 'unlocked';

export const statusOf = (candidate: { candidate_status?: string }, tab: CandidateTab): string =>
  candidate.candidate_status ?? initialStatus(tab);

export const statusOptions = (tab: CandidateTab): CandidateStatusKey[] => [
  initialStatus(tab),
  'called_for_interview',
  'interviewed',
  'hired',
  'rejected',
  'have_not_talked',
];

export const CandidateRejectReasons = [
  { value: 'found_better_candidates', label: 'Found better candidates' },
  { value: 'did_not_appear_for_interview', label: 'Candidate did not appear for interview' },
  { value: 'not_relevant', label: 'Candidate not relevant' },
  { value: 'far_location', label: 'Candidate too far from job location' },
] as const;
