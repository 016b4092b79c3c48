/*
 * Lets the employer pick a sort order in a bottom sheet. The pick lives in local state: its
 * choices go to the radio buttons, and changed ones are merged back into the option. The store
 * hears of the pick only through "Apply"; a tap outside asks the store to close the sheet without
 * passing it on.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { DatabaseFilterOption } from '@/api/endpoints/candidateDatabase';
import { choicesOf, chooseOne, chosenIn, withChoices } from '@/stores/candidateDatabase/filterOptions';
import { BottomSheet } from '@/ui/widgets/BottomSheet';
import { ButtonV2 } from '@/ui/widgets/ButtonV2';
import { RadioButtonGroupV2 } from '@/ui/widgets/RadioButtonGroupV2';
import { SheetHeader } from '@/ui/widgets/SheetHeader';
import { useDatabase } from '../DatabaseContext';

/** Chooses the sort order, which takes effect with "Apply". */
export function DatabaseSortOptionsSheet({ sortOptions }: { sortOptions: DatabaseFilterOption }) {
  // The state below is filled on the first render, so a later change of sortOptions does not reach
  // an open sheet.
  const store = useDatabase();
  // A copy, because the radio buttons change the records that they are given.
  const [options, setOptions] = useState(() => chooseOne(sortOptions, chosenIn(sortOptions)));
  return (
    <BottomSheet style={styles.sheet} outsideClickCallback={store.closeSortSheet}>
      <SheetHeader title="Sort by" />
      <RadioButtonGroupV2
        type="button"
        options={choicesOf(options)}
        setOptions={(choices) => setOptions(withChoices(options, choices))}
      />
      <ButtonV2 title="Apply" type="primary" width="100%" onPress={() => void store.onSelection(options)} />
    </BottomSheet>
  );
}

const styles = StyleSheet.create({ sheet: { gap: 10, paddingHorizontal: 20 } });
