/*
 * Draws a yellow ribbon that warns of few calls and ends in an underlined text. The whole ribbon
 * is one button, so a press beside the underlined words works too.
 */
import { StyleSheet } from 'react-native';
import { MaterialCommunityIcons } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { Touchable } from '@/ui/widgets/Touchable';

interface SuggestionRibbonProps {
  /**
   * Only the wording at the end of the sentence, not an address; `onPress` decides where it leads.
   */
  link: string;
  onPress: () => void;
}

/** Opens suggestions for the requirements of a job post that gets few calls. */
export const SuggestionRibbon = ({ link, onPress }: SuggestionRibbonProps) => (
  <Touchable style={styles.ribbon} onPress={onPress}>
    <MaterialCommunityIcons name="alert" size={14} color={Colors.yellow_job_non_active} />
    <AppTextView style={styles.text}>
      Your job post has received <AppTextView style={styles.few}>less calls.</AppTextView>{' '}
      <AppTextView style={styles.link}>{link}</AppTextView>
    </AppTextView>
  </Touchable>
);

/**
 * The nested texts repeat the size of `text`, so a new size has to be set in all three.
 */
const styles = StyleSheet.create({
  ribbon: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 12,
    paddingVertical: 5,
    backgroundColor: '#FFE969',
  },
  text: { fontSize: 11, color: Colors.text_dark },
  few: { fontSize: 11, fontWeight: '700', color: Colors.text_dark },
  link: { fontSize: 11, textDecorationLine: 'underline', color: Colors.primary },
});
