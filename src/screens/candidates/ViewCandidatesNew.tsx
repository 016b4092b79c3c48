/*
 * Shows one job post's candidates together with the free trial popup, both fed by the same `shown`
 * object, and reports to analytics which tab the employer lands on.
 */
import { reaction } from 'mobx';
import { useEffect } from 'react';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { useOnMount } from '@/ui/useOnMount';
import { FreeTrialPopup } from './FreeTrialPopup';
import { JobCandidates } from './JobCandidates';
import { useShownJob } from './useShownJob';

/**
 * Indexed by tab number, so the order matters: tab 1 is reported as "matched".
 */
const tabNames = ['contacted', 'matched', 'unlocked'];

const report = (tab: number | undefined) =>
  AppAnalytics.logEvent(AnalyticsEvents.LAND_ON_VIEW_CANDIDATES, {
    tab_type: tab === undefined ? undefined : tabNames[tab],
  });

/** The candidates of one job post. */
export default function ViewCandidatesNew() {
  const shown = useShownJob();
  useOnMount(() => report(shown.page));
  // A reaction skips the initial value, which is why the mount is reported separately. Its
  // disposer is returned as the effect's cleanup.
  useEffect(() => reaction(() => shown.tab, report), [shown]);
  return (
    <>
      <JobCandidates shown={shown} />
      <FreeTrialPopup shown={shown} />
    </>
  );
}
