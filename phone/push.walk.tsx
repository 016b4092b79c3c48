/*
 * Opens the pricing screen from a notification twice: first with no screen open, then while the
 * app is in the background. In between, a second screen is drawn before the first one ends.
 */
import { hostedCheckout } from '@/platform/hostedCheckout';
import { useMarketplace } from '@marketplace/testing';
import { waitFor } from '../jest/waitFor';
import { phone } from './nativeModules';
import { haveSignedIn, openApp, pressBack, receivePush, see, tapNotification } from './steps';

const marketplace = useMarketplace();

/**
 * Fields that both messages share. Each adds its own way to name the pricing screen:
 * activity_params with JSON, or activity_open.
 */
const push = {
  notif_ref: 'offer',
  notification: JSON.stringify({ title: 'New plans', body: 'Have a look' }),
  user_hash: 'hash-4211',
};

test('An employer comes by a push message, and changes the phone’s font size before the next visit', async () => {
  haveSignedIn(4211);
  await receivePush({ ...push, activity_params: '{"activity":"pricing"}' });
  tapNotification();
  const former = await openApp();
  await see('Pricing');
  pressBack();
  await see('Job List');
  expect(phone.appState).toBe('active');
  await waitFor(() => {
    // The first press may only close a tooltip.
    pressBack();
    expect(phone.appState).toBe('background');
  });

  await openApp();
  await see('Job List');
  // After a change of the font size, Android draws the app anew before the former screen ends.
  former.unmount();
  // The end of the former screen must not clear what the newer one still needs.
  expect(hostedCheckout.isNull()).toBe(false);
  await receivePush({ ...push, activity_open: 'PackageList' });
  tapNotification();
  await see('Pricing');
  const openings = marketplace.requests.filter(({ body }) => /app_open_using_notification/.test(JSON.stringify(body)));
  expect(openings).toHaveLength(1);
});
