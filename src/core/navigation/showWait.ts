import { observable, runInAction } from 'mobx';
import { navigation } from './navigation';
import { RouteNames } from './RouteNames';

/**
 * How much is waited for over whatever screen is shown. While something is, a window says so and keeps a second tap
 * out.
 */
export const waitCount = observable.box(0);

const add = (count: number) => runInAction(() => waitCount.set(waitCount.get() + count));

const splashes: (string | undefined)[] = [RouteNames.SplashScreen, RouteNames.SplashScreenV2];
export const isSplashShown = (): boolean => splashes.includes(navigation.currentRoute());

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
