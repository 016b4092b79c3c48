/*
 * Draws a card whose sections come from the record itself. The section with the skills is taken
 * out of `candidate_info` and goes to `CandidateSkillsRow` as plain titles, and the other sections
 * are listed in the order in which they arrive. The header, languages and tags are separate
 * components that get their part of the record. The record is read again on each render, so the
 * whole card follows its changes. The store supplies the layout version, which is passed on to the
 * skills and the buttons.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CandidateRecord, CandidateSection } from '@/api/endpoints/candidateRecord';
import { capitalize } from '@/core/utility/labels';
import { SvgPicture } from '@/platform/SvgPicture';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { useDatabase } from '../DatabaseContext';
import { CandidateCardCTAsRow } from './CandidateCardCTAsRow';
import { CandidatePicture, CandidateCheckbox } from './CandidateProfileCardHeader';
import { CandidateSkillsRow } from './CandidateSkillsRow';
import { distanceTo, nameOf, placeOf, salaryOf, shortened } from './candidateTexts';
import { HighlightedText } from './HighlightedText';
import type { CandidateCardProps } from './types';

/**
 * The same test picks the skills and excludes them from the other lists, so they don't appear
 * twice on the card.
 */
const isSkills = ({ key }: CandidateSection) => key === 'skills';

/** A candidate's card in all versions of the layout except 2. The service chooses which facts it shows. */
export const CandidateProfileCardV2 = observer(function CandidateProfileCardV2({ candidate }: CandidateCardProps) {
  // The fallback matters: `CandidateSkillsRow` takes an undefined version as 2 and would then drop
  // its side margin, which this card doesn't provide.
  const { cardVersion = 0 } = useDatabase();
  const info = candidate.candidate_info?.data ?? [];
  const languages = candidate.candidate_languages?.data ?? [];
  // Without a skills section or its values this is an empty list, for which `CandidateSkillsRow`
  // draws nothing.
  const skills = info.find(isSkills)?.values?.map(({ title }) => title) ?? [];
  return (
    <View style={styles.card}>
      <CandidateCardHeaderV2 candidate={candidate} />
      <CandidateKeyInfoV2 keyInfoData={info.filter((section) => !isSkills(section))} />
      <CandidateLanguages languagesData={languages.filter((section) => !isSkills(section))} />
      <CandidateSkillsRow candidate_skills={skills} cardVersion={cardVersion} />
      <CandidateTags candidate={candidate} />
      <CandidateCardCTAsRow candidate={candidate} cardVersion={cardVersion} />
    </View>
  );
});

/**
 * Collects the facts as pairs of label and value, then draws those that have a value. To add a
 * fact, add a pair with a label that isn't used yet, because the label is also the key.
 */
const CandidateCardHeaderV2 = observer(function CandidateCardHeaderV2({ candidate }: { candidate: CandidateRecord }) {
  const { jpGeoLocation } = useDatabase();
  const { age, gender } = candidate;
  const person = gender && capitalize(gender);
  const distance = distanceTo(candidate, jpGeoLocation);
  // Here the distance stands in brackets and counts towards the limit of 30 characters. "Andheri,
  // Mumbai (3.2 Kms)" has 25 and is kept whole.
  const place = shortened(placeOf(candidate) + (distance ? ` (${distance})` : ''));
  const salary = salaryOf(candidate);
  // The first row depends on the age. With an age of 27, it is "Age: 27 y" followed by the gender.
  // Without an age, it becomes "Gender: ", and it disappears if the gender is missing too.
  const facts = [
    age ? ['Age: ', [`${age} y`, person].filter(Boolean).join(', ')] : ['Gender: ', person],
    ['Current salary: ', salary && `${salary} /month`],
    ['Location: ', capitalize(place)],
  ];
  return (
    <View style={styles.header}>
      <CandidateCheckbox candidate={candidate} />
      <View style={styles.texts}>
        <HighlightedText accessibilityRole="header" text={nameOf(candidate)} style={styles.name} />
        {facts.map(
          ([label, value]) =>
            value && (
              <AppTextView key={label} style={styles.label}>
                {label}
                <HighlightedText text={value} style={styles.value} />
              </AppTextView>
            ),
        )}
      </View>
      <CandidatePicture candidate={candidate} />
    </View>
  );
});

