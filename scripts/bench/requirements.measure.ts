import { signIn, startHiring } from '../../e2e/harness/signIn';
import { type Measure, waitAfter, withPhonePage } from './bench';

const measureRequirements: Measure = ({ browser, app }) =>
  withPhonePage(browser, async (page) => {
    await page.goto(app.address);
    await startHiring(page);
    await signIn(page);
    await page.getByRole('button', { name: 'Dismiss' }).click();
    const compared = page.getByText('1) Salary').waitFor();
    const value = await waitAfter(page.getByText('Check Our Suggestions').first().click(), compared);
    return [{ what: 'Job to its suggestions', unit: 's', value }];
  });

export default measureRequirements;
