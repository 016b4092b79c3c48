/*
 * Shows a labelled password field with a button that reveals or hides the text. The parent owns
 * the value and gets each change through setValue, while the component itself remembers whether
 * the text is hidden and whether the field has had the focus.
 */
import { useState } from 'react';
import { type StyleProp, StyleSheet, TextInput, View, type ViewStyle } from 'react-native';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { AppStrings } from '@/core/strings/AppStrings';
import { Feather } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { FieldFrame, withoutOutline } from '@/ui/widgets/FieldFrame';
import { Touchable } from '@/ui/widgets/Touchable';
import { inputStyles } from './inputStyles';

interface PasswordInputProps {
  label: string;
  value: string;
  setValue: (value: string) => void;
  /** The hint that is shown if the field was left empty. */
  validatorText: string;
  placeholder: string;
  /** Called by the Enter key. */
  onSubmit: () => void;
  style?: StyleProp<ViewStyle>;
}

export function PasswordInput(props: PasswordInputProps) {
  const { label, value, setValue, validatorText, placeholder, onSubmit, style } = props;
  // Never goes back to false while the field is mounted. The hint therefore shows as soon as an
  // empty field gets the focus, goes away with the first character, and returns if the field is
  // emptied again.
  const [wasFocused, setWasFocused] = useState(false);
  const [isHidden, setIsHidden] = useState(true);

  const toggle = () => {
    // Logs the state before the change: the first press reports true and then reveals the
    // password.
    AppAnalytics.logEvent(FeatureAnalyticsEvents.signup_flow.toggle_secure_input, { current_hide_state: isHidden });
    setIsHidden(!isHidden);
  };

  // The icon shows the present state, but the label names what a press will do: a hidden password
  // has the crossed-out eye and the label for showing it. Correction and capitalization are off
  // because they would alter the password.
  return (
    <View style={style}>
      <AppTextView style={inputStyles.label}>{label}</AppTextView>
      <FieldFrame style={inputStyles.frame}>
        <TextInput
          accessibilityLabel={label}
          style={[inputStyles.input, styles.input]}
          value={value}
          onChangeText={setValue}
          onFocus={() => setWasFocused(true)}
          onSubmitEditing={onSubmit}
          returnKeyType="go"
          secureTextEntry={isHidden}
          autoCapitalize="none"
          autoCorrect={false}
          autoComplete="current-password"
          placeholder={placeholder}
          placeholderTextColor={Colors.searchStringPlaceholder}
        />
        <Touchable
          label={isHidden ? AppStrings.show_password : AppStrings.hide_password}
          style={styles.eye}
          onPress={toggle}
        >
          <Feather name={isHidden ? 'eye-off' : 'eye'} size={22.5} color={Colors.primaryNew} />
        </Touchable>
      </FieldFrame>
      {wasFocused && value === '' && <AppTextView style={inputStyles.error}>{validatorText}</AppTextView>}
    </View>
  );
}

/**
 * With minWidth 0 the input can shrink, so a long password doesn't push the button out of the
 * frame. The button is 48 wide and high, which gives the 22.5 icon a larger area to press.
 */
const styles = StyleSheet.create({
  input: { ...withoutOutline, flex: 1, minWidth: 0, paddingLeft: 12 },
  eye: { alignItems: 'center', justifyContent: 'center', width: 48, height: 48 },
});
