import { NavigationContext } from '@react-navigation/native';
import { useCallback, useContext, useSyncExternalStore } from 'react';
import { splash } from '@/platform/splash';

/** Whether neither another screen nor the splash covers the component's screen. Always true outside of screens. */
export function useIsInFront(): boolean {
  const navigation = useContext(NavigationContext);
  const subscribe = useCallback(
    (onChange: () => void) => {
      if (!navigation) return () => {};
      const ends = [
        navigation.addListener('focus', onChange),
        navigation.addListener('blur', onChange),
        splash.subscribe(onChange),
      ];
      return () => ends.forEach((end) => end());
    },
    [navigation],
  );
  return useSyncExternalStore(subscribe, () => !navigation || (navigation.isFocused() && !splash.liesOverApp()));
}
