/*
 * Shows a number between a minus and a plus button. It holds no state: a tap only calls
 * `negativeClick` or `positiveClick`, and the new number appears when the parent passes a changed
 * `value`. The same two flags disable the buttons and pick their icons, so look and behaviour
 * agree.
 */
import { StyleSheet, View } from 'react-native';
import { AppStrings } from '@/core/strings/AppStrings';
import { ServedIcon } from '@/ui/icons/ServedIcon';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { Touchable } from '@/ui/widgets/Touchable';

interface SpinnerProps {
  value: number;
  positiveClick: () => void;
  negativeClick: () => void;
  label: string;
  /**
   * Without it there is no upper limit.
   */
  maxLimit?: number;
  disabled?: boolean;
}

/** A stepper for whole numbers from 1 on. */
export function Spinner({ value, positiveClick, negativeClick, label, maxLimit, disabled = false }: SpinnerProps) {
  // At 1 the minus button is off, so a tap can't lead to 0.
  const canLower = !disabled && value > 1;
  // With `maxLimit` 5 the plus button is off at 5 and on at 4. An undefined limit equals no
  // number, so the button then stays on unless `disabled` is set.
  const canRaise = !disabled && value !== maxLimit;
  return (
    <View>
      <AppTextView style={styles.label}>{label}</AppTextView>
      <View style={styles.box}>
        <Touchable
          label={`${label}: ${AppStrings.fewer}`}
          disabled={!canLower}
          style={styles.button}
          onPress={negativeClick}
        >
          <ServedIcon name={canLower ? 'minus-blue' : 'minus_disabled'} size={24} />
        </Touchable>
        <AppTextView accessibilityLiveRegion="polite" style={styles.value}>
          {value}
        </AppTextView>
        <Touchable
          label={`${label}: ${AppStrings.more}`}
          disabled={!canRaise}
          style={styles.button}
          onPress={positiveClick}
        >
          <ServedIcon name={canRaise ? 'add-blue' : 'add_disabled'} size={24} />
        </Touchable>
      </View>
    </View>
  );
}

/**
 * `lineHeight` of `value` equals the button height, which centres the number between the buttons.
 */
const styles = StyleSheet.create({
  label: { marginBottom: 6, fontSize: 14, color: Colors.greyNew },
  box: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    borderWidth: 1,
    borderColor: Colors.borderLightGrey,
    borderRadius: 5,
    overflow: 'hidden',
  },
  button: { alignItems: 'center', justifyContent: 'center', width: 44, height: 44 },
  value: {
    minWidth: 48,
    paddingHorizontal: 8,
    lineHeight: 44,
    textAlign: 'center',
    color: Colors.white,
    backgroundColor: Colors.primaryNew,
  },
});
