import { useEffect, useState } from 'react';
import { countDown } from '@/core/session/timers';

const SECONDS = 30;

/** Seconds until another one-time code can be asked for, from the first drawing on and again from each restart. */
export function useResendCountdown(): [left: number, restart: () => void] {
  const [left, setLeft] = useState(SECONDS);
  const [restarts, setRestarts] = useState(0);
  useEffect(() => countDown(SECONDS, setLeft), [restarts]);
  return [left, () => setRestarts(restarts + 1)];
}
