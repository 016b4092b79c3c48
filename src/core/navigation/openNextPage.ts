import { showToast } from '../showToast';
import { navigation } from './navigation';
import { RouteNames } from './RouteNames';
import type { StackRoute } from './routeParams';

/** The page that follows a screen whose work is done. */
export interface NextPage {
  /** The route; null to go back to the previous screen. */
  className: StackRoute | null;
  pageParams?: object;
  /** Whether the page replaces only the finished screen. By default it replaces the whole stack. */
  isInstead?: boolean;
}

/**
 * Opens the page that follows a finished screen. If the employer has opened another screen above it, that one stays in
 * front: `news` appears there as a toast, and the next page opens below.
 */
export function openNextPage(
  screenKey: string | undefined,
  { className, pageParams, isInstead = false }: NextPage,
  news = '',
): void {
  if (screenKey !== undefined && !navigation.isInFront(screenKey)) {
    showToast(news);
    // An open home is used again, since there must be only one.
    const isThere = className === null || (className === RouteNames.HomeNew && navigation.isOpen(className));
    if (isThere) navigation.remove(screenKey);
    else navigation.replace(className, pageParams, screenKey);
  } else if (!className) navigation.pop();
  else if (isInstead) navigation.replace(className, pageParams, screenKey);
  else void navigation.navigateAndReset(className, pageParams);
}
