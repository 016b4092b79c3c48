import { StyleSheet } from 'react-native';
import { AppStrings } from '@/core/strings/AppStrings';
import { PickList, type PickListItem } from './PickList';
import { SheetHeader } from './SheetHeader';
import { SheetWindow } from './SheetWindow';

interface MoreBottomSheetProps {
  /** "Choose One" in the language of the moment when absent. */
  header?: string;
  data: PickListItem[];
  /** Called with the tapped row's position. The caller acts, and takes the sheet away if it wishes. */
  onApplyClick: (position: number) => void;
  onRequestClose: () => void;
}

/** A list of which one row is picked. */
export const MoreBottomSheet = ({
  header = AppStrings.choose_one,
  data,
  onApplyClick,
  onRequestClose,
}: MoreBottomSheetProps) => (
  <SheetWindow panelStyle={styles.panel} onClose={onRequestClose}>
    <SheetHeader title={header} onClose={onRequestClose} />
    <PickList data={data} onPick={onApplyClick} />
  </SheetWindow>
);

const styles = StyleSheet.create({
  panel: { paddingHorizontal: 30, paddingVertical: 10 },
});
