/*
 * Loads the whole job list, flings it to count dropped frames, and then deactivates one job to
 * count how many cards that redraws. The recording of cards has to be set up before the page
 * opens.
 */
import { type Measure, withPhonePage } from './bench';
import { fling, loadAll, noteRedrawnCards, redrawnCards, REST } from './longList';
import { openHome } from './openHome';

/** The employer with 500 job posts. */
const PHONE = '9876543216';
/**
 * The offset of the last request: with 10 jobs a page, 500 jobs end at 490.
 */
const LAST_PAGE = 'offset=490';
const measureJobList: Measure = ({ browser, app }) =>
  withPhonePage(browser, async (page, context) => {
    await noteRedrawnCards(page);
    await openHome(page, app, PHONE);
    // Wheel events go to whatever is under the mouse, so it has to be over the list.
    await page.mouse.move(195, 400);
    await loadAll(page, context, '/jobposts?', LAST_PAGE);
    const dropped = await fling(page, context, browser);
    // Empties the record, so that cards drawn while loading and scrolling aren't counted for the
    // change.
    await redrawnCards(page);
    await page.getByRole('button', { name: 'Deactivate' }).first().click();
    await page.getByRole('button', { name: 'YES' }).click();
    await page.getByText('Under Review').first().waitFor();
    await page.waitForTimeout(REST);
    return [
      { what: '500 jobs: frames dropped', unit: '%', value: dropped * 100 },
      { what: 'Cards redrawn by a change', unit: '', value: await redrawnCards(page) },
    ];
  });

export default measureJobList;
