/*
 * Draws a scrolling list in which a tap on an entry hands that entry to `onPick`. The list knows
 * nothing about the type of its entries: `nameOf` gives their text, and those that `isHeading`
 * accepts are drawn as headings that don't react to taps. Without `isHeading`, each entry can be
 * picked.
 */
import { type ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { FlatList } from '@/platform/FlatList';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { Touchable } from '@/ui/widgets/Touchable';

interface PickerListProps<Entry> {
  entries: readonly Entry[];
  nameOf: (entry: Entry) => string;
  onPick: (entry: Entry) => void;
  /** Whether an entry is only the heading of those after it and can't be picked. */
  isHeading?: (entry: Entry) => boolean;
  /**
   * Shown if `entries` is empty; without it the list stays blank.
   */
  ifEmpty?: ReactElement;
}

/**
 * The comma in `<Entry,>` keeps the type parameter from being read as a JSX tag. Positions serve
 * as keys, so two entries may have the same name.
 */
export const PickerList = <Entry,>({ entries, nameOf, onPick, isHeading, ifEmpty }: PickerListProps<Entry>) => (
  <FlatList
    style={styles.list}
    data={entries}
    keyExtractor={(_, position) => String(position)}
    initialNumToRender={15}
    ListEmptyComponent={ifEmpty}
    renderItem={({ item }) =>
      isHeading?.(item) ? (
        <AppTextView accessibilityRole="header" style={styles.heading}>
          {nameOf(item)}
        </AppTextView>
      ) : (
        <Touchable label={nameOf(item)} style={styles.entry} onPress={() => onPick(item)}>
          <AppTextView style={styles.name}>{nameOf(item)}</AppTextView>
        </Touchable>
      )
    }
  />
);

const styles = StyleSheet.create({
  list: { flex: 1 },
  heading: { paddingVertical: 8, paddingHorizontal: 15, fontSize: 12, backgroundColor: '#E4E4E4' },
  entry: {
    justifyContent: 'center',
    minHeight: 44,
    marginHorizontal: 15,
    paddingVertical: 8,
    borderBottomWidth: 0.5,
    borderBottomColor: Colors.borderGrey,
  },
  name: { fontSize: 14 },
});
