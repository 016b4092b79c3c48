/*
 * Draws a slider with two thumbs for an age range. It holds no state: the range comes in as value,
 * and each move goes out through onChange for the parent to store.
 */
import { RangeSlider } from '@react-native-assets/slider';
import { StyleSheet } from 'react-native';
import { sliderValues } from '@/platform/sliderValues';
import { OLDEST, YOUNGEST } from '@/stores/candidates/CandidateFilters';
import { Colors } from '@/ui/theme/Colors';
import { useColumnWidth } from '@/ui/theme/column';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { Question } from '@/ui/widgets/Question';

interface AgeRangeProps {
  /**
   * The slider keeps the first number at or below the second, since its thumbs may not cross. They
   * may meet, because minimumRange is 0, so [25, 25] is a possible value.
   */
  value: [youngest: number, oldest: number];
  onChange: (value: [youngest: number, oldest: number]) => void;
}

export function AgeRange({ value, onChange }: AgeRangeProps) {
  // The slider gets a width in pixels, 100 less than the column: a column of 360 gives a slider of
  // 260.
  const width = useColumnWidth();
  return (
    <Question title="Age" style={styles.section}>
      <AppTextView style={styles.title}>{`AGE (${value[0]}-${value[1]})`}</AppTextView>
      <RangeSlider
        ref={sliderValues(value, [YOUNGEST, OLDEST])}
        range={value}
        minimumValue={YOUNGEST}
        maximumValue={OLDEST}
        step={1}
        minimumRange={0}
        crossingAllowed={false}
        inboundColor={Colors.primary}
        outboundColor={Colors.md_grey}
        thumbTintColor={Colors.primary}
        thumbSize={24}
        style={[styles.slider, { width: width - 100 }]}
        onValueChange={onChange}
      />
    </Question>
  );
}

const styles = StyleSheet.create({
  section: { marginTop: 20, marginHorizontal: 20 },
  title: { fontSize: 12, fontWeight: '500' },
  slider: { alignSelf: 'center', height: 44, marginTop: 10 },
});
