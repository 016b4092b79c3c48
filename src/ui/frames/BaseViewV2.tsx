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
  /** The header's title, and the page that the frame's events name. */
  pageName?: string;
  showHeader?: boolean;
  /** Drawn in place of the frame's own header. */
  Header?: ComponentType;
  showBack?: boolean;
  isLoading?: boolean;
  /** Drawn in place of the content while `isLoading`. */
  Loader?: ComponentType;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Pages from which the back key leaves the app when there is no screen before them. */
const entryPages: (string | undefined)[] = ['LoginV2', 'PreloginPage'];

/** The frame of the newer screens. It has no store: the page says itself what it shows. */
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
        // A tab stays there behind the others.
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
