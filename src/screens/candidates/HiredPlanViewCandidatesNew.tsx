import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import type { StackParams } from '@/core/navigation/routeParams';
import { ShownJob } from '@/stores/candidates/ShownJob';
import { JobCandidates } from './JobCandidates';

/** The candidates of one job post, for employers with the hired plan: nothing sells them another one. */
export default function HiredPlanViewCandidatesNew() {
  const { params } = useRoute<RouteProp<StackParams, 'HiredPlanViewCandidatesNew'>>();
  const [shown] = useState(() => new ShownJob(params));
  return <JobCandidates shown={shown} />;
}
