/*
 * Draws a card with a plan's title, an optional info button and a wrapping row of figures. The
 * card itself has no state; InfoButton keeps whether its tooltip is open, which its own tap sets
 * and the tooltip's onClose clears.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppStrings } from '@/core/strings/AppStrings';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from './AppTextView';
import { Tooltip } from './Tooltip';
import { Touchable } from './Touchable';

/**
 * Without a title, the button is labelled with the general information text instead. Without
 * points, the tooltip has nothing below the title.
 */
interface Info {
  title?: string;
  points?: string[];
}

interface PlansBannerProps {
  plan_title: string;
  /** Text of the tooltip behind the "i" button. Null hides that button. */
  info?: Info | null;
  /**
   * The title is the React key of its figure, so it has to be unique within a card. The value is
   * shown as it is, so the caller formats it.
   */
  point_list?: { title: string; value: string }[];
}

/** A card with a plan and how much of it is used. */
export function PlansBanner({ plan_title, info = {}, point_list = [] }: PlansBannerProps) {
  // The default for info applies to undefined alone. A caller that omits it therefore gets the
  // button with an empty explanation, while null is kept and hides it.
  return (
    <View style={styles.card}>
      <View style={styles.heading}>
        <AppTextView accessibilityRole="header" style={styles.title}>
          {plan_title}
        </AppTextView>
        {info && <InfoButton {...info} />}
      </View>
      <View style={styles.figures}>
        {point_list.map(({ title, value }) => (
          <View key={title}>
            <AppTextView style={styles.figure}>{title}</AppTextView>
            <AppTextView style={styles.value}>{value}</AppTextView>
          </View>
        ))}
      </View>
    </View>
  );
}

/**
 * Wraps the round button in the Tooltip that it opens.
 */
function InfoButton({ title = '', points = [] }: Info) {
  // Lives as long as the button: if info becomes null and is set again later, the tooltip starts
  // closed.
  const [isOpen, setIsOpen] = useState(false);
  // One text with the title, an empty line and the points, numbered from 1. The points "Calls" and
  // "Chats" become "1) Calls" and "2) Chats", each followed by an empty line.
  const explanation = (
    <AppTextView style={styles.explanation}>
      <AppTextView style={styles.explanationTitle}>{title}</AppTextView>
      {'\n\n'}
      {points.map((point, index) => `${index + 1}) ${point} \n\n`)}
    </AppTextView>
  );
  return (
    <Tooltip isVisible={isOpen} content={explanation} style={styles.tooltip} onClose={() => setIsOpen(false)}>
      <Touchable label={title || AppStrings.information} style={styles.info} onPress={() => setIsOpen(true)}>
        <AppTextView allowFontScaling={false} style={styles.infoLetter}>
          i
        </AppTextView>
      </Touchable>
    </Tooltip>
  );
}

/**
 * The info circle has a fixed size of 16, which is why its letter ignores the phone's font scale:
 * an enlarged letter wouldn't fit.
 */
const styles = StyleSheet.create({
  card: {
    marginTop: 10,
    paddingTop: 6,
    paddingHorizontal: 10,
    paddingBottom: 16,
    borderRadius: 5,
    backgroundColor: Colors.white,
  },
  heading: { flexDirection: 'row', gap: 9 },
  title: { fontWeight: '700' },
  info: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 16,
    height: 16,
    marginTop: 1,
    borderWidth: 1,
    borderColor: 'black',
    borderRadius: 8,
  },
  infoLetter: { fontSize: 10, color: Colors.text_black },
  tooltip: { minHeight: 140 },
  explanation: { color: 'white' },
  explanationTitle: { fontWeight: 'bold', color: 'white' },
  figures: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', marginTop: 12 },
  figure: { fontSize: 12 },
  value: { marginTop: 4, fontSize: 14, fontWeight: '700' },
});
