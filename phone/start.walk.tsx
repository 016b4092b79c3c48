import { useMarketplace } from '@marketplace/testing';
import { untilAnswered } from '../jest/untilAnswered';
import { haveSignedIn, openApp, see } from './steps';

useMarketplace();

test('An employer who has signed in before comes to the home', async () => {
  haveSignedIn(4211);
  // On a slow phone, the stored sign-in is restored before the first screen is drawn.
  await import('@/app/AppEntry');
  await untilAnswered();
  await openApp();
  await see('₹250');
  await untilAnswered();
});
