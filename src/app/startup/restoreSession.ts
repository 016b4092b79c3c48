import { EventTransfer } from '@/platform/eventTransfer';
import { AppConstants } from '../AppConstants';
import { startOutsideServices } from '../crashReporting';
import { AppUtility } from '../utility/AppUtility';
import { AppsNavigation } from './AppsNavigation';
import { reportRestore } from './sessionRestore';

function apply(record: string | null): void {
  try {
    new AppsNavigation().setLoginData(record);
    reportRestore(record ? 'applied' : 'none');
  } catch {
    // An unreadable record is none: the employer signs in again.
    reportRestore('none');
  }
  void startOutsideServices();
}

/** Begins the session and brings back the stored sign-in. Without an answer about the phone it does so all the same. */
export async function restoreSession(installId: Promise<void>): Promise<void> {
  const { gaid } = await EventTransfer.getNotificationToken().catch(() => ({ gaid: '' }));
  AppConstants.GAID = gaid;
  await installId;
  AppUtility.getDeviceInfo(apply);
}
