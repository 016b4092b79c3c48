/*
 * Lays out the back button followed by whatever the caller passes as children. The button needs
 * nothing from the caller, since it logs the press and goes back by itself.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { navigation } from '@/core/navigation/navigation';
import { AppStrings } from '@/core/strings/AppStrings';
import { MaterialCommunityIcons } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';
import { Touchable } from '@/ui/widgets/Touchable';

function goBack(): void {
  // Logged before navigating, while this page is still the one in front.
  AppAnalytics.logEvent(FeatureAnalyticsEvents.software_back_button_pressed, { page: 'Database' });
  navigation.goBack();
}

/** The first row of the header. It uses no store, because it is shown while the code of the page is still loading. */
export const DatabaseTitle = ({ children }: { children: ReactNode }) => (
  <View style={styles.row}>
    <Touchable label={AppStrings.back} style={styles.back} onPress={goBack}>
      <MaterialCommunityIcons name="arrow-left" size={24} color={Colors.primaryNew} />
    </Touchable>
    {children}
  </View>
);

/**
 * The row doesn't stretch its children. One that should fill the space beside the back button must
 * bring `flex: 1`, as the job title and its skeleton do. That pushes the edit button to the far
 * end.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 6,
    paddingVertical: 4,
    backgroundColor: Colors.white,
  },
  back: { alignItems: 'center', justifyContent: 'center', width: 44, height: 44 },
});
