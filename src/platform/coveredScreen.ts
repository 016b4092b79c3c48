import type { ViewStyle } from 'react-native';

/**
 * These two keep a covered screen hidden, but in the page's layout. The navigator would take it out of the layout, and
 * each time its lists would load more and its tabs start anew. It doesn't do so below a transparent screen.
 */
export const presentation = 'transparentModal';
export const coveredScreen = { visibility: 'hidden' } as ViewStyle;
