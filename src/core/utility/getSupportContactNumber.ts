import { Settings } from '@/settings';
import { AppConstants } from '../AppConstants';
import { FLAGSMITH_FEATURES, getFeatureValuesAsJson, isFeatureEnabled } from '../flags/FlagSmithSetup';
import { getLocalCacheItem, setLocalCacheItem } from './localCache';

const KEY = 'central-phone-number';
const feature = FLAGSMITH_FEATURES.SUPPORT_CONTACT_NUMBER;

/** The phone number of the support desk. A feature flag can set it; the value is cached for the day. */
export async function getSupportContactNumber(): Promise<string> {
  const known = await getLocalCacheItem(KEY);
  if (known) return known;
  if (!(await isFeatureEnabled(feature))) return AppConstants.SUPPORT_CONTACT_NUMBER_DEFAULT;
  const { mobile_app } = await getFeatureValuesAsJson<{ mobile_app: string }>({ feature });
  const number = mobile_app || AppConstants.SUPPORT_CONTACT_NUMBER_DEFAULT;
  // The default can be the number of this employer's account manager. It isn't cached, since others may sign in.
  if (mobile_app || number === Settings.SUPPORT_PHONE_NUMBER) void setLocalCacheItem(KEY, number);
  return number;
}
