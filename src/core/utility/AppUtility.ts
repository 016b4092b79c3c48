/*
 * Merges the exports of several modules and some single functions into one object. The spreads
 * copy the exports when this module loads, and a later entry replaces an earlier one of the same
 * name, so an export added to one module can hide that of another.
 */
import { navigateDeeplinks } from '@/stores/links/navigateDeeplinks';
import { getSelectedLanguageKey, getToken } from '../session/sessionFacts';
import { captureException } from '@/platform/crashReports';
import { showToast } from '../showToast';
import * as amounts from './amounts';
import * as clock from './clock';
import { connection, networkCheck } from './connection';
import { getDeviceInfo } from './deviceInfo';
import { setFaIdentifier } from './installId';
import * as labels from './labels';
import * as linkParameters from './linkParameters';
import * as localCache from './localCache';
import * as outsideApps from './outsideApps';
import * as prefetch from '@/api/prefetch';
import { printLog } from './printLog';
import * as values from './values';

/** The small operations that all screens share, under one name. Each module here does one job. */
export const AppUtility = {
  ...amounts,
  ...clock,
  ...labels,
  ...linkParameters,
  ...localCache,
  ...outsideApps,
  ...prefetch,
  ...values,
  getToken,
  getSelectedLanguageKey,
  setFaIdentifier,
  getDeviceInfo,
  navigateDeeplinks,
  showToast,
  printLog,
  printLog1: printLog,
  catchSentryException: captureException,
  networkCheck,
  // A getter, since the connection can change: a plain property would keep the value from the time
  // when this object was built.
  get networkInfo(): boolean {
    return connection.isConnected;
  },
};
