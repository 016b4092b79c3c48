/*
 * Shows a titled list of filter options with a Reset and a Cancel button below it. The sheet keeps
 * no state: a tap in the list passes from PickList to onPick, and the two buttons call onReset and
 * onClose. What follows from each of these calls, such as hiding the sheet, is up to the caller.
 */
import { StyleSheet, View } from 'react-native';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from './AppTextView';
import { PickList, type PickListItem } from './PickList';
import { SheetHeader } from './SheetHeader';
import { SheetWindow } from './SheetWindow';
import { Touchable } from './Touchable';

interface FilterSheetProps {
  title: string;
  /**
   * The order matters, because onPick reports an index into this array.
   */
  data: PickListItem[];
  /** Called with the position of the tapped option. */
  onPick: (position: number) => void;
  onReset: () => void;
  /**
   * Called by the Cancel button and also handed to SheetWindow. A pick or a reset doesn't call it.
   */
  onClose: () => void;
}

/** A sheet with the options of a filter. A tap on an option applies it. */
export const FilterSheet = ({ title, data, onPick, onReset, onClose }: FilterSheetProps) => (
  <SheetWindow panelStyle={styles.panel} closesBeside={false} onClose={onClose}>
    <SheetHeader title={title} />
    <PickList data={data} onPick={onPick} />
    <View style={styles.buttons}>
      <Touchable style={styles.button} onPress={onReset}>
        <AppTextView style={styles.reset}>Reset</AppTextView>
      </Touchable>
      <Touchable style={styles.button} onPress={onClose}>
        <AppTextView style={styles.text}>Cancel</AppTextView>
      </Touchable>
    </View>
  </SheetWindow>
);

const styles = StyleSheet.create({
  panel: { paddingHorizontal: 30, paddingVertical: 10 },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: 20, marginTop: 5 },
  button: { padding: 10 },
  text: { fontSize: 15 },
  reset: { fontSize: 15, color: Colors.primary },
});
