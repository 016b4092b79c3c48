import { callAPIs } from '@/api/callAPIs';
import { sendNotificationToken } from '@/api/endpoints/account';
import { STATUS } from '@/core/ApiResult';
import { AppConstants } from '@/core/AppConstants';
import { storageKeys } from '@/core/session/keys';
import { LoginModel, signInEffects } from '@/core/session/LoginModel';
import { captureException } from '@/platform/crashReports';
import { EventTransfer } from '@/platform/eventTransfer';
import { storage } from '@/platform/storage';

/** Registers the phone for the employer's push messages, unless the marketplace has already accepted this token. */
async function register(token: string, gaid: string): Promise<void> {
  const accepted = JSON.stringify(token);
  if ((await storage.get(storageKeys.NOTIFICATION_TOKEN)) === accepted) return;
  const employer = LoginModel.data;
  const body = {
    gcm_registration_id: token,
    app_version: parseInt(AppConstants.APP_BUILD, 10),
    google_advertising_id: gaid,
  };
  const { status } = await callAPIs(sendNotificationToken(JSON.stringify(body)));
  // After a logout meanwhile, the token must not count as registered: the next employer needs a registration, too.
  if (status !== STATUS.SUCCESS || employer !== LoginModel.data) return;
  await storage.set(storageKeys.NOTIFICATION_TOKEN, accepted);
}

export const NotificationUtils = {
  async sendTokenToServer(): Promise<void> {
    const known = await storage.read(storageKeys.PUSH_TOKEN);
    EventTransfer.getNotificationToken().then(
      ({ notificationToken, gaid }) => {
        if (!known) return;
        register(notificationToken || known, gaid).catch((error: unknown) =>
          captureException(`sendNotificationToken error->${error}`),
        );
      },
      () => {},
    );
  },
};

signInEffects.uploadPushToken = NotificationUtils.sendTokenToServer;
