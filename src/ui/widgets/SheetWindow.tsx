import { type ReactNode, useContext } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { AppStrings } from '@/core/strings/AppStrings';
import { Colors } from '@/ui/theme/Colors';
import { column } from '@/ui/theme/column';
import { ModalWindow } from './ModalWindow';

interface SheetWindowProps {
  panelStyle?: StyleProp<ViewStyle>;
  /** Called by a tap beside the panel and by the back key. Without it only the panel's own controls lead out. */
  onClose?: () => void;
  /** False: a tap beside the panel does nothing. */
  closesBeside?: boolean;
  children?: ReactNode;
}

/**
 * A window that slides up over the dimmed screen, with a panel at its bottom edge. The column is
 * reversed, so that keyboard and screen reader reach the panel before the area that closes it.
 */
export function SheetWindow({ onClose, ...sheet }: SheetWindowProps) {
  return (
    <ModalWindow isAtBottom animationType="slide" onClose={onClose}>
      <Sheet onClose={onClose} {...sheet} />
    </ModalWindow>
  );
}

function Sheet({ panelStyle, onClose, closesBeside = true, children }: SheetWindowProps) {
  const insets = useContext(SafeAreaInsetsContext);
  return (
    <View style={styles.window}>
      <View style={[styles.navigationBar, { height: insets?.bottom }]} />
      {/* It takes the focus when the sheet opens: no input does, which would bring up the keyboard. */}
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
