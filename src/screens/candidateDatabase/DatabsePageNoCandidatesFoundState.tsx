/*
 * Draws a centred icon and a message in the upper part of the window, without any input from the
 * caller.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { MaterialCommunityIcons } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';

/** Shown in place of the cards if a search has found nobody. */
export function DatabsePageNoCandidatesFoundState() {
  // The hook follows changes of the window size, so the space above is right after a rotation too:
  // a height of 800 gives 120.
  const { height } = useWindowDimensions();
  return (
    <View style={[styles.state, { paddingTop: 0.15 * height }]}>
      <MaterialCommunityIcons name="account" size={45} color={Colors.primaryNew} />
      <AppTextView accessibilityLiveRegion="polite" style={styles.text}>
        0 candidates found
      </AppTextView>
    </View>
  );
}

const styles = StyleSheet.create({
  state: { alignItems: 'center' },
  text: { fontSize: 16, color: Colors.primaryNew },
});
