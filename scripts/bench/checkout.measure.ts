import type { Page } from 'playwright-core';
import { signIn, startHiring } from '../../e2e/harness/signIn';
import { type Measure, waitAfter, withPhonePage } from './bench';

const press = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).first().click();

const measureCheckout: Measure = ({ browser, app }) =>
  withPhonePage(browser, async (page) => {
    await page.goto(app.address);
    await startHiring(page);
    await signIn(page);
    await press(page, 'Dismiss');
    await page.getByRole('tab', { name: 'RECHARGE' }).click();
    const payable = page.getByRole('button', { name: 'BluePay' }).waitFor();
    const checkout = await waitAfter(press(page, /Buy Now/), payable);
    await press(page, 'BluePay');
    const paid = page.getByText('Payment Successful').waitFor();
    const status = await waitAfter(press(page, 'Pay'), paid);
    return [
      { what: 'Plan to payment methods', unit: 's', value: checkout },
      { what: 'Payment to its outcome', unit: 's', value: status },
    ];
  });

export default measureCheckout;
