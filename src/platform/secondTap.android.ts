import { useEffect } from 'react';

/** So soon nobody has seen what has changed, in milliseconds. */
const GLANCE = 400;

// The phone leads from one screen to the next slowly enough.
export const dropSecondTaps = () => undefined;

/** When a window has last come or gone. */
let changedAt = -Infinity;
const note = () => {
  changedAt = performance.now();
};

/** For the steps of a form: each takes the place of another without a new window. */
export const useFreshStep = (step: number) => useEffect(note, [step]);

/**
 * For the view that fills a window, or the app: the second of two quick taps was meant for the button that has opened
 * a window, or closed it and laid open what is beneath.
 */
export function useFreshWindow() {
  useEffect(() => {
    note();
    return note;
  }, []);
  return { onStartShouldSetResponderCapture: () => performance.now() - changedAt < GLANCE };
}
