import { useState } from 'react';
import { useIsInFront } from './useIsInFront';

/** Whether the screen that this is drawn for has been in front yet: the home is drawn behind the splash already. */
export function useHasBeenSeen(): boolean {
  const isInFront = useIsInFront();
  const [isSeen, setIsSeen] = useState(isInFront);
  if (isInFront && !isSeen) setIsSeen(true);
  return isSeen;
}
