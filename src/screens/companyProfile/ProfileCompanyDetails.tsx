/*
 * Puts together the company tab of the profile from four cards stacked in a fixed order. The
 * address and gallery cards defined here add a frame and a hint around Map and Gallery. Each
 * observes the store by itself, so a running upload redraws the gallery card and not the whole
 * tab.
 */
import { observer } from 'mobx-react-lite';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useStore } from '@/core/stores/useStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { CompanyProfileStore } from '@/stores/companyProfile/CompanyProfileStore';
import { MOST_PHOTOS } from '@/stores/companyProfile/OfficeGallery';
import { ProfileIcon } from '@/ui/icons/ProfileIcon';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { BasicDetailsCard } from './BasicDetailsCard';
import { Gallery } from './Gallery';
import { Hint } from './Hint';
import { Map } from './Map';
import { PerksCard } from './PerksCard';
import { ProfileCard } from './ProfileCard';

/**
 * The address line is left out while location_address is empty; the hint and the map stay, so that
 * an address can still be set.
 */
const InterviewAddressCard = observer(function InterviewAddressCard() {
  const { location_address } = useStore(CompanyProfileStore);
  return (
    <ProfileCard title="Interview Address">
      {location_address !== '' && (
        <View style={styles.address}>
          <ProfileIcon name="ic_location" size={20} color={Colors.primary} />
          <AppTextView style={styles.addressText}>{location_address}</AppTextView>
        </View>
      )}
      <Hint text={AppStrings.sharing_exact_address_will_help_candidates_to_reach_you_easily} />
      <Map />
    </ProfileCard>
  );
});

/**
 * The count in the title covers every entry of the gallery, including photos that are still
 * uploading or were not saved. With three entries it starts with "(3/". The limit is only
 * displayed here, not enforced.
 */
const GalleryCard = observer(function GalleryCard() {
  const { gallery, uploads } = useStore(CompanyProfileStore);
  // With no uploads running, control is false, which React draws as nothing. The spinner stays
  // until the number of uploads is back at 0.
  return (
    <ProfileCard
      title={
        <>
          {AppStrings.office_gallery}
          <AppTextView style={styles.count}>
            {' '}
            ({gallery.length}/{MOST_PHOTOS})
          </AppTextView>
        </>
      }
      control={uploads > 0 && <ActivityIndicator accessibilityLabel="Uploading" color={Colors.primary} />}
    >
      <Gallery />
      <Hint text={AppStrings.helps_candidates_to_know_more_about_your_work_place} />
    </ProfileCard>
  );
});

/** The tab with the company's details: a card for each kind. */
export const ProfileCompanyDetails = () => (
  <>
    <BasicDetailsCard />
    <InterviewAddressCard />
    <GalleryCard />
    <PerksCard />
  </>
);

const styles = StyleSheet.create({
  address: { flexDirection: 'row', gap: 8 },
  addressText: { flex: 1, color: Colors.text_dark },
  count: { fontSize: 12 },
});
