import { observable, runInAction } from 'mobx';
import { navigation } from './navigation';
import { RouteNames } from './RouteNames';

/** Number of running `showWait` calls. While there are any, a "Please wait" window covers the screen. */
export const waitCount = observable.box(0);

const add = (count: number) => runInAction(() => waitCount.set(waitCount.get() + count));

const splashes: (string | undefined)[] = [RouteNames.SplashScreen, RouteNames.SplashScreenV2];
export const isSplashShown = (): boolean => splashes.includes(navigation.currentRoute());

/** Shows the "Please wait" window until `work` has ended. A splash screen doesn't need it. */
export async function showWait<T>(work: Promise<T>): Promise<T> {
  if (isSplashShown()) return work;
  add(1);
  try {
    return await work;
  } finally {
    add(-1);
  }
}
