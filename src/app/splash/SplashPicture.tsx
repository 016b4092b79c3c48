import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { splash } from '@/platform/splash';

/** Shows the web page's splash picture while the splash screen is in front, but at least for `atLeast` (ms). */
export function SplashPicture({ atLeast }: { atLeast?: number }) {
  useFocusEffect(
    useCallback(() => {
      splash.show(atLeast);
      return splash.end;
    }, [atLeast]),
  );
  return null;
}
