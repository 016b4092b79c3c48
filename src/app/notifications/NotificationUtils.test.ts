/*
 * Checks when the phone's push token is stored and when it is registered with the marketplace,
 * whose test double records the requests and can be told to refuse or delay them. Two similar
 * storage keys matter: `notificationToken` holds the token the phone has, and `notification_token`
 * the one the marketplace has accepted, as JSON text with quotes.
 */
import { AppConstants } from '@/core/AppConstants';
import { signedOutRecord } from '@/core/session/LoginData';
import { LoginModel } from '@/core/session/LoginModel';
import { EventTransfer } from '@/platform/eventTransfer';
import { messaging } from '@/platform/messaging';
import { storage } from '@/platform/storage';
import { useMarketplace } from '@marketplace/testing';
import { waitFor } from '../../../jest/waitFor';
import { NotificationUtils } from './NotificationUtils';
import { fcmNotficationsInit } from './pushToken';

const marketplace = useMarketplace();
const PATH = '/api/emp-ms/notification/v1/save-notification-registration/';
const registrations = () => marketplace.requests.filter(({ path }) => path === PATH).map(({ body }) => body);
/** Waits (ms) for requests that may still be sent. */
const settled = (time = 60) => new Promise((resolve) => setTimeout(resolve, time));

const nativeToken = jest.spyOn(EventTransfer, 'getNotificationToken');
const useToken = (notificationToken: string) => nativeToken.mockResolvedValue({ notificationToken, gaid: 'g1' });

beforeEach(() => {
  localStorage.clear();
  AppConstants.APP_BUILD = '512';
  LoginModel.data = { ...signedOutRecord(), userId: 4211, token: { access_token: 'tok-4211' } };
  useToken('n1');
});

const { sendTokenToServer } = NotificationUtils;
/**
 * Polls the storage, because `sendTokenToServer` and `fcmNotficationsInit` return before their
 * work is done.
 */
const stored = (key: string, value: string) => waitFor(async () => expect(await storage.get(key)).toBe(value));

it('registers a push token once, and again after it has changed', async () => {
  // Without a stored push token nothing is sent, even though the native side already has one.
  await sendTokenToServer();
  await settled();
  expect(registrations()).toEqual([]);

  fcmNotficationsInit();
  await stored('notificationToken', 'n1');
  await sendTokenToServer();
  await stored('notification_token', '"n1"');
  // The accepted token equals the current one, so this call must add no request; the wait gives a
  // wrong one time to arrive.
  await sendTokenToServer();
  await settled();
  expect(registrations()).toEqual([{ gcm_registration_id: 'n1', app_version: 512, google_advertising_id: 'g1' }]);

  useToken('n2');
  // The native token wins over the stored one, which is still n1 here.
  await sendTokenToServer();
  await stored('notification_token', '"n2"');
  expect(registrations()).toMatchObject([{}, { gcm_registration_id: 'n2' }]);
  fcmNotficationsInit();
  await stored('notificationToken', 'n2');
});

it('counts a token as registered only if the service has accepted it for the employer who is signed in', async () => {
  await storage.set('notificationToken', 'n1');
  // An answer with status 200 can still be a refusal, and then the token must not count as
  // accepted.
  marketplace.fail(PATH, { status: 200, body: { error: 'No' } });
  await sendTokenToServer();
  await waitFor(() => expect(registrations()).toHaveLength(1));
  await settled();
  marketplace.fail(PATH, { delay: 100 });
  await sendTokenToServer();
  await waitFor(() => expect(registrations()).toHaveLength(2));
  // Another employer signs in during the delay of 100 ms. The wait of 150 ms outlasts it, so the
  // late answer has been handled when the storage is checked.
  LoginModel.data = { ...signedOutRecord(), userId: 4212, token: { access_token: 'tok-4212' } };
  await settled(150);
  expect(await storage.get('notification_token')).toBeNull();
  marketplace.recover(PATH);
  await sendTokenToServer();
  await stored('notification_token', '"n1"');
  // Refused, outdated and accepted: had the second answer been stored, the third request would
  // have been skipped.
  expect(registrations()).toHaveLength(3);
});

it('keeps the stored token if the messaging service fails', async () => {
  await storage.set('notificationToken', 'n1');
  // The failed call yields no token, so the known one is kept.
  jest.spyOn(messaging, 'getToken').mockRejectedValue(new Error('No messaging service'));
  fcmNotficationsInit();
  await settled();
  expect(await storage.get('notificationToken')).toBe('n1');
});
