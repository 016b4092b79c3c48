/*
 * Draws the title row of a sheet and a thin line below it. Both are siblings in a fragment without
 * a container, so the parent has to stack its children in a column for the line to end up below
 * the title.
 */
import { StyleSheet, View } from 'react-native';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from './AppTextView';
import { CloseButton } from './CloseButton';

interface SheetHeaderProps {
  title: string;
  /** Without it, there is no close button. */
  onClose?: () => void;
}

/** The title of a sheet, with a line below it. */
export const SheetHeader = ({ title, onClose }: SheetHeaderProps) => (
  <>
    <View style={styles.row}>
      <AppTextView accessibilityRole="header" style={styles.title}>
        {title}
      </AppTextView>
      {onClose && <CloseButton onPress={onClose} />}
    </View>
    <View style={styles.rule} />
  </>
);

/**
 * `space-between` moves the close button to the far end; without the button, the title stays at
 * the start.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { marginVertical: 10, fontSize: 20, fontWeight: '800' },
  rule: { height: 0.5, marginTop: 3, backgroundColor: Colors.text_light_grey },
});
