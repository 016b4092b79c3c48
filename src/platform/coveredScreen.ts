import type { ViewStyle } from 'react-native';

/**
 * A browser's page keeps a covered screen, hidden, in the size that it has. The navigator would take it out of the
 * layout, which each time lets its lists load on and its tabs begin anew; below a transparent screen it leaves it there.
 */
export const presentation = 'transparentModal';
export const coveredScreen = { visibility: 'hidden' } as ViewStyle;
