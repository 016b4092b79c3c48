import { useState } from 'react';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { type ViewCandidatesParams, viewCandidatesParams } from '@/stores/candidates/routeParams';
import { ShownJob, visitKey } from '@/stores/candidates/ShownJob';
import { useOnMount } from '@/ui/useOnMount';
import { FreeTrialPopup } from './FreeTrialPopup';
import { JobCandidates } from './JobCandidates';

const tabNames = ['contacted', 'matched', 'unlocked'];

const report = (tab: number | undefined) =>
  AppAnalytics.logEvent(AnalyticsEvents.LAND_ON_VIEW_CANDIDATES, {
    tab_type: tab === undefined ? undefined : tabNames[tab],
  });

function Visit({ params }: { params: ViewCandidatesParams }) {
  const [shown] = useState(() => new ShownJob(params));
  useOnMount(() => report(params.page));
  return (
    <>
      <JobCandidates shown={shown} onTabChange={report} />
      <FreeTrialPopup shown={shown} />
    </>
  );
}

/** The candidates of one job post. */
export default function ViewCandidatesNew() {
  const params = useRouteParams(viewCandidatesParams);
  // A link to another job post changes the parameters of the screen in front.
  return <Visit key={visitKey(params)} params={params} />;
}
