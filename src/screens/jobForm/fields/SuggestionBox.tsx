import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { capitalizeFirstWord } from '@/core/utility/labels';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { Touchable } from '@/ui/widgets/Touchable';
import { useShownBelowField } from './FormPage';

interface SuggestionBoxProps<Entry> {
  entries: readonly Entry[];
  nameOf: (entry: Entry) => string;
  /** Stands before the name of what isn't known yet. */
  prefixOf?: (entry: Entry) => string;
  onPick: (entry: Entry) => void;
}

/** What fits the text typed in the field above. */
export function SuggestionBox<Entry>({ entries, nameOf, prefixOf, onPick }: SuggestionBoxProps<Entry>) {
  return (
    <View {...useShownBelowField()} style={styles.box}>
      {entries.map((entry, position) => {
        const label = `${prefixOf?.(entry) ?? ''}${capitalizeFirstWord(nameOf(entry))}`;
        return (
          <Touchable key={position} label={label} style={styles.row} onPress={() => onPick(entry)}>
            <AppTextView>{label}</AppTextView>
          </Touchable>
        );
      })}
    </View>
  );
}

/** Stands in its place while the suggestions are on their way. */
export const SuggestionsLoading = () => (
  <View style={styles.box}>
    <View style={[styles.row, styles.loading]}>
      <AppTextView>Loading</AppTextView>
      <ActivityIndicator size="small" color={Colors.primary} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  box: { marginTop: 2, borderWidth: 0.5, borderColor: Colors.text, borderRadius: 5, backgroundColor: Colors.white },
  row: {
    justifyContent: 'center',
    minHeight: 44,
    paddingHorizontal: 10,
    paddingVertical: 8,
    borderBottomWidth: 0.5,
    borderBottomColor: Colors.borderGrey,
  },
  loading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-start', gap: 10 },
});
