/*
 * Icon component for `VcIconSelection`, in its own family because 0xe900 means another icon
 * elsewhere.
 */
import { selectionIconSet } from './iconSet';
import { VcIconSelection } from './VcIconSelection';

export const VcIcon = selectionIconSet(VcIconSelection, require('./fonts/icomoon_vc.ttf'), 'icomoon_vc');
