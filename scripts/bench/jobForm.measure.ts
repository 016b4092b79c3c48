/*
 * Measures how long the job form takes to open and how much work a typed letter causes in it. The
 * sign-in screen comes first because its field gives the reference for typing, and it is gone
 * after `signIn`.
 */
import { signIn, startHiring } from '../../e2e/harness/signIn';
import { type Measure, median, rounds, withPhonePage } from './bench';
import { measureWork } from './pageWork';

const ROUNDS = rounds(5);

const measureJobForm: Measure = ({ browser, app }) =>
  withPhonePage(browser, async (page, context) => {
    await page.goto(app.address);
    await startHiring(page);
    // Typing in the form is compared to typing on the sign-in screen, which has only one field.
    const workOf = await measureWork(page, context);
    await page.getByLabel('Mobile Number').click();
    const reference = await workOf(() => page.keyboard.press('x'));
    await signIn(page, '9876543211');

    const opened: number[] = [];
    for (let round = 0; round < ROUNDS; round++) {
      // This clock starts before the tap, so the tap itself is part of the time, unlike in
      // `waitAfter`.
      const begin = performance.now();
      await page.getByRole('tab', { name: 'POST JOB' }).click();
      await page.getByLabel('I Want To Hire A').waitFor();
      opened.push(performance.now() - begin);
      // Returns to the tabs, which the next round and the steps below start from.
      await page.getByRole('button', { name: 'Back', exact: true }).click();
    }

    // Fills in what leads to the form's next page, whose description field then has the focus for
    // `keyboard.press`.
    await page.getByRole('tab', { name: 'POST JOB' }).click();
    await page.getByLabel('I Want To Hire A').fill('Cook');
    await page.getByRole('button', { name: 'Cook', exact: true }).click();
    await page.getByLabel('No Of Staff I Need').fill('2');
    await page.getByRole('button', { name: 'Next' }).click();
    await page.getByLabel('Describe The Job Role For The Staff').click();
    return [
      { what: 'Job form: opened', unit: 'ms', value: median(opened), isOpening: true },
      { what: 'Job form: type a letter', unit: 'ms', value: await workOf(() => page.keyboard.press('x')), reference },
    ];
  });

export default measureJobForm;
