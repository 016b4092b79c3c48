/*
 * Asks for the code, checks it and offers to send it again. It keeps no state of its own: the
 * code, the error, the countdown and the dialog's visibility are fields of FormController, and the
 * calls that verify or resend are its methods. Results come back through those fields, which this
 * observer redraws. useFirstField is a hook called inside the JSX, so the input must not be put
 * under a condition.
 */
import { observer } from 'mobx-react-lite';
import { Keyboard, StyleSheet, TextInput, View } from 'react-native';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { getSelectedLanguageKey } from '@/core/session/sessionFacts';
import { useStore } from '@/core/stores/useStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { codeIn } from '@/core/utility/oneTimeCode';
import { useFirstField } from '@/platform/keyboard';
import { FormController } from '@/stores/jobForm/FormController';
import { Colors } from '@/ui/theme/Colors';
import { LoginStyles } from '@/ui/theme/LoginStyles';
import { AppButton } from '@/ui/widgets/AppButton';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { CloseButton } from '@/ui/widgets/CloseButton';
import { LauncherBadge } from '@/ui/widgets/LauncherBadge';
import { ModalWindow } from '@/ui/widgets/ModalWindow';
import { Touchable } from '@/ui/widgets/Touchable';

/** Dialog for the code that was sent to the contact number. */
export const CodeDialog = observer(function CodeDialog() {
  const form = useStore(FormController);
  const { phone_no } = form.formInputJson;
  // In English the prompt comes first and the number goes on the next line. For other languages
  // the order is reversed, with the number above the prompt.
  const prompt = AppStrings.enter_otp_sent_at;

  // Changes just the visibility flag; the typed code and the countdown are left as they are. The
  // window's own onClose comes here directly, while the close button logs an event first.
  const close = () => {
    form.showOtpVerificationDialog = false;
  };
  // Reachable when the counter is 0 or below, since the number takes the link's place until then.
  const resend = () => {
    // An existing user just gets a new code. For a new one the user validation is run again, after
    // the event is logged and the keyboard closed.
    if (form.isExistingUser) {
      void form.callSendOTP();
      return;
    }
    AppAnalytics.logEvent(AnalyticsEvents.CLICK_RESEND_OTP_NEW_USER);
    Keyboard.dismiss();
    void form.callValidateUser();
  };
  // Shared by the button and the keyboard's done key. It doesn't wait for the outcome; a wrong
  // code shows up through showOTPError and otpError.
  const verify = () => {
    Keyboard.dismiss();
    void form.callValidateOtp();
  };

  return (
    <ModalWindow animationType="slide" onClose={close}>
      <View style={LoginStyles.optDialogCenterView}>
        <CloseButton
          style={styles.close}
          onPress={() => {
            AppAnalytics.logEvent(AnalyticsEvents.CLOSE_OTP_DIALOG_NEW_USER);
            close();
          }}
        />
        <AppTextView style={LoginStyles.textEnterOTP}>
          {getSelectedLanguageKey() === 'en' ? `${prompt}\n${phone_no}` : `${phone_no}\n${prompt}`}
        </AppTextView>
        <View style={LoginStyles.viewOTPTextView}>
          <TextInput
            {...useFirstField()}
            accessibilityLabel="OTP"
            autoComplete="one-time-code"
            keyboardType="number-pad"
            returnKeyType="done"
            value={form.otp}
            style={[LoginStyles.inputOTP, styles.code]}
            onChangeText={(text) => {
              // codeIn gets the new text together with the previous code, and its result is what
              // the field then shows, not the raw text.
              form.otp = codeIn(text, form.otp);
              // An error belongs to the code that was checked, so it goes away as soon as the text
              // changes.
              form.showOTPError = false;
            }}
            onSubmitEditing={verify}
          />
        </View>
        {form.showOTPError && (
          <AppTextView accessibilityLiveRegion="polite" style={LoginStyles.textError}>
            {form.otpError}
          </AppTextView>
        )}
        <View style={LoginStyles.viewResendOTP}>
          {form.counter > 0 ? (
            <View style={LoginStyles.viewOTPCounter}>
              <AppTextView style={LoginStyles.textCounter}>{form.counter}</AppTextView>
            </View>
          ) : (
            <Touchable style={styles.resend} onPress={resend}>
              <AppTextView style={LoginStyles.textLink}>{`${AppStrings.resend} OTP`}</AppTextView>
            </Touchable>
          )}
        </View>
        <AppButton title="Verify OTP" side="center" marginTop={5} marginRight={0} width={160} onPress={verify} />
        <LauncherBadge />
      </View>
    </ModalWindow>
  );
});

const styles = StyleSheet.create({
  close: { alignSelf: 'flex-end' },
  code: { width: 140, minHeight: 44, letterSpacing: 8, borderBottomWidth: 1, borderBottomColor: Colors.text },
  resend: { justifyContent: 'center', minHeight: 44, paddingHorizontal: 16 },
});
