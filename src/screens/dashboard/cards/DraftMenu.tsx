import { Pressable, StyleSheet, View } from 'react-native';
import { AppStrings } from '@/core/strings/AppStrings';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { Touchable } from '@/ui/widgets/Touchable';
import { Window } from '@/ui/widgets/Window';

interface DraftMenuProps {
  /** Position (px) in the window of the button that has opened the menu. */
  anchor: { x: number; y: number };
  onClose: () => void;
  onRemove: () => void;
}

const WIDTH = 68;

/** The menu of a draft's card. It stays open below the confirmation that "Remove" may open. */
export const DraftMenu = ({ anchor, onClose, onRemove }: DraftMenuProps) => (
  <Window>
    {/* The menu is aligned to the right, so a larger font widens it to the left. */}
    <View pointerEvents="box-none" style={[styles.place, { top: anchor.y + 20, width: anchor.x - 58 + WIDTH }]}>
      <Touchable style={styles.menu} onPress={onRemove}>
        <AppTextView style={styles.remove}>Remove</AppTextView>
      </Touchable>
    </View>
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={AppStrings.dismiss}
      style={styles.beside}
      onPress={onClose}
    />
  </Window>
);

const styles = StyleSheet.create({
  place: { position: 'absolute', zIndex: 1, left: 0, alignItems: 'flex-end' },
  menu: {
    alignItems: 'center',
    minWidth: WIDTH,
    padding: 8,
    borderRadius: 3,
    backgroundColor: Colors.white,
    boxShadow: '0 2px 6px rgba(0, 0, 0, 0.3)',
  },
  remove: { fontSize: 13, fontWeight: '700' },
  beside: { flex: 1 },
});
