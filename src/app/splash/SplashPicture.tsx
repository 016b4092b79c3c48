import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { splash } from '@/platform/splash';

/** Keeps the page's own splash over the app for as long as the screen with this is in front. */
export function SplashPicture({ atLeast }: { atLeast?: number }) {
  useFocusEffect(
    useCallback(() => {
      splash.show(atLeast);
      return splash.end;
    }, [atLeast]),
  );
  return null;
}
