import { type ColorValue, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { AppStrings } from '@/core/strings/AppStrings';
import { Ionicons } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';
import { Touchable } from './Touchable';

interface CloseButtonProps {
  /** Label for screen readers, if there are several close buttons. */
  label?: string;
  color?: ColorValue;
  /** Style for its position. */
  style?: StyleProp<ViewStyle>;
  onPress?: () => void;
}

/** The cross that closes a sheet, a dialog or a message. */
export const CloseButton = ({ label = AppStrings.close, color = Colors.text, style, onPress }: CloseButtonProps) => (
  <Touchable label={label} style={[styles.area, style]} onPress={onPress}>
    <Ionicons name="close" size={20} color={color} />
  </Touchable>
);

const styles = StyleSheet.create({
  area: { alignItems: 'center', justifyContent: 'center', width: 44, height: 44 },
});
