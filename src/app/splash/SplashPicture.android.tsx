/*
 * Draws the splash picture on Android from two images whose sizes follow the window's width.
 */
import { Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Colors } from '@/ui/theme/Colors';

/** Height of the bottom picture in relation to its width. */
const BOTTOM_RATIO = 420 / 1080;

/**
 * Takes `atLeast` only to share its props with the other platforms' version. At a width of 360 the
 * upper picture gets 216 x 216 and the bottom one 360 x 140.
 */
export function SplashPicture(_: { atLeast?: number }) {
  const { width } = useWindowDimensions();
  return (
    <View style={styles.screen}>
      <Image
        source={require('@/Assets/Images/splash_screen_center.webp')}
        style={[styles.center, { width: width * 0.6, height: width * 0.6 }]}
        resizeMode="contain"
        accessibilityLabel="Quenvar"
      />
      <Image
        source={require('@/Assets/Images/splash_screen_bottom.webp')}
        style={{ width, height: width * BOTTOM_RATIO }}
        resizeMode="contain"
      />
    </View>
  );
}

/**
 * Both pictures are pushed to the lower end, so `center` is centred only horizontally, 50 above
 * the bottom picture.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'flex-end', backgroundColor: Colors.white },
  center: { alignSelf: 'center', marginBottom: 50 },
});
