import { createContext, type ReactNode, useContext, useEffect, useRef, useState } from 'react';
import { AppState, Keyboard, StyleSheet, type TextInput, View } from 'react-native';
import { KeyboardEvents, useKeyboardState } from 'react-native-keyboard-controller';
import { initialWindowMetrics } from 'react-native-safe-area-context';

export { KeyboardProvider } from 'react-native-keyboard-controller';

/** Whether the keyboard is open, also in a dialog or sheet, for which React Native itself reports nothing. */
export const useIsKeyboardOpen = (): boolean => useKeyboardState(({ isVisible }) => isVisible);

/**
 * Properties that focus a dialog's first field when the dialog opens. `autoFocus` would open no keyboard, because it
 * focuses the field before the dialog's window has the focus. The dialog gets it when the app's main window loses it.
 */
export function useFirstField() {
  const field = useRef<TextInput>(null);
  useEffect(() => {
    const listener = AppState.addEventListener('blur', () => field.current?.focus());
    return () => listener.remove();
  }, []);
  return { ref: field };
}

/** Events with the height that the keyboard now covers, measured from the window's lower edge. */
const heightEvents = ['keyboardWillShow', 'keyboardDidShow', 'keyboardWillHide', 'keyboardDidHide'] as const;

/** Height of the phone's navigation bar, which React Native leaves out of the keyboard's height. */
const navigationBar = initialWindowMetrics?.insets.bottom ?? 0;

/** True inside an `AboveKeyboard`. Another one in there belongs to a dialog, which has a window of its own. */
const IsInApp = createContext(false);

/**
 * Keeps its content above the keyboard, which Android lays over the app. The content moves in one step, since a new
 * layout for each frame of the keyboard's animation is too much for a cheap phone.
 */
export function AboveKeyboard({ children }: { children: ReactNode }) {
  const [covered, setCovered] = useState(0);
  const isDialog = useContext(IsInApp);
  useEffect(() => {
    const listeners = heightEvents.map((name) => KeyboardEvents.addListener(name, ({ height }) => setCovered(height)));
    // These events miss a keyboard that closes while another app or a picker comes to the front. That would leave a gap
    // below the content. React Native reports it, but only for the app's main window and with a less exact height.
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
