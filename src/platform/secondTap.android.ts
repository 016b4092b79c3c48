import { useEffect } from 'react';

/** A second tap within this time (ms) was meant for what was there before. */
const DOUBLE_TAP_TIME = 400;

/** Not needed on a phone, where a new screen takes longer to appear than a second tap. */
export const dropSecondTaps = () => undefined;

/** When a window has last opened or closed, or a form has changed its step. */
let changedAt = -Infinity;
const note = () => {
  changedAt = performance.now();
};

/** Drops a second quick tap after a change of `step`: a form shows its next step without a new window. */
export const useStepTapFilter = (step: number) => useEffect(note, [step]);

/**
 * Properties for the view that fills a window or the app. They drop the second of two quick taps when the first one has
 * opened or closed a window: it was meant for the same button, not for what is there now.
 */
export function useSecondTapFilter() {
  useEffect(() => {
    note();
    return note;
  }, []);
  return { onStartShouldSetResponderCapture: () => performance.now() - changedAt < DOUBLE_TAP_TIME };
}
