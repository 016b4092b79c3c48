import { StyleSheet, View } from 'react-native';
import type { ReachMeterConfig } from '@/api/endpoints/jobForm';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { ProgressBar } from './ProgressBar';

/** Invisible text that reserves the height of two lines, whatever the text size of the phone. */
const TWO_LINES = ' \n ';

/**
 * Card that shows what share of the candidates meets the requirements. Until that is loaded, the card is invisible but
 * takes up its full height, so that the questions below don't move.
 */
export function CandidatesReachMeter({ data }: { data: Partial<ReachMeterConfig> }) {
  const { reach_percentage, frontend_config: { reach_meter_text, reach_meter_color = Colors.primary } = {} } = data;
  const text = [styles.text, { color: reach_meter_color }];
  return (
    <View style={[styles.card, reach_percentage === undefined && styles.invisible]}>
      <View style={styles.row}>
        <AppTextView style={[text, styles.sentence]}>{reach_meter_text}</AppTextView>
        <AppTextView style={styles.text}>{TWO_LINES}</AppTextView>
        <AppTextView accessibilityLiveRegion="polite" style={text}>
          {reach_percentage !== undefined && `${reach_percentage}%`}
        </AppTextView>
      </View>
      <View style={styles.track}>
        <ProgressBar progress={(reach_percentage ?? 0) / 100} barColor={reach_meter_color} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { width: '100%', marginTop: 15, padding: 12, borderRadius: 8, backgroundColor: Colors.view_light_grey },
  invisible: { opacity: 0 },
  row: { flexDirection: 'row', alignItems: 'center' },
  text: { flexShrink: 0, fontSize: 13 },
  sentence: { flex: 1, marginRight: 7 },
  track: { marginTop: 8, borderRadius: 25, overflow: 'hidden', backgroundColor: Colors.greyLightNew },
});
