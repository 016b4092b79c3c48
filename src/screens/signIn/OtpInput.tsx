import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, TextInput, View, type ViewStyle } from 'react-native';
import { CODE_LENGTH } from '@/core/utility/oneTimeCode';
import { useProductText } from '@/ui/language/LanguageAndContentContext';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { inputStyles } from './inputStyles';
import { useResendCountdown } from './useResendCountdown';

export interface OtpInputHandle {
  /** Shows a code in the boxes, without calling `setOtp`. */
  setOTPArr: (code: string) => void;
}

interface OtpInputProps {
  ref?: Ref<OtpInputHandle>;
  label?: string;
  codeLength?: number;
  setOtp: (code: string) => void;
  resendOtp: () => void;
  otpError: string | undefined;
  setOtpError: (error: string | undefined) => void;
  /** Whether the code was refused. The boxes are emptied then, and the first one gets the focus. */
  isRefused?: boolean;
  /** Whether another code can be requested at once, without waiting for the countdown. */
  isCodeUseless?: boolean;
  /** Called by the Enter key. */
  onSubmit?: () => void;
  style?: StyleProp<ViewStyle>;
}

/**
 * Stands in for the digit in the focused box, which looks the same since the boxes are masked. If the digit itself were
 * there, typing it again would change nothing, and many phone keyboards would report nothing.
 */
const FILLED = ' ';

/** Input for a one-time code with a box for each digit, and a link to request another code after a countdown. */
export function OtpInput(props: OtpInputProps) {
  const { ref, label = 'Enter OTP', codeLength = CODE_LENGTH, setOtp, resendOtp, onSubmit, style } = props;
  const { otpError, setOtpError, isRefused, isCodeUseless } = props;
  const productText = useProductText();
  const [digits, setDigits] = useState<string[]>([]);
  const [secondsLeft, restartCountdown] = useResendCountdown(isCodeUseless);
  const boxes = useRef<(TextInput | null)[]>([]);
  const [focused, setFocused] = useState<number>();
  const positions = Array.from({ length: codeLength }, (_, position) => position);

  useImperativeHandle(ref, () => ({ setOTPArr: (code) => setDigits([...code]) }), []);

  useEffect(() => {
    if (!isRefused) return;
    setDigits([]);
    boxes.current[0]?.focus();
  }, [isRefused]);

  const edit = (box: number, text: string) => {
    const typed = text.replace(/\D/g, '');
    if (text && !typed) return;
    // A whole code begins in the first box, wherever it is pasted.
    const position = typed.length < codeLength ? box : 0;
    // Spreads a pasted code, or digits that were typed faster than the focus moves, over the boxes that follow.
    const edited = positions.map((at) => typed[at - position] ?? (at === position ? '' : (digits[at] ?? '')));
    setDigits(edited);
    setOtpError(undefined);
    setOtp(edited.join(''));
    const next = boxes.current[position + (typed.length || -1)];
    if (next) next.focus();
    else if (typed) boxes.current[box]?.blur();
  };

  const resend = () => {
    setDigits([]);
    setOtp('');
    restartCountdown();
    resendOtp();
  };

  return (
    <View style={style}>
      <AppTextView style={inputStyles.label}>{label}</AppTextView>
      <View style={styles.row}>
        {positions.map((position) => (
          <TextInput
            key={position}
            ref={(box) => {
              boxes.current[position] = box;
            }}
            accessibilityLabel={`${label} ${position + 1}`}
            style={[inputStyles.input, styles.box]}
            value={digits[position] && position === focused ? FILLED : (digits[position] ?? '')}
            onChangeText={(text) => edit(position, text)}
            onFocus={() => setFocused(position)}
            onBlur={() => setFocused((latest) => (latest === position ? undefined : latest))}
            onKeyPress={({ nativeEvent }) => {
              // In an empty box, or with the cursor before the digit, Backspace changes no text and must be handled
              // here. Without the timer, the focus would move first, and the key would take effect in the next box.
              if (nativeEvent.key === 'Backspace') setTimeout(() => edit(position, ''), 0);
            }}
            onSubmitEditing={onSubmit}
            returnKeyType="go"
            keyboardType="number-pad"
            autoComplete={position === 0 ? 'one-time-code' : 'off'}
            secureTextEntry
            selectTextOnFocus
          />
        ))}
      </View>
      <View style={styles.row}>
        <AppTextView style={styles.countdown}>{`00:${String(secondsLeft).padStart(2, '0')}`}</AppTextView>
        <AppTextView
          accessibilityRole="button"
          accessibilityState={{ disabled: secondsLeft > 0 }}
          style={secondsLeft > 0 ? styles.resendLater : styles.resend}
          onPress={secondsLeft > 0 ? undefined : resend}
        >
          {productText('Resend OTP')}
        </AppTextView>
      </View>
      {otpError && (
        <AppTextView accessibilityLiveRegion="polite" style={inputStyles.error}>
          {otpError}
        </AppTextView>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginTop: 8 },
  box: {
    width: 40,
    paddingVertical: 0,
    paddingHorizontal: 0,
    borderWidth: 1,
    borderColor: Colors.borderLightGrey,
    borderRadius: 5,
    textAlign: 'center',
  },
  countdown: { fontSize: 14, color: Colors.greyNew },
  resend: { fontSize: 14, fontWeight: '500', color: Colors.primaryNew },
  resendLater: { fontSize: 14, fontWeight: '400', color: Colors.greyLightNew },
});
