import type { View } from 'react-native';

// Not needed on a phone, where Android looks after the focus.
export const followFocus = () => undefined;
export const returnFocus = (): void => {};
export const focusNewScreen = (): void => {};
export const moveFocusTo = (_view: View | null): void => {};
