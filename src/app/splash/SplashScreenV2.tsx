import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import { AppConstants } from '@/core/AppConstants';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import type { StackParams } from '@/core/navigation/routeParams';
import { Colors } from '@/ui/theme/Colors';
import { leaveSplash } from '../navigation/firstScreen';
import { restoreLanguage } from '../startup/restoreLanguage';

const SHOWN_FOR = 1000;

/** Its height by its width. */
const BOTTOM_PICTURE = 420 / 1080;

/**
 * The first screen of every start. It also covers the time in which a link signs the employer in, and leads
 * on only if the link has opened nothing.
 */
export function SplashScreenV2() {
  const { key, params } = useRoute<RouteProp<StackParams, 'SplashScreenV2'>>();
  const [isCover] = useState(Boolean(params?.reload));
  const { width } = useWindowDimensions();

  useEffect(() => {
    AppAnalytics.logEvent(FeatureAnalyticsEvents.signup_flow.land_on_splashscreen_v2);
    AppConstants.APP_OPEN_SOURCE = 'Self';
    void restoreLanguage(isCover);
    const timer = setTimeout(() => void leaveSplash(key), isCover ? 0 : SHOWN_FOR);
    return () => clearTimeout(timer);
  }, [isCover, key]);

  return (
    <View style={styles.screen}>
      <Image
        source={require('@/Assets/Images/splash_screen_center.png')}
        style={[styles.center, { width: width * 0.6, height: width * 0.6 }]}
        resizeMode="contain"
        accessibilityLabel="Quenvar"
      />
      <Image
        source={require('@/Assets/Images/splash_screen_bottom.png')}
        style={{ width, height: width * BOTTOM_PICTURE }}
        resizeMode="contain"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'flex-end', backgroundColor: Colors.white },
  center: { alignSelf: 'center', marginBottom: 50 },
});
