import { type Ref, useState } from 'react';
import { StyleSheet, TextInput, type TextInputProps, View } from 'react-native';
import { Colors } from '@/ui/theme/Colors';
import { LoginStyles } from '@/ui/theme/LoginStyles';
import { AppTextView } from './AppTextView';

interface FloatingLabelInputProps extends Omit<TextInputProps, 'placeholder' | 'onFocus' | 'onBlur'> {
  label: string;
  ref?: Ref<TextInput>;
}

/** Horizontal padding, which keeps the text off the outline of a focused field. */
const PADDING = 6;

const MIN_HEIGHT = 40;

/** A text field whose label lies inside the empty field, and moves above it when the field gets the focus. */
export function FloatingLabelInput({ label, value, style, ...input }: FloatingLabelInputProps) {
  const [isFocused, setIsFocused] = useState(false);
  return (
    <View style={styles.field}>
      <View aria-hidden pointerEvents="none">
        <AppTextView
          style={[LoginStyles.textUNandPWDPlaceHolder, styles.label, !isFocused && !value && styles.inField]}
        >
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
  label: { paddingHorizontal: PADDING },
  // A transform doesn't change the layout. Otherwise the elements below would move when the field loses the focus, and
  // a tap on one of them would miss it.
  inField: {
    transformOrigin: 'left',
    transform: [{ translateY: MIN_HEIGHT / 2 }, { translateY: '50%' }, { scale: 14 / 12 }],
  },
  input: {
    minHeight: MIN_HEIGHT,
    paddingVertical: 4,
    paddingHorizontal: PADDING,
    borderBottomWidth: 1,
    borderBottomColor: Colors.borderGrey,
  },
  focused: { borderBottomColor: Colors.primary },
});
