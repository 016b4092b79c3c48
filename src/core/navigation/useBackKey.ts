import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { onBackKey } from '@/platform/backKey';

/** The back key leaves a screen by its own way, only while it is in front. `leave` has to stay the same function. */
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
