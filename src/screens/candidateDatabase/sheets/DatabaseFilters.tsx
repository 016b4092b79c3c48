/*
 * Shows the filter sheet in two columns and keeps the choices in a local copy until they are
 * applied. A tap at the left marks one filter as open in that copy, which brings its editor up at
 * the right. The editor returns a changed option, which replaces the old one in the copy. "Apply"
 * hands the whole copy to the store, while "Reset" and closing call the store without it.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { DatabaseFilterOption } from '@/api/endpoints/candidateDatabase';
import { AppStrings } from '@/core/strings/AppStrings';
import { capitalize } from '@/core/utility/labels';
import type { DatabasePageStore } from '@/stores/candidateDatabase/DatabasePageStore';
import {
  chosenIn,
  type FilterOptions,
  isOfferedIn,
  openFilter,
  workingCopy,
} from '@/stores/candidateDatabase/filterOptions';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { BottomSheet } from '@/ui/widgets/BottomSheet';
import { ButtonV2 } from '@/ui/widgets/ButtonV2';
import { PageScroll } from '@/ui/widgets/PageScroll';
import { SheetHeader } from '@/ui/widgets/SheetHeader';
import { Touchable } from '@/ui/widgets/Touchable';
import { useDatabase } from '../DatabaseContext';
import { FilterEditor } from './FilterEditor';

/**
 * Tells whether a filter deserves a mark. Filters with options keep their choice in the option
 * itself. Those with text input keep their limits in the store, where "age" has its own pair and
 * any other key means the salary. One limit is enough, such as a minimum age without a maximum.
 */
function hasValue(store: DatabasePageStore, key: string, option: DatabaseFilterOption): boolean {
  if (!option.datasource?.metaData?.isTextInput) return chosenIn(option) !== undefined;
  return Boolean(key === 'age' ? store.minAge || store.maxAge : store.minSalary || store.maxSalary);
}

/** The filters at the left, and the options of the open one at the right. Choices take effect with "Apply". */
export function DatabaseFilters({ filterOptions }: { filterOptions: FilterOptions }) {
  const store = useDatabase();
  // Made once, when the sheet mounts. Later changes to `filterOptions` don't reach it.
  const [options, setOptions] = useState(() => workingCopy(filterOptions, store.current_tab));
  // `selected` means that the filter is open in the left column, not that it has a value. If none
  // is open, the right column stays empty.
  const opened = Object.keys(options).find((key) => options[key]?.selected);
  // The key gives each filter a fresh editor, so no state carries over from the one opened before.
  // `setOption` builds on the latest options, so two changes before the next render don't
  // overwrite each other.
  return (
    <BottomSheet style={styles.sheet}>
      <View style={styles.header}>
        <SheetHeader title="Filters" onClose={store.closeFilters} />
      </View>
      <View style={styles.columns}>
        <LeftPanel options={options} onOpen={(key) => setOptions(openFilter(options, key))} />
        <PageScroll contentContainerStyle={styles.editor}>
          {opened && (
            <FilterEditor
              key={opened}
              name={opened}
              option={options[opened]!}
              setOption={(option) => setOptions((latest) => ({ ...latest, [opened]: option }))}
            />
          )}
        </PageScroll>
      </View>
      <View style={styles.footer}>
        <ButtonV2 title="Reset" type="secondary" style={styles.reset} onPress={() => void store.resetFilters()} />
        <ButtonV2 title="Apply" type="primary" style={styles.apply} onPress={() => void store.applyFilters(options)} />
      </View>
    </BottomSheet>
  );
}

interface LeftPanelProps {
  options: FilterOptions;
  onOpen: (key: string) => void;
}

/** Width (px) of the longest title, "Qualification". */
const TITLE_WIDTH = 112;

/**
 * An observer because `hasValue` reads the limits from the store: a mark can change without a
 * change to `options`.
 */
const LeftPanel = observer(function LeftPanel({ options, onOpen }: LeftPanelProps) {
  const store = useDatabase();
  const { fontScale } = useWindowDimensions();
  // On a screen of 320 px, 35 % is 112 px, just the width of the title. With text enlarged to 130
  // %, the minimum becomes 145.6 px and takes over.
  return (
    <PageScroll style={[styles.panel, { minWidth: TITLE_WIDTH * fontScale }]}>
      {Object.entries(options).map(([key, option]) => {
        // Hidden here but still part of `options`, so "Apply" passes it to the store as well.
        if (!isOfferedIn(option, store.current_tab)) return null;
        const title = capitalize(option.datasource?.metaData?.header ?? '');
        // The open filter has no mark, as its editor is in view. For the others, the label tells
        // screen readers what the dot shows.
        const isMarked = !option.selected && hasValue(store, key, option);
        return (
          <Touchable
            key={key}
            label={isMarked ? `${title}, ${AppStrings.applied}` : title}
            selected={option.selected}
            style={[styles.filter, option.selected && styles.openFilter]}
            onPress={() => onOpen(key)}
          >
            <AppTextView style={[styles.title, option.selected && styles.openTitle]}>
              {title}
              {isMarked && <AppTextView style={styles.dot}> ⬤</AppTextView>}
            </AppTextView>
          </Touchable>
        );
      })}
    </PageScroll>
  );
});

/**
 * With a basis of 0, the buttons divide the width by their growth alone, whatever their titles:
 * 300 px become 105 and 195.
 */
const styles = StyleSheet.create({
  sheet: { height: '100%', borderTopLeftRadius: 0, borderTopRightRadius: 0, paddingVertical: 0 },
  header: { paddingHorizontal: 15 },
  columns: { flex: 1, flexDirection: 'row' },
  panel: { flexGrow: 0, flexShrink: 0, width: '35%', backgroundColor: Colors.bgGrey },
  filter: { justifyContent: 'center', minHeight: 48, paddingHorizontal: 10, paddingVertical: 8 },
  openFilter: { borderLeftWidth: 3, borderLeftColor: Colors.primaryNew, backgroundColor: Colors.white },
  title: { fontSize: 14, color: Colors.greyNew },
  openTitle: { fontWeight: '700', color: Colors.primaryNew },
  dot: { fontSize: 8, color: Colors.primaryNew },
  editor: { padding: 15 },
  footer: {
    flexDirection: 'row',
    gap: 10,
    padding: 10,
    borderTopWidth: 1,
    borderTopColor: Colors.label_bg,
  },
  // The two buttons share the width of the sheet.
  reset: { width: 'auto', flexGrow: 35, flexBasis: 0 },
  apply: { width: 'auto', flexGrow: 65, flexBasis: 0 },
});
