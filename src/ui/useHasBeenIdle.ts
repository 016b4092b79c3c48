import { useEffect, useState } from 'react';
import { whenIdle } from '@/platform/idle';

/** Whether the app has been idle since the component was mounted. Content that can wait is rendered from then on. */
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
