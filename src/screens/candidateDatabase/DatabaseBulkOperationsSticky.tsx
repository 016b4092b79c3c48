/*
 * Offers "Select all", a menu for reaching out and an export button for the selected candidates.
 * The selection and the actions belong to the store of the database page, and the bar keeps only
 * the tick of "Select all". Its position comes from the animated style that the parent passes in,
 * which slides it while the list scrolls.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { Colors } from '@/ui/theme/Colors';
import { column } from '@/ui/theme/column';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { ButtonV2 } from '@/ui/widgets/ButtonV2';
import { Checkbox } from '@/ui/widgets/Checkbox';
import { DropDown } from '@/ui/widgets/DropDown';
import { useDatabase } from './DatabaseContext';
import type { SlidingStyle } from './useHideOnScroll';

/**
 * Given to the dropdown both as its title and as its selected value. It equals no value in the
 * list of ways, so the field works as a menu of actions and doesn't hold a choice.
 */
const REACH_OUT = 'Bulk Reach Out';
const ways = [
  { label: 'Bulk unlock', value: 'bulk_unlock' },
  { label: 'Bulk SMS', value: 'bulk_sms' },
];

/** The bar with the actions for the selected candidates. It lies over the end of the list. */
export const DatabaseBulkOperationsSticky = observer(function DatabaseBulkOperationsSticky({
  animationStyle,
}: {
  animationStyle: SlidingStyle;
}) {
  const store = useDatabase();
  // Selecting candidates one by one doesn't change the tick of "Select all".
  const [isAll, setIsAll] = useState(false);
  // The menu depends on the selection alone. The export button is disabled only if nothing is
  // selected and no loader is showing.
  const { hasSelection, showLoader } = store;
  const toggleAll = () => {
    // The tick decides, not the selection. After "Select all" and then unselecting one candidate
    // by hand, the tick is still set, so the next press clears the rest.
    if (isAll) store.clearSelection();
    else store.selectAll();
    setIsAll(!isAll);
  };
  // Either action removes the tick first, so the next press on "Select all" selects again. An
  // export leaves the tick as it is. Every value other than "bulk_sms" leads to the unlock, so a
  // further entry in the list of ways needs a branch of its own.
  const reachOut = (way: string) => {
    setIsAll(false);
    if (way === 'bulk_sms') store.onClickBulkSMS();
    else void store.onClickBulkUnlock();
  };
  return (
    <Animated.View style={[styles.area, animationStyle]}>
      <View style={[column, styles.bar]}>
        <View style={styles.selection}>
          <Checkbox item={{ label: 'Select all', selected: isAll }} updateOptions={toggleAll} style={styles.all} />
          <SelectedCount />
        </View>
        <View style={styles.reachOut}>
          <DropDown
            title={REACH_OUT}
            selected={REACH_OUT}
            options={ways}
            disabled={!hasSelection}
            style={[styles.field, !hasSelection && styles.disabled]}
            onChange={({ value }) => reachOut(value)}
          />
        </View>
        <ButtonV2
          title="Export"
          type="secondary"
          width="26%"
          height={44}
          textStyle={styles.export}
          disabled={!hasSelection && !showLoader}
          showLoader={showLoader}
          onPress={() => void store.onClickExport()}
        />
      </View>
    </Animated.View>
  );
});

/**
 * A component of its own, so that it tracks the set of selected ids itself and the bar doesn't
 * have to read it.
 */
const SelectedCount = observer(function SelectedCount() {
  const { selectedIds } = useDatabase();
  return (
    <AppTextView accessibilityLiveRegion="polite" style={styles.count}>
      {selectedIds.size} selected
    </AppTextView>
  );
});

const styles = StyleSheet.create({
  area: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    right: 0,
    backgroundColor: Colors.white,
    boxShadow: '0 -2px 3px rgba(0, 0, 0, 0.15)',
  },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 6,
    minHeight: 60,
    paddingVertical: 4,
    paddingHorizontal: 10,
  },
  selection: { flexShrink: 0 },
  all: { marginVertical: 0, minHeight: 28 },
  count: { fontSize: 11, color: Colors.greyNew },
  reachOut: { flexShrink: 1 },
  field: { paddingHorizontal: 8, borderWidth: 1, borderColor: Colors.primaryNew, borderRadius: 4 },
  disabled: { borderColor: Colors.greyLightNew, opacity: 0.5 },
  export: { fontSize: 12 },
});
