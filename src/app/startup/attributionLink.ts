import { AppAnalytics } from '@/api/AppAnalytics';
import { FeatureAnalyticsEvents } from '@/api/FeatureAnalyticsEvents';
import type { AttributionLink } from '@/platform/attribution';
import { AppConstants } from '../AppConstants';
import { navigateSingularDLV2, queryOf } from '../navigation/links/attributionLinks';
import { navigationRef } from '../navigation/navigation';

/**
 * Takes a campaign's link. One that was tapped before the app was installed, or that comes before the
 * first screen is drawn, waits for the end of the splash.
 */
export function handleAttributionLink({ deeplink, isDeferred }: AttributionLink): void {
  AppAnalytics.logEvent(FeatureAnalyticsEvents.deeplink_opened, { link: deeplink, deferred: isDeferred });
  if (!queryOf(deeplink).activity) return;
  if (isDeferred) AppConstants.IS_DEFERRED = true;
  if (isDeferred || !navigationRef.isReady()) AppConstants.SINGULAR_DDL = deeplink;
  else void navigateSingularDLV2(deeplink);
}
