/*
 * Renders the notification history screen and checks two moments when its content changes: the
 * list giving way to an error, and the permission prompt giving way to the text for an empty list.
 * Each test prepares the stored history itself, so neither depends on what the other left behind.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { AppConstants } from '@/core/AppConstants';
import { notificationPermission } from '@/platform/notificationPermission';
import { storage } from '@/platform/storage';
import NotificationHistory from './NotificationHistory';

it('shows an error in place of the list if a message can’t be opened', async () => {
  // The notification is a JSON string inside the stored JSON array, so it is encoded twice.
  const notification = '{"title":"New candidates","formattedTime":0}';
  await storage.set('notificationHistory', JSON.stringify([{ notification, activity_params: 'unreadable' }]));
  render(<NotificationHistory />);
  fireEvent.press(await screen.findByText('New candidates'));
  // `getByText` doesn't wait, so the error has to be there as soon as the press is handled.
  screen.getByText(AppConstants.SOMETHING_WENT_WRONG);
  expect(screen.queryByText('New candidates')).toBeNull();
});

it('hides the request for permission once it is granted', async () => {
  await storage.remove('notificationHistory');
  const check = jest.spyOn(notificationPermission, 'check').mockResolvedValue('denied');
  jest.spyOn(notificationPermission, 'request').mockImplementation(async () => {
    // Later checks must report the grant too, since the screen loads again after the answer.
    check.mockResolvedValue('granted');
    return 'granted';
  });
  render(<NotificationHistory />);
  fireEvent.press(await screen.findByRole('button', { name: 'Allow notifications' }));
  await screen.findByText('Once you receive a new notification, it will show up here.');
  expect(screen.queryByRole('button', { name: 'Allow notifications' })).toBeNull();
});
