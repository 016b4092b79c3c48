/*
 * Renders a controlled field for an Indian mobile number, with a fixed IND and +91 in front of it.
 * The caller holds the number: each edit goes through phoneDigits together with the previous
 * value, and the result is handed to setPhoneNumber and comes back as phoneNumber. An error line
 * below the field depends on both the number and whether the field has had focus.
 */
import { useState } from 'react';
import { type StyleProp, StyleSheet, TextInput, View, type ViewStyle } from 'react-native';
import { isPhoneNumber, phoneDigits } from '@/core/utility/phoneNumber';
import { useProductText } from '@/ui/language/LanguageAndContentContext';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { FieldFrame, withoutOutline } from '@/ui/widgets/FieldFrame';
import { inputStyles } from './inputStyles';

interface PhoneNumberComponentProps {
  phoneNumber: string;
  /**
   * Receives what phoneDigits makes of the typed text, not the raw text. The caller must store it
   * and pass it back as phoneNumber, or the field keeps its old value.
   */
  setPhoneNumber: (phoneNumber: string) => void;
  /** Called by the Enter key. */
  onSubmit: () => void;
  style?: StyleProp<ViewStyle>;
}

export function PhoneNumberComponent({ phoneNumber, setPhoneNumber, onSubmit, style }: PhoneNumberComponentProps) {
  const productText = useProductText();
  // Set at the first focus and not reset on blur. A fresh form therefore shows no error, but after
  // the first tap the error stays, even during typing, until isPhoneNumber accepts the number.
  const [wasFocused, setWasFocused] = useState(false);
  // The error's text element is rendered even when it is empty: the minHeight in inputStyles.error
  // reserves its line, so the form doesn't jump when the message comes or goes.
  return (
    <View style={style}>
      <AppTextView style={inputStyles.label}>Mobile Number</AppTextView>
      <FieldFrame style={inputStyles.frame}>
        <AppTextView style={[styles.prefix, styles.country]}>IND</AppTextView>
        <AppTextView style={styles.prefix}>+91</AppTextView>
        <TextInput
          accessibilityLabel="Mobile Number"
          style={[inputStyles.input, styles.input]}
          value={phoneNumber}
          onChangeText={(text) => setPhoneNumber(phoneDigits(text, phoneNumber))}
          onFocus={() => setWasFocused(true)}
          onSubmitEditing={onSubmit}
          returnKeyType="go"
          keyboardType="number-pad"
          autoComplete="tel"
          placeholder="9876543210"
          placeholderTextColor={Colors.searchStringPlaceholder}
        />
      </FieldFrame>
      <AppTextView style={inputStyles.error}>
        {wasFocused && !isPhoneNumber(phoneNumber) ? productText('Please enter a 10 digit number') : ''}
      </AppTextView>
    </View>
  );
}

const styles = StyleSheet.create({
  prefix: {
    flexShrink: 0,
    alignSelf: 'stretch',
    paddingHorizontal: 12,
    borderRightWidth: 1,
    borderRightColor: Colors.borderLightGrey,
    fontSize: 16,
    lineHeight: 48,
    textAlign: 'center',
    color: Colors.greyText,
  },
  country: { width: 70, backgroundColor: Colors.light_grey_bg },
  input: { ...withoutOutline, flex: 1, minWidth: 0, paddingHorizontal: 12, letterSpacing: 1 },
});
