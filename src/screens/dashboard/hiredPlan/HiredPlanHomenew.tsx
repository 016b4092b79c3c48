/*
 * Puts together the home screen of the hired plan. One HiredPlanDashboard is created through
 * useDashboard and handed to the frame, the list, its rows and the dialogs, so they all act on the
 * same object and its store.
 */
import { DashboardFeedback } from '../DashboardFeedback';
import { DashboardFrame } from '../DashboardFrame';
import { DashboardDialogs } from '../dialogs/DashboardDialogs';
import { JobList } from '../JobList';
import { JobRow } from '../JobRow';
import { useDashboard } from '../useDashboard';
import { CallCard } from './CallCard';
import { HiredPlanDashboard } from './HiredPlanDashboard';
import { HiredPlanHeader } from './HiredPlanHeader';
import { HiredPlanJobItemNew } from './HiredPlanJobItemNew';

/** The home of employers who are offered the hired plan or have bought it. */
export default function HiredPlanHomenew() {
  const dashboard = useDashboard(HiredPlanDashboard);
  const { homeStore } = dashboard;
  // The feedback sits beside the frame and not inside it. Both it and the dialogs need isHiredPlan
  // to know which dashboard they serve.
  return (
    <>
      <DashboardFrame dashboard={dashboard}>
        <HiredPlanHeader homeStore={homeStore} />
        <CallCard dashboard={dashboard} />
        <JobList
          dashboard={dashboard}
          renderItem={({ item }) => <JobRow dashboard={dashboard} item={item} Card={HiredPlanJobItemNew} />}
        />
        <DashboardDialogs homeStore={homeStore} dashboard={dashboard} isHiredPlan />
      </DashboardFrame>
      <DashboardFeedback homeStore={homeStore} isHiredPlan />
    </>
  );
}
