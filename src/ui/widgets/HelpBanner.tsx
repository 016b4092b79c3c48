/*
 * Draws a bordered box with a title and a cross in the first row and the description below. It has
 * no state, so a tap on the cross does no more than call onCrossClick.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { AppStrings } from '@/core/strings/AppStrings';
import { MaterialCommunityIcons } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from './AppTextView';
import { Touchable } from './Touchable';

interface HelpBannerProps {
  title: string;
  description: string;
  onCrossClick: () => void;
  /**
   * Comes after the banner's own style, so its values win over the same keys there, such as
   * padding or backgroundColor.
   */
  wrapperStyle?: StyleProp<ViewStyle>;
}

/** A closable help text. The caller closes it by not rendering it. */
export function HelpBanner({ title, description, onCrossClick, wrapperStyle }: HelpBannerProps) {
  return (
    <View style={[styles.banner, wrapperStyle]}>
      <View style={styles.firstRow}>
        <AppTextView style={styles.title}>{title}</AppTextView>
        <Touchable label={AppStrings.close} style={styles.close} onPress={onCrossClick}>
          <MaterialCommunityIcons name="close" size={20} color={Colors.text_black} />
        </Touchable>
      </View>
      <AppTextView style={styles.description}>{description}</AppTextView>
    </View>
  );
}

/**
 * The close button is 36 wide and high, from an icon of 20 and a padding of 8 at each side. Its
 * margin of -8 takes that padding back, so the row is laid out as if the button measured 20. The
 * two values have to change together.
 */
const styles = StyleSheet.create({
  banner: { padding: 8, borderWidth: 1, borderColor: '#5c6bc0', borderRadius: 4, backgroundColor: Colors.paleBlue },
  firstRow: { flexDirection: 'row', alignItems: 'flex-start', justifyContent: 'space-between' },
  title: { fontSize: 14, fontWeight: '700', color: Colors.text_black },
  // Makes the tap area larger than the icon.
  close: { margin: -8, padding: 8 },
  description: { marginTop: 8, fontSize: 12, color: Colors.text_black },
});
