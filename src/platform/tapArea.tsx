import { StyleSheet, View } from 'react-native';

/**
 * A finger needs 44 points. What is drawn smaller gets as much around it: `area` lies behind the content, the
 * properties go to the button.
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
