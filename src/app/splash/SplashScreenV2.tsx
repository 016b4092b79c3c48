import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { AppConstants } from '@/core/AppConstants';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import type { StackParams } from '@/core/navigation/routeParams';
import { leaveSplash } from '../navigation/firstScreen';
import { prepareHome } from '../startup/prepareHome';
import { restoreLanguage } from '../startup/restoreLanguage';
import { SplashPicture, takeSplashTime } from './SplashPicture';

const SHOWN_FOR = 1000;

/**
 * The first screen of every start. It also covers the time in which a link signs the employer in, and leads
 * on only if the link has opened nothing.
 */
export function SplashScreenV2() {
  const { key, params } = useRoute<RouteProp<StackParams, 'SplashScreenV2'>>();
  const [isCover] = useState(Boolean(params?.reload));

  useEffect(() => {
    AppAnalytics.logEvent(FeatureAnalyticsEvents.signup_flow.land_on_splashscreen_v2);
    AppConstants.APP_OPEN_SOURCE = 'Self';
    const languageRestored = restoreLanguage(isCover);
    if (!isCover) void languageRestored.then(prepareHome);
    const timer = setTimeout(() => void leaveSplash(key), isCover ? 0 : SHOWN_FOR - takeSplashTime());
    return () => clearTimeout(timer);
  }, [isCover, key]);

  return <SplashPicture />;
}
