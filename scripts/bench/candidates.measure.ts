import { signIn, startHiring } from '../../e2e/harness/signIn';
import { type Measure, withPhonePage } from './bench';
import { fling, loadAll, noteRedrawnCards, redrawnCards, REST } from './longList';

/** The employer whose first job post has 300 candidates. */
const PHONE = '9876543212';

const measureCandidates: Measure = ({ browser, app }) =>
  withPhonePage(browser, async (page, context) => {
    await noteRedrawnCards(page);
    await page.goto(app.address);
    await startHiring(page);
    await signIn(page, PHONE);
    await page.getByRole('button', { name: 'Unlock Database' }).first().click();
    await page.getByRole('button', { name: 'Close' }).click();
    await page.mouse.move(195, 400);
    await loadAll(page, context, '/matched/', 'offset=290');
    const dropped = await fling(page, context, browser);
    await redrawnCards(page);
    // The button of the first candidate. Its label is "Call, NAME", and after the unlock "Call, NUMBER, NAME".
    await page
      .getByRole('button', { name: /^Call, / })
      .first()
      .click();
    await page.getByRole('button', { name: /^Call, \d/ }).waitFor();
    await page.waitForTimeout(REST);
    return [
      { what: '300 cards: frames dropped', unit: '%', value: dropped * 100 },
      { what: 'Cards redrawn by a change', unit: '', value: await redrawnCards(page) },
    ];
  });

export default measureCandidates;
