/*
 * Connects a search field, a suggestion and the option columns to one `OptionSelection`, which
 * holds the working state while the sheet is open. Each tap or edit calls a method of that object,
 * and the drawn lists are read back from it. The caller gets the result through `onNext`, or just
 * a signal through `onBack`.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import type { SelectionRow } from '@/stores/jobForm/optionLists';
import { OptionSelection } from '@/stores/jobForm/OptionSelection';
import { Colors } from '@/ui/theme/Colors';
import { AppTextInput } from '@/ui/widgets/AppTextInput';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { BottomSheet } from '@/ui/widgets/BottomSheet';
import { ButtonV2 } from '@/ui/widgets/ButtonV2';
import { SuggestionBox } from '../fields/SuggestionBox';
import { SidePanelEnabledChoiceSelection } from './SidePanelEnabledChoiceSelection';

interface SideSelectionBottomSheetProps {
  title: string;
  data: readonly SelectionRow[];
  /**
   * Called on Back without any rows, so the ticks made in the sheet aren't handed over.
   */
  onBack: () => void;
  /** Called on Submit with all rows, including those that aren't selected. */
  onNext: (rows: SelectionRow[]) => void;
  /** Whether the search text can be added as an option of its own. */
  customTextEnable?: boolean;
  outsideClickCallback?: () => void;
}

/** Bottom sheet to pick options from a long list. The caller's rows change only on Submit. */
export const SideSelectionBottomSheet = observer(function SideSelectionBottomSheet({
  title,
  data,
  onBack,
  onNext,
  customTextEnable = false,
  outsideClickCallback,
}: SideSelectionBottomSheetProps) {
  // Created once for the lifetime of the sheet, since a new object on each render would lose the
  // search text and the ticks. Later changes of `data` or `customTextEnable` have no effect;
  // another list needs a newly mounted sheet.
  const [selection] = useState(() => new OptionSelection(data, customTextEnable));
  // Text that the suggestion box offers as its single entry, behind the prefix "Add + ". Picking
  // it passes no argument to `addText`, because the text comes from the selection itself.
  const { offeredText } = selection;
  // The panel draws `selection.listed`, but Submit hands over `selection.rows`. Passing the listed
  // rows instead would tie the result to what is on display at that moment.
  return (
    <BottomSheet
      mountingEvent={FeatureAnalyticsEvents.additonal_info_page.bottom_sheet.bottom_sheet_shown_on_additional_info_page}
      outsideClickCallback={outsideClickCallback}
      style={styles.sheet}
    >
      <AppTextView accessibilityRole="header" style={styles.title}>
        {title}
      </AppTextView>
      <AppTextInput
        placeholder="Type here to search"
        inputHeight={44}
        value={selection.searchText}
        onChangeText={(text) => selection.search(text)}
      />
      {offeredText !== '' && (
        <SuggestionBox
          entries={[offeredText]}
          nameOf={(text) => text}
          prefixOf={() => 'Add + '}
          onPick={() => selection.addText()}
        />
      )}
      <SidePanelEnabledChoiceSelection
        primaryList={selection.listed}
        secondaryList={selection.secondaryList}
        highlighted={selection.current}
        updatePrimarySelection={(option) => selection.updatePrimaryData(option)}
        updateSecondarySelection={(option) => selection.updateSecondaryData(option)}
        onOpen={(option) => selection.open(option)}
      />
      <View style={styles.buttons}>
        <ButtonV2 type="secondary" title="Back" width="40%" onPress={onBack} />
        <ButtonV2 type="primary" title="Submit" width="56%" onPress={() => onNext(selection.rows)} />
      </View>
    </BottomSheet>
  );
});

/**
 * The button widths of 40% and 56% leave 4% of the row, which `space-between` turns into the gap
 * between them.
 */
const styles = StyleSheet.create({
  sheet: { paddingHorizontal: 16 },
  title: { marginBottom: 10, fontSize: 16, fontWeight: 'bold', color: Colors.greyNew },
  buttons: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 10 },
});
