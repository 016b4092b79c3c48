import { type ReactNode } from 'react';
import { Modal, type ModalProps, StyleSheet, View } from 'react-native';
import { ToastHost } from '@/ui/toast/ToastHost';

interface ModalWindowProps extends Pick<ModalProps, 'animationType' | 'visible'> {
  /** Called by the back key. Without it the window stays. */
  onClose?: () => void;
  children: ReactNode;
}

/** A window over the whole dimmed app, its content in the middle. */
export function ModalWindow({ onClose, children, ...modal }: ModalWindowProps) {
  return (
    <Modal transparent statusBarTranslucent navigationBarTranslucent {...modal} onRequestClose={() => onClose?.()}>
      <View style={styles.window}>{children}</View>
      <ToastHost />
    </Modal>
  );
}

const styles = StyleSheet.create({
  window: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(52, 52, 52, 0.8)' },
});
