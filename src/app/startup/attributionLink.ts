import { AppConstants } from '@/core/AppConstants';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { navigationRef } from '@/core/navigation/navigation';
import type { StackParams } from '@/core/navigation/routeParams';
import type { AttributionLink } from '@/platform/attribution';
import { navigateSingularDLV2, queryOf } from '@/stores/links/attributionLinks';
import { isSplashShown } from '@/core/navigation/showWait';

/** The splash of the start, other than the one that covers a sign-in, takes a waiting link along when it ends. */
function isStarting(): boolean {
  const params: StackParams['SplashScreenV2'] = navigationRef.isReady() ? navigationRef.getCurrentRoute()?.params : {};
  return isSplashShown() && !params?.reload;
}

/**
 * Takes a campaign's link. One that was tapped before the app was installed, or that comes before the
 * first screen is drawn, waits for the end of the splash.
 */
export function handleAttributionLink({ deeplink, isDeferred }: AttributionLink): void {
  AppAnalytics.logEvent(FeatureAnalyticsEvents.deeplink_opened, { link: deeplink, deferred: isDeferred });
  if (!queryOf(deeplink).activity) return;
  if (isDeferred) AppConstants.IS_DEFERRED = true;
  if (!navigationRef.isReady() || (isDeferred && isStarting())) AppConstants.SINGULAR_DDL = deeplink;
  else void navigateSingularDLV2(deeplink);
}
