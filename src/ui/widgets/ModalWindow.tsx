import { type ReactNode } from 'react';
import { type ModalProps, StyleSheet, View } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { AboveKeyboard } from '@/platform/keyboard';
import { useSecondTapFilter } from '@/platform/secondTap';
import { ToastHost } from '@/ui/toast/ToastHost';
import { TooltipLayer } from './TooltipLayer';
import { Window } from './Window';

interface ModalWindowProps extends Pick<ModalProps, 'animationType' | 'visible'> {
  /** Called by the back key. Without it the window stays. */
  onClose?: () => void;
  /** What has to be read or pressed lies at the bottom: messages come at the top. */
  isAtBottom?: boolean;
  children: ReactNode;
}

/**
 * A window over the whole dimmed app, its content in the middle. It reaches under the phone's own bars: the safe area
 * that its content reads is the window's, not that of the page beneath.
 */
export function ModalWindow({ onClose, isAtBottom, children, ...modal }: ModalWindowProps) {
  return (
    <Window {...modal} onRequestClose={() => onClose?.()}>
      <Area isAtBottom={isAtBottom}>{children}</Area>
    </Window>
  );
}

/** It comes and goes with the window, which is shown and hidden. */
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
