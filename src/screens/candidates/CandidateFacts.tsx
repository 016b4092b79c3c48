/*
 * Shows the facts on a candidate card as rows of icon and text, followed by the skills if there
 * are any. Experience and skills are worked out together from the industry of the list's store, so
 * the same candidate can read differently in another list. Whether the skills are unfolded is kept
 * on the candidate record, and a tap only reports the id to the store.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { AppStrings } from '@/core/strings/AppStrings';
import { capitalizeFirstWord } from '@/core/utility/labels';
import { experienceIn, getQualification, getSpokenEnglish } from '@/stores/candidates/candidateFacts';
import { SvgIcon } from '@/ui/icons/SvgIconIndex';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { JobListImageTextView } from '@/ui/widgets/JobListImageTextView';
import type { CandidateCardProps } from './types';

/** Number of characters after which the skills are cut off, until somebody taps "show more". */
const MAX_SKILLS_LENGTH = 45;

export const CandidateFacts = observer(function CandidateFacts({ item, taps }: CandidateCardProps) {
  // Despite its name, showLess is true while the skills are unfolded: the full text is shown and
  // the link offers "show less". A record without the field starts folded.
  const { age, gender, gender_type, showLess = false } = item;
  const { experience, skills } = experienceIn(taps.store.industry, item);
  const genderIcon = gender_type === 'male' ? 'male' : 'female';
  const genderText = capitalizeFirstWord(gender);
  // Without an age, the gender moves to the first place of its row and the second place is left
  // out. Skills of 45 characters are shown whole and ignore taps; with 46, the first 45 are shown
  // with a link.
  return (
    <View style={styles.facts}>
      <JobListImageTextView
        fromVC
        image1Name="location"
        text1={capitalizeFirstWord(item.location)}
        image2Name="education"
        text2={getQualification(item.qualification)}
      />
      <JobListImageTextView
        fromVC
        image1Name="experience"
        text1={experience}
        image2Name="message"
        text2={getSpokenEnglish(item)}
      />
      {age ? (
        <JobListImageTextView
          fromVC
          image1Name="dob"
          text1={`${age} years old`}
          image2Name={genderIcon}
          text2={genderText}
        />
      ) : (
        <JobListImageTextView fromVC image1Name={genderIcon} text1={genderText} showSecondData={false} />
      )}
      {skills !== '' && (
        <View style={styles.skills}>
          <SvgIcon name="ic_company_name" size={12} color="#A1A1A1" />
          <AppTextView
            style={styles.text}
            onPress={skills.length > MAX_SKILLS_LENGTH ? () => taps.store.onReadMoreClick(item.id) : undefined}
          >
            {showLess ? skills : skills.slice(0, MAX_SKILLS_LENGTH)}
            {skills.length > MAX_SKILLS_LENGTH && '  '}
            {skills.length > MAX_SKILLS_LENGTH && (
              <AppTextView style={styles.more}>{showLess ? AppStrings.show_less : AppStrings.show_more}</AppTextView>
            )}
          </AppTextView>
        </View>
      )}
    </View>
  );
});

/**
 * The text has a vertical padding of 9 to make it easier to tap, and the row's margin of -9 takes
 * that height back, so the spacing of the card stays the same.
 */
const styles = StyleSheet.create({
  facts: { gap: 6, paddingBottom: 12 },
  skills: { flexDirection: 'row', alignItems: 'center', marginVertical: -9, paddingHorizontal: 20 },
  text: { marginLeft: 5, paddingVertical: 9, fontSize: 10 },
  more: { fontSize: 10, textDecorationLine: 'underline', color: Colors.primary },
});
