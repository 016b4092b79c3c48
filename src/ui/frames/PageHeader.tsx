/*
 * Draws the title row of a page with one button, either the back arrow or the menu. Each press is
 * first logged with the page name and then passed to `navigation`. The component holds no state,
 * so a new `pageName` changes both the title and the logged name at once.
 */
import { StyleSheet, View } from 'react-native';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { navigation } from '@/core/navigation/navigation';
import { AppStrings } from '@/core/strings/AppStrings';
import { Feather, MaterialCommunityIcons } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { Touchable } from '@/ui/widgets/Touchable';

interface PageHeaderProps {
  /** The title, and the name of the page in analytics. */
  pageName?: string;
  /** Whether there is a back button instead of the menu. */
  showBack: boolean;
}

/** The header of `BaseViewV2`. */
export function PageHeader({ pageName, showBack }: PageHeaderProps) {
  return (
    <View style={styles.header}>
      {showBack ? (
        <Touchable
          label={AppStrings.back}
          onPress={() => {
            // Logs the current name, while the back key in `BaseViewV2` keeps logging the name
            // from its first render.
            AppAnalytics.logEvent(FeatureAnalyticsEvents.software_back_button_pressed, { page: pageName });
            // Passes no fallback, unlike the back key: without a previous screen, the arrow opens
            // the home even on `LoginV2`.
            navigation.goBack();
          }}
        >
          <MaterialCommunityIcons name="arrow-left" size={25} color={Colors.white} />
        </Touchable>
      ) : (
        <Touchable
          label={AppStrings.menu}
          onPress={() => {
            AppAnalytics.logEvent(FeatureAnalyticsEvents.humburger_menu_cta_pressed, { page: pageName });
            navigation.openDrawer();
          }}
        >
          <Feather name="menu" size={25} color={Colors.white} />
        </Touchable>
      )}
      <AppTextView isPageTitle style={styles.title}>
        {pageName}
      </AppTextView>
    </View>
  );
}

/**
 * `flexShrink` makes a long title wrap inside the row instead of running past its edge.
 */
const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 10,
    paddingLeft: 20,
    backgroundColor: Colors.primaryNew,
  },
  title: { flexShrink: 1, marginLeft: 20, fontSize: 20, color: Colors.white },
});
