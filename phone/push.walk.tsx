import { useMarketplace } from '@marketplace/testing';
import { waitFor } from '../jest/waitFor';
import { phone } from './nativeModules';
import { haveSignedIn, openApp, pressBack, receivePush, see, tapNotification } from './steps';

useMarketplace();

test('A push message opens its screen in the closed app, and Back leads to the home and out of the app', async () => {
  haveSignedIn(4211);
  await receivePush({
    notif_ref: 'offer',
    notification: JSON.stringify({ title: 'New plans', body: 'Have a look' }),
    activity_params: '{"activity":"pricing"}',
    user_hash: 'hash-4211',
  });
  tapNotification();
  await openApp();
  await see('Pricing');
  pressBack();
  await see('Job List');
  expect(phone.appState).toBe('active');
  await waitFor(() => {
    // The first press may only close a tooltip.
    pressBack();
    expect(phone.appState).toBe('background');
  });
});
