import { Image, StyleSheet, View } from 'react-native';
import { MaterialCommunityIcons } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { Touchable } from '@/ui/widgets/Touchable';

interface MissedCallsProps {
  count: number;
  gap?: number;
  onPress: () => void;
}

/** Leads to the candidates whose calls nobody took. */
export const MissedCalls = ({ count, gap, onPress }: MissedCallsProps) => (
  <Touchable style={[styles.strip, { marginBottom: gap }]} onPress={onPress}>
    <View style={styles.sign}>
      <Image source={require('@/Assets/Images/missed-call.png')} style={styles.picture} />
    </View>
    <View style={styles.words}>
      <AppTextView style={styles.text}>{`See ${count} Missed Calls`}</AppTextView>
      <MaterialCommunityIcons name="menu-right" size={20} color={Colors.primary} />
    </View>
  </Touchable>
);

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', alignSelf: 'flex-start', maxWidth: '100%', marginTop: 6 },
  sign: { justifyContent: 'center', paddingHorizontal: 8, backgroundColor: Colors.red },
  picture: { width: 20, height: 20 },
  words: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 4,
    paddingLeft: 10,
    borderWidth: 1,
    borderColor: Colors.primary,
    backgroundColor: Colors.white,
  },
  text: { fontSize: 12, color: Colors.primary },
});
