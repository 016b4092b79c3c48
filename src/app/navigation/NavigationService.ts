import { navigateToFirstScreen } from './firstScreen';
import { navigateSingularDeepLink, navigateSingularDLV2 } from './links/attributionLinks';
import { navigateToCheckoutOrPaymentStatusFromSingularDLOrNotificationDL } from './links/checkoutLink';
import { loginViaUserHash } from './links/hashSignIn';
import { navigateNotificationDeeplink } from './links/notificationLinks';
import { navigation } from './navigation';

export { navigationRef } from './navigation';

export const NavigationService = {
  ...navigation,
  navigateToFirstScreen,
  loginViaUserHash,
  navigateToCheckoutOrPaymentStatusFromSingularDLOrNotificationDL,
  navigateSingularDLV2,
  navigateSingularDeepLink,
  navigateNotificationDeeplink,
};
