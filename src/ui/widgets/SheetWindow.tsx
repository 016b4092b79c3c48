import { type ReactNode, useContext } from 'react';
import { KeyboardAvoidingView, Modal, Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { Colors } from '@/ui/theme/Colors';

interface SheetWindowProps {
  overlayColor?: string;
  panelStyle?: StyleProp<ViewStyle>;
  /** Called by a tap beside the panel and by the back key. Without it only the panel's own controls lead out. */
  onClose?: () => void;
  children?: ReactNode;
}

/**
 * A window that slides up over the dimmed screen, with a panel at its bottom edge. The column is
 * reversed, so that keyboard and screen reader reach the panel before the area that closes it.
 */
export function SheetWindow({
  overlayColor = Colors.bottomSheetOverlayColor,
  panelStyle,
  onClose,
  children,
}: SheetWindowProps) {
  const insets = useContext(SafeAreaInsetsContext);
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType="slide"
      onRequestClose={() => onClose?.()}
    >
      <KeyboardAvoidingView behavior="padding" style={[styles.window, { backgroundColor: overlayColor }]}>
        <View style={[styles.navigationBar, { height: insets?.bottom }]} />
        <View style={[styles.panel, panelStyle]}>{children}</View>
        <View style={[styles.beside, { minHeight: insets?.top }]}>
          {onClose && (
            <Pressable
              accessibilityRole="button"
              accessibilityLabel="Dismiss"
              style={styles.beside}
              onPress={() => onClose()}
            />
          )}
        </View>
      </KeyboardAvoidingView>
    </Modal>
  );
}

const styles = StyleSheet.create({
  window: { flex: 1, flexDirection: 'column-reverse' },
  navigationBar: { backgroundColor: Colors.white },
  panel: { width: '100%', flexShrink: 1, backgroundColor: Colors.white },
  beside: { flex: 1 },
});
