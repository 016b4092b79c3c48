/*
 * Measures how long the first unlock takes to show candidates, and then how much work the page
 * does to draw the list, to tick a candidate and to type in the search. Each step continues on the
 * screen that the one before it has left, so their order matters.
 */
import { type Measure, waitAfter, withPhonePage } from './bench';
import { openHome } from './openHome';
import { measureWork } from './pageWork';

const measureCandidateDatabase: Measure = ({ browser, app }) =>
  withPhonePage(browser, async (page, context) => {
    await openHome(page, app);
    // The lookahead skips a label that begins with "Select all", so that `nth(1)` is the second
    // candidate.
    const boxes = page.getByRole('checkbox', { name: /^Select (?!all)/ });
    const tap = page.getByRole('button', { name: 'Unlock Database' }).first().click();
    const opened = await waitAfter(tap, boxes.first().waitFor());
    await page.getByRole('button', { name: 'Close' }).click();

    const drawPage = () => page.getByRole('tab', { name: /^Database/ }).click();
    // Toggles the same box in each round: five rounds tick it three times and untick it twice.
    const tick = () => boxes.nth(1).click();
    const search = page.getByLabel('Search candidates');
    const workOf = await measureWork(page, context);
    const list = await workOf(drawPage);
    // Selecting the first candidate also opens the bar with bulk actions, so the second one is measured.
    await boxes.first().click();
    const ticked = await workOf(tick);
    const typed = await workOf(() => search.press('x'));
    return [
      { what: 'Database: opened', unit: 'ms', value: opened, isOpening: true },
      { what: 'Database: 10 candidates', unit: 'ms', value: list },
      { what: 'Database: select one', unit: 'ms', value: ticked },
      { what: 'Database: type a letter', unit: 'ms', value: typed },
    ];
  });

export default measureCandidateDatabase;
