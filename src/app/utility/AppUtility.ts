import { getSelectedLanguageKey, getToken } from '@/app/session/sessionFacts';
import { captureException } from '@/platform/crashReports';
import { showToast } from '@/ui/toast/showToast';
import { isEmpty } from './isEmpty';
import { getLocalCacheItem, setLocalCacheItem } from './localCache';
import * as outsideApps from './outsideApps';

/** The small operations that all screens share, under one name. Each module here does one job. */
export const AppUtility = {
  isEmpty,
  getToken,
  getSelectedLanguageKey,
  getLocalCacheItem,
  setLocalCacheItem,
  showToast,
  catchSentryException: captureException,
  ...outsideApps,
};
