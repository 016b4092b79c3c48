import { type ReactNode, useContext } from 'react';
import { type ModalProps, Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { AppStrings } from '@/core/strings/AppStrings';
import { Colors } from '@/ui/theme/Colors';
import { column } from '@/ui/theme/column';
import { ModalWindow } from './ModalWindow';

interface SheetWindowProps {
  panelStyle?: StyleProp<ViewStyle>;
  /**
   * Called for a tap beside the panel and for the back key. Without it, only buttons in the panel can close the sheet.
   */
  onClose?: () => void;
  /** Whether a tap beside the panel calls `onClose`. */
  closesBeside?: boolean;
  children?: ReactNode;
}

/**
 * A panel that slides up from the bottom over the dimmed screen. Its layout uses `column-reverse`, so that keyboard and
 * screen reader reach the panel before the area beside it, which closes the sheet.
 */
export function SheetWindow({ visible, onClose, ...sheet }: SheetWindowProps & Pick<ModalProps, 'visible'>) {
  return (
    <ModalWindow visible={visible} isAtBottom animationType="slide" onClose={onClose}>
      <Sheet onClose={onClose} {...sheet} />
    </ModalWindow>
  );
}

function Sheet({ panelStyle, onClose, closesBeside = true, children }: SheetWindowProps) {
  const insets = useContext(SafeAreaInsetsContext);
  return (
    <View style={styles.window}>
      <View style={[styles.navigationBar, { height: insets?.bottom }]} />
      {/* With `tabIndex`, the panel gets the focus when the sheet opens. An input would open the phone's keyboard. */}
      <View tabIndex={-1} style={[column, styles.panel, panelStyle]}>
        {children}
      </View>
      <View style={[styles.beside, { minHeight: insets?.top }]}>
        {onClose && closesBeside && (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={AppStrings.dismiss}
            style={styles.beside}
            onPress={() => onClose()}
          />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  window: { flex: 1, alignSelf: 'stretch', flexDirection: 'column-reverse' },
  navigationBar: { backgroundColor: Colors.white },
  panel: { flexShrink: 1, backgroundColor: Colors.white },
  beside: { flex: 1 },
});
