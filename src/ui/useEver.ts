import { useState } from 'react';

/** Whether the value is or was true in any render so far. */
export function useEver(value: boolean): boolean {
  const [hasBeen, setHasBeen] = useState(value);
  if (value && !hasBeen) setHasBeen(true);
  return hasBeen;
}
