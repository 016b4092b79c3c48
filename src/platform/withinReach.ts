import type { ViewStyle } from 'react-native';

/**
 * In a browser the Tab key and screen readers go on to what has slid out of the window. With this style for the
 * whole of it they don't, from the end of the slide on.
 */
export const withinReach = (isInSight: boolean): ViewStyle =>
  ({
    flex: 1,
    visibility: isInSight ? 'visible' : 'hidden',
    transitionProperty: 'visibility',
    transitionDuration: '0.3s',
  }) as ViewStyle;
