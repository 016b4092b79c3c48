/*
 * Draws the two tabs of the profile page and marks the current one. The choice is kept in the
 * store's currentTab and not here, because the page around it reads the same value to pick the
 * content.
 */
import { observer } from 'mobx-react-lite';
import { Pressable, StyleSheet, View } from 'react-native';
import { useStore } from '@/core/stores/useStore';
import { clickOnKey } from '@/platform/clickOnKey';
import { AppStrings } from '@/core/strings/AppStrings';
import { CompanyProfileStore } from '@/stores/companyProfile/CompanyProfileStore';
import { ProfileIcon } from '@/ui/icons/ProfileIcon';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';

/** The headings of the two tabs: the company's details, and the employer's own. */
export const ProfileTabs = observer(function ProfileTabs() {
  const store = useStore(CompanyProfileStore);
  // The order is a contract: the index is what goes into currentTab, and the page shows the
  // company's details for 0. A new or moved tab needs a matching change there. With "as const" the
  // icon names keep their exact types for ProfileIcon.
  const tabs = [
    { icon: 'ic_building', size: 25, label: AppStrings.company_details },
    { icon: 'ic_person', size: 30, label: AppStrings.my_details },
  ] as const;
  return (
    <View accessibilityRole="tablist" style={styles.bar}>
      {tabs.map(({ icon, size, label }, index) => {
        const isShown = index === store.currentTab;
        // The props from clickOnKey are spread last, so they would win over props of the same name
        // above.
        return (
          <Pressable
            key={icon}
            accessibilityRole="tab"
            accessibilityLabel={label}
            aria-selected={isShown}
            style={[styles.tab, isShown && styles.shown]}
            onPress={() => {
              // This assignment is all that switching takes: the observers of currentTab redraw
              // themselves.
              store.currentTab = index;
            }}
            {...clickOnKey(' ')}
          >
            <View style={styles.icon}>
              <ProfileIcon name={icon} size={size} color={isShown ? Colors.primary : Colors.text} />
            </View>
            <AppTextView style={[styles.label, isShown && styles.shownLabel]}>{label}</AppTextView>
          </Pressable>
        );
      })}
    </View>
  );
});

/**
 * Every tab has a bottom border of 2, transparent unless selected, so nothing shifts on switching.
 * The icon box is as high as the larger icon, 30, which keeps both labels on one line.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', backgroundColor: Colors.white },
  tab: {
    flex: 1,
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 4,
    paddingVertical: 8,
    borderBottomWidth: 2,
    borderBottomColor: Colors.transparent,
  },
  shown: { borderBottomColor: Colors.primary },
  // The two icons differ in size.
  icon: { justifyContent: 'center', height: 30 },
  label: { fontSize: 13, fontWeight: '300', textAlign: 'center' },
  shownLabel: { fontWeight: 'bold', color: Colors.primary },
});
