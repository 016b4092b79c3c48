import { AppConstants } from '@/core/AppConstants';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { navigationRef } from '@/core/navigation/navigation';
import type { StackParams } from '@/core/navigation/routeParams';
import type { AttributionLink } from '@/platform/attribution';
import { navigateSingularDLV2, queryOf } from '@/stores/links/attributionLinks';
import { isSplashShown } from '@/core/navigation/showWait';

/** Whether the splash screen of a start is shown, not the one that covers the sign-in by a link (`reload`). */
function isStarting(): boolean {
  const params: StackParams['SplashScreenV2'] = navigationRef.isReady() ? navigationRef.getCurrentRoute()?.params : {};
  return isSplashShown() && !params?.reload;
}

/**
 * Follows a campaign link. If the app is still starting, the link may have to wait in `SINGULAR_DDL` for the end of the
 * splash screen. `isDeferred`: it was tapped before the app was installed.
 */
export function handleAttributionLink({ deeplink, isDeferred }: AttributionLink): void {
  AppAnalytics.logEvent(FeatureAnalyticsEvents.deeplink_opened, { link: deeplink, deferred: isDeferred });
  if (!queryOf(deeplink).activity) return;
  if (isDeferred) AppConstants.IS_DEFERRED = true;
  if (!navigationRef.isReady() || (isDeferred && isStarting())) AppConstants.SINGULAR_DDL = deeplink;
  else void navigateSingularDLV2(deeplink);
}
