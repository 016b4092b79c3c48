/*
 * Shows a modal in which a password is typed twice and then sent with the user name to sign up.
 * The typed values, their errors, the two visibility flags and the loading flag live in a
 * `PasswordController` that the dialog creates for itself, and the observer redraws the inputs
 * when they change. Both inputs and the button run the same `submit`, which logs the click and
 * hands over to the controller. The controller also gets the next page and the callback for it,
 * while closing goes straight to the parent.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { AppStrings } from '@/core/strings/AppStrings';
import { type AfterJobPost, PasswordController } from '@/stores/signIn/PasswordController';
import { Colors } from '@/ui/theme/Colors';
import { column } from '@/ui/theme/column';
import { useOnMount } from '@/ui/useOnMount';
import { AppButton } from '@/ui/widgets/AppButton';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { CloseButton } from '@/ui/widgets/CloseButton';
import { FloatingPasswordInput } from '@/ui/widgets/FloatingPasswordInput';
import { LauncherBadge } from '@/ui/widgets/LauncherBadge';
import { ModalWindow } from '@/ui/widgets/ModalWindow';
import { PageScroll } from '@/ui/widgets/PageScroll';
import { Progress } from '@/ui/widgets/Progress';

interface PasswordDialogProps {
  /** The phone number that the job was posted with. */
  userName: string;
  /** The page to open after the dialog. */
  navigateTo: AfterJobPost;
  /** Opens that page. */
  onDone: () => void;
  /**
   * Called by the modal's close request and by the cross in the corner. The dialog keeps no open
   * flag, so it stays until the parent stops rendering it.
   */
  onRequestClose: () => void;
}

/** Dialog that asks a new employer for a password after the first job was posted. */
export const PasswordDialog = observer(function PasswordDialog({
  userName,
  navigateTo,
  onDone,
  onRequestClose,
}: PasswordDialogProps) {
  // Created in the state initializer, so that the typed passwords survive redraws. Later changes
  // of `navigateTo` or `onDone` therefore don't reach the controller.
  const [controller] = useState(() => new PasswordController(navigateTo, onDone));

  // Logged on mount and not while rendering, because typing renders the dialog again.
  useOnMount(() => AppAnalytics.sendEventToMetabase(AnalyticsEvents.LAND_ON_PASSWORD_JP, { phone_no: userName }));

  // Nothing is checked here: empty or different passwords also go to the controller, whose error
  // fields are handed to the inputs.
  const submit = () => {
    AppAnalytics.logEvent(AnalyticsEvents.PASSWORD_DIALOG_SUBMIT_CLICK);
    controller.callSignUpAPI(userName);
  };

  return (
    <ModalWindow animationType="fade" onClose={onRequestClose}>
      <View style={[column, styles.window]}>
        <View style={styles.card}>
          <PageScroll style={styles.content}>
            <AppTextView accessibilityRole="header" style={styles.title}>
              Create Password
            </AppTextView>
            <FloatingPasswordInput
              isNew
              label="Password"
              value={controller.password ?? ''}
              onChangeText={(text) => controller.setPassword(text)}
              isHidden={controller.isPasswordSecureText}
              onToggle={() => {
                AppAnalytics.logEvent(AnalyticsEvents.CLICK_PWD_EYE_ICON);
                // Flips this input only. The confirmation has its own flag, so one password can be
                // visible while the other stays hidden.
                controller.isPasswordSecureText = !controller.isPasswordSecureText;
              }}
              error={controller.passwordError}
              onSubmit={submit}
            />
            <View style={styles.confirmation}>
              <FloatingPasswordInput
                isNew
                label="Confirm Password"
                value={controller.confirmPassword ?? ''}
                onChangeText={(text) => controller.setConfirmPassword(text)}
                isHidden={controller.isConfirmPasswordSecureText}
                onToggle={() => {
                  AppAnalytics.logEvent(AnalyticsEvents.CLICK_CONFIRM_PWD_EYE_ICON);
                  controller.isConfirmPasswordSecureText = !controller.isConfirmPasswordSecureText;
                }}
                error={controller.confirmPasswordError}
                onSubmit={submit}
              />
            </View>
            <AppButton title={AppStrings.submit} marginRight={0} onPress={submit} />
          </PageScroll>
          <LauncherBadge />
          <CloseButton style={styles.close} onPress={onRequestClose} />
        </View>
      </View>
      {controller.isLoading && <Progress isIntrusive />}
    </ModalWindow>
  );
});

/**
 * The card may shrink and its content doesn't grow, so the card is as tall as its content while
 * there is room and scrolls when there isn't.
 */
const styles = StyleSheet.create({
  window: { flexShrink: 1, justifyContent: 'center', paddingVertical: 50, paddingHorizontal: 25 },
  card: { flexShrink: 1, padding: 10, backgroundColor: Colors.white },
  content: { flexGrow: 0 },
  title: { marginTop: 20, marginBottom: 8, fontSize: 18, fontWeight: '500', textAlign: 'center', color: Colors.text },
  confirmation: { marginTop: 10 },
  close: { position: 'absolute', top: 0, right: 0 },
});
