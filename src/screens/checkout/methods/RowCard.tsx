/*
 * Draws a saved card as a radio choice, with a security code field beside it while it is selected
 * and a notice below it during an outage. The row holds no state: selection and code come in as
 * props, and taps and typing go out through the callbacks. An outage blocks the choice and is
 * reported to analytics.
 */
import { Image, StyleSheet, View } from 'react-native';
import type { SavedCard } from '@/api/endpoints/payments';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { codeLengthOf } from '@/stores/checkout/CardListStore';
import { getCardLogo } from '@/ui/richText/getCardLogo';
import { Colors } from '@/ui/theme/Colors';
import { useOnMount } from '@/ui/useOnMount';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { Choice } from '@/ui/widgets/Choice';
import { FloatingLabelInput } from '@/ui/widgets/FloatingLabelInput';
import { RadioCircle } from '@/ui/widgets/RadioCircle';
import { IssueLine } from './IssueLine';

interface RowCardProps {
  item: SavedCard;
  isSelected: boolean;
  /** The card can't be used at the moment. */
  outage: boolean;
  /**
   * Code typed so far, held by the caller. The field is controlled, so typing has no lasting
   * effect unless `onChange` leads to a new value here.
   */
  cvv: string;
  /**
   * Also called for a tap on the card that is already selected; the caller decides what that
   * means.
   */
  onCardClicked: () => void;
  onChange: (cvv: string) => void;
}

/** A saved card. While it is selected, it has a field for the security code. */
export function RowCard({ item, isSelected, outage, cvv, onCardClicked, onChange }: RowCardProps) {
  // The empty defaults keep the word "undefined" out of the spoken label, the outage notice and
  // the analytics event.
  const { brand = '', bank = '', number = '' } = item;
  // Runs once per mounted row, not on each render, and so reports the outage as it was at that
  // moment. The event carries brand and bank, but not the card number.
  useOnMount(() => {
    const details = { payment_method: brand, payment_method_type: bank };
    if (outage) AppAnalytics.logEvent(AnalyticsEvents.SAVED_CARD_OUTAGE_MESSAGE_SHOWN, details);
  });
  // The code field is mounted on selection, so `autoFocus` puts the cursor into it right after the
  // tap. It stands beside `Choice`, not inside it, so a tap into the field doesn't count as a tap
  // on the card. Its maximum length depends on the brand.
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <Choice
          role="radio"
          label={`${bank} ${brand} ${number}`}
          selected={isSelected}
          disabled={outage}
          style={styles.choice}
          onPress={onCardClicked}
        >
          <Image source={getCardLogo(brand)} resizeMode="contain" style={styles.logo} />
          <AppTextView style={[styles.number, outage && styles.dimmed]}>{number}</AppTextView>
          <RadioCircle selected={isSelected} disabled={outage} style={styles.circle} />
        </Choice>
        {isSelected && (
          <View style={styles.cvv}>
            <FloatingLabelInput
              label="CVV"
              value={cvv}
              autoFocus
              secureTextEntry
              keyboardType="numeric"
              autoComplete="off"
              maxLength={codeLengthOf(brand)}
              onChangeText={onChange}
            />
          </View>
        )}
      </View>
      {outage && (
        <IssueLine
          text={`${bank} ${brand} card is experiencing issues, try another payment method.`}
          style={styles.issue}
        />
      )}
    </View>
  );
}

/**
 * `choice` and `number` take the width that is left, so the number gets narrower when the 56 wide
 * code field appears.
 */
const styles = StyleSheet.create({
  card: { paddingHorizontal: 16, paddingVertical: 2 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  // As high as the CVV field, so that the cards below don't move when it appears.
  choice: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 62 },
  logo: { width: 25, height: 25 },
  number: { flex: 1, fontSize: 14, color: Colors.text_dark },
  dimmed: { color: Colors.text },
  circle: { marginRight: 0 },
  cvv: { width: 56 },
  issue: { paddingBottom: 10 },
});
