import { useCallback, useEffect, useRef, useState } from 'react';

const FIRST_PAUSE = 2000;
/** Some four minutes in all. */
const TRIES = 7;

/**
 * For a picture from the network: `attempt` as its key and `onError` as its failure's handler. One that
 * couldn't be loaded is asked for again, each time after twice the pause.
 */
export function useReload() {
  const [attempt, setAttempt] = useState(0);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const onError = useCallback(() => {
    if (attempt >= TRIES) return;
    clearTimeout(timer.current);
    timer.current = setTimeout(() => setAttempt(attempt + 1), FIRST_PAUSE * 2 ** attempt);
  }, [attempt]);
  return { attempt, onError };
}
