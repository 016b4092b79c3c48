/*
 * Checks how far PageScroll, with the Android scroll view, moves to show the focused field. Fixed
 * numbers replace the native measurements, then a layout event triggers the scrolling and the
 * calls of scrollTo are compared.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { type HostInstance, ScrollView, TextInput } from 'react-native';
import { PageScroll } from './PageScroll';

jest.mock('@/platform/FieldScrollView', () => jest.requireActual('@/platform/FieldScrollView.android'));

/** Position of the page in the window, its height above the keyboard, and how far it is scrolled. */
const TOP = 100;
const ROOM = 300;
const SCROLLED = 50;

// Here below is the distance from the visible top of the page to the field. In the first row the
// field ends at 350 + 50 = 400, which is 100 past the room of 300; with the 50 already scrolled
// and 120 kept free under the field, that gives 270. The last field doesn't fit, so its top
// counts: 50 + 60 - 16 = 94.
it.each([
  ['under the keyboard', 350, 50, 270],
  ['in view, with its button under the keyboard', 240, 50, 160],
  ['in view with its button', 110, 50, undefined],
  ['so high that its end is out of view', 60, 400, 94],
])('scrolls no further than needed to a field that is %s', (_where, below, height, y) => {
  const page = createRef<ScrollView>();
  render(
    <PageScroll ref={page}>
      <TextInput placeholder="Name" />
    </PageScroll>,
  );
  const drawn = screen.UNSAFE_getByType(ScrollView);
  // The mocked native view doesn't set this reference.
  drawn.props.innerViewRef.current = {};
  const scrollTo = jest.spyOn(page.current!, 'scrollTo').mockReset();
  jest.spyOn(page.current!, 'getNativeScrollRef').mockReturnValue({
    measureInWindow: (report: (...place: number[]) => void) => report(0, TOP, 360, ROOM),
  } as unknown as HostInstance);
  jest.spyOn(TextInput.State, 'currentlyFocusedInput').mockReturnValue({
    // One place for the same field in two systems: measureLayout counts from the start of the
    // scrolled content, measureInWindow from the top of the window.
    measureLayout: (_page: unknown, report: (...place: number[]) => void) => report(0, below + SCROLLED, 360, height),
    measureInWindow: (report: (...place: number[]) => void) => report(0, TOP + below, 360, height),
  } as unknown as HostInstance);
  fireEvent(drawn, 'layout');
  expect(scrollTo.mock.calls).toEqual(y === undefined ? [] : [[{ y }]]);
});
