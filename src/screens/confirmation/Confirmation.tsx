import { useState } from 'react';
import { _rootStore } from '@/core/stores/rootStore';
import { HiredPlanJobPostInfo } from './HiredPlanJobPostInfo';
import { JobPostInfo } from './JobPostInfo';

/** What follows a new job post. The kind of employer is looked up once: a page that is being left stays what it is. */
export default function Confirmation() {
  const [isHiredPlan] = useState(_rootStore.isHiredPlanApplicable);
  return isHiredPlan ? <HiredPlanJobPostInfo /> : <JobPostInfo />;
}
