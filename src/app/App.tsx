import { NavigationContainer, type NavigationContainerRef } from '@react-navigation/native';
import { StatusBar } from 'expo-status-bar';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaInsetsContext, SafeAreaProvider, SafeAreaView } from 'react-native-safe-area-context';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { navigationRef } from '@/core/navigation/navigation';
import type { StackParams } from '@/core/navigation/routeParams';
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

/** Runs the steps in order. If one throws, the error is reported and the later steps are skipped. */
function runSteps(...steps: (() => void)[]): void {
  try {
    for (const step of steps) step();
  } catch (error) {
    captureException(error);
  }
}

function startOutsideServices(): void {
  startPaymentServices();
  runSteps(
    () => sessionRecording.start(Settings.SESSION_RECORDING_KEY),
    () => AppAnalytics.logEvent(AnalyticsEvents.APP_OPEN),
    fcmNotficationsInit,
    () => void checkInitialNotification(),
    () => cardScanner.initialise(Settings.CARD_SCANNER_API_KEY),
  );
}

/** The whole app is drawn within the safe area, so the screens need no insets of their own. */
const noInsets = { top: 0, right: 0, bottom: 0, left: 0 };

/**
 * Sets `navigationRef`. After a change of the phone's font size, display size or language, Android mounts a new root
 * component before it unmounts the former one, which then must not clear the ref.
 */
function setContainer(container: NavigationContainerRef<StackParams> | null): () => void {
  navigationRef.current = container;
  return () => {
    if (navigationRef.current === container) navigationRef.current = null;
  };
}

/** A link can name a screen that no navigator has. That does nothing, and isn't logged as an error. */
const ignoreAction = () => {};

export function App() {
  useEffect(() => {
    loadFont(appFont, appFontFile).catch(() => {});
    startOutsideServices();
    return () => {
      // A newer root component still uses the checkout.
      if (!navigationRef.current) hostedCheckout.terminate();
    };
  }, []);

  useEffect(followFocus, []);
  useEffect(dropSecondTaps, []);
  const tapFilter = useSecondTapFilter();

  return (
    <ErrorBoundary drawFailure={(retry) => <Failure words={AppStrings.something_went_wrong} onRetry={retry} />}>
      <LanguageAndContentProvider>
        <KeyboardProvider>
          <AboveKeyboard>
            <SafeAreaProvider>
              <StatusBar style="light" />
              <TooltipLayer>
                <SafeAreaView {...tapFilter} style={styles.app}>
                  <SafeAreaInsetsContext.Provider value={noInsets}>
                    <NavigationContainer
                      ref={setContainer}
                      onReady={() => routingInstrumentation.registerNavigationContainer(navigationRef)}
                      onUnhandledAction={ignoreAction}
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
  // The colour shows behind the status bar.
  app: { flex: 1, backgroundColor: Colors.primary },
});
