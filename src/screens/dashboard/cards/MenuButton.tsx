/*
 * Draws the button with three dots that opens a card's menu; JobCardHead and JobItemDraft decide
 * what a press does.
 */
import { type ComponentProps } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { AppStrings } from '@/core/strings/AppStrings';
import { MaterialCommunityIcons } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';
import { Touchable } from '@/ui/widgets/Touchable';

interface MenuButtonProps {
  /**
   * Applied after the button's own style, so it wins where both set the same property.
   */
  style?: StyleProp<ViewStyle>;
  about?: ComponentProps<typeof Touchable>['about'];
  onPress: () => void;
}

export const MenuButton = ({ style, about, onPress }: MenuButtonProps) => (
  <Touchable label={AppStrings.more_options} about={about} style={[styles.button, style]} onPress={onPress}>
    <MaterialCommunityIcons name="dots-vertical" size={22} color={Colors.text} />
  </Touchable>
);

const styles = StyleSheet.create({ button: { alignItems: 'center', paddingVertical: 6 } });
