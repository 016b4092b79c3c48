/*
 * Puts a question with two answers in a bottom sheet and passes each answer to a callback of its
 * own. It keeps no state and doesn't hide itself, so the caller has to stop rendering it after
 * either answer.
 */
import { StyleSheet } from 'react-native';
import { useProductText } from '@/ui/language/LanguageAndContentContext';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { BottomSheet } from '@/ui/widgets/BottomSheet';
import { ButtonV2 } from '@/ui/widgets/ButtonV2';

/**
 * Yes, looking for a job, calls `onConfirmCandidate`; no, hiring staff, calls `onConfirmEmployer`.
 * Neither callback receives an argument.
 */
interface IsCandidateConfirmationSheetProps {
  onConfirmCandidate: () => void;
  onConfirmEmployer: () => void;
}

/**
 * Asks whether somebody is looking for a job, if their phone number is registered in the app for job seekers. Only an
 * answer closes the sheet.
 */
export function IsCandidateConfirmationSheet({
  onConfirmCandidate,
  onConfirmEmployer,
}: IsCandidateConfirmationSheetProps) {
  const productText = useProductText();
  return (
    <BottomSheet style={styles.sheet}>
      <AppTextView style={styles.question}>
        {productText('You’re already registered on Zentrovia Job Search App. Are you looking for a job?')}
      </AppTextView>
      <ButtonV2
        type="secondary"
        title={productText('Yes, I’m looking for a job')}
        textStyle={styles.answer}
        onPress={onConfirmCandidate}
      />
      <ButtonV2
        type="secondary"
        title={productText('No, I want to hire staff')}
        textStyle={styles.answer}
        onPress={onConfirmEmployer}
      />
    </BottomSheet>
  );
}

/**
 * The margin of the question adds to the gap: 16 + 4 = 20 above the first answer, but 16 between
 * the two answers.
 */
const styles = StyleSheet.create({
  sheet: { alignItems: 'center', gap: 16, paddingHorizontal: 20 },
  question: { marginBottom: 4, fontSize: 16, fontWeight: '500', textAlign: 'center', color: Colors.greyNew },
  answer: { fontSize: 14 },
});
