import { type Measure, waitAfter, withPhonePage } from './bench';
import { openHome } from './openHome';
import { measureWork } from './pageWork';

const measureCandidateDatabase: Measure = ({ browser, app }) =>
  withPhonePage(browser, async (page, context) => {
    await openHome(page, app);
    const boxes = page.getByRole('checkbox', { name: /^Select (?!all)/ });
    const tap = page.getByRole('button', { name: 'Unlock Database' }).first().click();
    const opened = await waitAfter(tap, boxes.first().waitFor());
    await page.getByRole('button', { name: 'Close' }).click();

    const drawPage = () => page.getByRole('tab', { name: /^Database/ }).click();
    const tick = () => boxes.nth(1).click();
    const search = page.getByLabel('Search candidates');
    const workOf = await measureWork(page, context);
    const list = await workOf(drawPage);
    // The bar for several candidates comes with the first tick.
    await boxes.first().click();
    const ticked = await workOf(tick);
    const typed = await workOf(() => search.press('x'));
    return [
      { what: 'Job to its candidates', unit: 'ms', value: opened, isOpening: true },
      { what: 'A page of 10 candidates', unit: 'ms', value: list },
      { what: 'A tick on a candidate', unit: 'ms', value: ticked },
      { what: 'A key in their search box', unit: 'ms', value: typed },
    ];
  });

export default measureCandidateDatabase;
