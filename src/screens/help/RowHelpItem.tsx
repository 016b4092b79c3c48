/*
 * Draws one tappable row from an item's icon and title and hands the item back on a tap.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { Touchable } from '@/ui/widgets/Touchable';

/**
 * The minimum a row needs. The title is both the visible text and the label of the touchable.
 */
interface HelpItem {
  icon: ReactNode;
  title: string;
}

/** A row of the older help pages, with an icon and a title. */
export const RowHelpItem = <Item extends HelpItem>({
  item,
  onClick,
}: {
  item: Item;
  /**
   * Receives the item with its full type, which is how HelpScreen can call open, a field HelpItem
   * doesn't have.
   */
  onClick: (item: Item) => void;
}) => (
  <Touchable label={item.title} style={styles.row} onPress={() => onClick(item)}>
    {item.icon}
    <AppTextView style={styles.title}>{item.title}</AppTextView>
  </Touchable>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    minHeight: 60,
    paddingHorizontal: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.borderGrey,
  },
  title: { flex: 1, fontSize: 16, color: Colors.text_dark },
});
