/*
 * Connects events of the phone with the navigation, the shared store and analytics. Each
 * registration gives back a function that removes it, and the array collects these for the caller.
 * Registering again without calling the returned function first would leave two sets of listeners,
 * and events would be handled twice.
 */
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { navigation } from '@/core/navigation/navigation';
import { RouteNames } from '@/core/navigation/RouteNames';
import { _rootStore } from '@/core/stores/rootStore';
import { EventTransfer } from '@/platform/eventTransfer';
import { incomingLinks } from '@/platform/incomingLinks';
import { openScreenBasedOnLink } from '@/stores/links/dynamicLinks';
import { reportOpeningLink } from '@/stores/links/following';
import { openSchemeLink } from '@/stores/links/schemeLinks';

/**
 * Listens to events of the phone that concern the whole app, such as links and tapped notifications. Returns the
 * function that ends this.
 */
export function registerAppListeners(): () => void {
  const listeners = [
    EventTransfer.addListener('OnNotificationOpened', () => {
      // The event's data isn't used here: a tap only leads back to the splash screen.
      void navigation.navigateAndReset(RouteNames.SplashScreen);
    }),
    EventTransfer.addListener('unreadCount', ({ count }) => {
      if (count) _rootStore.count = count;
    }),
    EventTransfer.addListener('callPLaced', () => AppAnalytics.logEvent(AnalyticsEvents.CLICK_ON_APPLOZIC_CALL_PLACED)),
    incomingLinks.listen(
      { dynamic: (link) => void openScreenBasedOnLink(link), scheme: (link) => void openSchemeLink(link) },
      reportOpeningLink,
    ),
  ];
  // The links are included, because incomingLinks.listen returns a remover as well.
  return () => listeners.forEach((remove) => remove());
}
