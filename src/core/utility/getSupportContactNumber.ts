import { AppConstants } from '../AppConstants';
import { FLAGSMITH_FEATURES, getFeatureValuesAsJson, isFeatureEnabled } from '../flags/FlagSmithSetup';
import { getLocalCacheItem, setLocalCacheItem } from './localCache';

const KEY = 'central-phone-number';
const feature = FLAGSMITH_FEATURES.SUPPORT_CONTACT_NUMBER;

/** The number of the support desk. The marketplace can change it from one day to the next. */
export async function getSupportContactNumber(): Promise<string> {
  const known = await getLocalCacheItem(KEY);
  if (known) return known;
  if (!(await isFeatureEnabled(feature))) return AppConstants.SUPPORT_CONTACT_NUMBER_DEFAULT;
  const { mobile_app } = await getFeatureValuesAsJson<{ mobile_app: string }>({ feature });
  // Not cached: it may be the number of this employer's own manager.
  if (!mobile_app) return AppConstants.SUPPORT_CONTACT_NUMBER_DEFAULT;
  void setLocalCacheItem(KEY, mobile_app);
  return mobile_app;
}
