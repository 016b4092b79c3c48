/*
 * Draws a list of items as rounded chips, wrapped over several lines or in one line that scrolls
 * sideways, with an optional title above and an error below. It keeps no state: the look of a chip
 * comes from the item's own fields, and taps are handed to the caller together with the item. The
 * caller changes the item or the list, and the observer then draws the chips again. A chip has up
 * to three separate touch targets: start icon, name and end icon.
 */
import { observer } from 'mobx-react-lite';
import { type ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { MaterialCommunityIcons } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';
import { FormStyles } from '@/ui/theme/FormStyles';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { ErrorText } from '@/ui/widgets/ErrorText';
import { FadingScrollView } from '@/ui/widgets/FadingScrollView';
import { Question } from '@/ui/widgets/Question';
import { Touchable } from '@/ui/widgets/Touchable';

type IconName = ComponentProps<typeof MaterialCommunityIcons>['name'];

/** The icon for each state of a chip. A state without a name has no icon. */
interface IconPair {
  selectedIcon?: IconName;
  unSelectedIcon?: IconName;
}

/**
 * The least that an item needs to be drawn. Callbacks get the caller's full item type back, not
 * just these fields.
 */
interface IconChip {
  label: string;
  selected: boolean;
  /**
   * Chooses between the two glyphs of the start icon. The end icon goes by `selected` instead.
   */
  is_must_have?: boolean;
}

interface ChipGroupWithIconProps<Item extends IconChip> {
  data?: Item[];
  title?: string;
  /** Puts the chips in one line that scrolls sideways, so that the height doesn't depend on their number. */
  isOneLine?: boolean;
  errorText?: string;
  startIcon?: IconPair;
  endIcon?: IconPair;
  /** Screen reader labels of the icons, read before the chip's name. */
  startLabel?: string;
  endLabel?: string;
  onClick?: (item: Item) => void;
  onFrontIconClick?: (item: Item) => void;
  onEndIconClick?: (item: Item) => void;
}

/** Chips with icons. Without `onEndIconClick`, a tap on the end icon counts as a tap on the chip. */
function Group<Item extends IconChip>({
  data = [],
  title,
  isOneLine = false,
  errorText = '',
  startIcon = {},
  endIcon = {},
  startLabel = '',
  endLabel = '',
  onClick,
  onFrontIconClick,
  onEndIconClick,
}: ChipGroupWithIconProps<Item>) {
  // A pair may have a name for one state only: with just `selectedIcon: 'close'`, a selected chip
  // gets the icon and an unselected one gets no space for it.
  const isShown = ({ selectedIcon, unSelectedIcon }: IconPair, { selected }: Item) =>
    Boolean(selected ? selectedIcon : unSelectedIcon);

  // Builds one icon of a chip. With the label "Add" and the item "Tally", a screen reader gets
  // "Add: Tally".
  const icon = (name: IconName | undefined, item: Item, label: string, onPress?: (item: Item) => void) => {
    const glyph = name && (
      <MaterialCommunityIcons name={name} size={18} color={item.selected ? Colors.primary : Colors.text_black} />
    );
    // Without a handler the icon is a plain view of the same size, so it doesn't take the tap from
    // a touchable around it.
    if (!onPress) return <View style={styles.icon}>{glyph}</View>;
    return (
      <Touchable label={`${label}: ${item.label}`} style={styles.icon} onPress={() => onPress(item)}>
        {glyph}
      </Touchable>
    );
  };

  const chips = (
    <Question title={title} style={[styles.chips, isOneLine && styles.oneLine]}>
      {data.map((item, position) => {
        // Built once but placed in one of two spots below: inside the name's touchable if the icon
        // has no handler of its own, or beside it if it has one. This keeps one touchable from
        // being nested in the other.
        const endGlyph =
          isShown(endIcon, item) &&
          icon(item.selected ? endIcon.selectedIcon : endIcon.unSelectedIcon, item, endLabel, onEndIconClick);
        return (
          <View key={position} style={[styles.chip, item.selected && styles.selectedChip]}>
            {isShown(startIcon, item) &&
              icon(
                item.is_must_have ? startIcon.selectedIcon : startIcon.unSelectedIcon,
                item,
                startLabel,
                onFrontIconClick,
              )}
            <Touchable
              label={item.label}
              selected={item.selected}
              disabled={!onClick}
              style={styles.name}
              onPress={() => onClick?.(item)}
            >
              <AppTextView style={[styles.text, item.selected && styles.selectedText]}>{item.label}</AppTextView>
              {!onEndIconClick && endGlyph}
            </Touchable>
            {onEndIconClick && endGlyph}
          </View>
        );
      })}
    </Question>
  );
  return (
    <View>
      {title && <AppTextView style={FormStyles.jobTitle}>{title}</AppTextView>}
      {isOneLine ? <FadingScrollView horizontal>{chips}</FadingScrollView> : chips}
      {errorText !== '' && <ErrorText errorText={errorText} />}
    </View>
  );
}

/**
 * `observer` loses the type parameter of a generic component, so the cast brings it back. The
 * items are read while `Group` renders, which is why a change made in place to an observable item
 * or list redraws the chips.
 */
export const ChipGroupWithIcon = observer(Group) as typeof Group;

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', marginTop: 5 },
  oneLine: { flexWrap: 'nowrap' },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    maxWidth: '100%',
    minHeight: 40,
    marginRight: 8,
    marginBottom: 8,
    paddingHorizontal: 4,
    borderWidth: 1,
    borderColor: Colors.borderGrey,
    borderRadius: 20,
  },
  selectedChip: { borderColor: Colors.primary },
  name: { flexDirection: 'row', flexShrink: 1, alignItems: 'center', minHeight: 40, paddingHorizontal: 6 },
  text: { fontSize: 13 },
  selectedText: { color: Colors.primary },
  icon: { alignItems: 'center', justifyContent: 'center', width: 32, height: 40 },
});
