/*
 * Tests how icons look before and after their font arrives. `loadFont` is replaced by promises
 * that each test settles by hand, and `icon` reads the text and merged style of a rendered icon.
 */
import { act, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import * as fonts from '@/platform/fonts';
import { IconFont } from './IconFont';
import { IconFontFile } from './IconFontFile';
import { iconSet } from './iconSet';
import { VcIcon } from './VcIcon';

/**
 * One entry for each `loadFont` call, in the order of the calls.
 */
let answers: { come: () => void; fail: () => void }[];
beforeEach(() => {
  answers = [];
  jest
    .spyOn(fonts, 'loadFont')
    .mockImplementation(() => new Promise((come, fail) => answers.push({ come, fail: () => fail(new Error()) })));
});

/**
 * Flattening lets later styles win, as they do on the screen.
 */
const icon = (id: string) => {
  const { children, style } = screen.getByTestId(id, { includeHiddenElements: true }).props;
  return { text: children, ...StyleSheet.flatten(style) };
};

it('reserves the space of an icon until its font is loaded, and retries a failed load', async () => {
  // With ratio 1.25 and size 16, the icon is 20 wide: 16 from the space and (1.25 - 1) * 16 = 4
  // from `letterSpacing`.
  const Icon = iconSet({ wifi: [0xe001, 1.25] }, new IconFontFile('wide', 'wide.ttf'));
  const first = render(<Icon testID="wifi" name="wifi" size={16} />);
  // An em space is as wide as the font size.
  expect(icon('wifi')).toMatchObject({ text: '\u2003', fontSize: 16, letterSpacing: 4, lineHeight: 16 });
  // The failure forgets the load, but a mounted icon doesn't ask again. The new mount below causes
  // the second call, `answers[1]`.
  await act(async () => answers[0]!.fail());
  first.unmount();

  render(<Icon testID="wifi" name="wifi" size={16} />);
  await act(async () => answers[1]!.come());
  expect(icon('wifi')).toMatchObject({ text: '\ue001', fontFamily: 'wide', lineHeight: 16 });
  expect(icon('wifi')).not.toHaveProperty('letterSpacing');
});

it('uses different fonts for sets with the same code points', async () => {
  render(
    <>
      <IconFont testID="check" name="ic_check" />
      <VcIcon testID="education" name="education" />
    </>,
  );
  await act(async () => answers.forEach(({ come }) => come()));
  // Both icons have the code 0xe900, so the family alone tells them apart.
  expect(icon('check').text).toBe(icon('education').text);
  expect(icon('check').fontFamily).not.toBe(icon('education').fontFamily);
});

it('reports during development that an icon is missing in its font', () => {
  const log = jest.spyOn(console, 'log').mockReturnValue();
  // The type argument allows `phone` although the table lacks it.
  const Icon = iconSet<'wifi' | 'phone'>({ wifi: 0xe001 }, new IconFontFile('small', 'small.ttf'));
  render(
    <>
      <Icon name="wifi" />
      <Icon name="phone" />
    </>,
  );
  expect(log.mock.calls).toEqual([[expect.stringContaining('"phone"')]]);
});
