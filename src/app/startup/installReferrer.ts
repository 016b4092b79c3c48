import { AppConstants } from '@/core/AppConstants';
import { EventTransfer } from '@/platform/eventTransfer';

/** Parses "a=b&c=d". Values stay encoded, and a second "=" ends the value. */
function parseReferrer(text: string): Record<string, string | undefined> {
  return Object.fromEntries(
    text.split('&').map((piece) => {
      const [key = '', value] = piece.split('=');
      return [key, value];
    }),
  );
}

/** Asks the phone where the install came from, and stores the first answer that isn't empty. */
export function captureInstallReferrer(): void {
  EventTransfer.addListener('InstallReferrerCaptured', ({ installReferrer }) => {
    if (!installReferrer) return;
    AppConstants.INSTALL_REFERRER = parseReferrer(installReferrer);
    EventTransfer.removeAllListeners('InstallReferrerCaptured');
  });
  EventTransfer.getInstallReferrer();
}
