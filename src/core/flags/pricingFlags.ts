import { FLAGSMITH_FEATURES } from './FlagSmithSetup';
import { featureFlags } from '@/platform/featureFlags';

/** Whether each plan has its own card, instead of one card for each plan category. */
export const isNewPricingUI = (): boolean => featureFlags.hasFeature(FLAGSMITH_FEATURES.NEW_PRICING_UI);

/** Whether corporate employers can upgrade or renew their plan. */
export const isUpgradeRenewalEnabled = (): boolean =>
  featureFlags.hasFeature(FLAGSMITH_FEATURES.CORPORATE_UPGRADE_RENEWAL);
