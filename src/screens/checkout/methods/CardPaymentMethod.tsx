/*
 * Lists the saved cards, if there are any, and below them a row for paying with a new card.
 * Selection and security code live in the checkout store, so the rows just show them and send taps
 * and typing back. Both blocks are dimmed when the configuration offers no card payment.
 */
import { observer } from 'mobx-react-lite';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { PaymentMethodsRenderer } from './PaymentMethodsRenderer';
import { PayWithRenderer } from './PayWithRenderer';
import { RowCard } from './RowCard';
import type { SectionProps } from './sections';

/** Payment by a saved or a new card. Saved cards can be selected even if the section is dimmed. */
export const CardPaymentMethod = observer(function CardPaymentMethod({ checkout }: SectionProps) {
  // There is one `cvv` for all rows; it belongs to the selected card. Cards are compared by
  // identity, so `selectedCard` has to be the very object from the `cards` list, not a copy.
  const { cardListStore, selectedCard } = checkout;
  const { paymentsConfig, savedPaymentMethods } = checkout.methods;
  const { cards = [], disabled_cards = [] } = savedPaymentMethods ?? {};
  const isDisabled = !paymentsConfig?.payment_methods?.CARD?.length;

  // The tap is logged even if the section is disabled. The check is needed here because the frame
  // just dims its content and doesn't block taps.
  const payWithCard = () => {
    AppAnalytics.logEvent(AnalyticsEvents.CLICKED_ON_PAY_WITH_CARD);
    if (!isDisabled) checkout.openAddCard();
  };

  return (
    <>
      {cards.length > 0 && (
        <PaymentMethodsRenderer header="Saved" disableSection={isDisabled}>
          {cards.map((card, index) => (
            <RowCard
              key={card.token}
              item={card}
              isSelected={card === selectedCard}
              outage={disabled_cards.some(({ token }) => token === card.token)}
              cvv={cardListStore.cvv}
              onCardClicked={() => checkout.toggleSavedCardSelection(index)}
              onChange={(cvv) => cardListStore.setCvv(cvv)}
            />
          ))}
        </PaymentMethodsRenderer>
      )}
      <PaymentMethodsRenderer header="Debit / Credit Card" disableSection={isDisabled}>
        <PayWithRenderer title="Pay With Card" icon="credit-card-plus-outline" onClick={payWithCard} />
      </PaymentMethodsRenderer>
    </>
  );
});
