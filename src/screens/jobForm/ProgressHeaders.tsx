/*
 * Draws the step titles in equal columns of a row, with selected ones bold and in the primary
 * colour. A title is split at its spaces, so "Job details" takes two lines, while a screen reader
 * gets it as one label.
 */
import { StyleSheet, View } from 'react-native';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';

/**
 * `header` is also the React key, so two steps must not share a title.
 */
interface StepHeader {
  header: string;
  isSelected: boolean;
}

/** The titles of the steps, each word on a line of its own. */
export const ProgressHeaders = ({ headers = [] }: { headers?: StepHeader[] }) => (
  <View style={styles.row}>
    {headers.map(({ header, isSelected }) => (
      <View key={header} accessible accessibilityLabel={header} style={styles.step}>
        {header.split(' ').map((word, position) => (
          <AppTextView key={position} style={[styles.word, isSelected && styles.selected]}>
            {word}
          </AppTextView>
        ))}
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-evenly' },
  step: { flex: 1, alignItems: 'center' },
  word: { fontSize: 11, textAlign: 'center', color: Colors.text_light_grey },
  selected: { fontWeight: 'bold', color: Colors.primary },
});
