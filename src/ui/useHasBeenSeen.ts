import { useEver } from './useEver';
import { useIsInFront } from './useIsInFront';

/** Whether the component's screen has been in front yet. The home, for example, is first rendered behind the splash. */
export const useHasBeenSeen = (): boolean => useEver(useIsInFront());
