/*
 * Draws the circle of a radio button, with a dot in it while it is selected. It handles no taps
 * and sets no accessibility role, so the component around it has to do both.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Colors } from '@/ui/theme/Colors';

interface RadioCircleProps {
  selected: boolean;
  /**
   * Greys the border only; the dot keeps its colour.
   */
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
}

export function RadioCircle({ selected, disabled = false, style }: RadioCircleProps) {
  return (
    <View style={[styles.circle, disabled && styles.disabled, style]}>{selected && <View style={styles.dot} />}</View>
  );
}

const styles = StyleSheet.create({
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 15,
    height: 15,
    marginRight: 10,
    borderWidth: 1,
    borderColor: Colors.primaryNew,
    borderRadius: 7.5,
  },
  disabled: { borderColor: Colors.greyLightNew },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: Colors.primaryNew },
});
