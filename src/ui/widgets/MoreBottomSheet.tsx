import { StyleSheet } from 'react-native';
import { AppStrings } from '@/core/strings/AppStrings';
import { PickList, type PickListItem } from './PickList';
import { SheetHeader } from './SheetHeader';
import { SheetWindow } from './SheetWindow';

interface MoreBottomSheetProps {
  /** By default "Choose One" in the current language. */
  header?: string;
  data: PickListItem[];
  /** Called with the position of the tapped row. The sheet stays open until the caller closes it. */
  onApplyClick: (position: number) => void;
  onRequestClose: () => void;
}

/** A sheet with a list, from which one row can be chosen. */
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
