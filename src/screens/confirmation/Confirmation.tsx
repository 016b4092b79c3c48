import { useState } from 'react';
import { _rootStore } from '@/core/stores/rootStore';
import { HiredPlanJobPostInfo } from './HiredPlanJobPostInfo';
import { JobPostInfo } from './JobPostInfo';

/** The page after a new job post. */
export default function Confirmation() {
  // Read only once, so that the page doesn't change while it is being closed.
  const [isHiredPlan] = useState(_rootStore.isHiredPlanApplicable);
  return isHiredPlan ? <HiredPlanJobPostInfo /> : <JobPostInfo />;
}
