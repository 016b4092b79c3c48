import * as Notifications from 'expo-notifications';
import { getAdvertisingId } from 'expo-tracking-transparency';
import { AppState } from 'react-native';
import { waitFor } from '../../jest/waitFor';
import { EventTransfer } from './eventTransfer.android';

jest.mock('expo-application', () => ({ getInstallReferrerAsync: async () => 'utm_source=fair' }));
jest.mock('expo-tracking-transparency', () => ({ getAdvertisingId: jest.fn() }));
jest.mock('expo-notifications', () => ({
  addNotificationResponseReceivedListener: jest.fn(),
  getLastNotificationResponse: jest.fn(),
  getDevicePushTokenAsync: jest.fn(),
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

describe('the push token and the advertising id', () => {
  const token = jest.mocked(Notifications.getDevicePushTokenAsync);
  const advertisingId = jest.mocked(getAdvertisingId);
  const failing = () => {
    throw new Error('No Play services');
  };
  const [, onStateChange] = jest.mocked(AppState.addEventListener).mock.calls[0]!;

  beforeEach(() => {
    localStorage.clear();
    advertisingId.mockReset();
  });

  test('each arrive without the other', async () => {
    token.mockRejectedValueOnce(new Error('No Firebase project'));
    advertisingId.mockReturnValueOnce('g1');
    expect(await EventTransfer.getNotificationToken()).toEqual({ notificationToken: '', gaid: 'g1' });

    localStorage.clear();
    token.mockResolvedValueOnce({ type: 'android', data: 't1' });
    advertisingId.mockImplementationOnce(failing);
    expect(await EventTransfer.getNotificationToken()).toEqual({ notificationToken: 't1', gaid: '' });
  });

  test('no start but the first waits for the id, which is looked up in the background', async () => {
    token.mockResolvedValue({ type: 'android', data: 't1' });
    const gaids: string[] = [];
    for (const answer of [() => 'g1', () => 'g2', failing, () => null]) {
      advertisingId.mockImplementation(answer);
      gaids.push((await EventTransfer.getNotificationToken()).gaid);
      onStateChange('background');
      await waitFor(() => expect(advertisingId).toHaveBeenCalledTimes(gaids.length + 1));
    }
    advertisingId.mockImplementation(() => 'g3');
    gaids.push((await EventTransfer.getNotificationToken()).gaid);
    expect(gaids).toEqual(['g1', 'g1', 'g2', 'g2', '']);
  });
});

test('a campaign is named until a job post has used it, also after another start', async () => {
  expect(await EventTransfer.passCampaignData()).toEqual({ campaignData: 'utm_source=fair' });
  EventTransfer.clearCampaignData();
  jest.resetModules();
  const next = jest.requireActual<{ EventTransfer: typeof EventTransfer }>('./eventTransfer.android');
  expect(await next.EventTransfer.passCampaignData()).toEqual({ campaignData: null });
});