/**
 * Positions serve as keys, so repeated labels or titles from the service cause no clash. A section
 * without values still shows its label.
 */
const CandidateKeyInfoV2 = ({ keyInfoData }: { keyInfoData: CandidateSection[] }) =>
  keyInfoData.map(({ label, values = [] }, section) => (
    <View key={section} style={styles.section}>
      <AppTextView style={styles.sectionLabel}>{label}</AppTextView>
      {values.map(({ title, subtitle }, position) => (
        <View key={position}>
          <HighlightedText text={title} style={styles.value} />
          {subtitle ? <AppTextView style={styles.subtitle}>{subtitle}</AppTextView> : null}
        </View>
      ))}
    </View>
  ));

/**
 * Applies to each section separately. A section with exactly three values has no toggle, and one
 * with five shows three and the toggle.
 */
const ALWAYS_SHOWN = 3;

/** A tap on "Show more" expands all sections at once. */
function CandidateLanguages({ languagesData }: { languagesData: CandidateSection[] }) {
  const [isExpanded, setIsExpanded] = useState(false);
  return languagesData.map(({ label, values = [] }, position) => {
    // The commas depend on this list, not on the full one. With five titles folded to three, the
    // third ends in a space instead of a comma, which also separates it from the toggle.
    const shown = isExpanded ? values : values.slice(0, ALWAYS_SHOWN);
    return (
      <View key={position} style={styles.section}>
        <AppTextView style={styles.sectionLabel}>{label}</AppTextView>
        <View style={styles.languages}>
          {shown.map(({ title }, index) => (
            <HighlightedText key={index} text={title + (index < shown.length - 1 ? ', ' : ' ')} style={styles.value} />
          ))}
          {values.length > ALWAYS_SHOWN && (
            <AppTextView style={styles.toggle} onPress={() => setIsExpanded(!isExpanded)}>
              {isExpanded ? 'Show Less' : '+ Show more'}
            </AppTextView>
          )}
        </View>
      </View>
    );
  });
}

/**
 * Returning null for a missing or empty list keeps an empty row from adding another gap to the
 * card. The label is the key, so a candidate's tags need different labels.
 */
function CandidateTags({ candidate: { candidate_tags } }: { candidate: CandidateRecord }) {
  if (!candidate_tags?.data?.length) return null;
  return (
    <View style={styles.tags}>
      {candidate_tags.data.map(({ label, icon }) => (
        <View key={label} style={styles.tag}>
          {icon && <SvgPicture address={icon} size={16} />}
          <HighlightedText text={label} style={styles.tagText} />
        </View>
      ))}
    </View>
  );
}

/**
 * The card has no padding at the sides. Its parts bring their own 15 px, so the line under the
 * header can run across the full width. A new part must bring this padding as well.
 */
const styles = StyleSheet.create({
  card: {
    gap: 10,
    width: '90%',
    alignSelf: 'center',
    marginBottom: 15,
    paddingVertical: 15,
    borderRadius: 2,
    backgroundColor: Colors.white,
  },
  header: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: 8,
    paddingHorizontal: 15,
    paddingBottom: 12,
    borderBottomWidth: 1,
    borderBottomColor: 'rgba(88, 88, 88, 0.1)',
  },
  texts: { flex: 1, gap: 4 },
  name: { marginBottom: 11, fontSize: 16, fontWeight: '700', color: Colors.primaryNew },
  label: { fontSize: 13, color: Colors.textLight },
  value: { fontSize: 13, color: Colors.text_black },
  section: { gap: 3, paddingHorizontal: 15, paddingBottom: 10 },
  sectionLabel: { fontSize: 12, color: Colors.greyNew },
  subtitle: { fontSize: 11, color: Colors.greyNew },
  languages: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  toggle: { paddingVertical: 8, fontSize: 12, color: Colors.primaryNew },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, paddingHorizontal: 15 },
  tag: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    maxWidth: '100%',
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderLeftWidth: 4,
    borderLeftColor: 'rgb(116, 182, 102)',
    borderRadius: 4,
    backgroundColor: '#f4f5f9',
  },
  tagText: { fontSize: 12, color: Colors.greyText },
});
