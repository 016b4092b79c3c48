import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { fillDataPreHand, getPrefilledConfig } from '@/api/prefetch';
import { AppConstants } from '@/core/AppConstants';
import type { StackParams } from '@/core/navigation/routeParams';
import { storageKeys } from '@/core/session/keys';
import { localMidnight } from '@/core/utility/dates';
import { DateTimeUtility } from '@/core/utility/DateTimeUtility';
import { secureStorage } from '@/platform/secureStorage';
import { storage } from '@/platform/storage';
import { Colors } from '@/ui/theme/Colors';
import { leaveSplashForNotification } from '../startup/leaveSplashForNotification';

/** Time (ms) before the target of the notification opens. */
const SHOWN_FOR = 500;
const DAYS_BETWEEN_DOWNLOADS = 7;

/** Downloads the lookup tables of the job-post form if they are missing or older than `DAYS_BETWEEN_DOWNLOADS`. */
async function loadConfigFiles(): Promise<void> {
  const isDownloaded = (await storage.read(storageKeys.ARE_JSON_CHANGED)) !== null;
  const day = await storage.read(storageKeys.LAST_CONFIG_SYNC_TIME);
  const isFresh = DateTimeUtility.getGapsBetweenTwoDates(localMidnight(), day ?? '') <= DAYS_BETWEEN_DOWNLOADS;
  if (!isDownloaded || !isFresh) fillDataPreHand();
}

/** Shown after a tap on a notification, until the notification's target opens. */
export default function SplashScreen() {
  const { key } = useRoute<RouteProp<StackParams, 'SplashScreen'>>();

  useEffect(() => {
    AppConstants.APP_OPEN_SOURCE = 'Self';
    secureStorage.get(storageKeys.ACCESS_TOKEN).then(
      (token) => {
        AppConstants.APP_TOKEN = token;
      },
      () => {},
    );
    void loadConfigFiles();
    getPrefilledConfig();
    const timer = setTimeout(() => void leaveSplashForNotification(key), SHOWN_FOR);
    return () => clearTimeout(timer);
  }, [key]);

  return (
    <View style={styles.screen}>
      <Image
        source={require('@/Assets/Images/Splash_screen.webp')}
        style={styles.picture}
        resizeMode="contain"
        accessibilityLabel="Quenvar"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: Colors.white },
  // The picture's own size, or less on a smaller screen.
  picture: { width: 300, height: 400, maxWidth: '100%', maxHeight: '100%' },
});
