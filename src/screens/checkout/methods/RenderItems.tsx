/*
 * Draws a horizontally scrolling row of icons with names, for server-described payment methods as
 * well as for apps installed on the phone. `describe` brings both kinds to one shape, so the
 * drawing code needn't tell them apart. The selection comes from the caller, and a tap returns the
 * original item with its position.
 */
import { Image, StyleSheet } from 'react-native';
import type { PaymentMethodItem } from '@/api/endpoints/payments';
import type { InstalledUpiApp } from '@/platform/interfaces';
import { ScrollView } from '@/platform/ScrollView';
import { ShortNameConfig } from '@/stores/checkout/PaymentConstants';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { Touchable } from '@/ui/widgets/Touchable';

interface RenderItemsProps<Item> {
  items: readonly Item[];
  /** Position of the selected item. */
  selected: number | null;
  /**
   * Blocks taps on the items, but doesn't change their look; the dimming comes from the section
   * around them.
   */
  disabled?: boolean;
  /**
   * The index counts in `items` as passed in, the same numbering that `selected` uses.
   */
  handleClick: (item: Item, index: number) => void;
}

/**
 * The mere presence of the `packageName` key decides, whatever its value. A payment method must
 * therefore not carry a key of that name.
 */
const isApp = (item: PaymentMethodItem | InstalledUpiApp): item is InstalledUpiApp => 'packageName' in item;

const describe = (item: PaymentMethodItem | InstalledUpiApp) =>
  isApp(item)
    ? { label: item.name, icon: appIcon(item) }
    : {
        label: ShortNameConfig[item.payment_method] ?? item.description ?? '',
        icon: item.extra_data?.icon_url,
        isMarked: item.isSelected,
      };

/**
 * Expects the bare base64 data of a PNG; a value that already has the "data:" prefix would end up
 * with two.
 */
export const appIcon = ({ icon }: InstalledUpiApp): string => `data:image/png;base64,${icon}`;

/** A row of wallets, banks or UPI apps to choose from. */
export const RenderItems = <Item extends PaymentMethodItem | InstalledUpiApp>({
  items,
  selected,
  disabled = false,
  handleClick,
}: RenderItemsProps<Item>) => (
  <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
    {items.map((item, index) => {
      // Apps come back from `describe` without `isMarked`, so the default has to stand before the
      // spread.
      const { label, icon, isMarked } = { isMarked: false, ...describe(item) };
      // Either source is enough: an item marked by its own data looks selected whatever the
      // position says. A `selected` of null matches no index.
      const isSelected = isMarked || index === selected;
      return (
        <Touchable
          key={index}
          label={label}
          selected={isSelected}
          disabled={disabled}
          style={styles.item}
          onPress={() => handleClick(item, index)}
        >
          <Image source={icon ? { uri: icon } : undefined} resizeMode="contain" style={styles.icon} />
          <AppTextView numberOfLines={2} style={[styles.label, isSelected && styles.selected]}>
            {label}
          </AppTextView>
        </Touchable>
      );
    })}
  </ScrollView>
);

const styles = StyleSheet.create({
  row: { gap: 4, paddingHorizontal: 8, paddingVertical: 12 },
  item: { alignItems: 'center', gap: 6, width: 76 },
  icon: { width: 46, height: 46 },
  label: { fontSize: 13, textAlign: 'center', color: Colors.text_dark },
  selected: { textDecorationLine: 'underline', color: Colors.primary },
});
