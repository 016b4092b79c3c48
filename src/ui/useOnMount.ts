import { useEffect, useState } from 'react';

/** Runs the action once, when the widget is first shown, with the properties of that moment. */
export function useOnMount(action: () => void): void {
  const [first] = useState(() => action);
  useEffect(() => first(), [first]);
}
