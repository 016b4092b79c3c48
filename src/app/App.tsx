import { NavigationContainer } from '@react-navigation/native';
import { StatusBar } from 'expo-status-bar';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaInsetsContext, SafeAreaProvider, SafeAreaView } from 'react-native-safe-area-context';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { navigationRef } from '@/core/navigation/navigation';
import { AppStrings } from '@/core/strings/AppStrings';
import { cardScanner } from '@/platform/cardScanner';
import { captureException, routingInstrumentation } from '@/platform/crashReports';
import { followFocus } from '@/platform/focus';
import { loadFont } from '@/platform/fonts';
import { hostedCheckout } from '@/platform/hostedCheckout';
import { AboveKeyboard, KeyboardProvider } from '@/platform/keyboard';
import { dropSecondTaps, useSecondTapFilter } from '@/platform/secondTap';
import { sessionRecording } from '@/platform/sessionRecording';
import { Settings } from '@/settings';
import { startPaymentServices } from '@/stores/checkout/paymentServices';
import { LanguageAndContentProvider } from '@/ui/language/LanguageAndContentContext';
import { appFont, appFontFile } from '@/ui/theme/appFont';
import { Colors } from '@/ui/theme/Colors';
import { ToastHost } from '@/ui/toast/ToastHost';
import { ErrorBoundary } from '@/ui/widgets/ErrorBoundary';
import { TooltipLayer } from '@/ui/widgets/TooltipLayer';
import { AppNavigator } from './navigation/AppNavigator';
import { Failure } from './navigation/Failure';
import { checkInitialNotification, fcmNotficationsInit } from './notifications/NotificationService';

/** Runs the steps in order; one that fails is reported and keeps the rest of its group from running. */
function start(...steps: (() => void)[]): void {
  try {
    for (const step of steps) step();
  } catch (error) {
    captureException(error);
  }
}

function startOutsideServices(): void {
  startPaymentServices();
  start(
    () => sessionRecording.start(Settings.SESSION_RECORDING_KEY),
    () => AppAnalytics.logEvent(AnalyticsEvents.APP_OPEN),
    fcmNotficationsInit,
    () => void checkInitialNotification(),
    () => cardScanner.initialise(Settings.CARD_SCANNER_API_KEY),
  );
}

/** Within the safe area nothing has to keep clear of anything. */
const noInsets = { top: 0, right: 0, bottom: 0, left: 0 };

/** A screen that isn't there is no error: the person stays where they are. */
const stayHere = () => {};

export function App() {
  useEffect(() => {
    loadFont(appFont, appFontFile).catch(() => {});
    startOutsideServices();
    return () => hostedCheckout.terminate();
  }, []);

  useEffect(followFocus, []);
  useEffect(dropSecondTaps, []);
  const page = useSecondTapFilter();

  return (
    <ErrorBoundary drawFailure={(retry) => <Failure words={AppStrings.something_went_wrong} onRetry={retry} />}>
      <LanguageAndContentProvider>
        <KeyboardProvider>
          <AboveKeyboard>
            <SafeAreaProvider>
              <StatusBar style="light" />
              <TooltipLayer>
                <SafeAreaView {...page} style={styles.app}>
                  <SafeAreaInsetsContext.Provider value={noInsets}>
                    <NavigationContainer
                      ref={navigationRef}
                      onReady={() => routingInstrumentation.registerNavigationContainer(navigationRef)}
                      onUnhandledAction={stayHere}
                      documentTitle={{ formatter: () => 'Quenvar' }}
                    >
                      <AppNavigator />
                    </NavigationContainer>
                  </SafeAreaInsetsContext.Provider>
                  <ToastHost />
                </SafeAreaView>
              </TooltipLayer>
            </SafeAreaProvider>
          </AboveKeyboard>
        </KeyboardProvider>
      </LanguageAndContentProvider>
    </ErrorBoundary>
  );
}

const styles = StyleSheet.create({
  // Shows behind the status bar.
  app: { flex: 1, backgroundColor: Colors.primary },
});
