/*
 * Collects the details of a new card and hands a finished payment request to the caller; it
 * doesn't pay by itself. The typed values live in AddCardStore, which formats them, judges whether
 * the card is valid and looks up outages, while this component passes text in and renders what the
 * store makes of it. A change of the number also starts an outage check, and an outage replaces
 * the save option with a notice and blocks paying. The values last as long as the sheet stays
 * mounted, even while it is hidden, and are reset when it unmounts.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { useStore } from '@/core/stores/useStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { inGroupedRupees } from '@/core/utility/amounts';
import { AddCardStore } from '@/stores/checkout/AddCardStore';
import type { DisabledCards } from '@/stores/checkout/cardOutages';
import type { OpenOrder, PaymentSdkRequest } from '@/stores/checkout/paymentRequests';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { ButtonV2 } from '@/ui/widgets/ButtonV2';
import { Checkbox } from '@/ui/widgets/Checkbox';
import { FloatingLabelInput } from '@/ui/widgets/FloatingLabelInput';
import { PageScroll } from '@/ui/widgets/PageScroll';
import { SheetHeader } from '@/ui/widgets/SheetHeader';
import { SheetWindow } from '@/ui/widgets/SheetWindow';
import { KnowMore } from './KnowMore';

interface AddCardScreenProps {
  /** False while the card is being paid with. The form keeps its data, in case the employer declines to pay twice. */
  visible?: boolean;
  /**
   * The open order, not just its id, because the payment request is built from it.
   */
  order: OpenOrder;
  /**
   * Used for the button title alone. A total of 0 leaves the amount out of it.
   */
  totalAmount: number;
  /**
   * The outage data that each check of the card number is made against.
   */
  outagesV2: DisabledCards;
  /**
   * Gets the request for the typed card. Hiding the sheet during the payment is up to the caller,
   * through visible.
   */
  onItemClicked: (request: PaymentSdkRequest) => void;
  /**
   * Has to make the caller stop rendering the sheet, since the component has no state of its own
   * for being closed.
   */
  onRequestClose: () => void;
}

