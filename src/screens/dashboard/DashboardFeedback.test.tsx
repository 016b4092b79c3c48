/*
 * Checks that the survey of the dashboard stays hidden while the question about notifications is
 * open, and appears once that is answered.
 */
import { act, render, screen, waitFor } from '@testing-library/react-native';
import { getStore } from '@/core/stores/useStore';
import '@/screens/feedback/NPSV2';
import { HomeStore } from '@/stores/dashboard/HomeStore';
import { useMarketplace } from '@marketplace/testing';
import { signInAs } from '../../../jest/signInAs';
import { DashboardFeedback } from './DashboardFeedback';

const marketplace = useMarketplace();

it('shows the survey only after the question about notifications is answered', async () => {
  signInAs(4211);
  const homeStore = getStore(HomeStore);
  Object.assign(homeStore, { npsEvent: 'deactivate_job', showNPSv2: true, showRequestNotificationPermission: true });
  render(<DashboardFeedback homeStore={homeStore} />);
  await waitFor(() => expect(marketplace.requests).not.toHaveLength(0));
  // The first request doesn't yet prove that the survey is held back, so it gets another 100 ms in
  // which it could wrongly appear.
  await act(() => new Promise((resolve) => setTimeout(resolve, 100)));
  expect(screen.queryByLabelText('Close')).toBeNull();
  act(() => {
    homeStore.showRequestNotificationPermission = false;
  });
  await screen.findByLabelText('Close');
});
