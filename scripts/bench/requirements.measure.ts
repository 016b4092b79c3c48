/*
 * Times the opening of the suggestions, from the end of the tap on the home until the text "1)
 * Salary" is visible.
 */
import { type Measure, waitAfter, withPhonePage } from './bench';
import { openHome } from './openHome';

const measureRequirements: Measure = ({ browser, app }) =>
  withPhonePage(browser, async (page) => {
    await openHome(page, app);
    const compared = page.getByText('1) Salary').waitFor();
    const value = await waitAfter(page.getByText('Check Our Suggestions').first().click(), compared);
    return [{ what: 'Suggestions: opened', unit: 'ms', value, isOpening: true }];
  });

export default measureRequirements;
