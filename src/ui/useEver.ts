import { useState } from 'react';

/** Whether the value has been true yet. */
export function useEver(value: boolean): boolean {
  const [hasBeen, setHasBeen] = useState(value);
  if (value && !hasBeen) setHasBeen(true);
  return hasBeen;
}
