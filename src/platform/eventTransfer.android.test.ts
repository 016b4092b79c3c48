/*
 * Runs the Android module against mocked Expo packages and checks what it reports, returns and
 * remembers. Importing the module already registers its notification listener, which `tapOn` later
 * calls by hand. The advertising id and the mark of a used campaign outlast a start in storage,
 * while `startAnew` gives the module fresh variables, so the tests can tell the two kinds of
 * memory apart.
 */
import * as Notifications from 'expo-notifications';
import type { AppState } from 'react-native';
import { waitFor } from '../../jest/waitFor';
import { EventTransfer } from './eventTransfer.android';

jest.mock('expo-application', () => ({ getInstallReferrerAsync: async () => 'utm_source=fair' }));
const mockAdvertisingId = jest.fn();
// Jest runs this factory while the imports load, before the constant above has its value. The
// inner arrow function therefore reads it only when the id is asked for.
jest.mock('expo-tracking-transparency', () => ({ getAdvertisingId: () => mockAdvertisingId() }));
jest.mock('expo-notifications', () => ({
  addNotificationResponseReceivedListener: jest.fn(),
  getLastNotificationResponse: jest.fn(),
  getDevicePushTokenAsync: jest.fn(),
}));

/** Simulates a tap on a notification with this data. */
const tapOn = (data: Record<string, string>) => {
  const response = {
    notification: { request: { content: { data } } },
  } as unknown as Notifications.NotificationResponse;
  jest.mocked(Notifications.getLastNotificationResponse).mockReturnValue(response);
  // The first recorded call is the module's own registration at import, so clearing this mock's
  // calls would break the helper.
  jest.mocked(Notifications.addNotificationResponseReceivedListener).mock.calls[0]![0](response);
};

test('a tap on a notification that names a route is reported, and its data handed over as records', async () => {
  const opened = jest.fn();
  EventTransfer.addListener('OnNotificationOpened', opened);
  tapOn({ notif_ref: 'r0', activity_params: '{"activity":"pricing"}' });
  // Without `activity_open` a tap raises no event and hands over nothing, even if it has
  // parameters.
  expect([opened.mock.calls.length, await EventTransfer.passNotificationData()]).toEqual([0, {}]);

  tapOn({ activity_open: 'ViewCandidatesNew', activity_params: '{"job_id":7}' });
  const { notificationData = '' } = await EventTransfer.passNotificationData();
  expect(opened).toHaveBeenCalledTimes(1);
  expect(JSON.parse(notificationData)).toEqual({ activity_open: 'ViewCandidatesNew', activity_params: { job_id: 7 } });
});

/** Loads the module anew, as a start of the app does. `leave` tells it that the app has gone to the background. */
const startAnew = () => {
  jest.resetModules();
  // Must come after the reset: only then is this the `AppState` with which the new module
  // registers its listener.
  const phone = jest.requireActual<{ AppState: typeof AppState }>('react-native');
  const next = jest.requireActual<{ EventTransfer: typeof EventTransfer }>('./eventTransfer.android').EventTransfer;
  return { next, leave: () => jest.mocked(phone.AppState.addEventListener).mock.lastCall![1]('background') };
};

describe('the push token and the advertising id', () => {
  const token = jest.mocked(Notifications.getDevicePushTokenAsync);
  const failing = () => {
    throw new Error('No Play services');
  };

  beforeEach(() => {
    localStorage.clear();
    mockAdvertisingId.mockReset();
  });

  test('each arrive without the other', async () => {
    token.mockRejectedValueOnce(new Error('No Firebase project'));
    mockAdvertisingId.mockReturnValueOnce('g1');
    expect(await EventTransfer.getNotificationToken()).toEqual({ notificationToken: '', gaid: 'g1' });

    // Otherwise the stored "g1" would be returned and the failing question never asked.
    localStorage.clear();
    token.mockResolvedValueOnce({ type: 'android', data: 't1' });
    mockAdvertisingId.mockImplementationOnce(failing);
    expect(await EventTransfer.getNotificationToken()).toEqual({ notificationToken: 't1', gaid: '' });
  });

  test('each start asks once for the id, and only the very first one waits for it', async () => {
    const gaids: string[] = [];
    // The first start has nothing stored, so it asks and yields "g1". The second yields the stored
    // "g1" and learns "g2" on leaving. The third fails to ask and keeps "g2", the fourth gets null
    // and stores an empty text, which the fifth yields without asking.
    for (const answer of [() => 'g1', () => 'g2', failing, () => null, () => 'g3']) {
      mockAdvertisingId.mockImplementation(answer);
      const { next, leave } = startAnew();
      gaids.push((await next.getNotificationToken()).gaid);
      leave();
      await waitFor(() => expect(mockAdvertisingId).toHaveBeenCalledTimes(gaids.length));
      // Leaving again must not ask again, or the next round would count one call too many.
      leave();
    }
    expect(gaids).toEqual(['g1', 'g1', 'g2', 'g2', '']);
  });
});

test('a campaign is named until a job post has used it, also after another start', async () => {
  expect(await EventTransfer.passCampaignData()).toEqual({ campaignData: 'utm_source=fair' });
  EventTransfer.clearCampaignData();
  expect(await startAnew().next.passCampaignData()).toEqual({ campaignData: null });
});
