/*
 * Times two screens of a purchase, one after the other: from "Buy Now" to the payment options, and
 * from "Pay" to the message of success. The second can only be reached through the first.
 */
import type { Page } from 'playwright-core';
import { type Measure, waitAfter, withPhonePage } from './bench';
import { openHome } from './openHome';

/**
 * `exact` keeps "Pay" from also matching "BluePay". It has no effect on a pattern such as `/Buy
 * Now/`.
 */
const press = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).first().click();

const measureCheckout: Measure = ({ browser, app }) =>
  withPhonePage(browser, async (page) => {
    await openHome(page, app);
    await page.getByRole('tab', { name: 'RECHARGE' }).click();
    const payable = page.getByRole('button', { name: 'BluePay' }).waitFor();
    const checkout = await waitAfter(press(page, /Buy Now/), payable);
    await press(page, 'BluePay');
    const paid = page.getByText('Payment Successful').waitFor();
    const status = await waitAfter(press(page, 'Pay'), paid);
    return [
      { what: 'Checkout: opened', unit: 'ms', value: checkout, isOpening: true },
      { what: 'Payment status: opened', unit: 'ms', value: status, isOpening: true },
    ];
  });

export default measureCheckout;
