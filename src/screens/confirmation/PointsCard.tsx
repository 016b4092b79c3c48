/*
 * Supplies the building blocks of the points card: the card, its headings and its rows with a dot.
 * Points turns the served records into rows, joining the pieces of each sentence on the way, while
 * other callers can combine the same blocks with plain strings.
 */
import { type ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { Point, PointSegment } from '@/api/endpoints/confirmationRecords';
import { openDialer } from '@/core/utility/outsideApps';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { ShadowCard } from '@/ui/widgets/ShadowCard';

/** Joins the pieces of a sentence. Phone numbers become links that open the dialer. */
const segments = (pieces: PointSegment[] = []) =>
  pieces.map(({ value, action, action_value: number }, position) => {
    // Other pieces stay bare strings, which need no key in a list. A call piece without a number
    // is underlined too, but it gets neither the link role nor a tap handler.
    if (action !== 'call') return value;
    return (
      <Text
        key={position}
        accessibilityRole={number ? 'link' : undefined}
        style={styles.link}
        onPress={number ? () => openDialer(number) : undefined}
      >
        {value}
      </Text>
    );
  });

/**
 * An empty array is truthy and would add a blank subtitle line, so Points passes undefined when
 * sub_text is empty.
 */
export const PointRow = ({ title, subtitle }: { title: ReactNode; subtitle?: ReactNode }) => (
  <View style={styles.row}>
    <View style={styles.dot} />
    <View style={styles.words}>
      <AppTextView style={styles.title}>{title}</AppTextView>
      {subtitle && <AppTextView style={styles.subtitle}>{subtitle}</AppTextView>}
    </View>
  </View>
);

export const PointsTitle = ({ children }: { children: string }) => (
  <AppTextView accessibilityRole="header" style={styles.heading}>
    {children}
  </AppTextView>
);

/** Notes of the marketplace on the job post. */
export const Points = ({ points }: { points: Point[] }) => (
  <>
    <PointsTitle>- Points For You -</PointsTitle>
    {points.map(({ text, sub_text }, position) => (
      <PointRow key={position} title={segments(text)} subtitle={sub_text?.length ? segments(sub_text) : undefined} />
    ))}
  </>
);

/**
 * Adds only the frame and the spacing, so that one card can hold several headed lists.
 */
export const PointsCard = ({ children }: { children: ReactNode }) => (
  <ShadowCard style={styles.card}>{children}</ShadowCard>
);

/**
 * The dot's top margin centres it on the first line of the title: a line height of 19 less a dot
 * of 8 leaves 11, about 5 above and below. It stays there if the title wraps.
 */
const styles = StyleSheet.create({
  card: { gap: 10, padding: 16, borderRadius: 6, backgroundColor: Colors.white },
  heading: { fontSize: 15, fontWeight: '600', textAlign: 'center', color: Colors.text_dark },
  row: { flexDirection: 'row' },
  dot: { width: 8, height: 8, marginTop: 5, marginRight: 10, borderRadius: 4, backgroundColor: Colors.green },
  words: { flex: 1 },
  title: { fontSize: 13, fontWeight: '600', lineHeight: 19, color: Colors.text_dark },
  subtitle: { fontSize: 11, fontWeight: '300', lineHeight: 17, color: Colors.text_dark },
  link: { textDecorationLine: 'underline' },
});
