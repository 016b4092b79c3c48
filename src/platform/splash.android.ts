import type { Splash } from './interfaces';

/** On a phone the splash is an ordinary screen, which the app leaves after a second. */
export const splash: Splash = {
  remaining: () => 1000,
  show: () => {},
  end: () => {},
  liesOverApp: () => false,
  subscribe: () => () => {},
};
