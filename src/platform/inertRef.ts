import type { View } from 'react-native';

/**
 * Returns a `ref` that keeps the keyboard and screen readers out of a view, such as the closed side menu beyond the
 * window's edge. The view stays visible, since a finger may be pulling it into the window.
 */
export const inertRef =
  (isInert: boolean) =>
  (view: View | null): void => {
    // Sets the attribute, since Chrome before 102 lacks the property. A view in a unit test is no element and has
    // neither.
    (view as unknown as Partial<HTMLElement> | null)?.toggleAttribute?.('inert', isInert);
  };
