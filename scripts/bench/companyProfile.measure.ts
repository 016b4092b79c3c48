/*
 * Times the company profile from a tap in the menu until its save button is seen, and then until
 * the marker of the map in its frame is visible.
 */
import { type Measure, withPhonePage } from './bench';
import { openHome } from './openHome';
import { timeUntilSeen } from './untilSeen';

const measureProfile: Measure = ({ browser, app }) =>
  withPhonePage(browser, async (page) => {
    await openHome(page, app);
    await page.getByRole('button', { name: 'Menu' }).click();
    const card = '[aria-label="Company profile"]';
    await page.locator(card).waitFor();
    const opened = await timeUntilSeen(page, card, '[aria-label="Save: Basic Details"]');
    const map = page.frameLocator('iframe').getByTitle('Drag me');
    // Counts on from the opened profile: 900 ms for the profile and 400 ms more for the marker
    // give a map time of 1300 ms.
    const begin = Date.now();
    await map.waitFor();
    return [
      { what: 'Company profile: opened', unit: 'ms', value: opened, isOpening: true },
      { what: 'Company profile: map', unit: 'ms', value: opened + Date.now() - begin },
    ];
  });

export default measureProfile;
