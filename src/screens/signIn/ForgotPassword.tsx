/*
 * Lets somebody who forgot their password prove the phone number with a code and choose a new
 * password. Opening the screen requests the code, and a countdown delays the link for another one.
 * A `PasswordReset` made for this screen holds what is typed, the loading state and the error; the
 * fields write to it through `type` and show what it then holds. The password fields stay locked
 * until the code has its full length, and `submit` sends whatever has been collected.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, TextInput, type TextInputProps, View } from 'react-native';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { navigation } from '@/core/navigation/navigation';
import type { StackParams } from '@/core/navigation/routeParams';
import { CODE_LENGTH, codeIn } from '@/core/utility/oneTimeCode';
import { PasswordReset } from '@/stores/signIn/PasswordReset';
import { ServedIcon } from '@/ui/icons/ServedIcon';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { ButtonV2 } from '@/ui/widgets/ButtonV2';
import { PageScroll } from '@/ui/widgets/PageScroll';
import { inputStyles } from './inputStyles';
import { useResendCountdown } from './useResendCountdown';

declare module '@/core/navigation/routeParams' {
  interface RouteParameters {
    ForgotPassword: { phoneNumber: string };
  }
}

const events = FeatureAnalyticsEvents.reset_password;

/**
 * The order of the properties matters. The defaults stand before `input`, so a caller can replace
 * them, while the style comes after it, so the frame stays. Only an explicit `editable={false}`
 * gives the grey background; a missing value leaves the field open.
 */
const Field = ({ label, ...input }: TextInputProps & { label: string }) => (
  <View style={styles.field}>
    <AppTextView style={inputStyles.label}>{label}</AppTextView>
    <TextInput
      accessibilityLabel={label}
      placeholderTextColor={Colors.searchStringPlaceholder}
      autoCapitalize="none"
      autoCorrect={false}
      {...input}
      style={[inputStyles.frame, inputStyles.input, styles.input, input.editable === false && styles.locked]}
    />
  </View>
);

const TextLink = ({ title, onPress }: { title: string; onPress: () => void }) => (
  <AppTextView style={styles.link} onPress={onPress}>
    {title}
  </AppTextView>
);

/** Screen to set a new password with the code from an SMS. */
const ForgotPassword = observer(function ForgotPassword() {
  const { phoneNumber } = useRoute<RouteProp<StackParams, 'ForgotPassword'>>().params;
  // Created once for the lifetime of the screen. A new instance on each render would lose the
  // typed text and, as the effect below depends on it, request another code each time.
  const [reset] = useState(() => new PasswordReset(phoneNumber));
  // While `secondsLeft` is above 0, a sentence with the remaining time replaces the resend link,
  // so `resend` can't be pressed before the countdown has run out.
  const [secondsLeft, restartCountdown] = useResendCountdown(reset.latestCode === 'useless');

  // `reset` keeps its identity, so typing or a tick of the countdown rerenders the screen without
  // requesting another code. On closing, `leave` tells the object that its screen is gone.
  useEffect(() => {
    void reset.initiateForgotPassword();
    return () => reset.leave();
  }, [reset]);

  // The countdown restarts before the request and doesn't wait for its answer.
  const resend = () => {
    restartCountdown();
    void reset.initiateForgotPassword();
    AppAnalytics.logEvent(events.clicked_on_resend_otp);
  };

  const goBack = () => {
    navigation.pop();
    AppAnalytics.logEvent(events.click_on_back_to_login);
  };

  // Needs no values, because the fields have written each change to `reset`. A failure comes back
  // as `reset.error`, which is shown above the button while it isn't empty.
  const submit = () => void reset.resetPassword();

  // Shared by both password fields, so that they lock and unlock together. Only the length of the
  // code is compared, not whether it is right: a complete code opens them, a shorter one locks
  // them again, and so does a running request.
  const password: TextInputProps = {
    onSubmitEditing: submit,
    returnKeyType: 'go',
    secureTextEntry: true,
    autoComplete: 'new-password',
    editable: reset.code.length === CODE_LENGTH && !reset.showLoader,
  };

  // The code field shows what `codeIn` makes of the new text and the previous code, not the raw
  // text. The words before the phone number appear only while the latest code counts as sent;
  // otherwise the number stands alone.
  return (
    <PageScroll style={styles.screen} contentContainerStyle={styles.page}>
      <ServedIcon name="reset-password" size={50} />
      <AppTextView isPageTitle style={styles.title}>
        Forgot Password
      </AppTextView>
      <AppTextView style={styles.sentence}>
        {reset.latestCode === 'sent' && 'We have sent an OTP to '}
        {phoneNumber}
      </AppTextView>
      <Field
        label="Enter OTP"
        value={reset.code}
        onChangeText={(text) => reset.type('code', codeIn(text, reset.code))}
        editable={!reset.showLoader}
        keyboardType="numeric"
        autoComplete="one-time-code"
        placeholder="OTP"
      />
      {secondsLeft > 0 ? (
        <AppTextView style={styles.countdown}>You can request OTP again in {secondsLeft} seconds</AppTextView>
      ) : (
        <TextLink title="Resend OTP" onPress={resend} />
      )}
      <View style={styles.separator} />
      <Field
        label="Enter New Password"
        value={reset.newPassword}
        onChangeText={(text) => reset.type('newPassword', text)}
        placeholder="Password"
        {...password}
      />
      <Field
        label="Confirm New Password"
        value={reset.confirmation}
        onChangeText={(text) => reset.type('confirmation', text)}
        placeholder="Re-enter Password"
        {...password}
      />
      {reset.error !== '' && (
        <AppTextView accessibilityLiveRegion="polite" style={styles.error}>
          {reset.error}
        </AppTextView>
      )}
      <ButtonV2
        type="primary"
        title="Reset Password"
        width="100%"
        showLoader={reset.showLoader}
        style={styles.button}
        onPress={submit}
      />
      <TextLink title="Back To Login" onPress={goBack} />
    </PageScroll>
  );
});

/**
 * `flexGrow` centres a short page in the window and still lets a longer one scroll. As `page`
 * centres its children, the separator needs `alignSelf: 'stretch'`: it has no content and would
 * otherwise have no width.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.white },
  page: { flexGrow: 1, alignSelf: 'center', alignItems: 'center', justifyContent: 'center', width: '90%' },
  title: { marginVertical: 8, fontSize: 20, fontWeight: 'bold' },
  sentence: { textAlign: 'center' },
  countdown: { padding: 8, textAlign: 'center' },
  field: { width: '100%', marginTop: 12 },
  input: { width: '100%', paddingHorizontal: 12 },
  locked: { backgroundColor: '#ededed' },
  link: { padding: 8, textDecorationLine: 'underline', color: Colors.primaryNew },
  separator: { alignSelf: 'stretch', height: 1, marginTop: 4, backgroundColor: Colors.borderLightGrey },
  error: { marginTop: 8, textAlign: 'center', color: Colors.error_red },
  button: { marginTop: 32, marginBottom: 8 },
});

export default ForgotPassword;
