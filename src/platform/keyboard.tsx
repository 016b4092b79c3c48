import { Fragment, type ReactNode, useEffect } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

/** Not needed in a browser. On a phone it gives the keyboard's state to the components below it. */
export const KeyboardProvider = Fragment;

/** Always false in a browser, which doesn't report its keyboard. */
export const useIsKeyboardOpen = () => false;

/** Properties that focus a dialog's first field when the dialog opens. */
export const useFirstField = () => ({ autoFocus: true });

/**
 * Fits its content into the part of the window that the keyboard leaves free. The whole content of each window belongs
 * into one of these.
 */
export function AboveKeyboard({ children }: { children: ReactNode }) {
  // In most browsers the keyboard makes the whole page lower (see "interactive-widget" in public/index.html). In Safari
  // it covers the page, and only this height changes.
  const { height } = useWindowDimensions();
  useEffect(() => {
    const field = typeof document === 'undefined' ? null : document.activeElement;
    if (!field?.matches('input, textarea')) return;
    field.scrollIntoView({ block: 'nearest' });
    // Undoes Safari's own scrolling of the whole page.
    window.scrollTo(0, 0);
  }, [height]);
  return <View style={[styles.fill, { maxHeight: height }]}>{children}</View>;
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
