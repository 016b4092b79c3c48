import { JobCandidates } from './JobCandidates';
import { useShownJob } from './useShownJob';

/** The candidates of one job post, for employers with the hired plan. It doesn't advertise other plans. */
export default function HiredPlanViewCandidatesNew() {
  return <JobCandidates shown={useShownJob()} />;
}
