import type { Position, PositionQuestion } from './interfaces';

/** Where the device is. Nothing when the person doesn't tell, or it can't be found in time. */
export const currentPosition = (_question: PositionQuestion): Promise<Position | undefined> =>
  new Promise((resolve) =>
    navigator.geolocation.getCurrentPosition(
      ({ coords: { latitude, longitude } }) => resolve({ latitude, longitude }),
      () => resolve(undefined),
      { enableHighAccuracy: true, timeout: 15_000, maximumAge: 10_000 },
    ),
  );
