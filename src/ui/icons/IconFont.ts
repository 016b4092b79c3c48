/*
 * Icon component for `IconFontGlyphs`, with its own family because `SvgIcon` already uses the
 * table's `icomoon`.
 */
import { IconFontGlyphs } from './IconFontGlyphs';
import { selectionIconSet } from './iconSet';

export const IconFont = selectionIconSet(IconFontGlyphs, require('./fonts/icomoon_2.ttf'), 'icomoon_2');
