/*
 * Times the opening of the analytics tab on a phone-sized page, from the signed-in home until text
 * inside a chart's SVG is seen.
 */
import { type Measure, withPhonePage } from './bench';
import { openHome } from './openHome';
import { timeUntilSeen } from './untilSeen';

const measureAnalytics: Measure = ({ browser, app }) =>
  withPhonePage(browser, async (page) => {
    await openHome(page, app);
    const opened = await timeUntilSeen(page, '[role="tab"][aria-label="ANALYTICS"]', 'svg text');
    return [{ what: 'Analytics: first chart', unit: 'ms', value: opened, isOpening: true }];
  });

export default measureAnalytics;
