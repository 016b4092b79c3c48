import { createEmitter } from './emitter';
import type { Splash } from './interfaces';

/** The page draws it before any code is there, over the app: see public/index.html. */
const picture = globalThis.document?.getElementById('splash');

/** So many milliseconds a start is seen at least. */
const SECOND = 1000;

/** Until when it stays, once it has come again to a page that is there. */
let stays: number | undefined;

/** The first one counts from when it was painted. A page in the background paints nothing: there it counts from now. */
const end = () =>
  stays ?? (performance.getEntriesByName('first-contentful-paint')[0]?.startTime ?? performance.now()) + SECOND;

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
  show(atLeast = SECOND) {
    if (picture?.hidden) stays = performance.now() + atLeast;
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
