import { signIn, startHiring } from '../../e2e/harness/signIn';
import { type Measure, withPhonePage } from './bench';
import { prepareClock, timeUntilSeen } from './untilSeen';

const measureProfile: Measure = ({ browser, app }) =>
  withPhonePage(browser, async (page) => {
    await prepareClock(page);
    await page.goto(app.address);
    await startHiring(page);
    await signIn(page);
    await page.getByRole('button', { name: 'Dismiss' }).click();
    await page.getByRole('button', { name: 'Menu' }).click();
    const card = '[aria-label="Company profile"]';
    await page.locator(card).waitFor();
    const opened = await timeUntilSeen(page, card, '[aria-label="Save: Basic Details"]');
    const map = page.frameLocator('iframe').getByTitle('Drag me');
    const begin = Date.now();
    await map.waitFor();
    return [
      { what: 'Company profile: opened', unit: 'ms', value: opened },
      { what: 'Company profile: its map', unit: 'ms', value: opened + Date.now() - begin },
    ];
  });

export default measureProfile;
