import { useEffect, useState } from 'react';
import { countDown } from '@/core/session/timers';

const SECONDS = 30;

/**
 * Seconds until another one-time code can be asked for, from the first drawing on and again from each restart. None
 * while the one that is there may be used up.
 */
export function useResendCountdown(isCodeUsedUp = false): [left: number, restart: () => void] {
  const [left, setLeft] = useState(SECONDS);
  const [restarts, setRestarts] = useState(0);
  useEffect(() => countDown(SECONDS, setLeft), [restarts]);
  return [isCodeUsedUp ? 0 : left, () => setRestarts(restarts + 1)];
}
