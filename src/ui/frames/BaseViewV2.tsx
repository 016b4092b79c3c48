import { NavigationContext } from '@react-navigation/native';
import { type ComponentType, type ReactNode, useContext, useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { navigation } from '@/core/navigation/navigation';
import { leaveApp, onBackKey } from '@/platform/backKey';
import { Colors } from '@/ui/theme/Colors';
import { PageHeader } from './PageHeader';

interface BaseViewV2Props {
  /** Title of the header, and name of the page in analytics. */
  pageName?: string;
  showHeader?: boolean;
  /** Replaces the frame's own header. */
  Header?: ComponentType;
  showBack?: boolean;
  isLoading?: boolean;
  /** Replaces the content while `isLoading`. */
  Loader?: ComponentType;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Without a previous screen, the back key leaves the app on these pages. On all others, it opens the home. */
const entryPages: (string | undefined)[] = ['LoginV2', 'PreloginPage'];

/** Page frame without a store: the screen passes its state as properties. */
export function BaseViewV2({
  pageName,
  showHeader = true,
  Header,
  showBack = false,
  isLoading = false,
  Loader,
  style,
  children,
}: BaseViewV2Props) {
  const [page] = useState(pageName);
  const navigator = useContext(NavigationContext);
  useEffect(
    () =>
      onBackKey(() => {
        // A tab stays mounted while another one is open, and must not handle the key then.
        if (navigator?.isFocused() === false) return false;
        AppAnalytics.logEvent(FeatureAnalyticsEvents.hardware_back_button_pressed, { page });
        navigation.goBack(entryPages.includes(page) ? leaveApp : undefined);
        return true;
      }),
    [page, navigator],
  );

  return (
    <View style={[styles.page, style]}>
      {showHeader && (Header ? <Header /> : <PageHeader pageName={pageName} showBack={showBack} />)}
      {isLoading ? Loader && <Loader /> : children}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.baseTemplateBg },
});
