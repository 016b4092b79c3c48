/*
 * Draws one candidate as a white card on a grey block, with the feedback area beneath it. The data
 * takes two paths. The current record feeds the header, previous job, match tag, buttons, unlock
 * text and feedback, so these follow later changes. A copy of the reference, kept from the first
 * render, feeds the key facts, languages, skills and supplementary line. Small helpers turn the
 * record into plain text, and a row whose text is empty is left out.
 */
import { observer } from 'mobx-react-lite';
import { type ComponentProps, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CandidateRecord } from '@/api/endpoints/candidates';
import { capitalize } from '@/core/utility/labels';
import {
  englishMap,
  getLastUnlockedTagString,
  qualificationMap,
  tabIndexMappings,
} from '@/stores/candidateDatabase/databasePageHelpers';
import { MaterialCommunityIcons } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { FadingScrollView } from '@/ui/widgets/FadingScrollView';
import { useDatabase } from '../DatabaseContext';
import { CandidateCardCTAsRow } from './CandidateCardCTAsRow';
import { CandidateFeedback } from './CandidateFeedback';
import { CandidateProfileCardHeader } from './CandidateProfileCardHeader';
import { CandidateSkillsRow } from './CandidateSkillsRow';
import { supplementaryLine } from './candidateTexts';
import { HighlightedText } from './HighlightedText';
import type { CandidateCardProps } from './types';

/**
 * Taken from the icon component's own prop, so a name that the component doesn't accept fails to
 * compile.
 */
type Glyph = ComponentProps<typeof MaterialCommunityIcons>['name'];
interface Fact {
  label: string;
  icon: Glyph;
}

/**
 * Pairs labels with icons in a fixed order and drops the pairs without a label. The empty defaults
 * give the two maps a string to look up even if the record lacks the code. A code that a map
 * doesn't hold gives undefined, and that fact isn't shown.
 */
function keyFacts(candidate: CandidateRecord): Fact[] {
  const { qualification = '', english = '', candidate_experience_string, gender, age } = candidate;
  // With an age of 27, ", 27Y" follows the gender. Without an age, the gender stands alone.
  // Without a gender, the whole fact is dropped, even if the age is known.
  const person = gender && [capitalize(gender), age && `${age}Y`].filter(Boolean).join(', ');
  const facts: [label: string | undefined, icon: Glyph][] = [
    [qualificationMap[qualification], 'school-outline'],
    [englishMap[english], 'translate'],
    [candidate_experience_string, 'briefcase-outline'],
    [person, gender === 'male' ? 'human-male' : 'human-female'],
  ];
  // An empty array disappears in `flatMap`, so one pass both filters and converts. The check also
  // narrows `label` to a string, as `Fact` requires.
  return facts.flatMap(([label, icon]) => (label ? { label, icon } : []));
}

/**
 * Only the section with the key "known_languages" counts. If the record, the section or its values
 * are missing, the result is an empty string, which the card reads as "no languages row".
 */
const languagesOf = ({ candidate_languages }: CandidateRecord): string =>
  (candidate_languages?.data?.find(({ key }) => key === 'known_languages')?.values ?? [])
    .map(({ title }) => title)
    .join(', ');

