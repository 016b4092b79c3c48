import { useEffect, useState } from 'react';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { viewCandidatesParams } from '@/stores/candidates/routeParams';
import { ShownJob } from '@/stores/candidates/ShownJob';

/** Returns the job post of the screen. If a link leads to the same job post again, only the tab changes. */
export function useShownJob(): ShownJob {
  const params = useRouteParams(viewCandidatesParams);
  const [shown] = useState(() => new ShownJob(params));
  useEffect(() => shown.openTab(params.page), [shown, params]);
  return shown;
}
