/*
 * Connects the sign-in flow to the page that shows it. One SignInFlow object holds the state and
 * is shared with the panel, and the observer redraws the page when the values it reads change. A
 * code detected in an SMS arrives as a platform event and goes both to the boxes and to the flow.
 * The request for notifications and the question about the user's intent appear over the page when
 * their conditions hold.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useRef, useState } from 'react';
import { Keyboard, type LayoutChangeEvent, type ScrollView, StyleSheet } from 'react-native';
import { AppConstants } from '@/core/AppConstants';
import { codepushRestartConfig } from '@/core/codepushRestartConfig';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { shouldRequestNotificationPermission } from '@/core/notifications/permission';
import { EventTransfer } from '@/platform/eventTransfer';
import { NotificationPermission } from '@/screens/notifications/NotificationPermission';
import { SignInFlow } from '@/stores/signIn/SignInFlow';
import { BaseViewV2 } from '@/ui/frames/BaseViewV2';
import { Colors } from '@/ui/theme/Colors';
import { useIsInFront } from '@/ui/useIsInFront';
import { PageScroll } from '@/ui/widgets/PageScroll';
import { IsCandidateConfirmationSheet } from './IsCandidateConfirmationSheet';
import type { OtpInputHandle } from './OtpInput';
import { SignInPanel } from './SignInPanel';
import { SignInWelcome } from './SignInWelcome';

/** Sign-in screen, which is the first screen for everybody who isn't signed in. */
const LoginV2 = observer(function LoginV2() {
  // The initializer function makes one flow for the life of the screen. A plain constructor call
  // here would build a new object at each render.
  const [flow] = useState(() => new SignInFlow());
  const codeBoxes = useRef<OtpInputHandle>(null);
  const page = useRef<ScrollView>(null);
  // A ref, not state, because remembering the height must not cause another render.
  const pageHeight = useRef(0);
  const isInFront = useIsInFront();
  const [asksForNotifications, setAsksForNotifications] = useState(false);

  // The flow never changes, so this runs once per mount, and its cleanup runs when the screen goes
  // away.
  useEffect(() => {
    codepushRestartConfig.LOGIN.onMount();
    AppAnalytics.logEvent(FeatureAnalyticsEvents.signup_flow.landed_on_login_v2);
    AppConstants.NEW_USER_VERIFIED_PHONE_NUMBER = null;
    void shouldRequestNotificationPermission(true).then(setAsksForNotifications);
    return () => {
      codepushRestartConfig.LOGIN.onUnmount();
      EventTransfer.removeAllListeners('AutoOtpDetect');
      flow.dropAnswers();
    };
  }, [flow]);

  // Added again at each step, since a screen above this one removes all listeners when it closes.
  useEffect(
    () =>
      EventTransfer.addListener('AutoOtpDetect', ({ otp }) => {
        // The code belongs to the screen above, in which a password is being reset.
        if (!isInFront) return;
        // The event may carry a number, but the boxes need text that can be split into digits.
        const code = String(otp);
        Keyboard.dismiss();
        codeBoxes.current?.setOTPArr(code);
        // The flow gets the code directly, because setOTPArr fills the boxes without reporting a
        // change. It also gets it when no boxes are on the screen.
        void flow.takeDetectedCode(code);
      }),
    [flow, flow.phoneNumber, flow.isRegistered, flow.step, isInFront],
  );

  /** Scrolls to the end of the page when the keyboard opens: the field and its button are there. */
  const keepPanelInSight = ({ nativeEvent }: LayoutChangeEvent) => {
    const { height } = nativeEvent.layout;
    // A change from 800 to 500 scrolls, and the change back to 800 doesn't. The first layout is
    // compared with 0, so it never scrolls.
    if (height < pageHeight.current) page.current?.scrollToEnd({ animated: false });
    pageHeight.current = height;
  };

  return (
    <BaseViewV2 pageName="LoginV2" showHeader={false}>
      <PageScroll ref={page} style={styles.screen} contentContainerStyle={styles.page} onLayout={keepPanelInSight}>
        <SignInWelcome />
        <SignInPanel flow={flow} codeBoxes={codeBoxes} />
      </PageScroll>
      {asksForNotifications && (
        <NotificationPermission pageName="LoginV2" onClose={() => setAsksForNotifications(false)} />
      )}
      {flow.asksForIntent && (
        <IsCandidateConfirmationSheet
          onConfirmCandidate={() => flow.confirmCandidate()}
          onConfirmEmployer={() => void flow.confirmEmployer()}
        />
      )}
    </BaseViewV2>
  );
});

/**
 * With flexGrow the content fills the screen when it is short and can still grow beyond it and
 * scroll.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.loginV2Bg },
  page: { flexGrow: 1 },
});

export default LoginV2;
