import { AppConstants } from '../AppConstants';
import { navigation } from './navigation';
import { RouteNames } from './RouteNames';

/**
 * Opens the plans. The next order reports `source` as the place where the purchase began. For a place without a name,
 * pass an empty text: otherwise the order would report the previous place.
 */
export function openPricing(source: string, params: Record<string, unknown> = { showBack: true }): void {
  AppConstants.PAYMENT_SOURCE = source;
  navigation.navigate(RouteNames.PackageList, params);
}
