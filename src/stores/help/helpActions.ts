/*
 * Turns the action of a help row into its effect: another app, the support chat, a screen or a
 * list of topics. `data.action` decides which further fields exist, such as `emailUrl` for EMAIL.
 * E-mail, chat and WhatsApp log an event with `category`; the other actions log none here.
 */
import { AppConstants } from '@/core/AppConstants';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { navigation } from '@/core/navigation/navigation';
import { openPricing } from '@/core/navigation/openPricing';
import { RouteNames } from '@/core/navigation/RouteNames';
import { getStore } from '@/core/stores/useStore';
import { getSupportContactNumber } from '@/core/utility/getSupportContactNumber';
import { callToNumber, openEmail, sendMessageToSupport } from '@/core/utility/outsideApps';
import type { HelpActionData } from './helpNodes';
import { SupportChatStore } from './SupportChatStore';

/** Runs the action of a help row's button. `category` is the part of the help, for the events. */
export function actOn(data: HelpActionData, category: string, showTopics: (topics: string[]) => void): void {
  switch (data.action) {
    case 'EMAIL':
      openEmail(data.emailUrl);
      return AppAnalytics.logEvent(AnalyticsEvents.OPEN_EMAIL, { category });
    case 'CHAT':
      getStore(SupportChatStore).launchSupportChat();
      return AppAnalytics.logEvent(AnalyticsEvents.OPEN_CHAT, { category });
    case 'WHATSAPP':
      // Not awaited, so the event records the tap and not a sent message.
      void sendMessageToSupport();
      return AppAnalytics.logEvent(AnalyticsEvents.OPEN_WHATSAPP, { category });
    case 'REDIRECT':
      // Pricing has its own opener; other routes are navigated to with `showBack`.
      if (data.redirectUrl === RouteNames.PackageList) openPricing(AppConstants.PAYMENT_FROM_FAQ);
      else navigation.navigate(data.redirectUrl, { showBack: true });
      return;
    case 'CALL':
      void getSupportContactNumber().then(callToNumber);
      return;
    case 'OPEN_POPUP':
      // The caller shows the topics. It gets the node's own array, not a copy.
      showTopics(data.popup_data);
  }
}
