import { useEffect, useState } from 'react';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { viewCandidatesParams } from '@/stores/candidates/routeParams';
import { ShownJob } from '@/stores/candidates/ShownJob';

/** The job post of a screen. A link to the same one only opens another tab. */
export function useShownJob(): ShownJob {
  const params = useRouteParams(viewCandidatesParams);
  const [shown] = useState(() => new ShownJob(params));
  useEffect(() => shown.openTab(params.page), [shown, params]);
  return shown;
}
