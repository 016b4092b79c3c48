import { featureFlags } from '@/platform/featureFlags';
import { Settings } from '@/settings';
import { AppConstants } from '../AppConstants';
import {
  FLAGSMITH_FEATURES,
  flagsSettled,
  getFeatureValuesAsJson,
  initialiseFlagSmith,
  isFeatureEnabled,
} from '../flags/FlagSmithSetup';
import { getLocalCacheItem, setLocalCacheItem } from './localCache';

const KEY = 'central-phone-number';
const feature = FLAGSMITH_FEATURES.SUPPORT_CONTACT_NUMBER;

/** The number of the support desk. The marketplace can change it from one day to the next. */
export async function getSupportContactNumber(): Promise<string> {
  const known = await getLocalCacheItem(KEY);
  if (known) return known;
  if (!featureFlags.isStarted) void initialiseFlagSmith();
  await flagsSettled();
  if (!(await isFeatureEnabled(feature))) return AppConstants.SUPPORT_CONTACT_NUMBER_DEFAULT;
  const { mobile_app } = await getFeatureValuesAsJson<{ mobile_app: string }>({ feature });
  const number = mobile_app || AppConstants.SUPPORT_CONTACT_NUMBER_DEFAULT;
  // The default may be this employer's own manager, who is none for the next one.
  if (mobile_app || number === Settings.SUPPORT_PHONE_NUMBER) void setLocalCacheItem(KEY, number);
  return number;
}
