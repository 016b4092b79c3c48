/*
 * Lays out the loaded pricing page, from the offers at the top through the plan cards to the
 * contact and trust sections. The plans response decides which banners and cards appear, while the
 * page object holds the top-up and receives each purchase. One flag chooses between two sets of
 * offers and another between two kinds of plan card. The employer's own data decides on the
 * support line and the usage bar.
 */
import { observer } from 'mobx-react-lite';
import { useRef } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';
import type { PlansV2Response } from '@/api/endpoints/plans';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { LoginModel } from '@/core/session/LoginModel';
import { UserConfigurationModel } from '@/core/session/UserConfigurationModel';
import { callToNumber } from '@/core/utility/outsideApps';
import { offerInBar } from '@/stores/plans/offerInBar';
import { isNewPricingUI, isUpgradeRenewalEnabled } from '@/core/flags/pricingFlags';
import type { PricingPage } from '@/stores/plans/PricingPage';
import { CorporateBalanceBar } from '@/ui/offers/CorporateBalanceBar';
import { corporateUsage } from '@/ui/offers/corporateUsage';
import { OfferBannerV2 } from '@/ui/offers/OfferBannerV2';
import { OfferBannerV3 } from '@/ui/offers/OfferBannerV3';
import { RefundGuaranteeBanner } from '@/ui/offers/RefundGuaranteeBanner';
import type { useRefundConfig } from '@/ui/offers/useRefundConfig';
import { Colors } from '@/ui/theme/Colors';
import { useColumnWidth } from '@/ui/theme/column';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { Carousel } from '@/ui/widgets/Carousel';
import { PageScroll } from '@/ui/widgets/PageScroll';
import { ContactSection } from './contact/ContactSection';
import { PriceCardV2 } from './planCards/PriceCardV2';
import { PricingCard } from './planCards/PricingCard';
import { PricingOfferBar } from './PricingOfferBar';
import { TopUpCard } from './topUp/TopUpCard';
import { Customers } from './trust/Customers';
import { FAQs } from './trust/FAQs';
import { Reviews } from './trust/Reviews';
import { WhyPayForZentrovia } from './trust/WhyPayForZentrovia';

/**
 * The type of `refund` is taken from the hook, so it stays in step with what the hook returns. The
 * hook itself runs in the parent.
 */
interface PricingContentProps {
  page: PricingPage;
  plans: PlansV2Response;
  refund: ReturnType<typeof useRefundConfig>;
}

/** The pricing page once its plans are loaded. */
export const PricingContent = observer(function PricingContent({ page, plans, refund }: PricingContentProps) {
  // Only the first number is used. If the list is missing or empty, this is undefined and the
  // support line is left out. The line also needs an odd user id: 7 % 2 is 1 and shows it, 8 % 2
  // is 0 and doesn't.
  const supportNumber = plans.contact_support_numbers?.[0];
  const offer = offerInBar(plans);
  // Lets the contact section move the page through `onThanks`. A `top` of 500 scrolls to 484,
  // which leaves 16 points free above that spot.
  const scroll = useRef<ScrollView>(null);
  return (
    <PageScroll ref={scroll} style={page.multiLabelSkus && { backgroundColor: Colors.newPricingBgColor }}>
      <Offers plans={plans} />
      {refund.refundBannerEnabled && (
        <RefundGuaranteeBanner
          source="pricing"
          money_back_experiment_segment={refund.moneyBackExperimentSegment}
          refund_banner_text_config={refund.refundBannerTextConfig}
        />
      )}
      {offer && <PricingOfferBar {...offer} />}
      {/* Employers with an even id find the number in `ContactSection` instead. */}
      {supportNumber && LoginModel.data.userId % 2 !== 0 && (
        <SupportLine number={supportNumber} isFirst={!plans.auto_apply_code} />
      )}
      <View style={styles.plans}>
        {page.topUp && (
          <TopUpCard
            // Another offer begins anew, since the quantities were chosen for the old prices.
            key={JSON.stringify(page.topUp)}
            {...page.topUp}
            onBuyNow={(counts) => page.buyTopUp(counts)}
            onCancel={() => page.cancelTopUp()}
          />
        )}
        <PlanCards page={page} plans={plans} />
      </View>
      <ContactSection supportNumber={supportNumber} onThanks={(top) => scroll.current?.scrollTo({ y: top - 16 })} />
      <WhyPayForZentrovia />
      <Customers />
      <Reviews />
      <FAQs />
    </PageScroll>
  );
});

