/*
 * Shows the plan offers as a carousel, but only with the upgrade flag on and at least one offer in
 * the store. Each offer chooses between a plain banner and one with a button, and the top-up flag
 * sets which button banner is used for the whole list.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import type { OfferBannerItem } from '@/api/endpoints/plans';
import { AppConstants } from '@/core/AppConstants';
import { OfferBannerV3 } from '@/ui/offers/OfferBannerV3';
import { Colors } from '@/ui/theme/Colors';
import { useColumnWidth } from '@/ui/theme/column';
import { Carousel } from '@/ui/widgets/Carousel';
import { CTABanner } from '@/ui/widgets/CTABanner';
import type { Dashboard } from '../Dashboard';

export const OffersCarousel = observer(function OffersCarousel({ dashboard }: { dashboard: Dashboard }) {
  const { homeStore, topUpEnabled } = dashboard;
  // Must stay above the early returns: React needs the same hooks in each render, and the flag can
  // turn on between two renders.
  const width = useColumnWidth();
  if (!homeStore.isUpgradeRenewalEnabled) return null;
  const offers = homeStore.offerBannerList;
  if (!offers.length) return null;
  const ButtonBanner = topUpEnabled ? TopUpBanner : PlansOfferBanner;
  return (
    <Carousel
      data={offers}
      length={offers.length}
      contentWidth={width}
      containerStyles={styles.carousel}
      renderItemView={(offer) =>
        offer.should_use_cta_banner ? (
          <ButtonBanner offer={offer} />
        ) : (
          <View style={styles.banner}>
            <OfferBannerV3 item={offer} />
          </View>
        )
      }
    />
  );
});

/**
 * Uses the offer's own button fields and a different payment source from the plans banner, so
 * payments begun from the two can be told apart.
 */
const TopUpBanner = ({ offer }: { offer: OfferBannerItem }) => (
  <CTABanner
    title={offer.cta_title}
    content={offer.cta_sub_title}
    ctaText={offer.cta_button_text ?? ''}
    ctaPosition="right"
    expiry={offer.expiry}
    mainContainerStyle={[styles.banner, styles.topUp]}
    paymentSource={AppConstants.PAYMENT_FROM_DASHBORD_BANNER}
  />
);

/**
 * The web texts step in when a mobile text is missing or empty, because || also passes over ''.
 * The button text uses ??, so only null or undefined is replaced.
 */
const PlansOfferBanner = ({ offer }: { offer: OfferBannerItem }) => (
  <CTABanner
    title={offer.mobile_title || offer.web_title}
    content={offer.mobile_description || offer.web_description}
    ctaText={offer.cta_text ?? ''}
    expiry={offer.expiry}
    mainContainerStyle={styles.banner}
    paymentSource={AppConstants.PAYMENT_FROM_DASHBORD_BANNER_OLD}
  />
);

const styles = StyleSheet.create({
  carousel: { marginVertical: 10 },
  banner: { marginHorizontal: 10 },
  topUp: { minHeight: 93, borderWidth: 1, borderColor: Colors.borderGrey, backgroundColor: Colors.dimYellow },
});
