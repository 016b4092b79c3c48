import * as Application from 'expo-application';
import * as Notifications from 'expo-notifications';
import { getAdvertisingId } from 'expo-tracking-transparency';
import { AppState, Share } from 'react-native';
import { createEmitter } from './emitter';
import type { EventTransferEvents, EventTransferModule } from './interfaces';
import { storage } from './storage';
import { withTimeLimit } from './withTimeLimit';

const { addListener, removeAllListeners, emit } = createEmitter<EventTransferEvents>();

const installReferrer = () => Application.getInstallReferrerAsync();

/** Storage key that is set once a job post has named the campaign that the install came from. */
const CAMPAIGN_IS_USED = 'campaign-is-used';

/** Time limit (ms) for the push token. Without a connection the messaging service may take very long. */
const TOKEN_TIMEOUT = 2000;

/** Storage key of the advertising id that Google's services gave last; empty when there is none. */
const ADVERTISING_ID = 'advertising-id';

/** Whether this run of the app has asked for the advertising id. Once is enough: the question blocks the app. */
let hasAsked = false;

/** Blocks the whole app until Google's services answer, which may take 10 s. */
function askForAdvertisingId(known = ''): string {
  hasAsked = true;
  let id = known;
  try {
    id = getAdvertisingId() ?? '';
  } catch {
    // The next run asks again.
  }
  storage.keep(ADVERTISING_ID, id);
  return id;
}

const knownAdvertisingId = () => storage.read(ADVERTISING_ID);

// The phone's owner can delete or change the id, so each run asks anew, when the app first leaves the screen.
AppState.addEventListener('change', (state) => {
  if (state === 'background' && !hasAsked) void knownAdvertisingId().then((known) => askForAdvertisingId(known ?? ''));
});

const dataOf = (opened: Notifications.NotificationResponse) => opened.notification.request.content.data;

Notifications.addNotificationResponseReceivedListener((opened) => {
  if (dataOf(opened)?.activity_open) emit('OnNotificationOpened', undefined);
});

const forgetOpened = () => Notifications.clearLastNotificationResponse();

export const EventTransfer: EventTransferModule = {
  addListener,
  removeAllListeners,
  // Yields the push token and the advertising id, each of them also without the other.
  async getNotificationToken() {
    const token = withTimeLimit(Notifications.getDevicePushTokenAsync(), TOKEN_TIMEOUT);
    return {
      notificationToken: await token.then(({ data }) => String(data)).catch(() => ''),
      gaid: (await knownAdvertisingId()) ?? askForAdvertisingId(),
    };
  },
  getInstallReferrer() {
    installReferrer().then(
      (referrer) => emit('InstallReferrerCaptured', { installReferrer: referrer }),
      () => {},
    );
  },
  sendEventToFirebase: () => {},
  clearDataBase: forgetOpened,
  clearAllNotifs: () => {
    Notifications.dismissAllNotificationsAsync().catch(() => {});
  },
  logoutApplogic: async () => {},
  async passNotificationData() {
    const opened = Notifications.getLastNotificationResponse();
    const data = opened && dataOf(opened);
    if (!data?.activity_open) return {};
    // The messaging service delivers every value as text, a record as JSON.
    const params: unknown = data.activity_params ? JSON.parse(String(data.activity_params)) : undefined;
    return { notificationData: JSON.stringify({ ...data, activity_params: params }) };
  },
  resetNotificationData: forgetOpened,
  setUserIdentifer: () => {},
  // Reading SMS codes, like listing payment apps (`getList`), takes native code that the build lacks.
  setOtpAutoReadListener: () => {},
  openShareIntent: (text) => {
    Share.share({ message: text }).catch(() => {});
  },
  checkIfJobPosted: async () => ({ jobPosted: false }),
  passCampaignData: async () => ({
    campaignData: (await storage.read(CAMPAIGN_IS_USED)) ? null : await installReferrer().catch(() => null),
  }),
  clearCampaignData: () => storage.keep(CAMPAIGN_IS_USED, 'true'),
  getList: async () => [],
};
