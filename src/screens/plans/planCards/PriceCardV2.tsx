/*
 * Draws one plan as a card with its price, name, figures and a buy button. `pricesOf` first
 * settles which amount is shown and which is struck out, and both the visible text and the screen
 * reader labels use that result. `isUpgradeRenewalEnabled` switches between two layouts: without
 * it the button sits beside the texts, with it the button moves to the bottom and the monthly chip
 * takes its place. Either button reports a tap through `onClick`.
 */
import { StyleSheet, View } from 'react-native';
import type { Sku } from '@/api/endpoints/plans';
import { inRupees, RUPEE } from '@/core/utility/amounts';
import { capitalizeFirstWord } from '@/core/utility/labels';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { ButtonV2 } from '@/ui/widgets/ButtonV2';
import { Chip } from '@/ui/widgets/Chip';
import { planFeatures } from './featureColumns';
import { PlanFeature } from './PlanFeature';

interface PriceCardV2Props {
  sku: Sku;
  /** The plan's category, e.g. "wallet" or "corporate". */
  skuCategory: string;
  /**
   * Used only for a plan marked `preferred`; "Best Value" stands in if it is missing or empty.
   */
  preferredSkuBannerText?: string;
  /** Moves the button below the figures, and lets the service relabel or disable it. */
  isUpgradeRenewalEnabled: boolean;
  onClick: () => void;
}

/** The price shown and, if there is one, the old price that is struck out beside it. */
function pricesOf(sku: Sku, isUpgradeRenewalEnabled: boolean) {
  // The fallbacks use `||`, so an amount of 0 counts as missing. With `amount` 1000,
  // `discounted_amount` 800 and `show_strike_off` set, the price is 800 and 1000 is struck out.
  const { amount, discounted_amount, show_strike_off } = sku;
  // Replaces the discounted price for upgrades and renewals. With `amount` 1000 and 900 here, 900
  // is shown beside the struck 1000. If it is 1000 as well, nothing is struck out, as the same
  // figure would appear twice. Left undefined, it doesn't affect the strike-out, which then
  // depends on `show_strike_off` alone.
  const beforeReduction = isUpgradeRenewalEnabled ? sku.amount_before_upgrade_reduction : undefined;
  return {
    price: beforeReduction || discounted_amount || amount,
    struck: show_strike_off && beforeReduction !== amount ? amount : undefined,
  };
}

