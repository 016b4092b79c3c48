import type { ViewStyle } from 'react-native';

/**
 * The navigator's `presentation` and the style of a covered screen, which keep that screen in the page's layout. By
 * default the navigator takes it out, after which its lists load more and its tabs start anew. Below a transparent
 * screen the navigator leaves it there, so the style has to hide it.
 */
export const presentation = 'transparentModal';
export const coveredScreen = { visibility: 'hidden' } as ViewStyle;
