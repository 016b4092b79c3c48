import { AppConstants } from '../AppConstants';
import { NavigationService } from '@/app/navigation/NavigationService';
import { RouteNames } from './RouteNames';

/** Opens the plans; the order that may follow tells where the purchase began. */
export function openPricing(source: string): void {
  AppConstants.PAYMENT_SOURCE = source;
  NavigationService.navigate(RouteNames.PackageList, { showBack: true });
}
