import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { onBackKey } from '@/platform/backKey';

/** Calls `leave` for the back key while the screen is in front. Pass the same function each time (`useCallback`). */
export function useBackKey(leave: () => void): void {
  useFocusEffect(
    useCallback(
      () =>
        onBackKey(() => {
          leave();
          return true;
        }),
      [leave],
    ),
  );
}