/** A candidate's card in version 2 of the layout. */
export const CandidateProfileCard = observer(function CandidateProfileCard({ candidate, isFirst }: CandidateCardProps) {
  const store = useDatabase();
  const { isCandidateCardIterationEnabled: isIteration, jobTitle } = store;
  // An unlock changes the record. These facts are taken from the record as it was listed, so they stay the same.
  const [listed] = useState(candidate);
  // Kept from the first render, like the record, so that the line and the unlock text go on
  // matching the tab on which the card first appeared.
  const [tab] = useState(store.current_tab);
  // The first experience in the job's sector supplies the skills. Without a match, the card has no
  // skills row.
  const experience = listed.candidate_experiences?.find(({ sector }) => sector === store.jpSector);
  const candidateLanguages = isIteration ? languagesOf(listed) : '';
  // `supplementaryLine` leaves out the activity details once a record has a mobile number. With
  // the listed record, a number that arrives later doesn't make the line vanish from under the
  // reader.
  const line = supplementaryLine(listed, { tab, jobTitle, isIteration });
  // Uses the current record, not the listed one, so the text can appear on a card that is already
  // on the screen.
  const unlockedTag = getLastUnlockedTagString(candidate.unlocked_timestamp, candidate.unlocked_job_title);
  const { previous_job: previousJob, match_tags = [] } = candidate;

  // Without a company, a designation of "Driver" first gives "Driver " and `trim` removes the
  // space. The unlock text is left out on the Responses tab of the newer card, because
  // `supplementaryLine` can already contain it there.
  return (
    <View style={styles.block}>
      <View style={styles.card}>
        <CandidateProfileCardHeader candidate={candidate} />
        <CandidateProfileKeyInfo keyInfoMap={keyFacts(listed)} />
        {candidateLanguages !== '' && (
          <View style={styles.languages}>
            <MaterialCommunityIcons name="account-voice" size={20} color={Colors.greyNew} />
            <HighlightedText text={candidateLanguages} style={styles.fact} />
          </View>
        )}
        {previousJob?.designation && (
          <HighlightedText
            text={`${previousJob.designation} ${previousJob.company_name ? `at ${previousJob.company_name}` : ''}`.trim()}
            style={styles.text}
          />
        )}
        {experience?.skills && <CandidateSkillsRow candidate_skills={experience.skills} />}
        {match_tags[0] && <AppTextView style={[styles.text, styles.matchTag]}>{match_tags[0]}</AppTextView>}
        {line !== '' && (
          <FadingScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.line}>
            <HighlightedText text={line} style={styles.lineText} />
          </FadingScrollView>
        )}
        <CandidateCardCTAsRow candidate={candidate} />
        {unlockedTag && (!isIteration || tab !== tabIndexMappings.responses) && (
          <AppTextView style={styles.unlocked}>{unlockedTag}</AppTextView>
        )}
      </View>
      <CandidateFeedback candidate={candidate} isFirst={isFirst} />
    </View>
  );
});

/**
 * The icon can serve as the key because `keyFacts` uses four different ones: the last fact has
 * either the male or the female icon. A further fact needs an icon of its own.
 */
const CandidateProfileKeyInfo = ({ keyInfoMap }: { keyInfoMap: Fact[] }) => (
  <View style={styles.facts}>
    {keyInfoMap.map(({ label, icon }) => (
      <View key={icon} style={styles.factCell}>
        <MaterialCommunityIcons name={icon} size={20} color={Colors.greyNew} />
        <HighlightedText text={label} style={styles.fact} />
      </View>
    ))}
  </View>
);

/**
 * Cells of 50 % put two facts in a row. The grey of `block` shows below the white card, behind the
 * feedback.
 */
const styles = StyleSheet.create({
  block: {
    marginHorizontal: '5%',
    marginBottom: 15,
    borderRadius: 10,
    borderBottomLeftRadius: 20,
    borderBottomRightRadius: 20,
    backgroundColor: '#EFEFEF',
  },
  card: { gap: 10, padding: 15, borderRadius: 10, backgroundColor: Colors.white },
  facts: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 8 },
  factCell: { width: '50%', flexDirection: 'row', alignItems: 'center', gap: 6, paddingRight: 6 },
  fact: { fontSize: 13, color: Colors.greyText },
  languages: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  text: { fontSize: 13, color: Colors.greyText },
  matchTag: { fontStyle: 'italic' },
  line: { flexGrow: 0, borderTopWidth: 1, borderBottomWidth: 1, borderColor: Colors.label_bg },
  lineText: { flexShrink: 0, maxWidth: 'none' as never, paddingVertical: 6, fontSize: 12, color: Colors.greyNew },
  unlocked: { fontSize: 11, color: Colors.greyNew },
});
