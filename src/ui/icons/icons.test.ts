/*
 * Checks that `ic_check` and `education`, which share a code point, have different font families.
 */
import { IconFont } from './IconFont';
import { VcIcon } from './VcIcon';

it('keeps apart the sets whose code points are the same', () => {
  expect(IconFont.glyphMap.ic_check).toBe(VcIcon.glyphMap.education);
  expect(new Set([IconFont, VcIcon].map((set) => set.getFontFamily())).size).toBe(2);
});
