import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import type { HomeStore } from '@/stores/dashboard/HomeStore';
import { PlansBannerWrapper } from '@/ui/widgets/PlansBannerWrapper';
import type { Dashboard } from '../Dashboard';
import { Offer } from '../widgets/Offer';
import { CustomerSupport } from './CustomerSupport';
import { OffersCarousel } from './OffersCarousel';

/** What scrolls above the job posts: offers, support, the trial. */
export const ListHeader = ({ dashboard }: { dashboard: Dashboard }) => (
  <>
    <OffersCarousel dashboard={dashboard} />
    <Coupon homeStore={dashboard.homeStore} />
    {/* The money-back guarantee's banner will stand here. */}
    <CustomerSupport homeStore={dashboard.homeStore} />
    <Trial homeStore={dashboard.homeStore} />
  </>
);

/** A festive offer will have the strip of the pricing page instead. */
const Coupon = observer(function Coupon({ homeStore }: { homeStore: HomeStore }) {
  const { couponText, couponCode, isFestiveOffer, offerExpiry, documentBannerDetails } = homeStore;
  if (!couponText || isFestiveOffer) return null;
  return (
    <Offer
      offerName={`${couponCode} APPLIED`}
      text={couponText}
      expiry={offerExpiry}
      style={documentBannerDetails.should_show_document_upload_cta && styles.belowDocuments}
    />
  );
});

const Trial = observer(function Trial({ homeStore }: { homeStore: HomeStore }) {
  const { employer_configuration, free_trial_configuration } = homeStore.userConfig;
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
