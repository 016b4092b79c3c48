import { JobCandidates } from './JobCandidates';
import { useShownJob } from './useShownJob';

/** The candidates of one job post, for employers with the hired plan: nothing sells them another one. */
export default function HiredPlanViewCandidatesNew() {
  return <JobCandidates shown={useShownJob()} />;
}
