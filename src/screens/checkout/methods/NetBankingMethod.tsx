/*
 * Offers the popular banks as a row and the complete list through "View All". Picking a bank in
 * the row goes straight to `checkout.payWith` with its code and position.
 */
import { observer } from 'mobx-react-lite';
import { CONFIG_ON_EMPTY_PAYMENT_METHOD, PAYMENT_TYPES } from '@/stores/checkout/PaymentConstants';
import { PaymentMethodsRenderer } from './PaymentMethodsRenderer';
import { RenderItems } from './RenderItems';
import { type SectionProps, selectedIndexIn } from './sections';

const kind = PAYMENT_TYPES.NET_BANKING;

/** The popular banks. "View All" opens a sheet with all of them. */
export const NetBankingMethod = observer(function NetBankingMethod({ checkout }: SectionProps) {
  const { popular_net_banking_banks: popular = [], payment_methods } = checkout.methods.paymentsConfig ?? {};
  const banks = payment_methods?.NB ?? [];
  // One filled list is enough to keep the section enabled. With no popular banks but some in `NB`,
  // the row is empty and "View All" still works. With neither, placeholder banks are drawn that
  // can't be tapped.
  const isDisabled = !popular.length && !banks.length;
  // The sheet prefers `NB_DUMP` and falls back to `NB`, but whether the link appears depends on
  // `NB` alone.
  const showAll = () =>
    checkout.setShowAll({ title: 'Bank List', data: payment_methods?.NB_DUMP ?? banks, method: kind });
  return (
    <PaymentMethodsRenderer
      header="Net Banking"
      disableSection={isDisabled}
      onShowViewAll={banks.length ? showAll : undefined}
    >
      <RenderItems
        items={isDisabled ? CONFIG_ON_EMPTY_PAYMENT_METHOD.NB : popular}
        selected={selectedIndexIn(checkout, kind)}
        disabled={isDisabled}
        handleClick={({ payment_method }, index) => checkout.payWith({ kind, paymentMethod: payment_method }, index)}
      />
    </PaymentMethodsRenderer>
  );
});
