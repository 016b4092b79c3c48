/*
 * Draws a tappable row with an icon, a title and a plus sign, and passes taps on to its caller.
 */
import { type ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { MaterialCommunityIcons } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { Touchable } from '@/ui/widgets/Touchable';

interface PayWithRendererProps {
  title: string;
  /**
   * Taken from the icon component's own props, so a name that it doesn't accept fails the type
   * check.
   */
  icon: ComponentProps<typeof MaterialCommunityIcons>['name'];
  /**
   * The row has no disabled state. A caller whose section is disabled has to ignore the tap in
   * this function.
   */
  onClick: () => void;
}

/** A row that opens the sheet for a new card or a UPI id. */
export const PayWithRenderer = ({ title, icon, onClick }: PayWithRendererProps) => (
  <Touchable label={title} style={styles.row} onPress={onClick}>
    <MaterialCommunityIcons name={icon} size={25} color={Colors.primary} />
    <AppTextView style={styles.title}>{title}</AppTextView>
    <MaterialCommunityIcons name="plus" size={22} color={Colors.primary} />
  </Touchable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 56, paddingHorizontal: 16 },
  title: { flex: 1, fontSize: 15, color: Colors.text_dark },
});
