import { AppConstants } from '../AppConstants';
import { navigation } from './navigation';
import { RouteNames } from './RouteNames';

/**
 * Opens the plans. The next order reports `source` as the place where the purchase began. Without it, the order reports
 * the previous source, for instance a campaign.
 */
export function openPricing(
  source = AppConstants.PAYMENT_SOURCE,
  params: Record<string, unknown> = { showBack: true },
): void {
  AppConstants.PAYMENT_SOURCE = source;
  navigation.navigate(RouteNames.PackageList, params);
}
