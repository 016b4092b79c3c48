/*
 * Draws the top of a card: checkbox, name, place, salary and picture. The checkbox and the picture
 * are exported because the other card layout places them in its own header. The checkbox takes its
 * state from the store behind `useDatabase` and passes a tap back to it with the candidate's id,
 * so it holds no state itself. The texts come from the shared helpers, and a missing place or
 * salary leaves out its line.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import type { CandidateRecord } from '@/api/endpoints/candidates';
import { AppStrings } from '@/core/strings/AppStrings';
import { MaterialCommunityIcons } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { Choice } from '@/ui/widgets/Choice';
import { useDatabase } from '../DatabaseContext';
import { distanceTo, nameOf, placeOf, salaryOf, shortened } from './candidateTexts';
import { HighlightedText } from './HighlightedText';

interface CandidateProps {
  candidate: CandidateRecord;
}

/** Selects a candidate for bulk actions. Its own component, so that a tap redraws only the checkbox. */
export const CandidateCheckbox = observer(function CandidateCheckbox({ candidate }: CandidateProps) {
  const { id } = candidate;
  const store = useDatabase();
  // If selection is off, nothing is drawn, and the name moves to the left edge.
  if (!store.canSelect) return null;
  const isSelected = store.selectedIds.has(id);
  return (
    <Choice
      role="checkbox"
      label={`${AppStrings.select} ${nameOf(candidate)}`}
      selected={isSelected}
      style={styles.tick}
      onPress={() => store.onToggleCheckbox(id)}
    >
      <MaterialCommunityIcons
        name={isSelected ? 'checkbox-marked' : 'checkbox-blank-outline'}
        size={24}
        color={isSelected ? Colors.primaryNew : Colors.greyNew}
      />
    </Choice>
  );
});

/** The candidate's picture, or the first letter of the name if there is none. */
export function CandidatePicture({ candidate }: CandidateProps) {
  // An empty path counts as no picture too.
  const { profile_pic_path: uri } = candidate;
  if (uri) return <Image source={{ uri }} style={styles.picture} />;
  // `charAt` gives an empty string for an empty name, so the box stays blank and keeps its size of
  // 36 px.
  return (
    <View style={[styles.picture, styles.letterBox]}>
      <AppTextView style={styles.letter}>{nameOf(candidate).charAt(0)}</AppTextView>
    </View>
  );
}

export const CandidateProfileCardHeader = observer(function CandidateProfileCardHeader({ candidate }: CandidateProps) {
  const { jpGeoLocation, isCandidateCardIterationEnabled } = useDatabase();
  // `filter` removes an empty place or an unknown distance, so no stray comma remains. The
  // distance counts towards the length: a text of 40 characters keeps its first 31 and gets "...",
  // so the distance at the end is the first to go.
  const place = shortened([placeOf(candidate), distanceTo(candidate, jpGeoLocation)].filter(Boolean).join(', '));
  // False in the older card and undefined if the salary isn't known. Either way the line below is
  // skipped.
  const salary = isCandidateCardIterationEnabled && salaryOf(candidate);
  return (
    <View style={styles.header}>
      <CandidateCheckbox candidate={candidate} />
      <View style={styles.texts}>
        <HighlightedText accessibilityRole="header" text={nameOf(candidate)} style={styles.name} />
        {place !== '' && <HighlightedText text={place} style={styles.text} />}
        {salary && (
          <AppTextView style={styles.text}>
            Current salary: <HighlightedText text={salary} style={styles.text} /> / month
          </AppTextView>
        )}
      </View>
      <CandidatePicture candidate={candidate} />
    </View>
  );
});

/**
 * The touch area of 44 px leaves 10 px on each side of the 24 px icon. The left margin of -10
 * takes that back, so the icon lines up with the edge of the card's content.
 */
const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  tick: { alignItems: 'center', justifyContent: 'center', width: 44, height: 44, marginLeft: -10, marginRight: -5 },
  texts: { flex: 1, gap: 2 },
  name: { fontSize: 16, fontWeight: '700', color: Colors.primaryNew },
  text: { fontSize: 13, color: Colors.greyNew },
  picture: { width: 36, height: 36, borderRadius: 5 },
  letterBox: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#e0e4f2' },
  letter: { fontSize: 18, fontWeight: '700', color: Colors.primaryNew },
});
