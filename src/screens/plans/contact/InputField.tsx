/*
 * Draws a controlled text input: the parent owns `value`, and each edit goes back to it through
 * `setValue`. Phone input passes through `phoneDigits` together with the previous value first. The
 * error isn't stored but worked out on each render from `value` and `touched`, so it goes away as
 * soon as the value passes.
 */
import { useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { phoneDigits } from '@/core/utility/phoneNumber';
import { appFont } from '@/ui/theme/appFont';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';

interface InputFieldProps {
  /** "number" is for phone numbers. */
  type?: 'text' | 'number';
  label: string;
  /** Shown in a box before the input, e.g. "+91". */
  prefix?: string;
  value: string;
  setValue: (value: string) => void;
  placeholder?: string;
  /**
   * Applies to text fields only; 100 if left out.
   */
  maxLength?: number;
  editable?: boolean;
  /**
   * The default accepts "9876543210" but not "0987654321", as the first digit must be 1 to 9. It
   * applies to text fields too, so these need their own pattern. Don't pass one with the `g` flag:
   * `test` would then remember its position between renders.
   */
  validator?: RegExp;
  validationText?: string;
}

/** A labelled input that shows its validation error once it has had the focus. */
export function InputField({
  type = 'text',
  label,
  prefix,
  value,
  setValue,
  placeholder,
  maxLength = 100,
  editable,
  validator = /^[1-9]\d{9}$/,
  validationText = 'Please enter a 10 digit number',
}: InputFieldProps) {
  // Set on focus and not reset on blur, so an empty field shows its error before anything is
  // typed.
  const [touched, setTouched] = useState(false);
  const isNumber = type === 'number';
  return (
    <View>
      <AppTextView style={styles.label}>{label}</AppTextView>
      <View style={styles.frame}>
        {prefix ? <AppTextView style={styles.prefix}>{prefix}</AppTextView> : null}
        <TextInput
          accessibilityLabel={label}
          value={value}
          onChangeText={(text) => setValue(isNumber ? phoneDigits(text, value) : text)}
          onFocus={() => setTouched(true)}
          keyboardType={isNumber ? 'number-pad' : 'default'}
          // A limit would cut off pasted numbers that begin with the country code.
          maxLength={isNumber ? undefined : maxLength}
          editable={editable}
          placeholder={placeholder}
          placeholderTextColor={Colors.searchStringPlaceholder}
          style={styles.input}
        />
      </View>
      <AppTextView accessibilityLiveRegion="polite" style={styles.error}>
        {touched && !validator.test(value) ? validationText : ''}
      </AppTextView>
    </View>
  );
}

/**
 * `minHeight` of `error` keeps the line's room while it is empty, so the fields below don't jump.
 */
const styles = StyleSheet.create({
  label: { marginBottom: 6, fontSize: 14, color: Colors.greyNew },
  frame: {
    flexDirection: 'row',
    height: 48,
    borderWidth: 1,
    borderColor: Colors.borderLightGrey,
    borderRadius: 5,
    overflow: 'hidden',
  },
  prefix: {
    flexShrink: 0,
    paddingHorizontal: 12,
    borderRightWidth: 1,
    borderColor: Colors.borderLightGrey,
    lineHeight: 46,
    color: Colors.primaryNew,
  },
  input: { flex: 1, minWidth: 0, paddingHorizontal: 12, fontFamily: appFont, fontSize: 14, color: Colors.text_black },
  error: { minHeight: 16, marginTop: 2, fontSize: 10, color: Colors.error_red },
});