export function PriceCardV2(props: PriceCardV2Props) {
  const { sku, skuCategory, preferredSkuBannerText, isUpgradeRenewalEnabled, onClick } = props;
  // `isDisabled` is read only by the bottom button, so it has an effect only while
  // `isUpgradeRenewalEnabled` is set.
  const { features = {}, per_month_text, should_disable_plan: isDisabled = false } = sku;
  const { price, struck } = pricesOf(sku, isUpgradeRenewalEnabled);
  // For the category "wallet" without a `plan_name` this gives "Wallet Plan".
  const name = features.plan_name || `${capitalizeFirstWord(skuCategory)} Plan`;
  // The service's text needs all three: the upgrade layout, its own switch and a text that isn't
  // empty. If one fails, the chain ends in "Buy Now".
  const title = (isUpgradeRenewalEnabled && sku.show_dynamic_button_text && sku.dynamic_button_text) || 'Buy Now';
  // Corporate plans get the fixed text even if the service sends a description. An empty string
  // draws no line at all.
  const description =
    skuCategory === 'corporate' ? 'Unlimited Candidate Responses' : capitalizeFirstWord(features.description_1);
  // Built once because it has two possible places: beside the name, or in the side column, where
  // its corners are squarer.
  const perMonth = per_month_text ? (
    <Chip
      text={per_month_text}
      color={Colors.chipBlue}
      textColor={Colors.chipBlueText}
      width={100}
      fontWeight="bold"
      style={isUpgradeRenewalEnabled && styles.squareChip}
    />
  ) : null;
  // Several cards may show the same button title, so the spoken label adds the plan and its price.
  const buyLabel = `${title}: ${name}, ${inRupees(price)}`;
  // Screen readers don't announce a strikethrough, and read a label on text only if its role is "image".
  const priceLabel = struck !== undefined && {
    accessibilityRole: 'image' as const,
    accessibilityLabel: `${inRupees(price)}, before ${inRupees(struck)}`,
  };
  // Has no currency sign of its own, because the price line already starts with `RUPEE`. The test
  // is against `undefined`, so that a struck amount of 0 would still be drawn; `false` renders
  // nothing.
  const before = struck !== undefined && <AppTextView style={[styles.price, styles.struck]}>{struck}</AppTextView>;

  return (
    <View style={styles.plan}>
      {features.preferred && (
        <View style={styles.banner}>
          <AppTextView style={styles.bannerText}>{preferredSkuBannerText || 'Best Value'}</AppTextView>
        </View>
      )}
      <View style={[styles.card, features.preferred && styles.preferred]}>
        <View style={styles.header}>
          <View style={styles.texts}>
            <View style={styles.priceAboveName}>
              <View style={styles.nameRow}>
                <AppTextView accessibilityRole="header" style={styles.name}>
                  {name}
                  {features.plan_name_postfix ? (
                    <AppTextView style={styles.postfix}> {features.plan_name_postfix}</AppTextView>
                  ) : null}
                </AppTextView>
                {!isUpgradeRenewalEnabled && perMonth}
              </View>
              <AppTextView {...priceLabel} style={styles.price}>
                {RUPEE} {before} {price}
              </AppTextView>
            </View>
            {description !== '' && <AppTextView style={styles.description}>{description}</AppTextView>}
          </View>
          <View style={styles.side}>
            {isUpgradeRenewalEnabled ? (
              perMonth
            ) : (
              <ButtonV2
                type="primary"
                title={title}
                label={buyLabel}
                width="100%"
                height={38}
                textStyle={styles.buttonText}
                onPress={onClick}
              />
            )}
          </View>
        </View>
        <View style={styles.features}>
          {planFeatures(sku, skuCategory).map(({ label, value, bonus, isLast }) => (
            <PlanFeature
              key={label}
              featureTitle={label}
              featureValue={value}
              bonusValue={bonus}
              excludeRightBorder={isLast}
            />
          ))}
        </View>
        {isUpgradeRenewalEnabled && (
          <ButtonV2
            type={isDisabled ? 'primaryOutlined' : 'primary'}
            title={title}
            label={buyLabel}
            width="100%"
            height={38}
            disabled={isDisabled}
            style={[styles.bottomButton, isDisabled && styles.disabled]}
            onPress={onClick}
          />
        )}
      </View>
    </View>
  );
}

/**
 * `banner` and `card` share the width of 90%, and `preferred` squares the card's upper corners, so
 * that the two join without a gap. Change them together.
 */
const styles = StyleSheet.create({
  plan: { alignItems: 'center', marginBottom: 16 },
  banner: {
    alignItems: 'center',
    width: '90%',
    paddingVertical: 4,
    borderTopLeftRadius: 8,
    borderTopRightRadius: 8,
    backgroundColor: Colors.deepGreen,
  },
  bannerText: { color: Colors.white },
  card: {
    width: '90%',
    padding: 14,
    borderRadius: 8,
    backgroundColor: Colors.white,
    boxShadow: '0 1px 4px rgba(0, 0, 0, 0.2)',
  },
  preferred: { borderWidth: 2, borderTopLeftRadius: 0, borderTopRightRadius: 0, borderColor: Colors.deepGreen },
  header: { flexDirection: 'row', justifyContent: 'space-between', gap: 8 },
  texts: { flex: 1 },
  // Screen readers follow the source order: the name comes first there, the price first on the screen.
  priceAboveName: { flexDirection: 'column-reverse' },
  side: { alignItems: 'flex-end', width: '35%' },
  price: { fontSize: 22, fontWeight: 'bold', color: Colors.bluebrand },
  struck: { textDecorationLine: 'line-through' },
  nameRow: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 6 },
  name: { fontSize: 18, fontWeight: '500', color: Colors.greyText },
  postfix: { fontSize: 18, fontWeight: '500', color: Colors.greenText },
  description: { marginTop: 2, fontSize: 13, fontWeight: '300' },
  squareChip: { borderRadius: 4 },
  buttonText: { fontSize: 13 },
  features: { flexDirection: 'row', marginTop: 12 },
  bottomButton: { marginTop: 10 },
  disabled: { opacity: 0.4 },
});
