import { createContext, useContext, useLayoutEffect } from 'react';
import { useStableCallback } from '@/platform/useStableCallback';

/**
 * Whether the pricing page is being visited: true from the moment it shows this visit's plans until the employer goes
 * to another screen. The page stays mounted in between.
 */
export const IsVisitedContext = createContext(true);

/** Runs `begin` once per visit to the pricing page. If `begin` returns a function, that runs when the visit ends. */
export function useOnEachVisit(begin: () => void | (() => void)): void {
  const isVisited = useContext(IsVisitedContext);
  const onVisit = useStableCallback(begin);
  useLayoutEffect(() => (isVisited ? onVisit() : undefined), [isVisited, onVisit]);
}
