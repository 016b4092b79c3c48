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

/** What candidates see of the company, for the employer to write. */
const CompanyProfile = observer(function CompanyProfile() {
  const store = useStore(CompanyProfileStore);
  useEffect(() => {
    AppAnalytics.logEvent(AnalyticsEvents.LAND_ON_COMPANY_PROFILE);
    void store.getData();
    return () => store.reset();
  }, [store]);
  return (
    <BaseViewNew storeObject={store} title="Profile" onErrorRetryPress={() => void store.getData()}>
      {/* Without the profile there is nothing to edit. */}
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
