/*
 * Shows the plans of one category as radio options and buys the selected one. The selection is
 * worked out on each render from the employer's choice, the service's preselection and the plans
 * on sale, and the header, benefits, info text and button all read from it. A new choice goes
 * through `select`, which logs it and stores its key. Each visit logs the card as shown.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Id } from '@/api/endpoint';
import type { Sku, SkuCategoryConfig } from '@/api/endpoints/plans';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { FLAGSMITH_FEATURES, isFeatureEnabled } from '@/core/flags/FlagSmithSetup';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { ButtonV2 } from '@/ui/widgets/ButtonV2';
import { RadioButtonGroup } from '@/ui/widgets/RadioButtonGroup';
import { useOnEachVisit } from '../useOnEachVisit';
import { Benefits } from './Benefits';
import { OptionHeader } from './OptionHeader';
import { PricingPlanHeader } from './PricingPlanHeader';

const events = FeatureAnalyticsEvents.pricing.pricingCard;

interface PricingCardProps {
  data: SkuCategoryConfig;
  /** Gives each option a header, for employers in the experiment that sells database access separately. */
  multiLabelSkus: boolean;
  onBuyNowClick: (sku: Sku, paymentCategory?: string) => void;
}

/** The plans of one category as options, with a button that buys the selected one. */
export function PricingCard({ data, multiLabelSkus, onBuyNowClick }: PricingCardProps) {
  // A missing `skus` is treated as an empty list, which ends in no card.
  const { payment_category: type, skus = [], is_recommended = false } = data;
  // A plan keeps its key when the list on sale changes.
  const plans = skus.map((sku, position) => ({ key: sku.offer_id ?? position, sku }));
  // Undefined until `select` first runs. Compare it with `undefined` and not by truthiness: a plan
  // without an `offer_id` has its position as key, and that may be 0.
  const [chosenKey, setChosenKey] = useState<Id>();
  // The stored choice comes first, then the last plan with `is_selected`, then the first plan. For
  // plans A, B and C with B and C marked, C is selected until another is chosen. If the chosen
  // plan leaves the list, the same order applies again, so the button can't buy a plan that is no
  // longer on sale.
  const choice = plans.find(({ key }) => key === chosenKey) ?? plans.findLast(({ sku }) => sku.is_selected) ?? plans[0];
  const [boxLayout, setBoxLayout] = useState(false);

  const reportOption = (offer_id?: Id) => AppAnalytics.logEvent(events.sku_option_selected, { type, offer_id });
  // A category without plans draws nothing, so it must not be reported as shown.
  useOnEachVisit(() => {
    if (!choice) return;
    AppAnalytics.logEvent(events.pricing_card_shown, { type, recommended: is_recommended });
    // On the first visit the radio buttons report the preselected plan when they mount.
    if (chosenKey !== undefined) reportOption(choice.sku.offer_id);
  });
  // Asked once per mount. Until the answer arrives the options are laid out as a scrollable row.
  useEffect(() => {
    void isFeatureEnabled(FLAGSMITH_FEATURES.NEW_PLAN_STRUCTURE).then(setBoxLayout);
  }, []);

  const select = (chosen?: Id) => {
    // Looks the plan up because a key may be a mere position, which must not be logged as an
    // `offer_id`.
    reportOption(plans.find(({ key }) => key === chosen)?.sku.offer_id);
    setChosenKey(chosen);
  };

  // Has to come after the hooks above, which must run in the same order on every render.
  if (!choice) return null;
  const { key: selection, sku: selected } = choice;
  // These belong to the selected plan and change with it, while `data` holds what the whole
  // category shares.
  const { offer_id, cta, features, plan_info } = selected;
  const title = data.cta_text || 'Buy Now';
  // One option with an offer text is enough to move all headers up.
  const hasChips = skus.some(({ offer_text }) => offer_text);
  // `filter(Boolean)` drops a missing title or subtitle, so no empty line is left in the text.
  const options = plans.map(({ key, sku }) => ({
    key,
    text: [sku.cta?.title, sku.cta?.subtitle].filter(Boolean).join('\n'),
    chipText: sku.offer_text,
    topRender: multiLabelSkus
      ? (isSelected: boolean) => <OptionHeader cta={sku.cta} isSelected={isSelected} isAboveChip={hasChips} />
      : undefined,
  }));

  return (
    <View style={styles.plan}>
      {is_recommended && (
        <View style={styles.recommended}>
          <AppTextView style={styles.recommendedText}>Recommended</AppTextView>
        </View>
      )}
      <View style={styles.card}>
        <PricingPlanHeader
          title={data.plan_title}
          icon={data.plan_icon_url}
          chipText={selected.offer_text}
          planTipText={data.plan_tip?.description}
          planTipIcon={data.plan_tip?.icon_url}
          planDescription={data.plan_description}
          amount={selected.amount}
          discountedAmount={selected.discounted_amount}
          categoryTags={data.sku_category_tags}
        />
        <Benefits
          type={type}
          offer_id={offer_id}
          points={features?.benefits?.points ?? []}
          pointIcons={features?.benefits?.icons}
          pointsDisplayCount={selected.number_of_benefits_display?.mobilewebsite}
        />
        {!multiLabelSkus && cta?.heading ? <AppTextView style={styles.heading}>{cta.heading}</AppTextView> : null}
        <RadioButtonGroup
          options={options}
          preselected={selection}
          selection={selection}
          setSelection={select}
          scrollable={!boxLayout}
          boxLayout={boxLayout}
          selectedStyle={[styles.option, boxLayout && styles.boxedOption, styles.selectedOption]}
          notSelectedStyle={[styles.option, boxLayout && styles.boxedOption]}
          selectedTextStyle={styles.optionText}
          notSelectedTextStyle={styles.optionText}
        />
        {plan_info ? <AppTextView style={styles.info}>{plan_info}</AppTextView> : null}
      </View>
      <ButtonV2
        type="primary"
        title={title}
        label={`${title}: ${data.plan_title ?? ''}`}
        height={38}
        style={styles.button}
        onPress={() => onBuyNowClick(selected, type)}
      />
    </View>
  );
}

