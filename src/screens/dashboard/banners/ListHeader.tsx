/*
 * Stacks the banners in a fixed order and leaves it to the conditional ones to hide themselves.
 * Coupon, money-back and trial are separate observers, so a change in the store renders only the
 * parts that read the changed value. The upgrade flag divides the offers: while it is on, the
 * carousel may show and the festive coupon banner gives way.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import type { HomeStore } from '@/stores/dashboard/HomeStore';
import { OfferBannerV2 } from '@/ui/offers/OfferBannerV2';
import { RefundGuaranteeBanner } from '@/ui/offers/RefundGuaranteeBanner';
import { PlansBannerWrapper } from '@/ui/widgets/PlansBannerWrapper';
import type { Dashboard } from '../Dashboard';
import { Offer } from '../widgets/Offer';
import { CustomerSupport } from './CustomerSupport';
import { OffersCarousel } from './OffersCarousel';

/** The banners above the job posts. They scroll with the list. */
export const ListHeader = ({ dashboard }: { dashboard: Dashboard }) => (
  <>
    <OffersCarousel dashboard={dashboard} />
    <Coupon homeStore={dashboard.homeStore} />
    <MoneyBack homeStore={dashboard.homeStore} />
    <CustomerSupport homeStore={dashboard.homeStore} />
    <Trial homeStore={dashboard.homeStore} />
  </>
);

const Coupon = observer(function Coupon({ homeStore }: { homeStore: HomeStore }) {
  const { couponText, couponCode, isFestiveOffer, offerName, offerExpiry, documentBannerDetails } = homeStore;
  // Without a text there is nothing to announce, whatever the code or offer name says.
  if (!couponText) return null;
  // Adds 20 of space on top while the document upload button is due. Otherwise the value is falsy,
  // which React Native ignores as a style.
  const place = documentBannerDetails.should_show_document_upload_cta && styles.belowDocuments;
  // An ordinary coupon shows whether or not the upgrade flag is on. A code of SAVE10 reads "SAVE10
  // APPLIED".
  if (!isFestiveOffer) {
    return <Offer offerName={`${couponCode} APPLIED`} text={couponText} expiry={offerExpiry} style={place} />;
  }
  if (homeStore.isUpgradeRenewalEnabled) return null;
  return (
    <View style={place}>
      <OfferBannerV2
        title={offerName}
        content={couponText}
        icon={homeStore.couponIcon}
        iconHeight={homeStore.couponIconHeight}
        iconWidth={homeStore.couponIconWidth}
      />
    </View>
  );
});

const MoneyBack = observer(function MoneyBack({ homeStore }: { homeStore: HomeStore }) {
  return (
    homeStore.refundBannerEnabled && (
      <RefundGuaranteeBanner
        source="dashboard"
        money_back_experiment_segment={homeStore.moneyBackExperimentSegment}
        refund_banner_text_config={homeStore.refundBannerTextConfig}
      />
    )
  );
});

const Trial = observer(function Trial({ homeStore }: { homeStore: HomeStore }) {
  // The trial settings may be missing, but userConfig itself must exist even before anything has
  // loaded, or this line throws.
  const { employer_configuration, free_trial_configuration } = homeStore.userConfig;
  // The extra 8 below applies to exactly one job post, not to an empty list or to two.
  return (
    <PlansBannerWrapper
      userConfig={employer_configuration}
      isFreeTrial={free_trial_configuration?.is_free_trial_active}
      wrapperStyle={[styles.trial, homeStore.data.length === 1 && styles.aboveOneJob]}
    />
  );
});

const styles = StyleSheet.create({
  belowDocuments: { marginTop: 20 },
  trial: { marginHorizontal: 10 },
  aboveOneJob: { marginBottom: 8 },
});
