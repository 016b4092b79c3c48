import { FLAGSMITH_FEATURES } from './FlagSmithSetup';
import { featureFlags } from '@/platform/featureFlags';

/** One card for each plan, in place of one for each kind of plans. */
export const isNewPricingUI = (): boolean => featureFlags.hasFeature(FLAGSMITH_FEATURES.NEW_PRICING_UI);

/** Corporate employers can upgrade and renew. */
export const isUpgradeRenewalEnabled = (): boolean =>
  featureFlags.hasFeature(FLAGSMITH_FEATURES.CORPORATE_UPGRADE_RENEWAL);
