/*
 * Draws a card with a pie chart and a legend for each distribution in the store's performance data
 * that has entries. The list of distributions sets the order of the cards, and also how many
 * placeholder cards appear while the store is loading. Once loading has ended and no distribution
 * has entries, a sentence takes the place of the charts. Each card cuts its slices to the first
 * few and gives the same cut list to the pie and the legend, so that both show the same entries.
 */
import { observer } from 'mobx-react-lite';
import { memo, useMemo } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useStore } from '@/core/stores/useStore';
import { capitalize } from '@/core/utility/labels';
import { AnalyticsStore, distributions } from '@/stores/analytics/AnalyticsStore';
import type { PieSlice } from '@/stores/analytics/pieData';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { Skeleton } from '@/ui/widgets/Skeleton';
import { CHART_HEIGHT, ZVPieChart } from './ZVPieChart';

/**
 * The satisfies check stops compilation if a distribution has no title here or if a name isn't a
 * distribution.
 */
const titles = {
  age_count: 'Age Group',
  gender_count: 'Gender',
  experience_count: 'Experience',
  location_count: 'Location',
  qualification_count: 'Qualification',
  skill_count: 'Skill',
} satisfies Record<(typeof distributions)[number], string>;

/**
 * The heading spells out "TOP 5", so it has to change along with this number. Nothing here sorts
 * the slices: the largest must already come first for that heading to hold.
 */
const SHOWN_SLICES = 5;
/** Minimum width (px) of a legend entry: that of its longest word, "Experienced". */
const LEGEND_WIDTH = 88;

/**
 * With memo, the card renders again only if its title or its array of slices is a different one,
 * not whenever the panel around it renders.
 */
const ChartCard = memo(function ChartCard({ title, slices }: { title: string; slices: readonly PieSlice[] }) {
  // The cut list must stay the same array while the slices do. ZVPieChart restarts its growth
  // animation whenever its data is a new array, so without useMemo a mere change of the window
  // size would play it again.
  const shown = useMemo(() => slices.slice(0, SHOWN_SLICES), [slices]);
  // Entries widen with the user's font size. In a legend 300 px wide, a third is about 100 px,
  // which exceeds the minimum of 88 at scale 1, so three fit in a row. At scale 1.5 the minimum is
  // 132 and only two fit.
  const { fontScale } = useWindowDimensions();
  return (
    <View style={styles.card}>
      <AppTextView accessibilityRole="header" style={styles.title}>
        {title}
        {slices.length > SHOWN_SLICES && ' (TOP 5)'}
      </AppTextView>
      <ZVPieChart data={shown} percent />
      <View style={styles.legend}>
        {shown.map(({ key, amount, svg }) => (
          <View key={key} style={[styles.entry, { minWidth: LEGEND_WIDTH * fontScale }]}>
            <View style={[styles.square, { backgroundColor: svg.fill }]} />
            <AppTextView style={styles.entryText}>
              {capitalize(key)} <AppTextView style={styles.percent}>{amount}%</AppTextView>
            </AppTextView>
          </View>
        ))}
      </View>
    </View>
  );
});

/**
 * The round placeholder is as high as the chart, so the card keeps roughly its size when the pie
 * replaces it.
 */
const LoadingCard = () => (
  <View style={[styles.card, styles.loading]}>
    <Skeleton width={120} height={18} />
    <Skeleton width={CHART_HEIGHT} height={CHART_HEIGHT} radius={CHART_HEIGHT / 2} />
  </View>
);

/** Charts about the candidates who have called. */
export const Performance = observer(function Performance() {
  const { performanceData, statusLoading } = useStore(AnalyticsStore);
  // Drops distributions that are missing or empty. The fallback to an empty array further down is
  // therefore there only for the type checker.
  const charts = distributions.filter((name) => performanceData[name]?.length);
  return (
    <View style={styles.panel}>
      <AppTextView accessibilityRole="header" style={styles.heading}>
        Candidate Calling
      </AppTextView>
      {statusLoading
        ? distributions.map((name) => <LoadingCard key={name} />)
        : charts.map((name) => <ChartCard key={name} title={titles[name]} slices={performanceData[name] ?? []} />)}
      {!statusLoading && !charts.length && (
        <AppTextView style={styles.none}>No calls for this filter, please try other filter.</AppTextView>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  // The padding keeps the round button of the tab bar from covering the last chart.
  panel: { flexGrow: 1, gap: 10, padding: 10, paddingBottom: 30, backgroundColor: Colors.light_grey_bg },
  heading: { marginVertical: 5, fontSize: 16, fontWeight: 'bold', textAlign: 'center', color: Colors.text_dark },
  card: { gap: 12, padding: 14, borderRadius: 5, backgroundColor: Colors.white },
  loading: { alignItems: 'center' },
  title: { fontSize: 15, fontWeight: 'bold', color: Colors.text_dark },
  legend: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 10 },
  entry: { flexDirection: 'row', gap: 4, width: '33.3%', paddingRight: 4 },
  square: { width: 12, height: 12, marginTop: 2, borderRadius: 2 },
  entryText: { flex: 1, fontSize: 12, color: Colors.text_dark },
  percent: { fontWeight: 'bold', color: Colors.text_dark },
  none: { marginVertical: 30, textAlign: 'center' },
});
