/*
 * Draws the strip on a candidate's card that goes from a question with two thumbs to the given
 * answer. The thumbs call the store, and the candidate's `candidate_feedback_configuration`
 * decides which stage is drawn, so no answer is kept here. After a rating, a link opens a sheet
 * for the reason until the candidate has a `feedback`. On the first card a hint can lie above the
 * strip for as long as the store asks for it.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { ActivityIndicator, Image, StyleSheet, View } from 'react-native';
import { AppStrings } from '@/core/strings/AppStrings';
import { MaterialCommunityIcons } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';
import { useOnMount } from '@/ui/useOnMount';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { Touchable } from '@/ui/widgets/Touchable';
import { useDatabase } from '../DatabaseContext';
import { FeedbackReasonSheet } from '../sheets/FeedbackReasonSheet';
import { labelFor } from './candidateTexts';
import type { CandidateCardProps } from './types';

/** Asks how relevant a candidate is, and shows the employer's answer. */
export const CandidateFeedback = observer(function CandidateFeedback({ candidate, isFirst }: CandidateCardProps) {
  const store = useDatabase();
  // Without a configuration all three are undefined, which leads to the question with the thumbs.
  const { feedback_id, feedback, action_taken } = candidate.candidate_feedback_configuration ?? {};
  // Looked up by id, so a rating being sent hides the thumbs on this card only.
  const isSending = store.rating.has(candidate.id);
  // There are three stages. Without a `feedback_id` the question is shown. With an id but no
  // `feedback`, the answer stands beside the link that asks why. With both, the answer stands
  // alone in the centre. Anything other than "like" in `action_taken` is shown as a dislike. The
  // spinner fills the box that the hidden thumbs still take up, so the strip keeps its size while
  // sending.
  return (
    <>
      {feedback_id ? (
        <View style={[styles.strip, feedback ? styles.centred : undefined]}>
          <View style={styles.result}>
            <Image
              source={require('@/Assets/Images/like-icon-filled.png')}
              style={[styles.thumb, action_taken !== 'like' && [styles.down, styles.lower]]}
            />
            <AppTextView style={styles.text}>
              You {action_taken === 'like' ? 'liked' : 'disliked'} this candidate.
            </AppTextView>
          </View>
          {!feedback && <Reason candidate={candidate} isFirst={isFirst} />}
        </View>
      ) : (
        <View style={styles.strip}>
          <AppTextView style={styles.text}>Is this candidate relevant?</AppTextView>
          <View>
            {/* Only hidden while sending, not removed: otherwise a screen reader would lose its place. */}
            <View style={[styles.thumbs, isSending && styles.unseen]}>
              <Thumb
                label={labelFor(candidate, AppStrings.relevant)}
                onPress={() => void store.rateCandidate(candidate, 'like')}
              />
              <Thumb
                isDown
                label={labelFor(candidate, AppStrings.not_relevant)}
                onPress={() => void store.rateCandidate(candidate, 'dislike')}
              />
            </View>
            {isSending && <ActivityIndicator color={Colors.primaryNew} style={StyleSheet.absoluteFill} />}
          </View>
        </View>
      )}
      {isFirst && store.showCandidateFeedbackPrompt && <Prompt candidate={candidate} isFirst />}
    </>
  );
});

interface ThumbProps {
  label: string;
  isDown?: boolean;
  onPress: () => void;
}

/**
 * One picture serves both directions: `down` turns it by 180 degrees.
 */
const Thumb = ({ label, isDown = false, onPress }: ThumbProps) => (
  <Touchable label={label} style={styles.tap} onPress={onPress}>
    <Image source={require('@/Assets/Images/like-icon.png')} style={[styles.thumb, isDown && styles.down]} />
  </Touchable>
);

const TELL_WHY = 'Tell Us Why?';

/**
 * Holds the link and the sheet's state. It is removed once the candidate has a `feedback`, and an
 * open sheet goes with it.
 */
