import { useEffect, useState } from 'react';
import { countDown } from '@/core/session/timers';

const SECONDS = 30;

/**
 * Counts the seconds until another one-time code can be requested, from mount and from each restart. 0 if the latest
 * code wasn't sent or may be used up.
 */
export function useResendCountdown(isCodeUseless = false): [left: number, restart: () => void] {
  const [left, setLeft] = useState(SECONDS);
  const [restarts, setRestarts] = useState(0);
  useEffect(() => countDown(SECONDS, setLeft), [restarts]);
  return [isCodeUseless ? 0 : left, () => setRestarts(restarts + 1)];
}
