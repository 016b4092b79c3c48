/*
 * Shows the UPI apps as a row, or a single "Pay With UPI" row if there are none to draw. A tap on
 * an app goes to `checkout.payWith` with its package name, while the single row and "View All"
 * open the UPI sheet.
 */
import { observer } from 'mobx-react-lite';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { NO_SELECTION } from '@/stores/checkout/CheckoutStore';
import { PAYMENT_TYPES } from '@/stores/checkout/PaymentConstants';
import { PaymentMethodsRenderer } from './PaymentMethodsRenderer';
import { PayWithRenderer } from './PayWithRenderer';
import { RenderItems } from './RenderItems';
import { type SectionProps, selectedIndexIn } from './sections';

/** The phone's UPI apps. If there are none, a row opens the sheet in which a UPI id is typed. */
export const UPIPaymentMethod = observer(function UPIPaymentMethod({ checkout }: SectionProps) {
  const { orderId } = checkout;
  const { allUpisToRender, upiList, paymentsConfig } = checkout.methods;
  const kind = PAYMENT_TYPES.UPI_INTENT_DIRECT;
  // A missing configuration, a missing `UPI` entry and an empty one all disable the section, even
  // if the phone has UPI apps.
  const disabled = !paymentsConfig?.payment_methods?.UPI?.length;

  const payWithUpi = () => {
    // Logged before the check, with the `disabled` flag, so that taps on a disabled section are
    // counted too.
    AppAnalytics.logEvent(AnalyticsEvents.CLICKED_ON_PAY_WTH_UPI_NO_APP_AVAILABLE, { order_id: orderId, disabled });
    if (disabled) return;
    // Drops the earlier choice of a payment method before the sheet opens.
    checkout.setSelectedMethod(NO_SELECTION);
    checkout.openUpi();
  };

  // "View All" depends on `upiList`, the row on `allUpisToRender`. In a disabled section the link
  // stays visible, but its tap does nothing.
  return (
    <PaymentMethodsRenderer
      header="UPI"
      disableSection={disabled}
      onShowViewAll={upiList.length ? () => !disabled && checkout.openUpi() : undefined}
    >
      {allUpisToRender.length ? (
        <RenderItems
          items={allUpisToRender}
          selected={selectedIndexIn(checkout, kind)}
          disabled={disabled}
          handleClick={({ packageName }, index) => checkout.payWith({ kind, packageName }, index)}
        />
      ) : (
        <PayWithRenderer title="Pay With UPI" icon="cellphone" onClick={payWithUpi} />
      )}
    </PaymentMethodsRenderer>
  );
});
