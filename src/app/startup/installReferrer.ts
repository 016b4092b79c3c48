import { AppConstants } from '@/core/AppConstants';
import { EventTransfer } from '@/platform/eventTransfer';

/** "a=b&c=d" as a record. Nothing is decoded, and a second "=" ends the value. */
function parseReferrer(text: string): Record<string, string | undefined> {
  return Object.fromEntries(
    text.split('&').map((piece) => {
      const [key = '', value] = piece.split('=');
      return [key, value];
    }),
  );
}

/** Asks where the install came from, and takes the first answer that says something. */
export function captureInstallReferrer(): void {
  EventTransfer.addListener('InstallReferrerCaptured', ({ installReferrer }) => {
    if (!installReferrer) return;
    AppConstants.INSTALL_REFERRER = parseReferrer(installReferrer);
    EventTransfer.removeAllListeners('InstallReferrerCaptured');
  });
  EventTransfer.getInstallReferrer();
}
