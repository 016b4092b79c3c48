/*
 * Shows a looping animation with a line of text below it in a tinted banner. It keeps no state:
 * the close button just calls `onClose`, and the parent has to stop rendering the banner.
 */
import { StyleSheet, View } from 'react-native';
import { AppStrings } from '@/core/strings/AppStrings';
import { LottieAnimation } from '@/platform/LottieAnimation';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { CloseButton } from '@/ui/widgets/CloseButton';
import skillHelpAnimation from './skillHelpAnimation.json';

/** Animated help that shows how to mark a skill as a must-have. */
export const SkillHelp = ({ onClose }: { onClose: () => void }) => (
  <View style={styles.banner}>
    <LottieAnimation loop source={skillHelpAnimation} style={styles.animation} />
    <AppTextView style={styles.words}>{AppStrings.tap_star_of_must_have}</AppTextView>
    <CloseButton label={`${AppStrings.close}: ${AppStrings.help}`} style={styles.close} onPress={onClose} />
  </View>
);

/**
 * The animation is a quarter as high as it is wide, for example 80 at a width of 320. The close
 * button is positioned absolutely, so it lies over the corner and takes no room from the content.
 */
const styles = StyleSheet.create({
  banner: { marginTop: 15, padding: 8, borderRadius: 8, backgroundColor: Colors.paleBlue },
  animation: { width: '100%', aspectRatio: 4 },
  words: { fontSize: 12, textAlign: 'center', color: Colors.text_black },
  close: { position: 'absolute', top: 0, right: 0 },
});
