import { useEffect, useState } from 'react';

const SECONDS = 30;

/** Seconds until another one-time code can be asked for, from the first drawing on and again from each restart. */
export function useResendCountdown(): [left: number, restart: () => void] {
  const [left, setLeft] = useState(SECONDS);
  useEffect(() => {
    if (left === 0) return;
    const timer = setTimeout(() => setLeft(left - 1), 1000);
    return () => clearTimeout(timer);
  }, [left]);
  return [left, () => setLeft(SECONDS)];
}
