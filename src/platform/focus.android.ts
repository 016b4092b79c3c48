import type { View } from 'react-native';

// The phone looks after the focus by itself.
export const followFocus = () => undefined;
export const returnFocus = (): void => {};
export const arrive = (): void => {};
export const moveFocusTo = (_view: View | null): void => {};
