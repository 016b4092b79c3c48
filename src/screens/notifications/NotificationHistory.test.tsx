import { fireEvent, render, screen } from '@testing-library/react-native';
import { AppConstants } from '@/core/AppConstants';
import { storage } from '@/platform/storage';
import NotificationHistory from './NotificationHistory';

it('says that a message leads nowhere, where the list was', async () => {
  const notification = '{"title":"New candidates","formattedTime":0}';
  await storage.set('notificationHistory', JSON.stringify([{ notification, activity_params: 'unreadable' }]));
  render(<NotificationHistory />);
  fireEvent.press(await screen.findByText('New candidates'));
  screen.getByText(AppConstants.SOMETHING_WENT_WRONG);
  expect(screen.queryByText('New candidates')).toBeNull();
});
