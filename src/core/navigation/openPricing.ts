import { AppConstants } from '../AppConstants';
import { navigation } from './navigation';
import { RouteNames } from './RouteNames';

/**
 * The way to the plans from anywhere in the app. The order that may follow names `source` as where the purchase began;
 * a way without a name of its own gives an empty one, or the order would name the way taken before.
 */
export function openPricing(source: string, params: Record<string, unknown> = { showBack: true }): void {
  AppConstants.PAYMENT_SOURCE = source;
  navigation.navigate(RouteNames.PackageList, params);
}
