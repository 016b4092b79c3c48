/*
 * Draws a small strip with a picture on a red ground and a sentence with the candidate's name
 * beside it. It has no state and no handler, so whether a call was missed is decided by the
 * caller.
 */
import { Image, StyleSheet, View } from 'react-native';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';

/** Nobody took the candidate's call. */
export const MissedCallStrip = ({ name }: { name: string }) => (
  <View style={styles.strip}>
    <View style={styles.sign}>
      <Image source={require('@/Assets/Images/missed-call.png')} style={styles.picture} />
    </View>
    <View style={styles.words}>
      <AppTextView style={styles.text}>{`${name} tried to call you`}</AppTextView>
    </View>
  </View>
);

/**
 * The strip is as wide as its content up to the full width. The words may shrink, so a long name
 * wraps instead of pushing past the edge.
 */
const styles = StyleSheet.create({
  strip: { flexDirection: 'row', alignSelf: 'flex-start', maxWidth: '100%', marginTop: 6 },
  sign: { justifyContent: 'center', paddingHorizontal: 8, backgroundColor: Colors.red },
  picture: { width: 20, height: 20 },
  words: {
    flexShrink: 1,
    paddingVertical: 6,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderColor: Colors.primary,
    backgroundColor: Colors.white,
  },
  text: { fontSize: 12, color: Colors.primary },
});
