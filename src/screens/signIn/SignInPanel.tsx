/*
 * Draws the sign-in form from the state of a SignInFlow and reports edits and presses back to it,
 * keeping no state itself. In the 'phone' step it asks for the number; otherwise it shows a
 * password or a one-time code field, with links that lead to other ways of signing in. The
 * component is a MobX observer, so what a call on the flow changes comes back through properties
 * such as step, isBusy and the error texts. In both branches the main button and the field's
 * submit share one guarded function.
 */
import { observer } from 'mobx-react-lite';
import { type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { openCustomTab } from '@/core/utility/outsideApps';
import { isPhoneNumber } from '@/core/utility/phoneNumber';
import { Settings } from '@/settings';
import type { SignInFlow } from '@/stores/signIn/SignInFlow';
import { useProductText } from '@/ui/language/LanguageAndContentContext';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { ButtonV2 } from '@/ui/widgets/ButtonV2';
import { OtpInput, type OtpInputHandle } from './OtpInput';
import { PasswordInput } from './PasswordInput';
import { PhoneNumberComponent } from './PhoneNumberComponent';

/**
 * The padding and the negative margin in styles.link make the area for touch larger than the room
 * it takes: a line of 20 can be pressed over a height of 44 but adds only 28 to the layout.
 */
const TextLink = ({ title, onPress }: { title: string; onPress: () => void }) => (
  <AppTextView accessibilityRole="button" style={styles.link} onPress={onPress}>
    {title}
  </AppTextView>
);

/**
 * `path` must begin with a slash. Settings.WEBSITE_URL has its trailing slashes removed, so
 * without one the path would run into the end of the address.
 */
const PageLink = ({ title, path }: { title: string; path: string }) => (
  <AppTextView
    accessibilityRole="link"
    style={styles.pageLink}
    onPress={() => openCustomTab(`${Settings.WEBSITE_URL}${path}`)}
  >
    {title}
  </AppTextView>
);

const Terms = () => (
  <AppTextView style={styles.terms}>
    By proceeding you agree to our <PageLink title="Privacy Policy" path="/app-privacy/" /> and{' '}
    <PageLink title="Terms & Conditions" path="/terms/" />.
  </AppTextView>
);

interface SignInPanelProps {
  flow: SignInFlow;
  /**
   * Passed on as the ref of OtpInput, which is mounted only in the code step. The owner must
   * expect null during the phone and password steps.
   */
  codeBoxes: Ref<OtpInputHandle>;
}

/** The form of the sign-in screen: first for the phone number, then for a password or a code. */
export const SignInPanel = observer(function SignInPanel({ flow, codeBoxes }: SignInPanelProps) {
  const productText = useProductText();
  // The sentences carry 9999999999 in place of the real number, so one text serves for each
  // number. The text is looked up first and the number filled in afterwards. With the number
  // 9876543210, 'Enter password for 9999999999' becomes 'Enter password for +91 9876543210' in
  // English. A translation must keep these ten digits, or the number doesn't appear.
  const withNumber = (sentence: string) => productText(sentence).replace('9999999999', `+91 ${flow.phoneNumber}`);

  if (flow.step === 'phone') {
    const isComplete = isPhoneNumber(flow.phoneNumber);
    // The keyboard's submit key calls this too, and the button's disabled state doesn't hold that
    // back, so the checks have to be here. isBusy keeps a second press from calling flow.proceed()
    // again while the first is under way.
    const proceed = () => void (isComplete && !flow.isBusy && flow.proceed());
    // Both branches return a View, which React would reuse when the step changes. The key makes it
    // mount a new panel, so fields start without the inner state of the former step.
    return (
      <View key={flow.step} style={styles.panel}>
        <AppTextView accessibilityRole="header" style={styles.title}>
          {productText('Welcome')}
        </AppTextView>
        <AppTextView style={[styles.information, styles.sentence]}>
          {productText('Please enter your 10 digit mobile number to get started.')}
        </AppTextView>
        <PhoneNumberComponent
          phoneNumber={flow.phoneNumber}
          setPhoneNumber={(phoneNumber) => flow.setPhoneNumber(phoneNumber)}
          onSubmit={proceed}
          style={styles.input}
        />
        <ButtonV2
          type="primary"
          title={productText('Proceed')}
          disabled={!isComplete}
          showLoader={flow.isBusy}
          style={styles.mainButton}
          onPress={proceed}
        />
        <Terms />
        <ButtonV2
          type="tertiary"
          title={productText('Want a job? Click here')}
          height={35}
          style={styles.wantJob}
          textStyle={styles.wantJobTitle}
          onPress={() => flow.openCandidateApp()}
        />
      </View>
    );
  }

  // From here on, a step other than 'password' is handled as the code step.
  const asksForPassword = flow.step === 'password';
  // Unless the latest code was sent, the sentence is just the number, so the page doesn't announce
  // a code that isn't on its way.
  const codeSentence = flow.latestCode === 'sent' ? 'OTP sent to 9999999999' : '9999999999';
  // One character is enough for a password, while a code needs at least four: '123' keeps the
  // button disabled and '1234' enables it.
  const isComplete = asksForPassword ? flow.password !== '' : flow.code.length >= 4;
  // Looks at isChecking and not at isBusy, so other work of the flow doesn't block a complete
  // entry. The button's loader follows the same split: it shows isChecking for a complete entry
  // and isBusy for an incomplete one.
  const submit = () => void (isComplete && !flow.isChecking && flow.submit());
  // An error counts as a refusal for OtpInput only while flow.code is empty; an error next to
  // digits that are still entered doesn't. isRegistered decides both whether the link to the
  // password appears and which title the button has.
  return (
    <View key={flow.step} style={[styles.panel, styles.secretPanel]}>
      <AppTextView accessibilityRole="header" style={styles.title}>
        {productText(asksForPassword ? 'Welcome Back' : 'OTP Login')}
      </AppTextView>
      <View style={[styles.information, styles.row]}>
        <AppTextView style={[styles.sentence, styles.numberSentence]}>
          {withNumber(asksForPassword ? 'Enter password for 9999999999' : codeSentence)}
        </AppTextView>
        <TextLink title={productText('Change Number')} onPress={() => flow.changeNumber()} />
      </View>
      {asksForPassword ? (
        <View style={styles.input}>
          <PasswordInput
            label={productText('Enter password')}
            placeholder={productText('Password')}
            validatorText={productText('Please enter a password')}
            value={flow.password}
            setValue={(password) => flow.setPassword(password)}
            onSubmit={submit}
          />
          {flow.passwordError && (
            <AppTextView accessibilityLiveRegion="polite" style={styles.error}>
              {flow.passwordError}
            </AppTextView>
          )}
          <View style={styles.row}>
            <TextLink title={productText('Generate OTP')} onPress={() => void flow.generateCode()} />
            <TextLink title={productText('Forgot Password')} onPress={() => flow.forgotPassword()} />
          </View>
        </View>
      ) : (
        <View style={styles.input}>
          <OtpInput
            ref={codeBoxes}
            label={productText('Enter OTP')}
            setOtp={(code) => flow.setCode(code)}
            resendOtp={() => void flow.resendCode()}
            otpError={flow.codeError}
            isCodeUseless={flow.latestCode === 'useless'}
            isRefused={flow.codeError !== undefined && flow.code === ''}
            setOtpError={(error) => flow.setCodeError(error)}
            onSubmit={submit}
          />
          {flow.isRegistered && (
            <TextLink title={productText('Login via Password')} onPress={() => flow.enterPassword()} />
          )}
        </View>
      )}
      <ButtonV2
        type="primary"
        title={productText(flow.isRegistered ? 'Login as recruiter' : 'Post your first job for free')}
        disabled={!isComplete}
        showLoader={isComplete ? flow.isChecking : flow.isBusy}
        style={styles.mainButton}
        onPress={submit}
      />
    </View>
  );
});

/**
 * The panel has a minimum height, and mainButton takes the free space as its top margin, so a
 * short form still has its button near the bottom. secretPanel must follow panel in the style
 * array, since its bottom padding of 52 replaces the 8 there.
 */
const styles = StyleSheet.create({
  panel: {
    minHeight: 370,
    paddingTop: 20,
    paddingBottom: 8,
    paddingHorizontal: '5%',
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    backgroundColor: Colors.white,
  },
  secretPanel: { paddingBottom: 52 },
  title: { fontSize: 24, lineHeight: 30, color: '#283886' },
  information: { minHeight: 42, marginTop: 8 },
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 8 },
  numberSentence: { flex: 1, minWidth: '50%', paddingVertical: 4 },
  sentence: { fontSize: 14, lineHeight: 20 },
  input: { marginTop: 14, marginBottom: 14 },
  link: {
    marginVertical: -8,
    paddingVertical: 12,
    fontSize: 14,
    lineHeight: 20,
    fontWeight: '500',
    color: Colors.primaryNew,
  },
  error: { fontSize: 10, color: Colors.red },
  mainButton: { marginTop: 'auto' },
  terms: { alignSelf: 'center', maxWidth: 300, marginVertical: 10, fontSize: 12, textAlign: 'center' },
  pageLink: { color: Colors.primaryNew },
  wantJob: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: Colors.borderGrey },
  wantJobTitle: { fontSize: 14, fontWeight: 'normal' },
});
