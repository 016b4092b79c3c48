import { useState } from 'react';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { type ViewCandidatesParams, viewCandidatesParams } from '@/stores/candidates/routeParams';
import { ShownJob, visitKey } from '@/stores/candidates/ShownJob';
import { JobCandidates } from './JobCandidates';

function Visit({ params }: { params: ViewCandidatesParams }) {
  const [shown] = useState(() => new ShownJob(params));
  return <JobCandidates shown={shown} />;
}

/** The candidates of one job post, for employers with the hired plan: nothing sells them another one. */
export default function HiredPlanViewCandidatesNew() {
  const params = useRouteParams(viewCandidatesParams);
  return <Visit key={visitKey(params)} params={params} />;
}
