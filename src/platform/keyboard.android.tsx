import { createContext, type ReactNode, useContext, useEffect, useRef, useState } from 'react';
import { AppState, Keyboard, StyleSheet, type TextInput, View } from 'react-native';
import { KeyboardEvents, useKeyboardState } from 'react-native-keyboard-controller';
import { initialWindowMetrics } from 'react-native-safe-area-context';

export { KeyboardProvider } from 'react-native-keyboard-controller';

/** Also in a dialog or a sheet, of whose keyboard React Native tells nothing. */
export const useIsKeyboardOpen = (): boolean => useKeyboardState(({ isVisible }) => isVisible);

/**
 * For the field in which somebody writes as soon as its dialog is open. `autoFocus` brings up no keyboard there: the
 * field would have the focus before its window has it, which is when the app's own window loses it.
 */
export function useFirstField() {
  const field = useRef<TextInput>(null);
  useEffect(() => {
    const listener = AppState.addEventListener('blur', () => field.current?.focus());
    return () => listener.remove();
  }, []);
  return { ref: field };
}

/** Each tells the height that the keyboard takes from the window's lower edge when it has come or gone. */
const movements = ['keyboardWillShow', 'keyboardDidShow', 'keyboardWillHide', 'keyboardDidHide'] as const;

/** React Native measures the keyboard from the navigation bar on. */
const navigationBar = initialWindowMetrics?.insets.bottom ?? 0;

/** What is drawn within the app's own window may have another one, as a dialog has. */
const IsInApp = createContext(false);

/**
 * The app draws from edge to edge, and Android lays the keyboard over it. The room is made in one step: to lay out a
 * page anew for each frame of the keyboard's way is too much for a cheap phone.
 */
export function AboveKeyboard({ children }: { children: ReactNode }) {
  const [covered, setCovered] = useState(0);
  const isDialog = useContext(IsInApp);
  useEffect(() => {
    const listeners = movements.map((name) => KeyboardEvents.addListener(name, ({ height }) => setCovered(height)));
    // A keyboard that goes while another app or a picker comes to the front moves unseen, and the page would keep its
    // gap. React Native notices that, though in the app's own window alone, and knows the height less well.
    if (!isDialog)
      listeners.push(
        Keyboard.addListener('keyboardDidShow', ({ endCoordinates: { height } }) =>
          setCovered((known) => known || height + navigationBar),
        ),
        Keyboard.addListener('keyboardDidHide', () => setCovered(0)),
      );
    return () => listeners.forEach((listener) => listener.remove());
  }, [isDialog]);
  return (
    <IsInApp value={true}>
      <View style={[styles.fill, { paddingBottom: covered }]}>{children}</View>
    </IsInApp>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
