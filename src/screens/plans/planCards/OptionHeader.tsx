import { StyleSheet, View } from 'react-native';
import type { Sku } from '@/api/endpoints/plans';
import { ServedPicture } from '@/ui/icons/ServedPicture';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';

interface OptionHeaderProps {
  cta: Sku['cta'];
  isSelected: boolean;
  /** Leaves room for an offer chip below. Set for all options if one of them has a chip, to keep them aligned. */
  isAboveChip: boolean;
}

/** Icon and heading above a plan option. */
export const OptionHeader = ({ cta, isSelected, isAboveChip }: OptionHeaderProps) => {
  const color = isSelected ? Colors.primaryNew : Colors.text_black;
  return (
    <View style={[styles.row, isAboveChip && styles.aboveChip]}>
      <ServedPicture address={isSelected ? cta?.heading_icon_selected : cta?.heading_icon_unselected} size={14} />
      <View>
        <AppTextView style={[styles.line, { color }]}>{cta?.heading}</AppTextView>
        <AppTextView style={[styles.line, { color }]}>{cta?.heading_label}</AppTextView>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  aboveChip: { marginBottom: 12 },
  line: { fontSize: 12 },
});
