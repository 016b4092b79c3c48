import { AppConstants } from '../AppConstants';
import { navigation } from './navigation';
import { RouteNames } from './RouteNames';

/** Opens the plans; the order that may follow tells where the purchase began. */
export function openPricing(source: string): void {
  AppConstants.PAYMENT_SOURCE = source;
  navigation.navigate(RouteNames.PackageList, { showBack: true });
}
