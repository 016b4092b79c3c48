/*
 * Follows a link by its path, and signs in first if it carries a hash. The link and its screen
 * name go into `AppConstants` before anything else is started, because `loginViaUserHash` gets
 * only the hash and looks up the screen there once the sign-in has ended. Without a hash, `follow`
 * decides between the target and the sign-in page.
 */
import { AppConstants } from '@/core/AppConstants';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { storageKeys } from '@/core/session/keys';
import { LoginModel } from '@/core/session/LoginModel';
import { AppStrings } from '@/core/strings/AppStrings';
import { getParameterByName, getParamsFromURL } from '@/core/utility/linkParameters';
import { storage } from '@/platform/storage';
import { follow } from './following';
import { loginViaUserHash } from './hashSignIn';
import { lastPieceOf, navigateDeeplinks } from './navigateDeeplinks';
import { openSignIn } from './openAbove';
import { once } from './once';

/** Paths that are followed by an id, with the names of their screens. */
const withId = [
  ['view-candidates', 'view-candidates'],
  ['jobposts/edit', 'jobpost-edit'],
  ['iqt-suggestions', 'iqt-suggestions'],
  ['redirect-to-analytics', 'redirect-to-analytics'],
] as const;

/**
 * Picks the name by a piece of the path where an id comes last: `/jobposts/edit/77` gives
 * `jobpost-edit`, not `77`. The query is cut off first, so that its values can't match a piece.
 */
function screenOf(link: string): string {
  const [address = ''] = link.split('?');
  return withId.find(([piece]) => address.includes(piece))?.[1] ?? lastPieceOf(link);
}

/** Logs which campaign a link belongs to. */
export function setUtmParams(link: string): void {
  // An empty value is logged as `NA` too, like a missing one.
  const valueOf = (name: string) => getParameterByName(name, link) || 'NA';
  AppAnalytics.logEvent(AnalyticsEvents.CLICK_ON_DEEPLINK, {
    link,
    utm_source_channel: valueOf('utm_source'),
    utm_medium: valueOf('utm_medium'),
    utm_campaign: valueOf('utm_campaign'),
    utm_term: valueOf('utm_term'),
    utm_adgroup: valueOf('utm_adgroup'),
    gclid: valueOf('gclid'),
  });
}

function followLink(link: string): Promise<void> {
  if (!AppStrings.getLanguage()) void AppStrings.setLanguage('en');
  AppConstants.LINK = link;
  AppConstants.DEEPLINK_SCREEN = screenOf(link);
  const { referral_code, hash } = getParamsFromURL(link);
  if (referral_code) storage.keep(storageKeys.REF_CODE, referral_code);
  setUtmParams(link);

  if (hash) {
    AppAnalytics.logEvent(AnalyticsEvents.DEEPLINK_HASHLOGIN, { hash });
    // No `follow` is needed around this, since `loginViaUserHash` queues itself there.
    return loginViaUserHash(hash);
  }
  return follow(async () => {
    // Read inside `follow`, because the session may not be restored any earlier.
    if (LoginModel.data.userId) {
      if (AppConstants.DEEPLINK_SCREEN) await navigateDeeplinks();
      return;
    }
    AppConstants.DEEPLINK_SCREEN = null;
    AppAnalytics.logEvent(AnalyticsEvents.DEEPLINK_ERROR, { link });
    await openSignIn();
  });
}

/** Follows a link of the marketplace's web site or messages. */
export const openScreenBasedOnLink = (link: string): Promise<void> => once(link, () => followLink(link));
