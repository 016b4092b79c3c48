import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ServedIcon } from '@/ui/icons/ServedIcon';
import { AppTextView } from './AppTextView';
import { type Moment, useCountdown } from './useCountdown';

interface CountDownProps {
  targetDate: Moment;
  /** "" for bold red text, "orange", or any other text for the default colour. */
  textcolor?: string;
  style?: StyleProp<ViewStyle>;
  /** Shows an alarm clock before the text. */
  showImage?: boolean;
}

/** Counts down to the end of an offer. */
export function CountDown({ targetDate, textcolor = '', style, showImage = false }: CountDownProps) {
  const [days, hours, minutes, seconds] = useCountdown(targetDate);
  let text = `Valid for ${days} days`;
  if (days + hours + minutes + seconds <= 0) text = 'EXPIRED!';
  else if (days === 0) text = `${hours} Hrs: ${minutes} Mins: ${seconds} Secs`;

  return (
    <View style={[styles.row, style]}>
      {showImage && (
        <View style={styles.alarm}>
          <ServedIcon name="mobile-offer-banner-alarm" size={15} />
        </View>
      )}
      <AppTextView style={textcolor === '' ? styles.red : textcolor === 'orange' && styles.orange}>{text}</AppTextView>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  alarm: { marginTop: 1, marginRight: 4 },
  red: { fontSize: 14, fontWeight: 'bold', color: 'red' },
  orange: { fontSize: 14, color: '#EFAD57' },
});
