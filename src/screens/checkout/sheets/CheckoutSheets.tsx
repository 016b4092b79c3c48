/*
 * Decides from the state of the CheckoutStore which sheets are on screen and turns their callbacks
 * into calls on that store. Opening happens elsewhere, by setting a flag or showAll, and closing a
 * sheet resets the same field here. The sheets don't know the store, so this is the one place
 * where the two are wired together.
 */
import { observer } from 'mobx-react-lite';
import type { SectionProps } from '../methods/sections';
import { AddCardScreen } from './AddCardScreen';
import { BackButtonFrictionSheet } from './BackButtonFrictionSheet';
import { BankListPopUp } from './BankListPopUp';
import { PaymentFailureRedirectionSheet } from './PaymentFailureRedirectionSheet';
import { UPIPaymentPopup } from './UPIPaymentPopup';

export const CheckoutSheets = observer(function CheckoutSheets({ checkout }: SectionProps) {
  // These reads happen inside the observer, so a change to any of them renders the sheets anew.
  const { order, orderId, showAll, payment } = checkout;
  const { allUpisToRender, savedPaymentMethods, paymentsConfig } = checkout.methods;
  // An empty object stands in until the config is there, so the sheets can read outage fields from
  // it and find none.
  const config = paymentsConfig ?? {};
  // The conditions are independent, so one sheet doesn't rule out another. The card and UPI sheets
  // stay mounted during a payment and are only made invisible, because unmounting them would lose
  // the typed data. The card sheet also waits for order.open, which it needs for its request.
  return (
    <>
      {checkout.isAddCardShown && order.open && (
        <AddCardScreen
          visible={!payment.isPaying}
          order={order.open}
          totalAmount={order.grandTotalAmount}
          outagesV2={config}
          onItemClicked={(request) => checkout.payWithNewCard(request)}
          onRequestClose={() => {
            checkout.isAddCardShown = false;
          }}
        />
      )}
      {showAll && (
        <BankListPopUp
          title={showAll.title}
          data={showAll.data}
          order_id={orderId}
          onItemClicked={(item) => checkout.payFromList(item)}
          onRequestClose={() => {
            // showAll is both the content of the list and its flag, so null closes it.
            checkout.showAll = null;
          }}
        />
      )}
      {checkout.isUpiShown && (
        <UPIPaymentPopup
          visible={!payment.isPaying}
          data={allUpisToRender}
          orderId={orderId}
          vpa={savedPaymentMethods?.vpa?.[0]?.vpa ?? ''}
          handles={config}
          handleItemClickV2={(app) => checkout.payWithUpiApp(app)}
          handleVpaPay={(id) => checkout.payWithUpiId(id)}
          onRequestClose={() => {
            checkout.isUpiShown = false;
          }}
        />
      )}
      {checkout.isLeaving && (
        <BackButtonFrictionSheet
          paymentOptionsStore={{ orderId }}
          primaryClick={() => checkout.stay()}
          secondaryClick={() => checkout.confirmLeaving()}
        />
      )}
      {checkout.isFailureShown && (
        <PaymentFailureRedirectionSheet
          orderId={checkout.params.previousOrderId}
          onPrimaryClick={() => checkout.retryAfterFailure()}
          onSecondaryClick={() => checkout.contactAfterFailure()}
          onOutsideClick={() => {
            // Dismissing the notice only hides it and leaves the employer on the checkout.
            // Retrying and getting in touch go through methods of the store instead.
            checkout.isFailureShown = false;
          }}
        />
      )}
    </>
  );
});
