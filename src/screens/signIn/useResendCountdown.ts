import { useEffect, useState } from 'react';
import { countDown } from '@/core/session/timers';

const SECONDS = 30;

/**
 * Seconds until another one-time code can be asked for, from the first drawing on and again from each restart. None
 * when the latest one didn't come, or may be used up.
 */
export function useResendCountdown(isCodeUseless = false): [left: number, restart: () => void] {
  const [left, setLeft] = useState(SECONDS);
  const [restarts, setRestarts] = useState(0);
  useEffect(() => countDown(SECONDS, setLeft), [restarts]);
  return [isCodeUseless ? 0 : left, () => setRestarts(restarts + 1)];
}
