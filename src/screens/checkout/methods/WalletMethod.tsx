/*
 * Merges the popular wallets with the full list into one row without repeating any, and starts a
 * payment through `checkout.payWith` when one is tapped. "View All" opens the full list in its own
 * order.
 */
import { observer } from 'mobx-react-lite';
import { CONFIG_ON_EMPTY_PAYMENT_METHOD, PAYMENT_TYPES } from '@/stores/checkout/PaymentConstants';
import { PaymentMethodsRenderer } from './PaymentMethodsRenderer';
import { RenderItems } from './RenderItems';
import { type SectionProps, selectedIndexIn } from './sections';

const kind = PAYMENT_TYPES.WALLET;

/** All wallets, beginning with the popular ones. */
export const WalletMethod = observer(function WalletMethod({ checkout }: SectionProps) {
  const { popular_wallets = [], payment_methods } = checkout.methods.paymentsConfig ?? {};
  const all = payment_methods?.WALLET ?? [];
  const isPopular = (code: string) => popular_wallets.some(({ payment_method }) => payment_method === code);
  // With popular A, B and a full list B, C, A, D, the row shows A, B, C, D. The index given to
  // `payWith` counts in this merged row, not in `all`.
  const wallets = [...popular_wallets, ...all.filter(({ payment_method }) => !isPopular(payment_method))];
  // Popular wallets alone keep the section enabled, though "View All" is then missing. If both
  // lists are empty, untappable placeholders fill the row.
  const isDisabled = !wallets.length;
  return (
    <PaymentMethodsRenderer
      header="Wallets"
      disableSection={isDisabled}
      onShowViewAll={
        all.length ? () => checkout.setShowAll({ title: 'Wallet List', data: all, method: kind }) : undefined
      }
    >
      <RenderItems
        items={isDisabled ? CONFIG_ON_EMPTY_PAYMENT_METHOD.WALLET : wallets}
        selected={selectedIndexIn(checkout, kind)}
        disabled={isDisabled}
        handleClick={({ payment_method }, index) => checkout.payWith({ kind, paymentMethod: payment_method }, index)}
      />
    </PaymentMethodsRenderer>
  );
});
