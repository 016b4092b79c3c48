/*
 * Checks that a page and a window opened from it each make room for the keyboard on Android.
 * Events are sent by calling the listeners that the components have registered, and the room is
 * read as bottom padding from the rendered tree.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Keyboard, StyleSheet, Text, type ViewStyle } from 'react-native';
import { KeyboardEvents } from 'react-native-keyboard-controller';
import { AboveKeyboard } from '@/platform/keyboard';
import { ModalWindow } from './ModalWindow';

jest.mock('@/platform/keyboard', () => jest.requireActual('@/platform/keyboard.android'));
jest.mock('react-native-keyboard-controller', () => ({
  KeyboardEvents: { addListener: jest.fn(() => ({ remove: () => {} })) },
}));

/**
 * Set up before the render, so that it records the listeners which sayOfApp() calls.
 */
const listenToApp = jest.spyOn(Keyboard, 'addListener');

/** Sends a keyboard event of the phone, with the keyboard's height. */
const say = (event: string, height: number) =>
  act(() => {
    // The record also keeps listeners that have been removed since, and those are called too.
    for (const [name, listen] of jest.mocked(KeyboardEvents.addListener).mock.calls)
      if (name === event) listen({ height } as Parameters<typeof listen>[0]);
  });

/** Sends a keyboard event of React Native, which only knows the app's main window. */
const sayOfApp = (event: string, height: number) =>
  act(() => {
    for (const [name, listen] of listenToApp.mock.calls)
      if (name === event) listen({ endCoordinates: { height } } as Parameters<typeof listen>[0]);
  });

/** Total bottom padding (px) around a text in its window. It keeps the text above the keyboard. */
function below(text: string): number {
  let room = 0;
  // Goes up to the Modal, or to the root for the page, so the page's padding isn't added to the
  // window's. Only host views, whose type is a string, are counted: a component that passes its
  // style on would otherwise count twice.
  for (let view = screen.getByText(text).parent; view && String(view.type) !== 'Modal'; view = view.parent)
    if (typeof view.type === 'string')
      room += Number(StyleSheet.flatten<ViewStyle>(view.props.style)?.paddingBottom ?? 0);
  return room;
}

it('keeps the page and the window above the keyboard, and leaves no gap after it has closed', () => {
  render(
    <AboveKeyboard>
      <Text>Page</Text>
      <ModalWindow>
        <Text>Enter the code</Text>
      </ModalWindow>
    </AboveKeyboard>,
  );
  const rooms = [];
  // The window follows say() alone, and the page reacts to both senders. The 320 from sayOfApp()
  // leaves both at 340, its hide event clears the page but not the window, and its last event
  // gives 300 to the page alone.
  for (const [tell, event, height] of [
    [say, 'keyboardWillShow', 300],
    [say, 'keyboardWillShow', 340],
    [sayOfApp, 'keyboardDidShow', 320],
    [sayOfApp, 'keyboardDidHide', 0],
    [say, 'keyboardWillHide', 0],
    [sayOfApp, 'keyboardDidShow', 300],
  ] as const) {
    tell(event, height);
    rooms.push([below('Page'), below('Enter the code')]);
  }
  // Each pair is the room of the page, then of the window, after the event at the same position
  // above.
  expect(rooms).toEqual([
    [300, 300],
    [340, 340],
    [340, 340],
    [0, 340],
    [0, 0],
    [300, 0],
  ]);
});
