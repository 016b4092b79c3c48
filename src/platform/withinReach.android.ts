import type { ViewStyle } from 'react-native';

/** On the phone the drawer itself hides what is out of sight. */
export const withinReach = (_isInSight: boolean): ViewStyle => ({ flex: 1 });
