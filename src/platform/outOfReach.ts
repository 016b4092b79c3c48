import type { View } from 'react-native';

/**
 * For the `ref` of a view beside the window's edge. Unlike `withinReach` it leaves the view to be seen, since a finger
 * may draw it in.
 */
export const outOfReach =
  (isOutOfReach: boolean) =>
  (view: View | null): void => {
    if (view) (view as unknown as HTMLElement).inert = isOutOfReach;
  };
