/*
 * Places a title beside a close button; an absent title loses its header role, so screen readers
 * are not led to an empty heading.
 */
import { StyleSheet, View } from 'react-native';
import { AppStrings } from '@/core/strings/AppStrings';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { Touchable } from '@/ui/widgets/Touchable';

/** Heading and close button of a feedback sheet. */
export const SheetTop = ({ title, onClose }: { title?: string; onClose: () => void }) => (
  <View style={styles.row}>
    <AppTextView accessibilityRole={title ? 'header' : undefined} style={styles.title}>
      {title}
    </AppTextView>
    <Touchable label={AppStrings.close} style={styles.close} onPress={onClose}>
      <AppTextView style={styles.mark}>✕</AppTextView>
    </Touchable>
  </View>
);

/**
 * The first title line is centred at 8 + 28 / 2 = 22, half the button's height of 44. The negative
 * margin moves the button 12 points into the sheet's side padding.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', marginBottom: 8 },
  title: { flex: 1, paddingTop: 8, fontSize: 22, lineHeight: 28, fontWeight: '600', color: Colors.greyText },
  close: { alignItems: 'center', justifyContent: 'center', width: 44, height: 44, marginRight: -12 },
  mark: { fontSize: 18 },
});
