/*
 * Renders the dialog with different props and checks which buttons it offers, which callback each
 * one calls, and when it logs an event. The callbacks are named mocks shared by all tests, so
 * their calls have to be cleared between tests and between presses.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { type ComponentProps } from 'react';
import { Modal } from 'react-native';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { AlertHelperBox } from './AlertHelperBox';

const actions = {
  onCrossClick: jest.fn().mockName('close'),
  onPositiveButtonClicked: jest.fn().mockName('yes'),
  onAssistanceClick: jest.fn().mockName('assistance'),
  onChatclick: jest.fn().mockName('chat'),
};
/**
 * Replaces the real logging, so a test sends no events.
 */
const logEvent = jest.spyOn(AppAnalytics, 'logEvent').mockReturnValue();

// Clears the recorded calls but keeps the mocks' names, which `buttons` reads.
beforeEach(() => jest.clearAllMocks());

const draw = (props: ComponentProps<typeof AlertHelperBox>) => <AlertHelperBox {...actions} {...props} />;

/** Presses all buttons one after another, and returns the actions that they called. */
const buttons = () =>
  screen.getAllByRole('button').map((button) => {
    // Without this, the second button would report "close,yes" instead of "yes".
    jest.clearAllMocks();
    fireEvent.press(button);
    return Object.values(actions)
      .filter((action) => action.mock.calls.length)
      .map((action) => action.getMockName())
      .join();
  });

// Columns: name, props, texts that must be visible, and the action of each button in the order of
// rendering.
it.each<[string, ComponentProps<typeof AlertHelperBox>, string[], string[]]>([
  ['two buttons', {}, ['NO', 'YES'], ['close', 'yes']],
  ['a chat beside them', { showChat: true }, ['NO', 'YES', 'Chat with us'], ['close', 'yes', 'chat']],
  ['a single button that closes', { showSingleButton: true, singleButtonText: 'Ok' }, ['Ok'], ['close']],
  [
    'a single button that says yes',
    { showSingleButton: true, singleButtonText: 'Go', isSingleButtonTransparent: false },
    ['Go'],
    ['yes'],
  ],
  [
    'assistance before all other layouts',
    { showAssistance: true, showSingleButton: true, showChat: true },
    ['Click to call for assistance on Hiring', 'Deactivate'],
    ['assistance', 'yes'],
  ],
])('offers %s', (_, props, texts, done) => {
  render(draw(props));
  texts.forEach((text) => screen.getByText(text));
  expect(buttons()).toEqual(done);
});

it('calls `onCrossClick` for the close button and the back key, but doesn’t close itself', () => {
  render(draw({ isCrossVisible: true }));
  fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  fireEvent(screen.UNSAFE_getByType(Modal), 'requestClose');
  // Two calls, each without arguments: the press event isn't passed on to the caller.
  expect(actions.onCrossClick.mock.calls).toEqual([[], []]);
  screen.getByText('YES');
});

it('converts HTML tags in its message to plain text', () => {
  render(draw({ message: '<b>Rejected</b><br>The <b>salary</b> is missing<br/>Edit it' }));
  screen.getByText('Rejected\nThe salary is missing\nEdit it');
});

it('logs an event each time that a dialog with a chat button opens', () => {
  const { rerender } = render(draw({ showChat: true, isVisible: false }));
  expect(logEvent).not.toHaveBeenCalled();
  // The dialog opens twice here, at the first and at the last value. The second `true` is a mere
  // re-render and must not log again.
  for (const isVisible of [true, true, false, true]) rerender(draw({ showChat: true, isVisible }));
  expect(logEvent.mock.calls).toEqual([['contest_popup_shown'], ['contest_popup_shown']]);
});
