import { StyleSheet, View } from 'react-native';
import { Ionicons } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from './AppTextView';
import { Touchable } from './Touchable';

interface SheetHeaderProps {
  title: string;
  /** Without it there is no close mark. */
  onClose?: () => void;
}

/** The title of a sheet, with a rule below it. */
export const SheetHeader = ({ title, onClose }: SheetHeaderProps) => (
  <>
    <View style={styles.row}>
      <AppTextView accessibilityRole="header" style={styles.title}>
        {title}
      </AppTextView>
      {onClose && (
        <Touchable label="Close" style={styles.close} onPress={onClose}>
          <Ionicons name="close" size={18} color={Colors.text} />
        </Touchable>
      )}
    </View>
    <View style={styles.rule} />
  </>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { marginVertical: 10, fontSize: 20, fontWeight: '800' },
  close: { padding: 13 },
  rule: { height: 0.5, marginTop: 3, backgroundColor: Colors.text_light_grey },
});
