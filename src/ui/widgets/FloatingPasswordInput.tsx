/*
 * Puts a password field and an eye button in one row, with an optional error text below. Typed
 * text and visibility both belong to the caller: typing calls onChangeText and a tap on the eye
 * calls onToggle, and the field changes when new props come back.
 */
import { StyleSheet, View } from 'react-native';
import { AppStrings } from '@/core/strings/AppStrings';
import { FontAwesome5 } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';
import { LoginStyles } from '@/ui/theme/LoginStyles';
import { AppTextView } from './AppTextView';
import { FloatingLabelInput } from './FloatingLabelInput';
import { Touchable } from './Touchable';

interface FloatingPasswordInputProps {
  label: string;
  value: string;
  onChangeText: (text: string) => void;
  /**
   * True masks the text and shows the open eye, so the icon stands for what a tap will do, not for
   * the present state. The button's label follows the same rule.
   */
  isHidden: boolean;
  /** Called to show or hide the password. */
  onToggle: () => void;
  /**
   * Shown while it is set, in a polite live region, so that Android's screen reader announces it
   * without interrupting other speech.
   */
  error?: string;
  /** Called for the Enter key. */
  onSubmit?: () => void;
  /** Whether a new password is being set. Password managers then suggest one. */
  isNew?: boolean;
}

export const FloatingPasswordInput = ({
  label,
  value,
  onChangeText,
  isHidden,
  onToggle,
  error,
  onSubmit,
  isNew = false,
}: FloatingPasswordInputProps) => (
  <View>
    <View style={styles.row}>
      <FloatingLabelInput
        label={label}
        value={value}
        onChangeText={onChangeText}
        onSubmitEditing={onSubmit}
        returnKeyType="go"
        secureTextEntry={isHidden}
        autoCapitalize="none"
        autoCorrect={false}
        autoComplete={isNew ? 'new-password' : 'current-password'}
      />
      <Touchable
        label={`${isHidden ? AppStrings.show_password : AppStrings.hide_password}: ${label}`}
        style={styles.eye}
        onPress={onToggle}
      >
        <FontAwesome5 name={isHidden ? 'eye' : 'eye-slash'} size={16} color={Colors.text} />
      </Touchable>
    </View>
    {error && (
      <AppTextView accessibilityLiveRegion="polite" style={LoginStyles.textUserNameError}>
        {error}
      </AppTextView>
    )}
  </View>
);

/**
 * The field is higher than its input line, because its label lies above. Aligning at the bottom,
 * with the eye as high as the input's minimum of 40, keeps the icon level with the text.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end' },
  eye: { alignItems: 'center', justifyContent: 'center', width: 44, height: 40 },
});
