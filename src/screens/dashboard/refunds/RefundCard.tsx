/*
 * Lays out a refund offer as a row with a fixed text and one button. It holds no state: the cards
 * that use it supply the button's title, its busy state and the action.
 */
import { StyleSheet, View } from 'react-native';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { ButtonV2 } from '@/ui/widgets/ButtonV2';

interface RefundCardProps {
  /**
   * Tests find the button by this exact title, and the two cards differ in it: "Initiate Refund"
   * and "Initiate refund".
   */
  button: string;
  /**
   * Disables the button and shows its loader together, so that a second tap can't start another
   * request.
   */
  isBusy: boolean;
  onPress: () => void;
}

/** Layout of the cards that offer a refund. */
export const RefundCard = ({ button, isBusy, onPress }: RefundCardProps) => (
  <View style={styles.card}>
    <AppTextView style={styles.text}>100% Refund Available</AppTextView>
    <ButtonV2
      type="tertiary"
      title={button}
      width="auto"
      height={44}
      disabled={isBusy}
      showLoader={isBusy}
      style={styles.button}
      textStyle={styles.buttonText}
      onPress={onPress}
    />
  </View>
);

const styles = StyleSheet.create({
  card: {
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    width: '95%',
    marginTop: 10,
    paddingHorizontal: 12,
    borderRadius: 6,
    backgroundColor: Colors.white,
    boxShadow: '0 1px 3px rgba(0, 0, 0, 0.2)',
  },
  text: { fontSize: 12 },
  button: { minWidth: '25%' },
  buttonText: { fontSize: 12 },
});