/**
 * In `recommended`, 10 of the 16 below the text lie under the card, which leaves 6 visible, the
 * same as above it. `boxedOption` must follow `option` in the style arrays, since the later
 * `marginRight` wins.
 */
const styles = StyleSheet.create({
  plan: { alignItems: 'center', marginBottom: 20 },
  // The card overlaps the lower edge of this bar.
  recommended: {
    alignItems: 'center',
    width: '90%',
    marginBottom: -10,
    paddingTop: 6,
    paddingBottom: 16,
    borderTopLeftRadius: 10,
    borderTopRightRadius: 10,
    backgroundColor: Colors.recommendedBgColor,
  },
  recommendedText: { fontSize: 14, color: Colors.white },
  card: {
    width: '90%',
    padding: 16,
    borderTopLeftRadius: 10,
    borderTopRightRadius: 10,
    backgroundColor: Colors.white,
  },
  heading: { marginBottom: 10, fontSize: 14, color: Colors.greyNew },
  option: {
    minHeight: 44,
    marginRight: 10,
    paddingVertical: 8,
    paddingHorizontal: 8,
    borderWidth: 1,
    borderColor: 'rgba(88, 88, 88, 0.2)',
    borderRadius: 5,
  },
  boxedOption: { marginRight: 0 },
  optionText: { fontSize: 16, color: Colors.primaryNew },
  selectedOption: { borderColor: Colors.primaryNew },
  info: { marginTop: 10, fontSize: 12, color: Colors.text },
  button: { borderTopLeftRadius: 0, borderTopRightRadius: 0 },
});
