import { StyleSheet } from 'react-native';
import { Colors } from '@/ui/theme/Colors';

/** Text styles of selected and unselected options. */
export const rowStyles = StyleSheet.create({
  label: { fontSize: 14, color: Colors.greyNew },
  selectedLabel: { fontSize: 16, fontWeight: '500', color: Colors.primaryNew },
});
