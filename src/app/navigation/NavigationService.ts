/*
 * Joins the core navigation functions with those that open the first screen or follow links, so
 * that callers find them in one object.
 */
import { navigateToFirstScreen } from './firstScreen';
import { navigateSingularDeepLink, navigateSingularDLV2 } from '@/stores/links/attributionLinks';
import { navigateToCheckoutOrPaymentStatusFromSingularDLOrNotificationDL } from '@/stores/links/checkoutLink';
import { loginViaUserHash } from '@/stores/links/hashSignIn';
import { navigateNotificationDeeplink } from '@/stores/links/notificationLinks';
import { navigation } from '@/core/navigation/navigation';

export { navigationRef } from '@/core/navigation/navigation';

/**
 * The spread comes first, so a function listed below it would win over a member of `navigation`
 * with the same name.
 */
export const NavigationService = {
  ...navigation,
  navigateToFirstScreen,
  loginViaUserHash,
  navigateToCheckoutOrPaymentStatusFromSingularDLOrNotificationDL,
  navigateSingularDLV2,
  navigateSingularDeepLink,
  navigateNotificationDeeplink,
};
