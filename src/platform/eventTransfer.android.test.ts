import * as Notifications from 'expo-notifications';
import { EventTransfer } from './eventTransfer.android';

jest.mock('expo-application', () => ({}));
jest.mock('expo-tracking-transparency', () => ({}));
jest.mock('expo-notifications', () => ({
  addNotificationResponseReceivedListener: jest.fn(),
  getLastNotificationResponse: jest.fn(),
}));

/** The phone's answer to a tap on a notification with that data. */
const tapOn = (data: Record<string, string>) => {
  const response = {
    notification: { request: { content: { data } } },
  } as unknown as Notifications.NotificationResponse;
  jest.mocked(Notifications.getLastNotificationResponse).mockReturnValue(response);
  jest.mocked(Notifications.addNotificationResponseReceivedListener).mock.calls[0]![0](response);
};

test('a tap on a notification that names a route is reported, and its data handed over as records', async () => {
  const opened = jest.fn();
  EventTransfer.addListener('OnNotificationOpened', opened);
  tapOn({ notif_ref: 'r0', activity_params: '{"activity":"pricing"}' });
  expect([opened.mock.calls.length, await EventTransfer.passNotificationData()]).toEqual([0, {}]);

  tapOn({ activity_open: 'ViewCandidatesNew', activity_params: '{"job_id":7}' });
  const { notificationData = '' } = await EventTransfer.passNotificationData();
  expect(opened).toHaveBeenCalledTimes(1);
  expect(JSON.parse(notificationData)).toEqual({ activity_open: 'ViewCandidatesNew', activity_params: { job_id: 7 } });
});
