import { createEmitter } from './emitter';
import type { Splash } from './interfaces';

/** The splash picture. The page itself (public/index.html) draws it over the app, before any code has loaded. */
const picture = globalThis.document?.getElementById('splash');

/** Minimum time (ms) for which the splash is shown. */
const MIN_TIME = 1000;

/** Earliest time to hide a splash that was shown again after the start (ms, as in `performance.now`). */
let staysUntil: number | undefined;

/**
 * Earliest time to hide the splash (ms, as in `performance.now`). At the start, its minimum time counts from the page's
 * first frame, or from now if the page is in the background and hasn't drawn anything.
 */
const end = () => staysUntil ?? (performance.getEntriesByName('splash')[0]?.startTime ?? performance.now()) + MIN_TIME;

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
