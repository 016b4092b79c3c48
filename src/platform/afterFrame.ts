/** Runs a step after the next frame has been drawn, so that the result of a tap is seen without delay. */
export const afterFrame = (step: () => void): void => {
  requestAnimationFrame(() => setTimeout(step));
};
