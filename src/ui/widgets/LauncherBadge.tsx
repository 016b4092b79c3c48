/*
 * Draws the launcher icon on a white circle that overlaps the top of its parent.
 */
import { Image, StyleSheet, View } from 'react-native';
import { Colors } from '@/ui/theme/Colors';

/** The app's icon at the top edge of a dialog. */
export const LauncherBadge = () => (
  <View style={styles.circle}>
    <Image source={require('@/Assets/Images/ic_launcher_round.png')} style={styles.launcher} />
  </View>
);

/**
 * With a height of 60 and a top of -30, half of the circle stands out above the parent. The icon
 * of 50 leaves a ring of 5.
 */
const styles = StyleSheet.create({
  circle: {
    position: 'absolute',
    top: -30,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    width: 60,
    height: 60,
    borderRadius: 30,
    backgroundColor: Colors.white,
  },
  launcher: { width: 50, height: 50 },
});
