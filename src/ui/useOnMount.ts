import { useEffect, useState } from 'react';

/** Runs an action once, after the first render. */
export function useOnMount(action: () => void): void {
  const [first] = useState(() => action);
  useEffect(() => first(), [first]);
}
