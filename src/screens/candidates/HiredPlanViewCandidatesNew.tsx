import { JobCandidates } from './JobCandidates';
import { useShownJob } from './useShownJob';

/** The candidates of one job post, for employers with the hired plan. They get no popups about the free trial. */
export default function HiredPlanViewCandidatesNew() {
  return <JobCandidates shown={useShownJob()} />;
}
