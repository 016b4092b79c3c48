import { AnalyticsEvents } from '@/api/AnalyticsEvents';
import { AppAnalytics } from '@/api/AppAnalytics';
import { EventTransfer } from '@/platform/eventTransfer';
import { _rootStore } from '../stores/rootStore';
import { navigation } from './navigation';
import { RouteNames } from './RouteNames';

/** Listens to what the phone reports to the whole app; the result ends it. */
export function registerAppListeners(): () => void {
  EventTransfer.addListener('OnNotificationOpened', () => {
    void navigation.navigateAndReset(RouteNames.SplashScreen);
  });
  EventTransfer.addListener('unreadCount', ({ count }) => {
    if (count) _rootStore.count = count;
  });
  EventTransfer.addListener('callPLaced', () => AppAnalytics.logEvent(AnalyticsEvents.CLICK_ON_APPLOZIC_CALL_PLACED));

  return () => {
    for (const name of ['OnNotificationOpened', 'unreadCount', 'callPLaced'] as const) {
      EventTransfer.removeAllListeners(name);
    }
  };
}
