/*
 * Draws a bar split into two equal halves, one that opens the sort choice and one that opens the
 * filters. Both shown values come from `taps.store.search` and are read during render, so the
 * observer wrapper can draw the bar again when they change. The bar keeps no state of its own: a
 * tap just calls a method of `taps`.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { AppStrings } from '@/core/strings/AppStrings';
import { IconFont } from '@/ui/icons/IconFont';
import { MaterialCommunityIcons } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { Touchable } from '@/ui/widgets/Touchable';
import type { CandidateTaps } from './CandidateTaps';

/** The buttons for sort order and filters. They show the current sort order, and whether a filter is set. */
export const SortAndFilter = observer(function SortAndFilter({ taps }: { taps: CandidateTaps }) {
  // Both methods of `taps` are handed over below without an arrow function, so they have to work
  // when called apart from their object.
  const { sortTerm, isFilterApplied } = taps.store.search;
  return (
    <View style={styles.row}>
      <Touchable style={styles.half} onPress={taps.openSort}>
        <MaterialCommunityIcons name="sort" size={18} color={Colors.text} />
        <AppTextView style={styles.text}>
          {`${AppStrings.sort} By:\u00A0`}
          <AppTextView style={styles.term}>{sortTerm}</AppTextView>
        </AppTextView>
      </Touchable>
      <Touchable
        label={isFilterApplied ? `${AppStrings.filter}, ${AppStrings.applied}` : AppStrings.filter}
        style={[styles.half, styles.second]}
        onPress={taps.openFilter}
      >
        <IconFont name="ic_filter" size={16} color={Colors.text} />
        <AppTextView style={styles.text}>{AppStrings.filter}</AppTextView>
        {isFilterApplied && <View style={styles.dot} />}
      </Touchable>
    </View>
  );
});

/**
 * Shared by the bottom edge and the divider between the halves, so that both lines keep one
 * colour.
 */
const LINE = '#D9D9D9';

/**
 * The bottom margin of `dot` counts in the vertical centring: 8 of dot plus 8 of margin puts the
 * dot 4 above the middle of the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', borderBottomWidth: 1, borderColor: LINE, backgroundColor: Colors.white },
  half: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    height: 50,
    paddingHorizontal: 8,
  },
  second: { borderLeftWidth: 1, borderColor: LINE },
  text: { marginLeft: 6, fontSize: 13 },
  term: { fontSize: 13, color: Colors.primary },
  dot: { width: 8, height: 8, marginLeft: 6, marginBottom: 8, borderRadius: 4, backgroundColor: '#f9ae04' },
});
