/*
 * Draws the checkout's pay button from its props alone; whether paying is possible and what a tap
 * does is decided by the caller.
 */
import { StyleSheet } from 'react-native';
import { Colors } from '@/ui/theme/Colors';
import { column } from '@/ui/theme/column';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { FilledButton } from '@/ui/widgets/FilledButton';

interface PayButtonProps {
  /**
   * Serves as both the visible text and the button's label, so the two can't differ.
   */
  text: string;
  disabled: boolean;
  handlePayClick: () => void;
}

export const PayButton = ({ text, disabled, handlePayClick }: PayButtonProps) => (
  <FilledButton label={text} disabled={disabled} style={[column, styles.button]} onPress={handlePayClick}>
    <AppTextView style={styles.text}>{text}</AppTextView>
  </FilledButton>
);

const styles = StyleSheet.create({
  button: { height: 52, borderRadius: 0 },
  text: { fontSize: 17, fontWeight: 'bold', color: Colors.white },
});
