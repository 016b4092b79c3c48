import { StyleSheet, View } from 'react-native';
import { AppStrings } from '@/core/strings/AppStrings';
import type { JobFilterOption } from '@/stores/dashboard/JobPostListItem';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { PickList } from '@/ui/widgets/PickList';
import { SheetHeader } from '@/ui/widgets/SheetHeader';
import { SheetWindow } from '@/ui/widgets/SheetWindow';
import { Touchable } from '@/ui/widgets/Touchable';

interface JobFilterNewProps {
  data: JobFilterOption[];
  onApplyClick: (option: JobFilterOption) => void;
  onResetClick: () => void;
  onRequestClose: () => void;
}

/** Which job posts the home lists. A tap on a choice applies it. */
export const JobFilterNew = ({ data, onApplyClick, onResetClick, onRequestClose }: JobFilterNewProps) => (
  <SheetWindow panelStyle={styles.panel} closesBeside={false} onClose={onRequestClose}>
    <SheetHeader title={AppStrings.filter} />
    <PickList
      data={data.map(({ header, isSelected }) => ({ title: header, isSelected }))}
      onPick={(position) => data[position] && onApplyClick(data[position])}
    />
    <View style={styles.buttons}>
      <Touchable style={styles.button} onPress={onResetClick}>
        <AppTextView style={styles.reset}>Reset</AppTextView>
      </Touchable>
      <Touchable style={styles.button} onPress={onRequestClose}>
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
