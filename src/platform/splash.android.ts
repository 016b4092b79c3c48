import type { Splash } from './interfaces';

/** A screen like all others, which the app leaves after its second. */
export const splash: Splash = {
  remaining: () => 1000,
  show: () => {},
  end: () => {},
  liesOverApp: () => false,
  subscribe: () => () => {},
};
