/*
 * Checks that a hidden payment sheet keeps what was typed. A real CheckoutStore works against the
 * marketplace test server, where an earlier order for the same plan is noted as being in doubt.
 * Paying then raises a question, and the answer "no" has to bring the sheet back with its fields
 * filled. The same steps run for the card form and the UPI form.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { forgetAccountData } from '@/core/session/accountData';
import { CheckoutStore } from '@/stores/checkout/CheckoutStore';
import { ordersInDoubt } from '@/stores/checkout/ordersInDoubt';
import { createOrder } from '@marketplace/records/orders';
import { macOf } from '@marketplace/records/plans';
import { useMarketplace } from '@marketplace/testing';
import { answerQuestion } from '../../../../jest/answerQuestion';
import { signInAs } from '../../../../jest/signInAs';
import { CheckoutSheets } from './CheckoutSheets';

const marketplace = useMarketplace();
// Clears the data of the signed-in account, so that the order noted as in doubt doesn't reach the
// next case.
afterEach(forgetAccountData);

/**
 * Two digits of the coming year, such as '31' in 2030. With month 12 the card stays unexpired
 * whenever the test runs.
 */
const nextYear = String(new Date().getFullYear() + 1).slice(2);

it.each([
  [
    'card',
    (checkout: CheckoutStore) => checkout.openAddCard(),
    { Number: '4111 1111 1111 1111', 'Expiry Date (MM/YY)': `12/${nextYear}`, CVV: '123', Name: 'Asha' },
    'Pay ₹499',
  ],
  ['UPI id', (checkout: CheckoutStore) => checkout.openUpi(), { 'Enter UPI ID': 'asha@okbank' }, 'PAY'],
])('keeps the typed %s if the employer declines to pay a second time', async (_, open, fields, pay) => {
  signInAs(4211);
  // The mac is computed from the same offer and amount as the details, so the three belong
  // together.
  const payment_details = JSON.stringify({ amount: 499, offer_id: 7, mac: macOf(7, 499) });
  const checkout = new CheckoutStore({ pgData: { payment_details } });
  const close = checkout.open();
  // The sheets need the order: CheckoutSheets doesn't render the card form until order.open is
  // set.
  await waitFor(() => expect(checkout.orderId).not.toBeNull());
  const earlier = createOrder(marketplace.state, { userId: 4211, offerId: '7', amount: 499 });
  // Ties the earlier order to the plan being bought. This is what makes the store ask before
  // paying again.
  await ordersInDoubt.note(checkout.order.plan!, earlier.id);

  open(checkout);
  render(<CheckoutSheets checkout={checkout} />);
  for (const [label, text] of Object.entries(fields)) fireEvent.changeText(screen.getByLabelText(label), text);
  fireEvent.press(screen.getByText(pay));
  // The pay button has to vanish before the question is answered. Otherwise the search for it
  // below could find the sheet that was never hidden.
  await waitFor(() => expect(screen.queryByText(pay)).toBeNull());
  await answerQuestion(false);
  await screen.findByText(pay);
  for (const [label, text] of Object.entries(fields)) expect(screen.getByLabelText(label).props.value).toBe(text);
  close();
});
