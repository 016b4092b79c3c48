/*
 * Stores the link before the app opens, because the simulated phone hands it over as the address
 * that started the app.
 */
import { useMarketplace } from '@marketplace/testing';
import { phone } from './nativeModules';
import { haveSignedIn, openApp, pressBack, see } from './steps';

useMarketplace();

test('A link opens its screen in the closed app, and Back leads to the home', async () => {
  haveSignedIn(4211);
  phone.openingLink = 'zentrovia-recruiter://pricing';
  await openApp();
  await see('Pricing');
  pressBack();
  await see('Job List');
});
