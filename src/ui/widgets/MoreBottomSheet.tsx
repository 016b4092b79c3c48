import { ScrollView, StyleSheet, View } from 'react-native';
import { Ionicons } from '@/ui/icons/vectorIcons';
import { AppStrings } from '@/ui/strings/AppStrings';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from './AppTextView';
import { type ChipItem } from './choiceRecords';
import { SheetWindow } from './SheetWindow';
import { Touchable } from './Touchable';

interface MoreBottomSheetProps {
  /** "Choose One" in the language of the moment when absent. */
  header?: string;
  data: Pick<ChipItem, 'title' | 'isSelected'>[];
  /** Called with the tapped row's position. The caller acts, and takes the sheet away if it wishes. */
  onApplyClick: (position: number) => void;
  onRequestClose: () => void;
}

/** A list of which one row is picked. */
export function MoreBottomSheet({
  header = AppStrings.choose_one,
  data,
  onApplyClick,
  onRequestClose,
}: MoreBottomSheetProps) {
  return (
    <SheetWindow panelStyle={styles.panel} onClose={onRequestClose}>
      <View style={styles.headerRow}>
        <AppTextView accessibilityRole="header" style={styles.header}>
          {header}
        </AppTextView>
        <Touchable label="Close" style={styles.close} onPress={onRequestClose}>
          <Ionicons name="close" size={18} color={Colors.text} />
        </Touchable>
      </View>
      <View style={styles.divider} />
      <ScrollView style={styles.list}>
        {data.map(({ title, isSelected }, position) => (
          <Touchable
            key={title}
            label={title}
            selected={isSelected}
            style={styles.row}
            onPress={() => onApplyClick(position)}
          >
            <AppTextView style={[styles.title, isSelected && styles.selectedTitle]}>{title}</AppTextView>
          </Touchable>
        ))}
      </ScrollView>
    </SheetWindow>
  );
}

const styles = StyleSheet.create({
  panel: { paddingHorizontal: 30, paddingVertical: 10 },
  headerRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  header: { marginTop: 10, fontSize: 20, fontWeight: '800' },
  close: { padding: 10 },
  divider: { height: 0.5, marginTop: 3, backgroundColor: Colors.text_light_grey },
  list: { flexGrow: 0, marginTop: 10 },
  row: { marginBottom: 5, paddingVertical: 7 },
  title: { fontSize: 17, fontWeight: '300' },
  selectedTitle: { fontWeight: '600', color: Colors.primary },
});
