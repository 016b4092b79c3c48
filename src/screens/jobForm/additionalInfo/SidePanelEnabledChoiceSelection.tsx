/*
 * Draws one or two scrolling columns of checkboxes. The component holds no selection itself: ticks
 * and taps on arrows go to the callbacks, and the caller answers with new lists and a new
 * `highlighted` option. Ticking an option and opening its sub-options are separate actions, with a
 * separate touch target for each.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { AppStrings } from '@/core/strings/AppStrings';
import { FlatList } from '@/platform/FlatList';
import { isHeader, type SelectionOption, type SelectionRow } from '@/stores/jobForm/optionLists';
import { MaterialCommunityIcons } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { Checkbox } from '@/ui/widgets/Checkbox';
import { Touchable } from '@/ui/widgets/Touchable';

interface PanelProps {
  /**
   * Headings and options in one list, in the order in which they are drawn.
   */
  primaryList: readonly SelectionRow[];
  /** Sub-options of the highlighted option, shown in a second column. Without any there is only one column. */
  secondaryList: readonly SelectionOption[];
  /**
   * Option whose row gets a grey background. Rows are matched by `value`, so it needn't be the
   * same object as the one in the list.
   */
  highlighted?: SelectionOption;
  updatePrimarySelection: (option: SelectionOption) => void;
  updateSecondarySelection: (option: SelectionOption) => void;
  /** Called when the arrow of an option with sub-options is tapped. */
  onOpen: (option: SelectionOption) => void;
}

/**
 * Uses the position as key, so rows need no unique value. A key belongs to a place in the list:
 * when the list gets shorter, the same key can stand for another option.
 */
const keyOf = (_row: unknown, position: number) => String(position);

/** A list of options to tick, with the sub-options of one of them beside it. */
export const SidePanelEnabledChoiceSelection = observer(function SidePanelEnabledChoiceSelection({
  primaryList,
  secondaryList,
  highlighted,
  updatePrimarySelection,
  updateSecondarySelection,
  onOpen,
}: PanelProps) {
  // Headings have no checkbox and can't be tapped. `Boolean` matters for an option with an empty
  // sub-list: its length 0 would otherwise be rendered as a bare number outside a text element,
  // which React Native rejects.
  const drawRow = (row: SelectionRow) =>
    isHeader(row) ? (
      <AppTextView accessibilityRole="header" style={styles.heading}>
        {row.text}
      </AppTextView>
    ) : (
      <View style={[styles.row, row.value === highlighted?.value && styles.highlighted]}>
        <Checkbox item={row} style={styles.tick} updateOptions={updatePrimarySelection} />
        {Boolean(row.secondaryList?.length) && (
          <Touchable label={`${row.label}: ${AppStrings.more}`} style={styles.arrow} onPress={() => onOpen(row)}>
            <MaterialCommunityIcons name="chevron-right" size={22} color={Colors.text} />
          </Touchable>
        )}
      </View>
    );
  // The highlight isn't part of `data`, so it is passed as `extraData` too, which tells the list
  // to draw its rows again when only the highlight has changed.
  return (
    <View style={styles.panel}>
      <FlatList
        style={styles.first}
        data={primaryList}
        extraData={highlighted}
        keyExtractor={keyOf}
        bounces={false}
        renderItem={({ item }) => drawRow(item)}
      />
      {secondaryList.length > 0 && (
        <FlatList
          style={styles.second}
          data={secondaryList}
          keyExtractor={keyOf}
          bounces={false}
          renderItem={({ item }) => (
            <Checkbox item={item} style={styles.tick} updateOptions={updateSecondarySelection} />
          )}
        />
      )}
    </View>
  );
});

/**
 * The fixed height gives both lists a limited area to scroll in, and `flexShrink` lets the panel
 * get lower where space is short. With two columns, the width is split about 3 to 4; a single
 * column takes all of it.
 */
const styles = StyleSheet.create({
  panel: { flexDirection: 'row', flexShrink: 1, height: 300, marginTop: 10 },
  first: { flex: 3 },
  second: { flex: 4, marginLeft: 8, paddingLeft: 8, borderLeftWidth: 1, borderLeftColor: Colors.borderGrey },
  heading: { marginTop: 10, marginBottom: 4, fontWeight: '700', color: Colors.greyNew },
  row: { flexDirection: 'row', alignItems: 'center', borderRadius: 8 },
  highlighted: { backgroundColor: Colors.view_light_grey },
  tick: { flex: 1, minHeight: 44, marginVertical: 0, paddingLeft: 4 },
  arrow: { alignItems: 'center', justifyContent: 'center', width: 40, height: 44 },
});
