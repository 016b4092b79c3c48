import { createEmitter } from './emitter';
import type { Splash } from './interfaces';

/** The splash picture. The page itself (public/index.html) draws it over the app, before any code has loaded. */
const picture = globalThis.document?.getElementById('splash');

/** Minimum time (ms) for which the splash is shown. */
const MIN_TIME = 1000;

/** When the splash may go, if it has been shown again after the start. */
let staysUntil: number | undefined;

/**
 * When the splash may go. At the start, its minimum time counts from the page's first paint. A page in the background
 * paints nothing; there the time counts from now.
 */
const end = () =>
  staysUntil ?? (performance.getEntriesByName('first-contentful-paint')[0]?.startTime ?? performance.now()) + MIN_TIME;

const changes = createEmitter<{ change: void }>();
let timer: ReturnType<typeof setTimeout> | undefined;

function setHidden(isHidden: boolean): void {
  clearTimeout(timer);
  if (!picture || picture.hidden === isHidden) return;
  picture.hidden = isHidden;
  changes.emit('change', undefined);
}

export const splash: Splash = {
  remaining: () => Math.max(end() - performance.now(), 0),
  show(atLeast = MIN_TIME) {
    if (picture?.hidden) staysUntil = performance.now() + atLeast;
    setHidden(false);
  },
  end() {
    clearTimeout(timer);
    const remaining = splash.remaining();
    if (remaining) timer = setTimeout(() => setHidden(true), remaining);
    else setHidden(true);
  },
  liesOverApp: () => picture?.hidden === false,
  subscribe: (onChange) => changes.addListener('change', onChange),
};
