/** Takes a step once what is being drawn is seen: whoever has tapped waits for nothing else. */
export const afterFrame = (step: () => void): void => {
  requestAnimationFrame(() => setTimeout(step));
};
