/*
 * Draws a minus button, a number field and a plus button in a row, below an optional label. It
 * keeps no number of its own: presses and typed text go to the callbacks, and the display changes
 * when the parent passes a new `value`.
 */
import { type StyleProp, StyleSheet, TextInput, View, type ViewStyle } from 'react-native';
import { AppStrings } from '@/core/strings/AppStrings';
import { MaterialCommunityIcons } from '@/ui/icons/vectorIcons';
import { appFont } from '@/ui/theme/appFont';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { Touchable } from '@/ui/widgets/Touchable';

interface SpinnerV2Props {
  value: number;
  /**
   * Gets no amount; the size of a step is up to the parent.
   */
  onIncrement: () => void;
  onDecrement: () => void;
  /** Receives typed text, which may not be a number. */
  onValueSet: (text: string) => void;
  label?: string;
  /**
   * Switches off the minus button once `value` is at or below it. Typed text is not held to it.
   */
  minValue?: number;
  /**
   * Switches off the plus button only. With a maximum of 5, a typed 9 still reaches `onValueSet`,
   * and minus stays usable to come back down.
   */
  maxValue?: number;
  /**
   * Limits the characters typed, not the number.
   */
  maxLength?: number;
  disabled?: boolean;
  /**
   * Applied after the box's own style, so it can override, for example, the border colour.
   */
  inputContainerStyle?: StyleProp<ViewStyle>;
}

/** A stepper whose number can also be typed. */
export function SpinnerV2({
  value,
  onIncrement,
  onDecrement,
  onValueSet,
  label = '',
  minValue = 0,
  maxValue = Infinity,
  maxLength,
  disabled = false,
  inputContainerStyle,
}: SpinnerV2Props) {
  // The label goes in front of the action, as in "Add Job Posts: more", so that several steppers
  // on one page can be told apart by screen readers and tests.
  const button = (name: 'minus' | 'plus', isEnabled: boolean, onPress: () => void) => (
    <Touchable
      label={`${label}: ${name === 'minus' ? AppStrings.fewer : AppStrings.more}`}
      disabled={!isEnabled}
      style={styles.button}
      onPress={onPress}
    >
      <MaterialCommunityIcons name={name} size={20} color={isEnabled ? Colors.primaryNew : Colors.md_grey} />
    </Touchable>
  );
  return (
    <View>
      {label !== '' && <AppTextView style={styles.label}>{label}</AppTextView>}
      <View style={[styles.box, inputContainerStyle]}>
        {button('minus', !disabled && value > minValue, onDecrement)}
        <TextInput
          accessibilityLabel={label}
          value={String(value)}
          onChangeText={onValueSet}
          editable={!disabled}
          keyboardType="numeric"
          contextMenuHidden
          selectTextOnFocus
          maxLength={maxLength}
          style={styles.input}
        />
        {button('plus', !disabled && value < maxValue, onIncrement)}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  label: { marginBottom: 4, fontSize: 12, textAlign: 'center' },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    borderWidth: 1,
    borderColor: Colors.borderGrey,
    borderRadius: 5,
    backgroundColor: Colors.white,
  },
  button: { alignItems: 'center', justifyContent: 'center', width: 40, height: 44 },
  input: {
    width: 56,
    height: 44,
    padding: 0,
    fontFamily: appFont,
    fontSize: 16,
    textAlign: 'center',
    color: Colors.text_black,
  },
});
