/*
 * Times two steps into the help: from the home to the support tab, and from there to the list of
 * questions. The second tap needs the screen that the first one opened.
 */
import { type Measure, withPhonePage } from './bench';
import { openHome } from './openHome';
import { timeUntilSeen } from './untilSeen';

/** Pause (ms) after which the home has finished its background work. */
const REST = 2000;

const button = (name: string) => `[role="button"][aria-label="${name}"]`;

const measureHelp: Measure = ({ browser, app }) =>
  withPhonePage(browser, async (page) => {
    await openHome(page, app);
    await page.waitForTimeout(REST);
    const help = await timeUntilSeen(page, '[role="tab"][aria-label="SUPPORT"]', button('FAQ'));
    // Lets the work of the first opening end, so that it isn't counted in the time of the second.
    await page.waitForTimeout(REST);
    const questions = await timeUntilSeen(page, button('FAQ'), button('General Issues'));
    return [
      { what: 'Help: first opened', unit: 'ms', value: help, isOpening: true },
      { what: 'Help: questions', unit: 'ms', value: questions },
    ];
  });

export default measureHelp;
