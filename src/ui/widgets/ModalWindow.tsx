import { type ReactNode } from 'react';
import { type ModalProps, StyleSheet, View } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { AboveKeyboard } from '@/platform/keyboard';
import { useSecondTapFilter } from '@/platform/secondTap';
import { ToastHost } from '@/ui/toast/ToastHost';
import { TooltipLayer } from './TooltipLayer';
import { Window } from './Window';

interface ModalWindowProps extends Pick<ModalProps, 'animationType' | 'visible'> {
  /** Called for the back key. Without it, that key doesn't close the window. */
  onClose?: () => void;
  /** Whether the content is at the bottom. Toasts then appear at the top. */
  isAtBottom?: boolean;
  children: ReactNode;
}

/**
 * A window above the whole app, which is dimmed. It also covers the phone's status and navigation bar, so it has its
 * own safe area.
 */
export function ModalWindow({ onClose, isAtBottom, children, ...modal }: ModalWindowProps) {
  return (
    <Window {...modal} onRequestClose={() => onClose?.()}>
      <Area isAtBottom={isAtBottom}>{children}</Area>
    </Window>
  );
}

/** A component of its own, because it has to be mounted anew each time that the window opens. */
const Area = ({ isAtBottom, children }: Pick<ModalWindowProps, 'isAtBottom' | 'children'>) => (
  <View {...useSecondTapFilter()} style={styles.window}>
    <AboveKeyboard>
      <SafeAreaProvider initialMetrics={initialWindowMetrics}>
        <TooltipLayer>
          <View style={styles.content}>{children}</View>
        </TooltipLayer>
        <ToastHost isOnTop={isAtBottom} />
      </SafeAreaProvider>
    </AboveKeyboard>
  </View>
);

const styles = StyleSheet.create({
  window: { flex: 1, backgroundColor: 'rgba(52, 52, 52, 0.8)' },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
