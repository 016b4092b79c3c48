import { AppConstants } from '@/core/AppConstants';
import { initialiseFlagSmith } from '@/core/flags/FlagSmithSetup';
import { reportRestore } from '@/core/session/sessionRestore';
import { getDeviceInfo } from '@/core/utility/deviceInfo';
import { EventTransfer } from '@/platform/eventTransfer';
import { whenIdle } from '@/platform/idle';
import { withTimeLimit } from '@/platform/withTimeLimit';
import { initCodePushFlow, initialiseSentry } from '../crashReporting';
import { AppsNavigation } from './AppsNavigation';

/** Time (ms) after which crash reporting starts even if the app has not been idle yet. */
const LONGEST_START = 30_000;

/**
 * Starts crash reporting and looks for a code update. Both take their options from the feature flags. Their code is
 * large, so its download waits until the app is idle.
 */
async function startReportsAndUpdates(): Promise<void> {
  await initialiseFlagSmith();
  await withTimeLimit(whenIdle(), LONGEST_START).catch(() => {});
  await initialiseSentry();
  await initCodePushFlow();
}

function applySignIn(record: string | null): void {
  try {
    new AppsNavigation().setLoginData(record);
    reportRestore(record ? 'applied' : 'none');
  } catch {
    // An unreadable record counts as none: the employer has to sign in again.
    reportRestore('none');
  }
  void startReportsAndUpdates();
}

/** Time limit (ms) for the advertising id. Without a connection the phone may take very long to answer. */
const ADVERTISING_ID_TIMEOUT = 3000;

/** Starts a session and restores the stored sign-in, if need be without the advertising id. */
export async function restoreSession(installIdReady: Promise<void>): Promise<void> {
  const advertisingId = EventTransfer.getNotificationToken().then(({ gaid }) => {
    AppConstants.GAID = gaid;
  });
  await withTimeLimit(advertisingId, ADVERTISING_ID_TIMEOUT).catch(() => {});
  await installIdReady;
  getDeviceInfo(applySignIn);
}
