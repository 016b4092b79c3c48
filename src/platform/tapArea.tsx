import { StyleSheet, View } from 'react-native';

/**
 * Enlarges the area in which a small button takes taps to 44 × 44 px, which a finger needs. The button gets the
 * `properties`, and the `area` behind its content.
 */
export const useTapArea = () => ({ properties: {}, area: <View style={styles.area} /> });

const styles = StyleSheet.create({
  area: {
    position: 'absolute',
    top: '50%',
    left: '50%',
    width: '100%',
    minWidth: 44,
    height: '100%',
    minHeight: 44,
    transform: 'translate(-50%, -50%)',
  },
});
