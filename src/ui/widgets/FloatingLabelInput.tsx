import { type Ref, useState } from 'react';
import { StyleSheet, TextInput, type TextInputProps, View } from 'react-native';
import { Colors } from '@/ui/theme/Colors';
import { LoginStyles } from '@/ui/theme/LoginStyles';
import { AppTextView } from './AppTextView';

interface FloatingLabelInputProps extends Omit<TextInputProps, 'placeholder' | 'onFocus' | 'onBlur'> {
  label: string;
  ref?: Ref<TextInput>;
}

/** Keeps the text clear of the line that shows the focus. */
const ASIDE = 6;

const LINE = 40;

/** A line to write on. Its label lies on the line until somebody writes there, and then above it. */
export function FloatingLabelInput({ label, value, style, ...input }: FloatingLabelInputProps) {
  const [isFocused, setIsFocused] = useState(false);
  return (
    <View style={styles.field}>
      <View aria-hidden pointerEvents="none">
        <AppTextView style={[LoginStyles.textUNandPWDPlaceHolder, styles.label, !isFocused && !value && styles.onLine]}>
          {label}
        </AppTextView>
      </View>
      <TextInput
        accessibilityLabel={label}
        value={value}
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
        {...input}
        style={[LoginStyles.textUNandPWD, styles.input, isFocused && styles.focused, style]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  field: { flexGrow: 1, flexShrink: 1 },
  label: { paddingHorizontal: ASIDE },
  // It takes no more room there: what lies below would move away from the finger that leaves the field.
  onLine: {
    transformOrigin: 'left',
    transform: [{ translateY: LINE / 2 }, { translateY: '50%' }, { scale: 14 / 12 }],
  },
  input: {
    minHeight: LINE,
    paddingVertical: 4,
    paddingHorizontal: ASIDE,
    borderBottomWidth: 1,
    borderBottomColor: Colors.borderGrey,
  },
  focused: { borderBottomColor: Colors.primary },
});
