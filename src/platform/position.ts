import type { Position, PositionQuestion } from './interfaces';

/** The device's position. Undefined if the person doesn't allow it, or if it isn't found within 15 s. */
export const currentPosition = (_question: PositionQuestion): Promise<Position | undefined> =>
  new Promise((resolve) =>
    navigator.geolocation.getCurrentPosition(
      ({ coords: { latitude, longitude } }) => resolve({ latitude, longitude }),
      () => resolve(undefined),
      { enableHighAccuracy: true, timeout: 15_000, maximumAge: 10_000 },
    ),
  );
