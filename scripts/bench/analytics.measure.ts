import { signIn, startHiring } from '../../e2e/harness/signIn';
import { type Measure, withPhonePage } from './bench';
import { prepareClock, timeUntilSeen } from './untilSeen';

const measureAnalytics: Measure = ({ browser, app }) =>
  withPhonePage(browser, async (page) => {
    await prepareClock(page);
    await page.goto(app.address);
    await startHiring(page);
    await signIn(page);
    await page.getByRole('button', { name: 'Dismiss' }).click();
    const opened = await timeUntilSeen(page, '[role="tab"][aria-label="ANALYTICS"]', 'svg text');
    return [{ what: 'Analytics: first chart', unit: 'ms', value: opened }];
  });

export default measureAnalytics;
