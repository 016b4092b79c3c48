import { showToast } from '../showToast';
import { navigation } from './navigation';
import { RouteNames } from './RouteNames';
import type { StackRoute } from './routeParams';

/** What follows a screen. */
export interface NextPage {
  /** Null: back to the screen before. */
  className: StackRoute | null;
  pageParams?: object;
  /** The page takes the place of the screen alone. Otherwise it becomes the only one of the stack. */
  isInstead?: boolean;
}

/**
 * Leads on from a screen whose work is done. Another one may lie above it by now, also of the same kind: that one stays,
 * a toast tells there what has come, and the next page waits below it.
 */
export function openNextPage(
  screenKey: string | undefined,
  { className, pageParams, isInstead = false }: NextPage,
  news = '',
): void {
  if (screenKey !== undefined && !navigation.isInFront(screenKey)) {
    showToast(news);
    // There is one home.
    const isThere = className === null || (className === RouteNames.HomeNew && navigation.isOpen(className));
    if (isThere) navigation.remove(screenKey);
    else navigation.replace(className, pageParams, screenKey);
  } else if (!className) navigation.pop();
  else if (isInstead) navigation.replace(className, pageParams, screenKey);
  else void navigation.navigateAndReset(className, pageParams);
}
