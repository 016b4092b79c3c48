/** Restarts the app at once or, while restarts are held back, as soon as they are allowed again. */
export function createRestartControl(restart: () => void) {
  let isHeldBack = false;
  let isDue = false;
  const restartWhenAllowed = () => {
    isDue = isHeldBack;
    if (!isHeldBack) restart();
  };
  return {
    restartWhenAllowed,
    disallowRestart: (): void => {
      isHeldBack = true;
    },
    allowRestart: (): void => {
      isHeldBack = false;
      if (isDue) restartWhenAllowed();
    },
  };
}
