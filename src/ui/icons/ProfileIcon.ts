/*
 * Icon component for `ProfileIconGlyphs`, whose code points overlap with other sets, hence the
 * separate family name.
 */
import { selectionIconSet } from './iconSet';
import { ProfileIconGlyphs } from './ProfileIconGlyphs';

export const ProfileIcon = selectionIconSet(
  ProfileIconGlyphs,
  require('./fonts/icomoon_profile.ttf'),
  'icomoon_profile',
);
