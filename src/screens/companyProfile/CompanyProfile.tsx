/*
 * Builds the company profile page and ties the store's data to the page's lifetime: loaded on
 * mounting, reset on unmounting. The parts below receive no props and read CompanyProfileStore
 * themselves. ProfileTabs writes currentTab, and this component reacts by swapping the content
 * under the tabs.
 */
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { useStore } from '@/core/stores/useStore';
import { CompanyProfileStore } from '@/stores/companyProfile/CompanyProfileStore';
import { BaseViewNew } from '@/ui/frames/BaseViewNew';
import { Colors } from '@/ui/theme/Colors';
import { PageScroll } from '@/ui/widgets/PageScroll';
import { CompanyBasicDetails } from './CompanyBasicDetails';
import { PersonalDetails } from './PersonalDetails';
import { ProfileCompanyDetails } from './ProfileCompanyDetails';
import { ProfileTabs } from './ProfileTabs';

/** The company's profile, which candidates see and the employer edits here. */
const CompanyProfile = observer(function CompanyProfile() {
  const store = useStore(CompanyProfileStore);
  // The store is the only dependency, so switching tabs or editing doesn't load again. The cleanup
  // resets the store when the page goes.
  useEffect(() => {
    AppAnalytics.logEvent(AnalyticsEvents.LAND_ON_COMPANY_PROFILE);
    void store.getData();
    return () => store.reset();
  }, [store]);
  // Retrying calls getData again without logging another landing. Tab 0 shows the company's
  // details, and any other value the personal ones.
  return (
    <BaseViewNew storeObject={store} title="Profile" onErrorRetryPress={() => void store.getData()}>
      {/* A profile that couldn't be loaded can't be edited. */}
      {!store.showErrorValue && (
        <PageScroll style={styles.page} contentContainerStyle={styles.content}>
          <CompanyBasicDetails />
          <ProfileTabs />
          {store.currentTab === 0 ? <ProfileCompanyDetails /> : <PersonalDetails />}
        </PageScroll>
      )}
    </BaseViewNew>
  );
});

const styles = StyleSheet.create({
  page: { backgroundColor: Colors.bgGrey },
  content: { gap: 12, paddingBottom: 24 },
});

export default CompanyProfile;
