import { useEver } from './useEver';
import { useIsInFront } from './useIsInFront';

/** Whether the screen that this is drawn for has been in front yet: the home opens behind the splash. */
export const useHasBeenSeen = (): boolean => useEver(useIsInFront());
