import { useEffect, useState } from 'react';
import { atRest } from '@/platform/rest';

/** Whether the app has come to rest since this was first drawn: the moment for what nobody waits for. */
export function useHasRested(): boolean {
  const [hasRested, setHasRested] = useState(false);
  useEffect(() => {
    let isGone = false;
    void atRest().then(() => {
      if (!isGone) setHasRested(true);
    });
    return () => {
      isGone = true;
    };
  }, []);
  return hasRested;
}