/** The sheet for paying with a new card. */
export const AddCardScreen = observer(function AddCardScreen({
  visible,
  order,
  totalAmount,
  outagesV2,
  onItemClicked,
  onRequestClose,
}: AddCardScreenProps) {
  const addCardStore = useStore(AddCardStore);
  const [knowMoreModal, setKnowMoreModal] = useState(false);
  // The refs carry the focus through the form: submitting the number leads to the expiry date,
  // then to the CVV, then to the name, and submitting the name pays. The first three fields use
  // submitBehavior "submit", which doesn't blur them, so the keyboard stays open between fields.
  const expiry = useRef<TextInput>(null);
  const code = useRef<TextInput>(null);
  const name = useRef<TextInput>(null);
  const { order_id } = order;
  // Reading these from the store during render is what makes the observer render again when they
  // change. The button title joins buttonText and the total once the card is valid: 'Pay' and 499
  // give 'Pay ₹499'.
  const { outage, isCardValid, isCardSave, buttonText } = addCardStore;

  // The cleanup runs on unmount, and also before the effect runs again for another order_id, so a
  // new order starts with a reset form. Setting visible to false doesn't unmount the sheet, which
  // is how the typed card outlives a declined payment.
  useEffect(() => {
    AppAnalytics.logEvent(AnalyticsEvents.ADD_CARD_BOTTOM_SHEET_SHOWN, { order_id });
    return () => addCardStore.resetValue();
  }, [addCardStore, order_id]);

  const changeNumber = (text: string) => {
    // The number has to be in the store before the check starts, because checkOutage isn't given
    // the text and can only work from what the store holds.
    addCardStore._formateCardNumber(text);
    // The check isn't awaited, so typing goes on meanwhile. Its result arrives through the
    // observed outage.
    void addCardStore.checkOutage(outagesV2, order_id);
  };
  // For the close button in the header. The window's own onClose goes straight to onRequestClose,
  // so this event counts taps on the button only.
  const close = () => {
    AppAnalytics.logEvent(AnalyticsEvents.CLICK_CLOSE_CARD_OPTION);
    onRequestClose();
  };
  const showKnowMore = () => {
    AppAnalytics.logEvent(AnalyticsEvents.CLICKED_ON_KNOW_MORE_FOR_SAVE_CARD, { order_id });
    setKnowMoreModal(true);
  };
  // A valid card isn't enough: a known outage of its bank and brand blocks paying too.
  const canPay = isCardValid && !outage;
  const pay = () => {
    // The disabled button doesn't cover every way in here, because submitting the name field calls
    // pay directly. Without this check the keyboard could send an incomplete card.
    if (!canPay) return;
    AppAnalytics.logEvent(AnalyticsEvents.CLICK_SUBMIT_CARD_OPTION, { saveCardChosen: isCardSave });
    // The request is built at the moment of the tap, so it has the latest field values and the
    // current choice about saving the card.
    onItemClicked(addCardStore.getPaymentNewCardPayload(order));
  };

  return (
    <SheetWindow visible={visible} panelStyle={styles.panel} onClose={onRequestClose}>
      <SheetHeader title={AppStrings.add_card} onClose={close} />
      <PageScroll style={styles.scroll} contentContainerStyle={styles.fields}>
        <FloatingLabelInput
          label={AppStrings.number}
          value={addCardStore.formatedCardNumber}
          keyboardType="numeric"
          autoComplete="cc-number"
          // Keeps the card number from the browser's spell checker, which may send it to a server.
          spellCheck={false}
          autoCorrect={false}
          submitBehavior="submit"
          onChangeText={changeNumber}
          onSubmitEditing={() => expiry.current?.focus()}
        />
        <View style={styles.row}>
          <View style={styles.expiry}>
            <FloatingLabelInput
              ref={expiry}
              label={`${AppStrings.expiry_date} (MM/YY)`}
              value={addCardStore.formatedCardExpiry}
              keyboardType="numeric"
              autoComplete="cc-exp"
              submitBehavior="submit"
              onChangeText={(text) => addCardStore._formatedCardExpiry(text)}
              onSubmitEditing={() => code.current?.focus()}
            />
          </View>
          <View style={styles.code}>
            <FloatingLabelInput
              ref={code}
              label="CVV"
              value={addCardStore.formatedCvv}
              secureTextEntry
              keyboardType="numeric"
              autoComplete="off"
              submitBehavior="submit"
              onChangeText={(text) => addCardStore._formatedCvvExpiry(text)}
              onSubmitEditing={() => name.current?.focus()}
            />
          </View>
        </View>
        <FloatingLabelInput
          ref={name}
          label={AppStrings.name}
          value={addCardStore.cardName}
          autoComplete="cc-name"
          returnKeyType="go"
          onChangeText={(text) => addCardStore.setCardName(text)}
          onSubmitEditing={pay}
        />
        {outage ? (
          <AppTextView accessibilityLiveRegion="polite" style={styles.outage}>
            We are currently facing issue with {outage.bankName} {outage.brand} Card. Please try another card or payment
            method.
          </AppTextView>
        ) : (
          <View style={styles.save}>
            <Checkbox
              item={{ label: AppStrings.save_card, selected: isCardSave }}
              style={styles.tick}
              updateOptions={() => {
                // Flips the value seen by the last render. The assignment alone updates the tick,
                // as the component observes isCardSave.
                addCardStore.isCardSave = !isCardSave;
              }}
            />
            <AppTextView style={styles.link} onPress={showKnowMore}>
              Know More
            </AppTextView>
          </View>
        )}
      </PageScroll>
      <ButtonV2
        type="primary"
        title={`${buttonText}${isCardValid && totalAmount ? ` ${inGroupedRupees(totalAmount)}` : ''}`}
        width="100%"
        disabled={!canPay}
        onPress={pay}
      />
      {knowMoreModal && <KnowMore setModal={setKnowMoreModal} orderId={order_id} />}
    </SheetWindow>
  );
});

/**
 * flexGrow 0 keeps the scroll area from taking up spare height, so the pay button follows the last
 * field. The expiry date and the CVV share their row 5 to 2, after the gap of 16 is taken off.
 */
const styles = StyleSheet.create({
  panel: { padding: 16 },
  scroll: { flexGrow: 0 },
  fields: { gap: 16, paddingVertical: 16 },
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: 16 },
  expiry: { flex: 5 },
  code: { flex: 2 },
  save: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  tick: { flexShrink: 1, minHeight: 44, marginVertical: 0 },
  link: { flexShrink: 0, paddingVertical: 12, textDecorationLine: 'underline', color: Colors.primary },
  outage: { padding: 12, borderRadius: 5, color: Colors.text_dark, backgroundColor: Colors.dimYellow },
});
