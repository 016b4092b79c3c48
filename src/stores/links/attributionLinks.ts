/*
 * Turns the query of a campaign link into a route and its parameters, and hands both to `leadTo`
 * with the sign-in hash. The link is decoded as a whole, `activity` picks the route, and
 * unreadable `params` end the work with a toast. `navigateSingularDLV2` runs through `once` and
 * logs the link; `navigateSingularDeepLink` does neither, and gives `leadTo` a delay.
 */
import { AppConstants, SOURCE_PREFIX } from '@/core/AppConstants';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { RouteNames } from '@/core/navigation/RouteNames';
import { LoginModel } from '@/core/session/LoginModel';
import { sessionRestored } from '@/core/session/sessionRestore';
import { showToast } from '@/core/showToast';
import { AppStrings } from '@/core/strings/AppStrings';
import { getParamsFromURL } from '@/core/utility/linkParameters';
import { isObject } from '@/core/utility/values';
import { follow } from './following';
import { leadTo, type LinkParams, type LinkRoute, routeOf, type Target } from './leadTo';
import { openSignIn } from './openAbove';
import { once } from './once';

/** Returns the query of an attribution link. It is empty if the link can't be decoded. */
export function queryOf(link: string): Record<string, string | undefined> {
  try {
    // Decoding comes before the split into parameters, so `params=%7B%27id%27%3A1%7D` arrives in
    // `readParams` as `{'id':1}`.
    return getParamsFromURL(decodeURIComponent(link));
  } catch {
    return {};
  }
}

/** Parses the parameters of a link, which are JSON with single quotes. Undefined if they are invalid. */
function readParams(text: string | undefined): LinkParams | undefined {
  if (!text) return {};
  try {
    // Each plus sign is dropped: `{'tab':+'contacted'}` becomes `{"tab":"contacted"}`.
    const params: unknown = JSON.parse(text.replace(/\+/g, '').replace(/'/g, '"'));
    return isObject(params) ? params : undefined;
  } catch {
    return undefined;
  }
}

const pageOf = ({ tab }: LinkParams) => ({ page: tab === 'contacted' ? 0 : 1 });

async function followLink(link: string): Promise<void> {
  const { hash, payment_source, ...query } = queryOf(link);
  const activity = (query.activity ?? '').toLowerCase();
  const deferred = AppConstants.IS_DEFERRED;
  // Cleared before the first return, so the flag counts for this link only, even if its parameters
  // are broken.
  AppConstants.IS_DEFERRED = false;
  const given = readParams(query.params);
  if (!given) return showToast(AppStrings.something_went_wrong);

  // Links without a tab get no page, so that `{}` stays `{}`.
  const params = 'tab' in given ? { ...given, ...pageOf(given) } : given;
  const route = routeOf(activity);
  if (payment_source) AppConstants.PAYMENT_SOURCE = SOURCE_PREFIX + payment_source;
  const told = { link, activity, params, hash, deferred };
  AppAnalytics.logEvent(FeatureAnalyticsEvents.deeplink_parsed, told);
  if (!hash) return;
  if (route) return leadTo({ route, params }, hash);
  // Before the session is restored, a signed-in employer would be reported as signed out.
  await sessionRestored;
  AppAnalytics.logEvent(FeatureAnalyticsEvents.invalid_deeplink, {
    ...told,
    user_type: LoginModel.data.userId ? 'signed_in' : 'signed_out',
  });
}

/** Follows a link of a campaign. */
export const navigateSingularDLV2 = (link: string): Promise<void> => once(link, () => followLink(link));

/**
 * Unlike `followLink`, this adds a page even without a tab: `{ id: '1' }` gets page 1.
 */
function olderTargetOf(route: LinkRoute, params: LinkParams): Target {
  if (route === RouteNames.HomeNew || route === RouteNames.CompanyProfile) return { route };
  return { route, params: route === RouteNames.ViewCandidates ? { ...params, ...pageOf(params) } : params };
}

/** Follows a campaign link that had to wait for the splash screen of an opened notification. */
export async function navigateSingularDeepLink(link: string): Promise<void> {
  const { hash, ...query } = queryOf(link);
  const route = routeOf((query.activity ?? '').toLowerCase());
  const params = readParams(query.params);
  if (!params) return showToast(AppStrings.something_went_wrong);
  // An activity without a screen ends here, before any sign-in.
  if (hash) return route && leadTo(olderTargetOf(route, params), hash, 500);
  if (route === RouteNames.FormMain) await follow(openSignIn);
}
