import { StyleSheet, View } from 'react-native';
import type { ReachMeterConfig } from '@/api/endpoints/jobForm';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { ProgressBar } from './ProgressBar';

/** How many of the candidates the requirements leave. It takes no room until that is known. */
export function CandidatesReachMeter({ data }: { data: Partial<ReachMeterConfig> }) {
  if (!Object.keys(data).length) return null;
  const { reach_percentage, frontend_config: { reach_meter_text, reach_meter_color = Colors.primary } = {} } = data;
  const text = [styles.text, { color: reach_meter_color }];
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <AppTextView style={text}>{reach_meter_text}</AppTextView>
        <AppTextView accessibilityLiveRegion="polite" style={[text, styles.percentage]}>
          {`${reach_percentage ?? ''}%`}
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
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  text: { fontSize: 13 },
  percentage: { flexShrink: 0, marginLeft: 10 },
  track: { marginTop: 8, borderRadius: 25, overflow: 'hidden', backgroundColor: Colors.greyLightNew },
});
