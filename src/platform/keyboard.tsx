import { Fragment, type ReactNode, useEffect } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

/** Tells all below it of the keyboard. A browser does so by itself. */
export const KeyboardProvider = Fragment;

/** A browser tells nobody. */
export const useIsKeyboardOpen = () => false;

/** For the field in which somebody writes as soon as its dialog is open. */
export const useFirstField = () => ({ autoFocus: true });

/**
 * The part of a window that the keyboard leaves free. All that a window shows lies in one of these: what fits itself to
 * its window is seen whole while somebody types.
 */
export function AboveKeyboard({ children }: { children: ReactNode }) {
  // Of most browsers' windows the page is told to take that part alone; Safari covers the page and gives this height.
  const { height } = useWindowDimensions();
  useEffect(() => {
    const field = typeof document === 'undefined' ? null : document.activeElement;
    if (!field?.matches('input, textarea')) return;
    field.scrollIntoView({ block: 'nearest' });
    // Safari has moved the whole page, to show the field above the keyboard.
    window.scrollTo(0, 0);
  }, [height]);
  return <View style={[styles.fill, { maxHeight: height }]}>{children}</View>;
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
