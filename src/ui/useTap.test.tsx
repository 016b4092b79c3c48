/*
 * Presses two buttons in turn with made-up touch events, and counts which presses reach their
 * handlers.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Touchable } from './widgets/Touchable';

const finger = { pageX: 100, pageY: 300 };
const mouse = { ...finger, pointerType: 'mouse', detail: 1 };

/**
 * Starts each case 10 seconds after the previous one, so that the last tap of one case can't pair
 * up with the first of the next.
 */
let now = 0;
beforeEach(() => {
  now += 10_000;
});

// Columns: name, first touch, second button, pause in milliseconds, second touch, expected presses
// of the second button.
it.each<[string, object, string, number, object, number]>([
  ['what a double tap lays open', finger, 'Unlock', 400, finger, 0],
  ['the same button', finger, 'Send', 100, finger, 2],
  ['a button that is meant', finger, 'Unlock', 600, finger, 1],
  ['a button elsewhere', finger, 'Unlock', 100, { ...finger, pageY: 400 }, 1],
  ['what a double click lays open', mouse, 'Unlock', 200, { ...mouse, detail: 2 }, 0],
  ['a click of its own', mouse, 'Unlock', 200, mouse, 1],
])('the second of two taps on %s', (_, first, name, pause, second, count) => {
  const taps: string[] = [];
  const buttons = ['Send', 'Unlock'].map((label) => (
    <Touchable key={label} label={label} onPress={() => taps.push(label)} />
  ));
  render(<>{buttons}</>);
  fireEvent.press(screen.getByLabelText('Send'), { nativeEvent: { ...first, timestamp: now } });
  fireEvent.press(screen.getByLabelText(name), { nativeEvent: { ...second, timestamp: now + pause } });
  expect(taps.filter((label) => label === name)).toHaveLength(count);
});
