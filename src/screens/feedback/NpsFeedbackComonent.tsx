/*
 * Asks for a score with a row of animated faces and then, in the same place, for the reasons. A
 * Rating object holds the state: a tap on a face goes to its choose method, and as soon as it has
 * reasons the observer component swaps the faces for chips and a submit button. Both steps share
 * Heading, whose close button appears only when showClose is set.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { NpsData } from '@/api/endpoints/feedback';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { AppStrings } from '@/core/strings/AppStrings';
import { LottieAnimation } from '@/platform/LottieAnimation';
import { type Face, faces } from '@/stores/feedback/faces';
import { Rating } from '@/stores/feedback/Rating';
import { Colors } from '@/ui/theme/Colors';
import { useOnMount } from '@/ui/useOnMount';
import { AppButton } from '@/ui/widgets/AppButton';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { Chips } from '@/ui/widgets/Chips';
import { CloseButton } from '@/ui/widgets/CloseButton';
import { Touchable } from '@/ui/widgets/Touchable';
import { faceAnimations } from './faceAnimations';

interface NpsFeedbackComonentProps {
  npsData: NpsData;
  showClose?: boolean;
  /** Opened by the employer to rate the app, not by a survey of the marketplace. */
  fromProfile?: boolean;
  /** Called with the chosen score, if any. */
  onRequestClose: (score?: number) => void;
}

/** Five faces to choose a score, followed by checkboxes for the reasons. */
export const NpsFeedbackComonent = observer(function NpsFeedbackComonent({
  npsData,
  showClose = false,
  fromProfile = false,
  onRequestClose,
}: NpsFeedbackComonentProps) {
  // Built once from the props of the first render. Later values of npsData, fromProfile or
  // onRequestClose do not reach the Rating, although the title of the faces is read from the
  // current npsData.
  const [rating] = useState(() => new Rating({ npsData, fromProfile, onRequestClose }));
  useOnMount(() => AppAnalytics.logEvent(AnalyticsEvents.LAND_ON_NPS_FEEDBACK));

  // A score has been chosen by the time the reasons are shown, so closing at this step hands it
  // over. Closing at the step with the faces passes no score.
  if (rating.reasons) {
    return (
      <View>
        <Heading title={rating.reasons.title} onClose={showClose ? () => onRequestClose(rating.score) : undefined} />
        <Chips data={rating.chips} fontSize={12} marginTop={0} />
        <AppButton title={AppStrings.submit} marginRight={0} onPress={() => rating.submit()} />
      </View>
    );
  }
  const close = () => {
    onRequestClose();
    AppAnalytics.logEvent(AnalyticsEvents.NPS_FEEDBACK_CLOSE);
  };
  // The same five faces serve both uses, and only their labels differ: appRating when opened from
  // the profile, survey otherwise.
  return (
    <View>
      <Heading title={npsData.config?.title} onClose={showClose ? close : undefined} />
      <View style={styles.faces}>
        {faces.map((face) => (
          <FaceButton
            key={face.key}
            face={face}
            label={fromProfile ? face.appRating : face.survey}
            onPress={() => rating.choose(face)}
          />
        ))}
      </View>
    </View>
  );
});

/**
 * The title takes all the free width and so pushes the close button to the right edge. Without
 * onClose no button is drawn.
 */
export const Heading = ({ title, size = 14, onClose }: { title?: string; size?: number; onClose?: () => void }) => (
  <View style={styles.heading}>
    <AppTextView accessibilityRole="header" style={[styles.title, { fontSize: size }]}>
      {title}
    </AppTextView>
    {onClose && <CloseButton onPress={onClose} />}
  </View>
);

/** First and last frame of the animation. */
const loopSegment = (): [number, number] => [4, 120];

function FaceButton({ face, label, onPress }: { face: Face; label: string; onPress: () => void }) {
  // The function itself is passed as initializer, so each face owns its array. React skips an
  // update to the identical array, which is why onFinish has to build a new one. A round covers
  // frames 4 to 120; at 30 frames a second and speed 1.5 that is 116 / 45, about 2.6 seconds.
  const [segment, setSegment] = useState(loopSegment);
  return (
    <Touchable label={label} style={styles.face} onPress={onPress}>
      <LottieAnimation
        source={faceAnimations[face.key]}
        speed={1.5}
        segment={segment}
        // A new array with the same frames restarts the animation.
        onFinish={() => setSegment(loopSegment())}
        style={styles.animation}
      />
      <AppTextView style={styles.label}>{label}</AppTextView>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'flex-start', minHeight: 44 },
  title: { flex: 1, paddingVertical: 10, fontWeight: '700', color: Colors.text_dark },
  faces: { flexDirection: 'row' },
  face: { flex: 1, alignItems: 'center', minHeight: 72, paddingVertical: 8 },
  animation: { width: '100%', height: 40 },
  label: { marginTop: 4, fontSize: 12, textAlign: 'center', color: Colors.text_dark },
});
