/*
 * Draws a bordered list of tappable suggestions for a text field, or a loading row in the same
 * frame. The list is generic: the caller passes the entries with functions that give an entry's
 * name and an optional prefix, and gets the tapped entry itself back through `onPick`. No choice
 * or list is kept here, so the caller decides what is offered and when.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { capitalizeFirstWord } from '@/core/utility/labels';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { Touchable } from '@/ui/widgets/Touchable';
import { useShownBelowField } from './FormPage';

interface SuggestionBoxProps<Entry> {
  entries: readonly Entry[];
  nameOf: (entry: Entry) => string;
  /** Text before the name, such as "Add + " for an entry that the employer has typed. */
  prefixOf?: (entry: Entry) => string;
  onPick: (entry: Entry) => void;
}

/** Suggestions for the text in the field above. */
export function SuggestionBox<Entry>({ entries, nameOf, prefixOf, onPick }: SuggestionBoxProps<Entry>) {
  return (
    <View {...useShownBelowField()} style={styles.box}>
      {entries.map((entry, position) => {
        // Only the name is capitalized, the prefix stays as given. Without `prefixOf` the `??`
        // puts an empty text there, otherwise the label would begin with "undefined".
        const label = `${prefixOf?.(entry) ?? ''}${capitalizeFirstWord(nameOf(entry))}`;
        // The position is the key because `Entry` promises no id, and two entries may have the
        // same name.
        return (
          <Touchable key={position} label={label} style={styles.row} onPress={() => onPick(entry)}>
            <AppTextView>{label}</AppTextView>
          </Touchable>
        );
      })}
    </View>
  );
}

/** Shown in place of `SuggestionBox` while the suggestions are loading. */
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
