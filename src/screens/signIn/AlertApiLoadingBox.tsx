import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LottieAnimation } from '@/platform/LottieAnimation';
import { Colors } from '@/ui/theme/Colors';
import { AppButton } from '@/ui/widgets/AppButton';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { ModalWindow } from '@/ui/widgets/ModalWindow';
import sendingAnimation from './sendingAnimation.json';

type Frames = readonly [from: number, to: number];

const INTRO: Frames = [0, 120];
/** A new array each time, so that the animation plays again. */
const waiting = (): Frames => [4, 120];
const SUCCESS: Frames = [239, 386];
const FAILURE: Frames = [658, 819];

interface AlertApiLoadingBoxProps {
  title: string;
  isLoadingDone: boolean;
  isSuccess: boolean;
  onPositiveButtonClicked: () => void;
  /** Called by the back key. */
  onCrossClick: () => void;
}

/**
 * Dialog with an animation for a running request and its result. Each part of the animation plays to its end, so the
 * text and the button of the result appear only after it.
 */
export function AlertApiLoadingBox({
  title,
  isLoadingDone,
  isSuccess,
  onPositiveButtonClicked,
  onCrossClick,
}: AlertApiLoadingBoxProps) {
  const [frames, setFrames] = useState(INTRO);
  const [isLoadingAnimationDone, setIsLoadingAnimationDone] = useState(false);
  const [isButtonShow, setIsButtonShow] = useState(false);
  const [mainTitle, setMainTitle] = useState(title);

  const goOn = () => {
    if (!isLoadingDone) {
      setFrames(waiting());
    } else if (!isLoadingAnimationDone) {
      setFrames(isSuccess ? SUCCESS : FAILURE);
      setIsLoadingAnimationDone(true);
    } else {
      setMainTitle(title);
      setIsButtonShow(true);
    }
  };

  return (
    <ModalWindow animationType="fade" onClose={onCrossClick}>
      <View style={styles.card}>
        <LottieAnimation
          source={sendingAnimation}
          speed={1.5}
          segment={frames}
          onFinish={goOn}
          style={styles.animation}
        />
        {mainTitle !== '' && (
          <AppTextView accessibilityLiveRegion="polite" style={styles.title}>
            {mainTitle}
          </AppTextView>
        )}
        <View aria-hidden={!isButtonShow} style={!isButtonShow && styles.later}>
          <AppButton
            title="OK"
            side="center"
            width={130}
            marginRight={0}
            isDisabled={!isButtonShow}
            onPress={onPositiveButtonClicked}
          />
        </View>
      </View>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  card: {
    width: '80%',
    padding: 16,
    borderWidth: 1,
    borderColor: Colors.text,
    borderRadius: 5,
    backgroundColor: Colors.white,
  },
  animation: { width: '100%', height: 100 },
  title: { marginTop: 12, fontSize: 14, textAlign: 'center' },
  // The hidden button still takes up space, so that the card doesn't grow later.
  later: { opacity: 0 },
});
