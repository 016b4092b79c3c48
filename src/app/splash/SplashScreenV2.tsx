import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { AppConstants } from '@/core/AppConstants';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import type { StackParams } from '@/core/navigation/routeParams';
import { beginWork } from '@/platform/idle';
import { splash } from '@/platform/splash';
import { leaveSplash } from '../navigation/firstScreen';
import { loadHome } from '../startup/loadHome';
import { restoreLanguage } from '../startup/restoreLanguage';
import { SplashPicture } from './SplashPicture';

/**
 * The first screen of every start. It is also shown while a link signs the employer in (`reload`). It opens the home or
 * the sign-in, unless a link has opened another screen.
 */
export function SplashScreenV2() {
  const { key, params } = useRoute<RouteProp<StackParams, 'SplashScreenV2'>>();
  const [isCover] = useState(Boolean(params?.reload));

  useEffect(beginWork, []);

  useEffect(() => {
    AppAnalytics.logEvent(FeatureAnalyticsEvents.signup_flow.land_on_splashscreen_v2);
    AppConstants.APP_OPEN_SOURCE = 'Self';
    let isLeft = false;
    const leave = () => {
      if (!isLeft) void leaveSplash(key);
      isLeft = true;
    };
    const timer = setTimeout(leave, isCover ? 0 : splash.remaining());
    void restoreLanguage(isCover).then(async () => {
      // In a browser the home opens at once and is drawn behind the splash picture.
      if (!isCover && (await loadHome()) && splash.liesOverApp()) leave();
    });
    return () => {
      clearTimeout(timer);
      isLeft = true;
    };
  }, [isCover, key]);

  return <SplashPicture atLeast={isCover ? 0 : undefined} />;
}
