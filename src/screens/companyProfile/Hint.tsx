import { StyleSheet, View } from 'react-native';
import { Ionicons } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';

/** A line that tells why it is worthwhile to fill something in. */
export const Hint = ({ text }: { text: string }) => (
  <View style={styles.row}>
    <Ionicons name="information-circle-outline" size={14} color={Colors.text} />
    <AppTextView style={styles.text}>{text}</AppTextView>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  text: { flex: 1, fontSize: 10 },
});
