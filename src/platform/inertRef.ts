import type { View } from 'react-native';

/**
 * Returns a `ref` for a view, such as the closed side menu beyond the window's edge. It keeps the keyboard and screen
 * readers out of the view, but leaves it visible, since a finger may be drawing it in.
 */
export const inertRef =
  (isInert: boolean) =>
  (view: View | null): void => {
    // Sets the attribute, since Chrome before 102 lacks the property. A view in a unit test is no element and has
    // neither.
    (view as unknown as Partial<HTMLElement> | null)?.toggleAttribute?.('inert', isInert);
  };
