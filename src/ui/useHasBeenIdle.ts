import { useEffect, useState } from 'react';
import { whenIdle } from '@/platform/idle';

/** Whether the app has come to rest since this was first drawn: the moment for what nobody waits for. */
export function useHasBeenIdle(): boolean {
  const [hasBeenIdle, setHasBeenIdle] = useState(false);
  useEffect(() => {
    let isGone = false;
    void whenIdle().then(() => {
      if (!isGone) setHasBeenIdle(true);
    });
    return () => {
      isGone = true;
    };
  }, []);
  return hasBeenIdle;
}
