import type { View } from 'react-native';

/**
 * Returns a `ref` for a view, such as the closed side menu beyond the window's edge. It keeps the keyboard and screen
 * readers out of the view, but leaves it visible, since a finger may be drawing it in.
 */
export const inertRef =
  (isOutOfReach: boolean) =>
  (view: View | null): void => {
    // The attribute, since Chrome before 102 has no such property.
    (view as unknown as HTMLElement | null)?.toggleAttribute('inert', isOutOfReach);
  };
