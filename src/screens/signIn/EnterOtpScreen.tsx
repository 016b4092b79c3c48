/*
 * Lets somebody sign in with a four-digit code, and leaves requests, errors and the resend timer
 * to the store. A code takes one of two ways there: typed digits come through the input's
 * `onFulfill`, while a code read from an SMS comes as an `AutoOtpDetect` event and is written into
 * the store, which feeds it back to the input. The phone number from the route has to be in the
 * store as well, and closing the screen resets the store.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { navigation } from '@/core/navigation/navigation';
import type { StackParams } from '@/core/navigation/routeParams';
import { useStore } from '@/core/stores/useStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { EventTransfer } from '@/platform/eventTransfer';
import { EnterOtpScreenStore } from '@/stores/signIn/EnterOtpScreenStore';
import { LoginStyles } from '@/ui/theme/LoginStyles';
import { AppButton } from '@/ui/widgets/AppButton';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { ProgressRing } from '@/ui/widgets/ProgressRing';
import { ConfirmationCodeInput } from './ConfirmationCodeInput';
import { PhoneSignInPage } from './PhoneSignInPage';

declare module '@/core/navigation/routeParams' {
  interface RouteParameters {
    /** `fromNewUser`: the screen was opened by a first job post. */
    EnterOtpScreen: { userId: string; fromNewUser?: boolean };
  }
}

/**
 * Both sets have the same keys, so the handlers needn't know which kind of user they serve. They
 * are constants outside the component to keep their identity: a new object on each render would
 * remove and add the SMS listener each time.
 */
const newUserEvents = {
  read: AnalyticsEvents.AUTO_OTP_DETECT_NEW_REG,
  resend: AnalyticsEvents.CLICK_RESEND_OTP_NEW_REG,
  verify: AnalyticsEvents.CLICK_VERIFY_OTP_NEW_REG,
};
const existingUserEvents = {
  read: AnalyticsEvents.AUTO_OTP_DETECT,
  resend: AnalyticsEvents.CLICK_RESEND_OTP,
  verify: AnalyticsEvents.CLICK_VERIFY_OTP_EXISTING_USER,
};

/** Screen to sign in with the code from an SMS, which is typed or read by the phone. */
const EnterOtpScreen = observer(function EnterOtpScreen() {
  const store = useStore(EnterOtpScreenStore);
  const { userId, fromNewUser } = useRoute<RouteProp<StackParams, 'EnterOtpScreen'>>().params;
  // A missing `fromNewUser` counts as an existing user.
  const events = fromNewUser ? newUserEvents : existingUserEvents;

  // If the route brings another number, the cleanup resets the store first, and only then do the
  // timer and the new `userId` go in.
  useEffect(() => {
    AppAnalytics.sendEventToMetabase(AnalyticsEvents.LAND_ON_OTP_SCREEN);
    AppAnalytics.logEvent(AnalyticsEvents.LAND_ON_OTP_SCREEN);
    store.startTimer();
    store.userId = userId;
    // Reset on closing rather than on opening: the next screen would still show the code that this one has read.
    return () => store.resetValues();
  }, [store, userId]);

  // The cleanup clears by event name and not by handler, so it has to be considered before
  // anything else listens to `AutoOtpDetect`.
  useEffect(() => {
    EventTransfer.addListener('AutoOtpDetect', ({ otp }) => {
      // The input picks single characters by index, which works on a string but would give empty
      // cells for a number.
      const code = String(otp);
      AppAnalytics.logEvent(events.read);
      Keyboard.dismiss();
      // Filling the cells through `autoOtpFill` doesn't trigger `onFulfill`, so the code has to be
      // passed on separately in the next line. Without that, it would be visible but not
      // submitted.
      store.autoOtpDetect = code;
      void store.sendOtpToValidation(code);
    });
    return () => EventTransfer.removeAllListeners('AutoOtpDetect');
  }, [store, events]);

  const resend = () => {
    AppAnalytics.logEvent(events.resend);
    void store.callLoginWithOtp();
  };

  // Serves both the button and the keyboard's submit key. It passes no code, as the store has
  // received each change already.
  const confirm = () => {
    AppAnalytics.logEvent(events.verify);
    void store.callOtpValidationApi();
  };

  // `onFulfill` also reports incomplete codes, so `sendOtpToValidation` has to cope with them.
  // Typing a 4 into the first cell reports "4" for the change, and "4" again when the focus moves
  // on to the second cell.
  return (
    <PhoneSignInPage
      storeObject={store}
      picture={require('@/Assets/Images/ic_otp_screen.png')}
      title={AppStrings.verification_code}
      question={[AppStrings.please_enter_otp_that_we_sent_on, userId]}
      buttonTitle={AppStrings.confirm}
      onButtonPress={confirm}
      onBack={navigation.pop}
    >
      <ConfirmationCodeInput
        accessibilityLabel={AppStrings.verification_code}
        codeLength={4}
        secureTextEntry
        keyboardType="numeric"
        activeColor="#073F9F"
        inactiveColor="#A6A6A6"
        autoFocus={false}
        inputPosition="center"
        size={50}
        containerStyle={styles.code}
        codeInputStyle={styles.cell}
        autoOtpFill={store.autoOtpDetect}
        onSubmitEditing={confirm}
        onFulfill={(code) => void store.sendOtpToValidation(code)}
      />
      {store.showOTPError && (
        <AppTextView accessibilityLiveRegion="polite" style={[LoginStyles.textError, styles.error]}>
          {store.otpError}
        </AppTextView>
      )}
      <View style={styles.resend}>
        {store.isResendShow ? (
          <AppButton
            title={AppStrings.resend}
            side="center"
            width={160}
            marginTop={0}
            marginRight={0}
            onPress={resend}
          />
        ) : (
          <ProgressRing percentage={store.percentage} radius={30} ringWidth={3} color="#0D5CD3" trackColor="#EDEDED">
            <AppTextView accessibilityRole="timer" style={styles.counter}>
              {store.counter}
            </AppTextView>
          </ProgressRing>
        )}
      </View>
    </PhoneSignInPage>
  );
});

/**
 * The input applies `cell` after its own styles, so the radius is added to the box border, while
 * the colours that mark the current cell stay in force.
 */
const styles = StyleSheet.create({
  code: { marginTop: 20 },
  cell: { borderWidth: 1, borderRadius: 4 },
  error: { marginTop: 4 },
  resend: { alignItems: 'center', marginTop: 24 },
  counter: { fontSize: 14, fontWeight: 'bold', color: 'black' },
});

export default EnterOtpScreen;
