import { AppConstants } from '@/core/AppConstants';
import { navigation } from '@/core/navigation/navigation';
import { showToast } from '@/core/showToast';
import { AppStrings } from '@/core/strings/AppStrings';
import { canOpen, openAddress } from '@/platform/links';

export { openDialer } from '@/core/utility/outsideApps';
export { generateMessage } from '@/core/utility/labels';

interface OpenOptions {
  address: string;
  /** The toast when nothing on the phone opens the address. */
  noApp: string;
  /** The toast when an app could open the address, but the browser blocks the new window. */
  blocked?: string;
  /** The address that shows whether a suitable app is installed, by default `address` itself. */
  probe?: string;
}

async function openOrTell({ address, noApp, blocked = noApp, probe = address }: OpenOptions): Promise<void> {
  const hasApp = await canOpen(probe).catch(() => false);
  if (hasApp) await openAddress(address).catch(() => showToast(blocked));
  else showToast(noApp);
}

const WHATSAPP = 'whatsapp://send?text=';

export const canOpenWhatsapp = (): Promise<boolean> => canOpen(WHATSAPP).catch(() => false);

/** Opens a WhatsApp chat with a candidate. The message is encoded because it contains names that others have typed. */
export const openWhatsapp = (number: string, message: string, blocked?: string): Promise<void> =>
  openOrTell({
    address: `${WHATSAPP}${encodeURIComponent(message)}&phone=91${number}`,
    noApp: AppConstants.APPLICATION_NOT_INSTALLED,
    blocked,
    probe: WHATSAPP,
  });

/** Opens the phone's SMS app with the message filled in. */
export const openSMS = (number: string, message: string): Promise<void> =>
  openAddress(`sms:${number}?body=${encodeURIComponent(message)}`).catch(() =>
    showToast(AppConstants.APPLICATION_NOT_INSTALLED),
  );

export const openResume = (link: string | undefined, blocked?: string): Promise<void> =>
  openOrTell({ address: link ?? '', noApp: AppConstants.INVALID_RESUME, blocked });

/**
 * Contacts a candidate once the unlock that was started on this screen is done. An employer who has moved on to another
 * screen stays there and gets a toast about the unlock. `contact` receives the same toast for browsers that open a new
 * window only right after a tap: there the next tap opens it.
 */
export async function contactAfterUnlock(
  screenKey: string | undefined,
  name: string | undefined,
  contact: (unlocked: string) => unknown,
): Promise<void> {
  const unlocked = [name, AppStrings.unlocked].filter(Boolean).join(': ');
  if (navigation.isInFront(screenKey)) await contact(unlocked);
  else showToast(unlocked);
}
