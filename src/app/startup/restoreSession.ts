import { AppConstants } from '@/core/AppConstants';
import { initialiseFlagSmith } from '@/core/flags/FlagSmithSetup';
import { reportRestore } from '@/core/session/sessionRestore';
import { getDeviceInfo } from '@/core/utility/deviceInfo';
import { EventTransfer } from '@/platform/eventTransfer';
import { whenIdle } from '@/platform/idle';
import { withTimeLimit } from '@/platform/withTimeLimit';
import { initCodePushFlow, initialiseSentry } from '../crashReporting';
import { AppsNavigation } from './AppsNavigation';

/** A start that doesn't come to rest is reported on, too. */
const LONGEST_START = 30_000;

/**
 * The order counts: crash reporting and the updates take their options from the flags. Nobody waits for them, and
 * their code is large: they leave the line to the first screen.
 */
async function startReporting(): Promise<void> {
  await initialiseFlagSmith();
  await withTimeLimit(whenIdle(), LONGEST_START).catch(() => {});
  await initialiseSentry();
  await initCodePushFlow();
}

function apply(record: string | null): void {
  try {
    new AppsNavigation().setLoginData(record);
    reportRestore(record ? 'applied' : 'none');
  } catch {
    // An unreadable record is none: the employer signs in again.
    reportRestore('none');
  }
  void startReporting();
}

/** Without a connection the phone may take very long to answer. */
const ANSWER_AWAITED = 3000;

/** Begins the session and brings back the stored sign-in. Without an answer about the phone it does so all the same. */
export async function restoreSession(installId: Promise<void>): Promise<void> {
  const answer = EventTransfer.getNotificationToken().then(({ gaid }) => {
    AppConstants.GAID = gaid;
  });
  await withTimeLimit(answer, ANSWER_AWAITED).catch(() => {});
  await installId;
  getDeviceInfo(apply);
}
