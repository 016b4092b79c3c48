/*
 * Builds the signed-in home around one dashboard instance, which the header, list, dialogs and
 * notification question share. The row renderer places the extra cards by position, reading the
 * list's length and paging state from the store whenever a row is rendered. The feedback parts sit
 * outside the frame.
 */
import { observer } from 'mobx-react-lite';
import { useCallback } from 'react';
import type { ListRenderItem } from 'react-native';
import { DBNPSV2 } from '@/screens/feedback/sheets';
import { NotificationPermission } from '@/screens/notifications/NotificationPermission';
import type { JobPostListItem } from '@/stores/dashboard/JobPostListItem';
import { ListHeader } from './banners/ListHeader';
import { DashboardFeedback } from './DashboardFeedback';
import { DashboardFrame } from './DashboardFrame';
import { DashboardDialogs } from './dialogs/DashboardDialogs';
import { AccountHeader } from './headers/AccountHeader';
import { HomeDashboard } from './HomeDashboard';
import { JobList } from './JobList';
import { JobRow } from './JobRow';
import { useDashboard } from './useDashboard';

/** The signed-in home: the employer's job posts. */
export function HomeNew() {
  const dashboard = useDashboard(HomeDashboard);
  const { homeStore } = dashboard;
  // Stays the same function as long as the dashboard does, so a render of this screen alone gives
  // the list no new renderer. With five posts the profile card goes above indexes 2 and 4; with
  // one post it goes above index 0.
  const renderItem: ListRenderItem<JobPostListItem> = useCallback(
    ({ item, index }) => (
      <JobRow
        dashboard={dashboard}
        item={item}
        hasProfileCard={index === 2 || index === dashboard.homeStore.data.length - 1}
        // Only below the last page: the next page would push the card down under the finger.
        hasRefundCard={index === dashboard.homeStore.data.length - 1 && !dashboard.homeStore.pages.hasMore}
      />
    ),
    [dashboard],
  );
  return (
    <>
      <DashboardFrame dashboard={dashboard}>
        <AccountHeader homeStore={homeStore} />
        <JobList dashboard={dashboard} header={<ListHeader dashboard={dashboard} />} renderItem={renderItem} />
        <DashboardDialogs homeStore={homeStore} dashboard={dashboard} />
        <NotificationQuestion dashboard={dashboard} />
      </DashboardFrame>
      <DashboardFeedback homeStore={homeStore} />
      <DBNPSV2 source="dashboard" />
    </>
  );
}

/**
 * An observer of its own, because HomeNew does not observe the store and would not react when the
 * permission check finishes and sets the flag.
 */
const NotificationQuestion = observer(function NotificationQuestion({ dashboard }: { dashboard: HomeDashboard }) {
  const { homeStore } = dashboard;
  const close = () => {
    homeStore.showRequestNotificationPermission = false;
  };
  return homeStore.showRequestNotificationPermission && <NotificationPermission pageName="dashboard" onClose={close} />;
});
