import { observable, runInAction } from 'mobx';
import { isSplashShown } from './openAbove';

/** How much a link is waiting for. While it does, a window says so and keeps a second tap out. */
export const linkWaits = observable.box(0);

const add = (count: number) => runInAction(() => linkWaits.set(linkWaits.get() + count));

/** A splash says by itself that something is on its way. */
export async function showWait<T>(work: Promise<T>): Promise<T> {
  if (isSplashShown()) return work;
  add(1);
  try {
    return await work;
  } finally {
    add(-1);
  }
}

let opened: { link: string; way: Promise<void> } | undefined;

/** A link that is opened once more while it is on its way doesn't begin again. */
export function once(link: string, follow: () => Promise<void>): Promise<void> {
  if (opened?.link === link) return opened.way;
  const own = {
    link,
    way: follow().finally(() => {
      if (opened === own) opened = undefined;
    }),
  };
  opened = own;
  return own.way;
}