function Reason({ candidate }: CandidateCardProps) {
  const store = useDatabase();
  const [isOpen, setIsOpen] = useState(false);
  // Kept here rather than in the sheet, which is unmounted on closing. A half-written reason is
  // therefore still there when the sheet is opened again.
  const [reason, setReason] = useState('');
  // Runs on each press of the link, so opening the sheet twice logs two events.
  const open = () => {
    setIsOpen(true);
    store.logFeedback('tell_us_why_clicked', candidate);
  };
  return (
    <>
      <Touchable label={labelFor(candidate, TELL_WHY)} style={styles.why} onPress={open}>
        <AppTextView style={styles.link}>{TELL_WHY}</AppTextView>
      </Touchable>
      {isOpen && (
        <FeedbackReasonSheet
          candidate={candidate}
          reason={reason}
          setReason={setReason}
          onClose={() => setIsOpen(false)}
        />
      )}
    </>
  );
}

/** A hint that points at the thumbs. It lies over the end of the card. */
function Prompt({ candidate }: CandidateCardProps) {
  const store = useDatabase();
  // Logged through the hook because the body of the component runs again on each redraw.
  useOnMount(() => store.logFeedback('recommendation_shown', candidate));
  // Closing goes through the store, as the hint has no open state of its own. It disappears when
  // `showCandidateFeedbackPrompt` turns false in the parent.
  return (
    <View style={styles.prompt}>
      <View style={styles.promptTitle}>
        <AppTextView style={styles.bold}>Rating the Recommendations</AppTextView>
        <Touchable label={AppStrings.close} style={styles.close} onPress={() => store.closeFeedbackPrompt(candidate)}>
          <MaterialCommunityIcons name="close" size={16} color={Colors.greyText} />
        </Touchable>
      </View>
      <AppTextView style={styles.text}>This will help us provide you better candidates in the future.</AppTextView>
      <View style={styles.arrow} />
    </View>
  );
}

/**
 * Several numbers depend on each other. The hint's `bottom` of 50 clears the strip, which is at
 * least 44 high. With 5 of padding and thumbs 40 wide, the upper thumb spans 45 to 85 from the
 * strip's right edge, and the arrow at 52 points into that span. The arrow's `bottom` of -7 is
 * half its size plus the border, which puts its centre on the box's lower edge. After the turn its
 * right and bottom borders form the tip, so its colours must match those of the box.
 */
const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 44,
    paddingLeft: 15,
    paddingRight: 5,
  },
  centred: { justifyContent: 'center' },
  text: { fontSize: 13, color: Colors.greyText },
  thumbs: { flexDirection: 'row' },
  tap: { alignItems: 'center', justifyContent: 'center', width: 40, height: 44 },
  unseen: { opacity: 0 },
  thumb: { width: 20, height: 20 },
  down: { transform: [{ rotate: '180deg' }] },
  lower: { marginTop: 4 },
  result: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 8 },
  why: { justifyContent: 'center', height: 44, paddingHorizontal: 10 },
  link: { fontSize: 13, textDecorationLine: 'underline', color: Colors.primaryNew },

  prompt: {
    position: 'absolute',
    bottom: 50,
    left: 0,
    right: 0,
    padding: 12,
    borderWidth: 1,
    borderColor: '#4350af',
    borderRadius: 4,
    backgroundColor: '#e3e5f1',
  },
  promptTitle: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  bold: { fontSize: 14, fontWeight: '700', color: Colors.greyText },
  close: { alignItems: 'center', justifyContent: 'center', width: 34, height: 34, marginTop: -8, marginRight: -8 },
  // The arrow is a rotated square, half of which sticks out of the box.
  arrow: {
    position: 'absolute',
    right: 52,
    bottom: -7,
    width: 12,
    height: 12,
    borderRightWidth: 1,
    borderBottomWidth: 1,
    borderColor: '#4350af',
    backgroundColor: '#e3e5f1',
    transform: [{ rotate: '45deg' }],
  },
});
