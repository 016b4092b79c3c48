import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { MaterialCommunityIcons } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';

/** A notice that a card or a payment method doesn't work at the moment. */
export const IssueLine = ({ text, style }: { text: string; style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.line, style]}>
    <MaterialCommunityIcons name="alert-circle" size={16} color={Colors.text_red} />
    <AppTextView style={styles.text}>{text}</AppTextView>
  </View>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  text: { flex: 1, fontSize: 13, color: Colors.text_red },
});
