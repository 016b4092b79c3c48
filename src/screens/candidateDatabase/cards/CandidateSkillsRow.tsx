/*
 * Draws the skills as a row of chips and folds the list after the first three. The store's
 * `jpSkills` decide both the order and the colour, so the required skills come first and stay in
 * view while the list is folded. Both card layouts use this row. They differ only in the margin
 * and title that `cardVersion` selects.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { useDatabase } from '../DatabaseContext';
import { sortedSkills } from './candidateTexts';
import { HighlightedText } from './HighlightedText';

const ALWAYS_SHOWN = 3;

interface CandidateSkillsRowProps {
  candidate_skills: readonly string[];
  /**
   * Version of the card's layout. Only version 2 has a margin at the sides. In the others, each row has its own. In
   * version 3, the skills have a title.
   */
  cardVersion?: number;
}

/** The candidate's skills. Those that the job requires are green. */
export function CandidateSkillsRow({ candidate_skills, cardVersion = 2 }: CandidateSkillsRowProps) {
  const { jpSkills } = useDatabase();
  const [isExpanded, setIsExpanded] = useState(false);
  // Must stay below the hooks: React needs them in the same order on each render, even if the list
  // changes between empty and filled.
  if (!candidate_skills.length) return null;
  // For the skills A, B, C and a job that requires C, A, the order becomes C, A, B. Skills that
  // aren't required keep their order among themselves. The sort works on a copy, so the record's
  // own list isn't changed.
  const sorted = sortedSkills(candidate_skills, jpSkills);
  // Five skills give 2, shown as "+ 2 more". Three or fewer give zero or less, and there is no
  // toggle. The number doesn't depend on `isExpanded`, so the toggle remains for folding the list
  // again.
  const hidden = sorted.length - ALWAYS_SHOWN;
  return (
    <View style={cardVersion !== 2 && styles.inset}>
      {cardVersion === 3 && <AppTextView style={styles.label}>Skills</AppTextView>}
      <View style={styles.row}>
        {sorted.slice(0, isExpanded ? undefined : ALWAYS_SHOWN).map((skill) => (
          <View key={skill} style={[styles.chip, jpSkills.includes(skill) && styles.wanted]}>
            <HighlightedText text={skill} style={styles.skill} />
          </View>
        ))}
        {hidden > 0 && (
          <AppTextView style={styles.toggle} onPress={() => setIsExpanded(!isExpanded)}>
            {isExpanded ? 'Show Less' : `+ ${hidden} more`}
          </AppTextView>
        )}
      </View>
    </View>
  );
}

/**
 * `wanted` comes after `chip` in the style list, so its translucent green replaces the grey.
 */
const styles = StyleSheet.create({
  inset: { paddingHorizontal: 15 },
  label: { marginBottom: 5, fontSize: 12, color: Colors.greyNew },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 6 },
  chip: { maxWidth: '100%', paddingHorizontal: 8, paddingVertical: 4, borderRadius: 4, backgroundColor: '#f4f5f9' },
  wanted: { backgroundColor: '#10a94222' },
  skill: { fontSize: 12, color: Colors.greyText },
  toggle: { paddingHorizontal: 4, paddingVertical: 8, fontSize: 12, color: Colors.primaryNew },
});
