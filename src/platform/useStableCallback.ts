import { useCallback, useLayoutEffect, useRef } from 'react';

/**
 * Returns a function that calls the `callback` of the newest render, and is itself the same in all renders. An effect
 * that calls it has the newest values without running again when they change.
 */
export function useStableCallback<Parameters extends unknown[], Result>(
  callback: (...parameters: Parameters) => Result,
): (...parameters: Parameters) => Result {
  const newest = useRef(callback);
  useLayoutEffect(() => {
    newest.current = callback;
  });
  return useCallback((...parameters) => newest.current(...parameters), []);
}
