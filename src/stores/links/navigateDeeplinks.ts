/*
 * Takes the pending link and its screen name from AppConstants, looks the name up in a table of
 * handlers and lets the match open its screen. Handlers that need an id or a filter read it from
 * the link itself. A name without an entry is logged a second time and ends at the home.
 */
import { AppConstants } from '@/core/AppConstants';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { navigation } from '@/core/navigation/navigation';
import { RouteNames } from '@/core/navigation/RouteNames';
import { getParameterByName } from '@/core/utility/linkParameters';
import { openAbove } from './openAbove';

const { HomeNew } = RouteNames;

/** The last segment of a link's path: the name of a screen, or an id. */
export const lastPieceOf = (link: string): string => (link.split('?')[0] ?? '').split('/').at(-1) ?? '';

/**
 * Keys have to be lower case, because the screen name is lowered before the lookup.
 */
const screens: Record<string, (link: string) => Promise<void> | void> = {
  renew: () => navigation.deepLinkNavigate(HomeNew, 'wallet'),
  recharge: () => navigation.deepLinkNavigate(HomeNew, 'wallet'),
  pricing: () => navigation.deepLinkNavigate(HomeNew, 'wallet'),
  job: () => navigation.deepLinkNavigate(HomeNew, 'Add'),
  'redirect-to-analytics': () => navigation.deepLinkNavigate(HomeNew, 'Analytics'),
  transactions: () => navigation.navigateAndReset(RouteNames.MyTransactions, { fromDeeplink: true }),
  tracking: () => navigation.navigateAndReset(HomeNew),
  'view-candidates': (link) => {
    const params = getParameterByName('params', link);
    return navigation.navigateAndReset(RouteNames.ViewCandidates, {
      id: idOf(link),
      params: params ? (JSON.parse(params) as object) : undefined,
      page: getParameterByName('tab', link) === 'contacted' ? 0 : 1,
    });
  },
  'jobpost-edit': (link) => openAbove(RouteNames.FormMain, { job_id: idOf(link) }),
  'iqt-suggestions': (link) => openAbove(RouteNames.Suggestions, { jpId: idOf(link) }),
};

/**
 * Also cuts off parameters joined with "&" but no "?": a link ending in "/42&tab=x" gives "42".
 */
const idOf = (link: string) => lastPieceOf(link).split('&')[0] ?? '';

/** Opens the screen that the last dynamic link names. */
export async function navigateDeeplinks(): Promise<void> {
  const link = AppConstants.LINK ?? '';
  const screenName = (AppConstants.DEEPLINK_SCREEN ?? '').toLowerCase();
  // Cleared before anything opens, so a further call without a new link finds an empty name and
  // goes to the home.
  AppConstants.DEEPLINK_SCREEN = null;
  AppAnalytics.logEvent(AnalyticsEvents.DEEPLINK_NAVIGATE, { link, screenName });
  // Object.hasOwn keeps a name such as "constructor" from matching a property that the table
  // inherits.
  if (Object.hasOwn(screens, screenName)) return screens[screenName]?.(link);
  AppAnalytics.logEvent(AnalyticsEvents.DEEPLINK_NAVIGATE_DEFAULT, { link, screenName });
  await navigation.navigateAndReset(HomeNew);
}
