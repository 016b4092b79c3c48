/*
 * Renders the payment sections of the checkout against a real CheckoutStore and checks what they
 * offer and what a tap does. The config and the saved cards are written straight into
 * checkout.methods, so a test decides by its config alone which sections work. Only payWith is a
 * mock, which lets a test see whether a payment would have started, while flags such as
 * isAddCardShown change through the store's own code. The last test needs no store, since the
 * price breakdown gets its numbers as props.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import type { PaymentsConfig } from '@/api/endpoints/payments';
import { CheckoutStore } from '@/stores/checkout/CheckoutStore';
import { CardPaymentMethod } from './CardPaymentMethod';
import { NetBankingMethod } from './NetBankingMethod';
import { RenderPricingBreakup } from './RenderPricingBreakup';
import { UPIPaymentMethod } from './UPIPaymentMethod';
import { WalletMethod } from './WalletMethod';

/**
 * The description falls back to the code, so method('A') gives a wallet that is shown as 'A'.
 */
const method = (payment_method: string, description = payment_method) => ({ payment_method, description });

/**
 * Both cards exist in every test, but 'b' is also listed in disabled_cards, so it stands for a
 * saved card with an outage and 'a' for a working one.
 */
function checkoutWith(config: PaymentsConfig): CheckoutStore {
  const checkout = new CheckoutStore({});
  checkout.methods.paymentsConfig = config;
  checkout.methods.savedPaymentMethods = {
    cards: [
      { token: 'a', brand: 'visa', bank: 'HDFC', number: 'XX11' },
      { token: 'b', brand: 'visa', bank: 'SBI', number: 'XX22' },
    ],
    disabled_cards: [{ token: 'b' }],
  };
  checkout.payWith = jest.fn();
  return checkout;
}

/**
 * Collects the buttons in the order in which they are rendered, so comparing the result checks
 * both order and duplicates.
 */
const labels = () =>
  screen.queryAllByRole('button').map(({ props }) => (props as { accessibilityLabel?: string }).accessibilityLabel);

it('shows a notice in sections that can’t be used, and ignores taps there', () => {
  const checkout = checkoutWith({ payment_method_order: [] });
  render(
    <View>
      <CardPaymentMethod checkout={checkout} />
      <UPIPaymentMethod checkout={checkout} />
      <WalletMethod checkout={checkout} />
      <NetBankingMethod checkout={checkout} />
    </View>,
  );
  const issues = ['Saved', 'Debit / Credit Card', 'UPI', 'Wallets', 'Net Banking'];
  // getByText throws if there is no match or more than one, so this line also checks that a
  // section shows its notice exactly once.
  for (const name of issues) screen.getByText(new RegExp(`issues with ${name}\\. Please try another`));
  // Amazon Pay and KOTAK are on screen although the config names no wallet or bank. Being visible
  // is thus not enough to make an item payable.
  for (const name of ['Pay With Card', 'Pay With UPI', 'Amazon Pay', 'KOTAK']) fireEvent.press(screen.getByText(name));
  expect([checkout.isAddCardShown, checkout.isUpiShown, checkout.payWith]).toEqual([
    false,
    false,
    expect.any(Function),
  ]);
  expect(checkout.payWith).not.toHaveBeenCalled();

  // Saved cards can be chosen all the same, apart from those with an outage.
  fireEvent.press(screen.getByText('XX22'));
  // The tap on 'b' has to come first: after a tap on 'a', a selected card would no longer show
  // whether 'b' had been ignored.
  expect(checkout.selectedCard).toBeUndefined();
  fireEvent.press(screen.getByText('XX11'));
  expect(checkout.selectedCard?.token).toBe('a');
});

it('lists each wallet once, popular ones first, and opens the sheet with all banks', () => {
  const checkout = checkoutWith({
    payment_method_order: [],
    popular_wallets: [method('B')],
    popular_net_banking_banks: [method('NB_SBI', 'State Bank of India')],
    payment_methods: { WALLET: [method('A'), method('B')], NB: [method('NB_SBI'), method('NB_X')] },
  });
  render(
    <View>
      <WalletMethod checkout={checkout} />
      <NetBankingMethod checkout={checkout} />
    </View>,
  );
  // Wallet B is both popular and in the full list. It comes first as a popular one and isn't
  // repeated after A. For banks only the popular one gets a button, and NB_X is left to the sheet.
  expect(labels()).toEqual(['View All: Wallets', 'B', 'A', 'View All: Net Banking', 'SBI']);
  fireEvent.press(screen.getByLabelText('View All: Net Banking'));
  expect(checkout.showAll).toEqual({
    title: 'Bank List',
    data: [method('NB_SBI'), method('NB_X')],
    method: 'NET_BANKING',
  });
});

it.each([
  [18, ['Plan Price', '₹499', 'GST @ 18%', '₹89.82', 'Amount Payable', '₹588.82']],
  [0, ['₹499']],
])('shows the price breakdown for a GST of %p percent', (gstPercent, texts) => {
  // 18% of 499 is 89.82, and 499 + 89.82 = 588.82. Without GST the total is the base amount.
  const total = gstPercent ? 588.82 : 499;
  render(<RenderPricingBreakup planName="Starter" gstPercent={gstPercent} baseAmount={499} grandTotalAmount={total} />);
  for (const text of ["You've Selected: Starter", ...texts]) screen.getByText(text);
  // Without GST there is nothing to add up, so the total row has to be missing. queryByText
  // returns null in that case, where getByText would throw.
  expect(Boolean(screen.queryByText('Amount Payable'))).toBe(gstPercent > 0);
});
