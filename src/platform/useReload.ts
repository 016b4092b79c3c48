import { useCallback, useEffect, useRef, useState } from 'react';

/** Pause (ms) before the first retry. Each further one is twice as long. */
const FIRST_PAUSE = 2000;
/** Number of retries, which take some four minutes in all. */
const RETRIES = 7;

/** Retries a picture that failed to load. The picture takes `attempt` as its `key` and `onError` as its handler. */
export function useReload() {
  const [attempt, setAttempt] = useState(0);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const onError = useCallback(() => {
    if (attempt >= RETRIES) return;
    clearTimeout(timer.current);
    timer.current = setTimeout(() => setAttempt(attempt + 1), FIRST_PAUSE * 2 ** attempt);
  }, [attempt]);
  return { attempt, onError };
}
