/*
 * Pins down the three text parsers of `ViewUtility`: one makes elements from simple markup, one
 * marks a search term and one splits a text by its tags. The tests condense the resulting parts
 * into short strings, so each table row reads as input and expected parts. Links are also rendered
 * and pressed, with spies in place of opening addresses and logging.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { type ReactElement } from 'react';
import { StyleSheet, Text, type TextStyle } from 'react-native';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import * as crashReports from '@/platform/crashReports';
import * as links from '@/platform/links';
import { Colors } from '@/ui/theme/Colors';
import { ViewUtility } from './ViewUtility';

/**
 * Taken off the object, these functions are called without `this` and must not depend on it.
 */
const { htmlParser, parseJobText, getFormattedHTML } = ViewUtility;

type Run = ReactElement<{ children: string; accessibilityRole?: string; style: TextStyle }>;

/** The parts of a parsed text, each with a prefix: "link:", "bold:" or "plain:". */
const runsIn = (markup: string) =>
  (htmlParser(markup) as Run[]).map(({ props }) => {
    // Only a weight of 800 counts as bold here. The styles are flattened first because they may be
    // nested arrays. A role, such as that of a link, takes precedence over the weight.
    const isBold = StyleSheet.flatten(props.style).fontWeight === '800';
    return `${props.accessibilityRole ?? (isBold ? 'bold' : 'plain')}:${props.children}`;
  });

// Only complete, lower-case pairs of tags are recognised. Other markup stays visible as text, such
// as `<B>`, an unclosed `<b>`, a bold part that spans two lines, or tags within a link. The word
// "undefined" gives no parts, just like an empty text.
it.each([
  ['Read the <a href="/terms">terms</a> first', ['plain:Read the ', 'link:terms', 'plain: first']],
  ['Pay <b>today</b> or later', ['plain:Pay ', 'bold:today', 'plain: or later']],
  ['one<br>two<br />three', ['plain:one', 'plain:\n', 'plain:two', 'plain:\n', 'plain:three']],
  ['<a href="/p">a <b>b</b></a><a href="/q">c</a>', ['link:a <b>b</b>', 'link:c']],
  ['<B>x</B> 1 < 2', ['plain:<B>x</B> 1 < 2']],
  ['<b>open <a href="/p">x', ['plain:<b>open <a href="/p">x']],
  ['<b>two\nlines</b><abbr>', ['plain:<b>two\nlines</b><abbr>']],
  ['<script>alert(1)</script>', ['plain:<script>alert(1)</script>']],
  ['undefined', []],
  ['', []],
])('parses %j', (markup, runs) => {
  expect(runsIn(markup)).toEqual(runs);
});

it('opens a tapped link, and reports its label', () => {
  const open = jest.spyOn(links, 'openAddress').mockResolvedValue();
  const logEvent = jest.spyOn(AppAnalytics, 'logEvent').mockReturnValue();
  // The first link has another attribute before its address, and the third has no address at all.
  const markup =
    '<a class="x" href="https://example.test/a">first</a> <a href="https://example.test/b">second</a> <a>third</a>';
  render(<Text>{htmlParser(markup, 'link_tapped', { color: Colors.greyText })}</Text>);

  for (const label of ['second', 'third']) fireEvent.press(screen.getByRole('link', { name: label }));

  // Both taps are logged, but only the second link has an address to open.
  expect(open.mock.calls).toEqual([['https://example.test/b']]);
  expect(logEvent.mock.calls).toEqual([
    ['link_tapped', { href: 'second' }],
    ['link_tapped', { href: 'third' }],
  ]);
  expect(screen.getByText('first')).toHaveStyle({ color: Colors.greyText, textDecorationLine: 'underline' });
});

// Undefined is treated differently from an empty text, which gives an empty list.
it('reports a missing text, and renders nothing', () => {
  const report = jest.spyOn(crashReports, 'captureException').mockReturnValue();
  expect(htmlParser(undefined)).toBeUndefined();
  expect(report).toHaveBeenCalledTimes(1);
});

// Matching ignores case but keeps the spelling of the text, and it also finds the term within a
// longer word, as in "jobs". The bracket in "(in" must be taken literally: unescaped in a regular
// expression, it would be a syntax error. An empty term highlights nothing.
it.each([
  ['Post a Job', 'job', ['Post a ', '*Job']],
  ['job jobs', 'JOB', ['*job', ' ', '*job', 's']],
  ['Refund (in 2 days)?', '(in', ['Refund ', '*(in', ' 2 days)?']],
  ['Refund', 'plan', ['Refund']],
  ['Refund', '', ['Refund']],
  ['', 'plan', []],
])('highlights, in %j, the search term %j', (text, query, pieces) => {
  const found = parseJobText(text, query).map(({ type, value }) => (type === 'HIGHLIGHT' ? `*${value}` : value));
  expect(found).toEqual(pieces);
});

// The type of a part is its tag in capitals. A tag covers the text only up to the next tag: in the
// nested row, "x" is bold, "y" is normal, and the closing `</i>` leaves an empty part "/I". An
// unclosed `<b>` gives an empty part, and its text follows as normal. Single angle brackets remain
// text.
it.each([
  ['Call <b>support</b> now', ['NORMAL:Call ', 'B:support', 'NORMAL: now']],
  ['<phone>080123</phone>', ['PHONE:080123']],
  ['<b>x<i>y</i></b>z', ['B:x', 'NORMAL:y', '/I:', 'NORMAL:z']],
  ['<b>open', ['B:', 'NORMAL:open']],
  ['Pay > 5 or < 9 <b>now</b> <', ['NORMAL:Pay > 5 or < 9 ', 'B:now', 'NORMAL: <']],
  ['<b', ['NORMAL:<b']],
  [undefined, []],
])('splits %j by its tags', (text, pieces) => {
  expect(getFormattedHTML(text).map(({ type, value }) => `${type}:${value}`)).toEqual(pieces);
});
