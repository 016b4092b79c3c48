import { useState } from 'react';

/** So soon nobody has seen what has changed, in milliseconds. */
const GLANCE = 400;

// The phone leads from one screen to the next slowly enough.
export const dropSecondTaps = () => undefined;

/** For the view that fills a window: the second of two quick taps was meant for the button that has opened it. */
export function useFreshWindow() {
  const [openedAt] = useState(Date.now);
  return { onStartShouldSetResponderCapture: () => Date.now() - openedAt < GLANCE };
}
