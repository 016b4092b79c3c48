/*
 * Signs in an existing account with its password, and offers a code by SMS or a password reset
 * instead. The page itself holds no state: the field, its error and the dialog are drawn from the
 * store, and each action calls a store method that changes them. The phone number is copied from
 * the route into the store on mount, before the first action can need it. The dialog for the
 * forgotten password lies over the page for as long as `showFPAlert` is set.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { Keyboard, StyleSheet, View } from 'react-native';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { navigation } from '@/core/navigation/navigation';
import { RouteNames } from '@/core/navigation/RouteNames';
import type { StackParams } from '@/core/navigation/routeParams';
import { useStore } from '@/core/stores/useStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { EnterPasswordScreenStore } from '@/stores/signIn/EnterPasswordScreenStore';
import { LoginStyles } from '@/ui/theme/LoginStyles';
import { useOnMount } from '@/ui/useOnMount';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { FloatingPasswordInput } from '@/ui/widgets/FloatingPasswordInput';
import { AlertApiLoadingBox } from './AlertApiLoadingBox';
import { PhoneSignInPage } from './PhoneSignInPage';

declare module '@/core/navigation/routeParams' {
  interface RouteParameters {
    /** `userId`: the phone number to sign in. */
    EnterPasswordScreen: { userId: string };
  }
}

/**
 * Going back leads to the sign-in screen, not to whichever screen opened this one.
 */
const goToSignIn = () => void navigation.navigateAndReset(RouteNames.Login);

/**
 * Screen for the password of an existing account. It opens after somebody has posted a job with its phone number
 * without signing in.
 */
const EnterPasswordScreen = observer(function EnterPasswordScreen() {
  const store = useStore(EnterPasswordScreenStore);
  const { userId } = useRoute<RouteProp<StackParams, 'EnterPasswordScreen'>>().params;

  // The store's requests take no arguments, so the number has to be in the store before one of the
  // actions below runs.
  useOnMount(() => {
    AppAnalytics.sendEventToMetabase(AnalyticsEvents.LAND_ON_PASSWORD_SCREEN);
    AppAnalytics.logEvent(AnalyticsEvents.LAND_ON_PASSWORD_PAGE_EXISTING_USER);
    store.userId = userId;
  });

  const signInWithCode = () => {
    Keyboard.dismiss();
    AppAnalytics.logEvent(AnalyticsEvents.CLICK_LOGIN_WITH_OTP_NEW_REG);
    void store.callLoginWithOtp();
  };

  // Opening the dialog is all that happens here; its text and its result arrive later through the
  // store's `isApi…` fields.
  const forgotPassword = () => {
    Keyboard.dismiss();
    AppAnalytics.logEvent(AnalyticsEvents.CLICK_FORGOT_PASSWORD_NEW_REG);
    store.toggleFPDialog(true);
  };

  // Shared by the button and the keyboard's submit key, so that both take the same path.
  const signIn = () => void store.callSignInUserAPI();
  // Used for the OK button and the back key, so the dialog can also be left while the request is
  // still running. Once `showFPAlert` is cleared the box unmounts, and the next opening starts
  // with its intro again.
  const closeDialog = () => store.toggleFPDialog(false);

  // The box adopts a changed title only after the animation of the result, so `isApiMessage` may
  // change as soon as the answer is there. The password error is passed only while
  // `showPasswordError` is set; otherwise the field gets `undefined`.
  return (
    <>
      <PhoneSignInPage
        storeObject={store}
        picture={require('@/Assets/Images/ic_welcome_screen.png')}
        title={AppStrings.welcome_back}
        question={[AppStrings.please_enter_your_password_for_account, userId, AppStrings.to_continue]}
        buttonTitle="LOGIN"
        onButtonPress={signIn}
        onBack={goToSignIn}
      >
        <View style={styles.form}>
          <FloatingPasswordInput
            label="Password"
            value={store.password}
            onChangeText={(password) => store.setPassword(password)}
            isHidden={store.isSecureEntry}
            onToggle={() => {
              // `isHidden` reads this same field, so the change shows or hides the password on the
              // next render.
              store.isSecureEntry = !store.isSecureEntry;
            }}
            onSubmit={signIn}
            error={store.showPasswordError ? store.passwordError : undefined}
          />
          <View style={[LoginStyles.viewFP, styles.links]}>
            <AppTextView style={[LoginStyles.textOTP, styles.link]} onPress={signInWithCode}>
              Login with OTP
            </AppTextView>
            <AppTextView style={[LoginStyles.textFP, styles.link]} onPress={forgotPassword}>
              Forgot Password
            </AppTextView>
          </View>
        </View>
      </PhoneSignInPage>
      {store.showFPAlert && (
        <AlertApiLoadingBox
          title={store.isApiMessage}
          isLoadingDone={store.isApiLoadingDone}
          isSuccess={store.isApiSuccess}
          onPositiveButtonClicked={closeDialog}
          onCrossClick={closeDialog}
        />
      )}
    </>
  );
});

/**
 * On a narrow window the second link wraps to a line of its own; `columnGap` keeps the two apart
 * while they share one.
 */
const styles = StyleSheet.create({
  form: { marginTop: 16, marginHorizontal: 26 },
  links: { flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 16 },
  link: { paddingVertical: 8 },
});

export default EnterPasswordScreen;
