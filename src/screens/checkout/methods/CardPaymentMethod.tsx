import { observer } from 'mobx-react-lite';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { PaymentMethodsRenderer } from './PaymentMethodsRenderer';
import { PayWithRenderer } from './PayWithRenderer';
import { RowCard } from './RowCard';
import type { SectionProps } from './sections';

/** The saved cards, which can be chosen even while new cards can't be used, and a row for paying with a new card. */
export const CardPaymentMethod = observer(function CardPaymentMethod({ checkout }: SectionProps) {
  const { cardListStore, selectedCard } = checkout;
  const { paymentsConfig, savedPaymentMethods } = checkout.methods;
  const { cards = [], disabled_cards = [] } = savedPaymentMethods ?? {};
  const isDisabled = !paymentsConfig?.payment_methods?.CARD?.length;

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