/** The top of the page: offer banners and, for corporate employers, the usage of their plan. */
const Offers = observer(function Offers({ plans }: Pick<PricingContentProps, 'plans'>) {
  // Only the carousel needs the width, but the hook must run before the early return below, since
  // React expects the same hooks on each render.
  const width = useColumnWidth();
  const { offer_banner_list: banners = [], auto_apply_code: coupon } = plans;
  const account = UserConfigurationModel.response;
  // Without the flag there is at most one banner, for a festive coupon. The banner list and the
  // usage bar aren't drawn in this case, and without a coupon the result is null.
  if (!isUpgradeRenewalEnabled()) {
    return coupon?.is_festive_offer ? (
      <OfferBannerV2
        title={coupon.offer_name}
        content={coupon.text_mobile}
        icon={coupon.icon_mobile}
        iconHeight={coupon.icon_mobile_height}
        iconWidth={coupon.icon_mobile_width}
      />
    ) : null;
  }
  // The two parts are independent, so both, one or neither may appear. The carousel gets its width
  // in whole points: a column of 411.4 gives 411.
  return (
    <>
      {account.employer_type === 'corporate' && (
        <CorporateBalanceBar {...corporateUsage(account.employer_configuration)} />
      )}
      {banners.length > 0 && (
        <Carousel
          data={banners}
          length={banners.length}
          contentWidth={Math.trunc(width)}
          containerStyles={styles.carousel}
          renderItemView={(item) => (
            <View style={styles.banner}>
              <OfferBannerV3 item={item} />
            </View>
          )}
        />
      )}
    </>
  );
});

/**
 * Both layouts end in `page.buyPlan`. A `PricingCard` stands for a whole category and reports the
 * chosen sku and type itself, while a `PriceCardV2` stands for one sku, so the category is filled
 * in here.
 */
const PlanCards = observer(function PlanCards({ page, plans }: Omit<PricingContentProps, 'refund'>) {
  // The cards follow the key order of `plans_config`, and a missing config gives no cards.
  const categories = Object.entries(plans.plans_config ?? {});
  if (!isNewPricingUI()) {
    return categories.map(([category, config]) => (
      <PricingCard
        key={category}
        data={config}
        multiLabelSkus={page.multiLabelSkus}
        onBuyNowClick={(sku, type) => page.buyPlan(sku, type)}
      />
    ));
  }
  // The cards of all categories form one flat list: categories with 3 and 2 skus give 5 cards, and
  // one without skus adds none. Positions start at 0 in each category, so the key needs the
  // category as well to stay unique.
  return categories.flatMap(([category, { skus = [], preferred_plan_text }]) =>
    skus.map((sku, position) => (
      <PriceCardV2
        key={`${category}-${position}`}
        sku={sku}
        skuCategory={category}
        preferredSkuBannerText={preferred_plan_text}
        isUpgradeRenewalEnabled={isUpgradeRenewalEnabled()}
        onClick={() => page.buyPlan(sku, category)}
      />
    )),
  );
});

/**
 * `isFirst` adds a top margin of 10. The page sets it if the plans bring no `auto_apply_code`.
 */
function SupportLine({ number, isFirst }: { number: string; isFirst: boolean }) {
  // The event is logged before the call is started, since that may take the employer out of the
  // app.
  const call = () => {
    AppAnalytics.logEvent(FeatureAnalyticsEvents.pricing.support_number_clicked, {
      newPricingUIEnabled: isNewPricingUI(),
    });
    callToNumber(number);
  };
  return (
    <AppTextView style={[styles.support, isFirst && styles.firstSupport]}>
      Call us on{' '}
      <AppTextView accessibilityRole="link" style={styles.number} onPress={call}>
        {number}
      </AppTextView>{' '}
      for any queries
    </AppTextView>
  );
}

const styles = StyleSheet.create({
  carousel: { alignItems: 'center', marginVertical: 10 },
  banner: { marginHorizontal: 10 },
  support: { textAlign: 'center' },
  firstSupport: { marginTop: 10 },
  number: { textDecorationLine: 'underline', color: Colors.primaryNew },
  plans: { marginTop: 16 },
});
