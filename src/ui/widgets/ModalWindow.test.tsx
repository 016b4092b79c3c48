import { act, render, screen } from '@testing-library/react-native';
import { StyleSheet, Text, type ViewStyle } from 'react-native';
import { KeyboardEvents } from 'react-native-keyboard-controller';
import { ModalWindow } from './ModalWindow';

jest.mock('@/platform/keyboard', () => jest.requireActual('@/platform/keyboard.android'));
jest.mock('react-native-keyboard-controller', () => ({
  KeyboardEvents: { addListener: jest.fn(() => ({ remove: () => {} })) },
}));

/** What the phone says when its keyboard has that height. */
const say = (event: string, height: number) =>
  act(() => {
    for (const [name, listen] of jest.mocked(KeyboardEvents.addListener).mock.calls)
      if (name === event) listen({ height } as Parameters<typeof listen>[0]);
  });

/** The room that is kept free below a text. */
function below(text: string): number {
  let room = 0;
  for (let view = screen.getByText(text).parent; view; view = view.parent)
    if (typeof view.type === 'string')
      room += Number(StyleSheet.flatten<ViewStyle>(view.props.style)?.paddingBottom ?? 0);
  return room;
}

it('leaves the room of the phone’s keyboard free', () => {
  render(
    <ModalWindow>
      <Text>Enter the code</Text>
    </ModalWindow>,
  );
  const rooms = [below('Enter the code')];
  for (const [event, height] of [
    ['keyboardWillShow', 300],
    ['keyboardWillShow', 340],
    ['keyboardWillHide', 0],
  ] as const) {
    say(event, height);
    rooms.push(below('Enter the code'));
  }
  expect(rooms).toEqual([0, 300, 340, 0]);
});
